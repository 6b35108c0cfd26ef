/*
 * Answers whether the server's time can be relied on at the moment. CheckWithWarning() uses the
 * span from the settings and also tells the player, for two seconds, when the answer is no;
 * CheckRelevantTime() takes any span and stays silent.
 */
#include "net/gameserver/ReliableTimeUtility.h"

#include "core/localization/Language.h"
#include "net/gameserver/GameServer.h"
#include "settings/ConstantsNetwork.h"
#include "ui/windows/UIHintPopup.h"
#include "ui/windows/UIMainController.h"

namespace net {

bool ReliableTimeUtility::CheckWithWarning() {
    if (CheckRelevantTime(settings::ConstantsNetwork::MAX_SERVER_TIME_SPAN)) {
        return true;
    }
    constexpr float SecondsShown = 2;
    if (auto* hint = ui::Window<ui::UIHintPopup>()) {
        hint->OpenPopup({}, core::Language::Get("Teams.NoInternet", "Journal"), SecondsShown);
    }
    return false;
}

bool ReliableTimeUtility::CheckRelevantTime(std::int64_t span) {
    // HasInstance() comes first so that Instance() isn't touched when there is no server yet.
    // NotConnected counts as no, just like NotReliable.
    return GameServer::HasInstance() &&
           GameServer::Instance().GetServerTime(span).status == GameServerTimerStatus::Reliable;
}

}  // namespace net
