#include "net/gameserver/ReliableTimeUtility.h"

#include "core/util/ConstantsNetwork.h"
#include "net/gameserver/GameServer.h"

namespace net {

bool ReliableTimeUtility::CheckWithWarning() {
    if (CheckRelevantTime(core::ConstantsNetwork::MAX_SERVER_TIME_SPAN)) {
        return true;
    }
    // Awaits UIHintPopup: open the window "HintPopup" for 2 seconds with the text
    // "Teams.NoInternet" of the sheet "Journal".
    return false;
}

bool ReliableTimeUtility::CheckRelevantTime(std::int64_t span) {
    return GameServer::HasInstance() &&
           GameServer::Instance().GetServerTime(span).status == GameServerTimerStatus::Reliable;
}

}  // namespace net
