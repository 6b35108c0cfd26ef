#include "account/ReliableTimeUtility.h"

#include "account/ConnectionUtility.h"
#include "settings/ConstantsNetwork.h"

namespace account {

bool ReliableTimeUtility::CheckWithWarning() {
    if (CheckRelevantTime(settings::ConstantsNetwork::MAX_SERVER_TIME_SPAN)) {
        return true;
    }
    ConnectionUtility::TellOffline();
    return false;
}

bool ReliableTimeUtility::CheckRelevantTime(std::int64_t span) {
    return GameServer::HasInstance() && GameServer::Instance().GetServerTime(span).status ==
                                            net::GameServerTimerStatus::Reliable;
}

}  // namespace account
