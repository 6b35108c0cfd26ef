#include "account/GameServer.h"
#include "game/GameSteps.h"
#include "sdk/modules/PushNotificationsManager.h"

namespace account {

static void InitPushNotifications() {
    sdk::PushNotificationsManager::CreateInstance(true).Init(GameServer::Instance().GetActualId());
}

// Who starts without a connection is known only after a login.
static const game::StartStep initPush(game::GameStart::InitPushNotifications, [](game::Start why) {
    InitPushNotifications();
    if (why == game::Start::First) {
        GameServer::Instance().OnLogin.AddLasting([](const auto&) { InitPushNotifications(); });
    }
});

}  // namespace account
