#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "game/save/SaveUserData.h"

namespace account {

// The park of somebody who has signed out. Nobody else may find it, and none of it may be lost: it
// waits on the device until the server has it.
struct LeftPark {
    std::int64_t user = 0;   // whose it is, by the maker's account
    std::string id;          // ... and by the game server's, unless that hasn't heard of them here
    std::string token;       // with which it is brought home; empty: only its owner can take it
    std::int64_t date = -1;  // of the server's save from which it comes
    std::shared_ptr<game::SaveUserData> save;
    std::string sealed;  // all of that, as it lies on the device

    // Whose the game server's account on this device is, by the maker's account. Somebody may have
    // signed in and out again without the game server having heard of it.
    static void RememberOwner(std::int64_t user);
    // ... unless that is known: older games haven't written it down.
    static void RememberFirstOwner(std::int64_t user);

    // By the maker's account; 0: it doesn't say. What a server answers is for whoever asked.
    static std::int64_t WhoPlays();

    // The player hasn't been on the game server, and it may know this device by somebody who has
    // left.
    static bool HasBegunAnew();

    // The device goes on with a park of whoever plays now: somebody else's is put away, and one
    // that the player has left here comes back, also without the game server. True: it is another
    // one than before. A kill in the middle of it only has it happen once more.
    static bool FollowPlayer();

    // Brings to their owners whatever waits for anybody but the player; called when the server has
    // answered.
    static void TakeHome();

    // What the player has left here, who is `id` on the game server, and didn't get back, for what
    // was played here since has something that it lacks. Which of the two goes on must be settled;
    // then this one is forgotten. Null: there is none.
    static std::optional<LeftPark> WaitingFor(const std::string& id);
    bool Forget() const;  // false: the disk is full
};

}  // namespace account
