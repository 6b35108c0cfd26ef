#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "core/types/OthersText.h"
#include "game/products/Product.h"
#include "social/SocialGameServer.h"

namespace social {

// Something that waits for the player in the inbox.
class RequestInfo : public engine::Referable {
public:
    explicit RequestInfo(std::unique_ptr<game::Product> product) : Product(std::move(product)) {}

    const std::unique_ptr<game::Product> Product;  // what it brings; null: nothing

    bool IsLife() const;

    // Takes it out of the inbox. It may be gone afterwards.
    virtual void Remove();
};

// A present that the game has put there, so that it isn't wasted.
class PackRequestInfo : public RequestInfo {
public:
    using RequestInfo::RequestInfo;

    void Remove() override;
    void Take();  // the player has it, and it is gone
};

// Another player gives or asks for something.
class ServerRequestInfo : public RequestInfo {
public:
    ServerRequestInfo(std::unique_ptr<game::Product> product, GiftsResponseData gift)
        : RequestInfo(std::move(product)), gift(std::move(gift)) {}

    const GiftsResponseData gift;

    // Gives what is asked for, or receives what is given. The callback hears whether that is done;
    // if so, it is gone.
    void Accept(std::function<void(bool success)> callback) const;
};

// ... or writes.
class ServerLetterInfo : public ServerRequestInfo {
public:
    struct BaseLetterInfo {
        REFLECTED()
        // Itself, or "Journal&Teams.KickTeamMember": a sheet and a key in it.
        core::OthersText text;
        std::vector<core::OthersText> args;
        bool isLetter = false;  // it is the text itself
    };

    ServerLetterInfo(std::unique_ptr<game::Product> product, GiftsResponseData gift);

    BaseLetterInfo info;

    std::string Text() const;  // in the player's language
};

}  // namespace social
