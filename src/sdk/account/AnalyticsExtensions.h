#pragma once

#include <string>

#include "sdk/account/IKorvaneIdAnalytics.h"
#include "sdk/logins/SocialTokenResponse.h"
#include "sdk/requests/ServerResponse.h"

namespace sdk {

// Reports an answer when it is a failure.
struct AnalyticsExtensions {
    static void Track(const SocialTokenResponse& response, IKorvaneIdAnalytics& analytics,
                      const std::string& action, const std::string& service);
    static void Track(const ServerOutcome& response, IKorvaneIdAnalytics& analytics,
                      const std::string& action, const std::string& service);
};

}  // namespace sdk
