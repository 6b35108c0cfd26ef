#pragma once

#include <string>

#include "account/FacebookActions.h"

namespace social {

// People who don't exist, to look at lists of friends and players without a server.
struct TestFriendsList {
    // A number on the friends' network, of 12 to 17 digits. No two people have the same.
    static std::string IdOf(int number);
    // Ten of them. They are all called the same, and have shown nobody their face.
    static account::FacebookActions::Friends GetTestInvitableFriends();
};

}  // namespace social
