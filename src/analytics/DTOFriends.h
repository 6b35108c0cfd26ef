/*
 * Carries what is reported about friends: invitations, shares, the friends window and actions on
 * one friend. Those built on AnalyticsBaseParameters get its fields too.
 */
#pragma once

#include <map>
#include <string>

#include "analytics/AnalyticsBaseParameters.h"
#include "core/types/SoftCurrencyType.h"

namespace analytics {

struct DTOInvite : AnalyticsBaseParameters {
    int selectedFriendsCount = 0;
    std::string screenSource;
    std::string triggeredBy;
    std::map<core::SoftCurrencyType, int> currency;
    int livesBalance = 0;
    // The base is built first, so its flag can be read here; 1 gives true, another value false. It
    // is worked out once, so a later change to isClientDepositor doesn't reach it.
    bool isDepositor = isClientDepositor == 1;
};

struct DTOShare {
    std::string type;
    std::string screenSource;
    std::string triggeredBy;
};

// The player has come because a friend invited him.
struct DTOInvitationFriends {
    std::string userIdInvitationSender;
};

struct DTOFriendsWindow : AnalyticsBaseParameters {
    int currentFriendsAmount = 0;
    std::string actionId;
};

struct DTOFriendAction : AnalyticsBaseParameters {
    std::string friendUserId;
    int friendLevelId = 0;
    std::string actionId;
};

}  // namespace analytics
