#include "net/gameserver/ReliableTimeUtility.h"

#include "core/localization/Language.h"
#include "match3/hud/UIHintPopup.h"
#include "net/gameserver/ConstantsNetwork.h"
#include "net/gameserver/GameServer.h"
#include "ui/windows/UIMainController.h"

namespace net {

bool ReliableTimeUtility::CheckWithWarning() {
    if (CheckRelevantTime(ConstantsNetwork::MAX_SERVER_TIME_SPAN)) {
        return true;
    }
    constexpr float SecondsShown = 2;
    if (ui::UIMainController::HasInstance()) {
        ui::UIMainController::Instance()
            ->GetWindow<match3::UIHintPopup>("HintPopup")
            ->OpenPopup({}, core::Language::Get("Teams.NoInternet", "Journal"), SecondsShown);
    }
    return false;
}

bool ReliableTimeUtility::CheckRelevantTime(std::int64_t span) {
    return GameServer::HasInstance() &&
           GameServer::Instance().GetServerTime(span).status == GameServerTimerStatus::Reliable;
}

}  // namespace net
