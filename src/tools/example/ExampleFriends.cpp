/*
 * Makes the friends, hands them to the pooled list and writes each into its row.
 */
#include "tools/example/ExampleFriends.h"

namespace tools {

FIELDS(ExampleFriendRow, place, name)
FIELDS(ExampleFriends, id, names, count, scroll)
METHODS(ExampleFriends, ShowLast)

void ExampleFriendRow::OnOriginSet() {
    place->SetText(std::to_string(Origin()->place));
    name->SetText(Origin()->name);
}

void ExampleFriends::InitTab() {
    for (int i = 0; i < count && !names.empty(); ++i) {
        auto one = std::make_unique<ExampleFriend>();
        one->place = i + 1;
        // Names repeat when they run out: with 3 names the fourth friend gets the first again. The
        // place, which is the key, stays unique.
        one->name = names[i % names.size()];
        Add(*one);
        friends.push_back(std::move(one));
    }
    UpdateContainer();
}

}  // namespace tools
