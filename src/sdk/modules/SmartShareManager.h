#pragma once

#include <functional>
#include <optional>
#include <string>

#include "sdk/modules/CoreServer.h"

namespace sdk {

// Short links that tell who has shared them. They work once CoreServer knows who plays.
struct SmartShareManager {
    struct Link {
        std::string title;
        std::string imageUrl;
        std::string description;
    };

    // `callback` hears whether there was a link to share, once the player is back in the game.
    static void ShareShortLink(const std::string& body, const Link& link,
                               std::function<void(bool)> callback);
    static void GetShortLink(const Link& link,
                             std::function<void(const std::string&)> callback);  // empty: none

    // Who has made the link with this code: "f" in the data.
    static void GetShortLinkData(const std::string& code, CoreServer::Callback callback);
    // Whom the server believes to have sent the player here: a list, the last one counts.
    static void CheckSmartShare(CoreServer::Callback callback);

    // Of the link that opened the game.
    enum class CheckSignature { No, Yes };
    static std::optional<std::string> GetParamFromLink(const std::string& paramName,
                                                       CheckSignature checkSignature);
};

}  // namespace sdk
