#include "net/gameserver/ReliableTimeUtility.h"

#include "core/localization/Language.h"
#include "core/util/ConstantsNetwork.h"
#include "match3/hud/UIHintPopup.h"
#include "net/gameserver/GameServer.h"
#include "ui/windows/UIMainController.h"

namespace net {

bool ReliableTimeUtility::CheckWithWarning() {
    if (CheckRelevantTime(core::ConstantsNetwork::MAX_SERVER_TIME_SPAN)) {
        return true;
    }
    auto* windows = ui::UIMainController::Instance();
    auto* hint = windows ? windows->GetWindow<match3::UIHintPopup>("HintPopup") : nullptr;
    if (hint) {
        constexpr float Seconds = 2;
        hint->OpenPopup(nullptr, core::Language::Get("Teams.NoInternet", "Journal"), Seconds);
    }
    return false;
}

bool ReliableTimeUtility::CheckRelevantTime(std::int64_t span) {
    return GameServer::HasInstance() &&
           GameServer::Instance().GetServerTime(span).status == GameServerTimerStatus::Reliable;
}

}  // namespace net
