#include "social/friends/TestFriendsList.h"

#include "engine/base/Format.h"

namespace social {

std::string TestFriendsList::IdOf(int number) {
    constexpr std::int64_t First = 100'000'123'457;
    return std::to_string(First + number) + std::string(static_cast<std::size_t>(number % 6), '7');
}

account::FacebookActions::Friends TestFriendsList::GetTestInvitableFriends() {
    constexpr int Friends = 10;
    account::FacebookActions::Friends friends;
    for (int i = 0; i < Friends; ++i) {
        const std::string id = IdOf(i);
        friends.push_back(
            {.Id = id,
             .Name = "Ida Example",
             .PictureUrl = engine::Format("http://graph.example/{0}/picture?type=square", id),
             .PictureIsSilhouette = true});
    }
    return friends;
}

}  // namespace social
