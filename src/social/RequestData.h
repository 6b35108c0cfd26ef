#pragma once

#include <string>
#include <vector>

#include "core/types/BaseData.h"
#include "social/SocialGameServer.h"

namespace social {

// What of the inbox only this save knows.
class RequestData : public core::BaseData {
    REFLECTED(core::BaseData)

    // A present that the game has put there.
    struct SRequest {
        REFLECTED()
        int index = 0;     // of old saves: the product's place in its pack
        std::string pack;  // the key of a pack
        std::string prod;  // the id of a product's source

        friend bool operator==(const SRequest&, const SRequest&) = default;
    };

    // What the player has taken of what others had sent, or tried to: see MessagesManager. The last
    // ones stay here, so that no older save brings them once more.
    struct Taken {
        REFLECTED()
        GiftsResponseData gift;
        bool given = false;  // who asks for something was sent it
        bool received = false;
    };

    std::vector<SRequest> requests;
    std::vector<Taken> taken;

    void Apply() override;
};

}  // namespace social
