#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "net/gameserver/BaseServerResponse.h"

namespace account {

class LoginResponse : public net::BaseServerResponse {
    REFLECTED(net::BaseServerResponse)

    // The last levels there are, for some versions of the content.
    struct MaxLevelData {
        REFLECTED()
        int bmin = 0;  // 0: no limit, on both sides
        int bmax = 0;
        int dep = 0;   // for players who have paid
        int ndep = 0;  // for all others
    };

    // Build numbers
    struct VersionsData {
        REFLECTED()
        int ios = 0;
        int iosLeast = 0;
        int android = 0;       // older builds can't play any more
        int androidLeast = 0;  // older builds should be renewed
        int webgl = 0;
        int webglLeast = 0;
    };

    struct LoginData {
        REFLECTED()
        std::string id;
        std::string token;
        std::string session;
        static constexpr std::int64_t Untold = -1;
        std::int64_t user = Untold;  // whose it is, by the maker's account; 0: nobody's yet
        std::string reason;          // why it is another account than the one that was asked for
        std::vector<std::string> ab;
        std::vector<std::string> abEvents;
        bool isNewUser = false;
        std::string ip;
        bool gdpr = false;
        std::vector<MaxLevelData> maxLevels;
        int bh = 0;  // changes with the list of bundles
        VersionsData versions;
    };

    LoginData data;
};

}  // namespace account
