#pragma once

#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Json.h"

namespace net {

// The social network's own kit. A build for a phone brings it, and sets Make before the game
// starts; that of this machine is in tools/social/LocalServices.cpp. It answers on later steps, and
// its session outlives the game.
class SocialNetwork {
public:
    static inline std::function<std::unique_ptr<SocialNetwork>()> Make;

    virtual ~SocialNetwork() = default;

    virtual void Initialize(std::function<void()> done) = 0;
    virtual bool IsInitialized() const = 0;

    // For its statistics: the game runs; something has happened, or was bought, with more about it.
    virtual void ActivateApp() {}
    virtual void LogAppEvent(const std::string& /*name*/, const engine::Json& /*parameters*/) {}
    virtual void LogPurchase(float /*amount*/, const std::string& /*currency*/,
                             const engine::Json& /*parameters*/) {}

    // Opens its window; `ended` hears whether the player has closed it.
    virtual void LogIn(const std::vector<std::string>& permissions,
                       std::function<void(bool isCancelled)> ended) = 0;
    virtual void LogOut() = 0;
    virtual bool IsLoggedIn() const = 0;

    // Of whoever is logged in.
    virtual std::string UserId() const = 0;
    virtual std::string AccessToken() const = 0;

    struct Answer {
        engine::Json data;
        std::string error;  // empty: there is none
    };
    virtual void Get(const std::string& path, std::function<void(const Answer&)> callback) = 0;

    virtual std::string PictureAddress(const std::string& userId, int size) const = 0;

    // A word from the player to others: its window asks whom, or it goes to `to` at once.
    struct AppRequest {
        std::string message;
        std::string title;
        std::vector<std::string> to;
        std::vector<std::string> excluded;
        int maxRecipients = 0;  // 0: any number
    };
    virtual void Send(const AppRequest& request,
                      std::function<void(bool isCancelled, const std::string& answer)> ended) = 0;

    // Opens its window, in which the player shows a link to their friends.
    virtual void ShareLink(const std::string& link, std::function<void(bool isShared)> ended) = 0;

    // Puts a PNG among the player's photographs there. The kit asks whether the game may.
    virtual void PostPhoto(const std::filesystem::path& picture, const std::string& message,
                           std::function<void(bool isPosted)> ended) = 0;
};

}  // namespace net
