#include "sdk/modules/PushNotificationsManager.h"

#include "engine/base/IfAlive.h"
#include "engine/base/Log.h"
#include "net/platform/PushMessaging.h"
#include "sdk/modules/CoreServer.h"

namespace sdk {

FIELDS(PushNotificationsManager)

void PushNotificationsManager::Init(const std::string& userId) {
    CoreServer& server = CoreServer::Instance();
    server.Init(userId);
    if (!isRegistered && net::PushMessaging::Register) {
        isRegistered = true;
        net::PushMessaging::Register(
            engine::IfAlive(this, &PushNotificationsManager::OnTokenReceived));
    } else if (!token.empty() && token != server.GetMyUser().fcm) {
        SaveToken();  // somebody else plays here now
    }
}

void PushNotificationsManager::OnTokenReceived(const std::string& newToken) {
    engine::Log::Info("Received Registration Token");  // whoever has it could write to the player
    token = newToken;
    SaveToken();
}

void PushNotificationsManager::SaveToken() const {
    CoreServer::Instance().SetLoginAction([token = token] {
        User changes = User::Changes();
        changes.fcm = token;
        CoreServer::Instance().SaveUser(changes);
    });
}

}  // namespace sdk
