#pragma once

#include <string>
#include <vector>

namespace story {

// What people in the park have said to themselves, so that nobody says the same thing twice in a
// row, whatever others said in between. A voice is what stands before the dot of a text's key:
// guests share one, and don't repeat each other either.
struct SmallTalk {
    // Of several, the one that wasn't said for longest. Where some never were, chance decides.
    static const std::string& Freshest(const std::vector<std::string>& keys);
    // False: it was the last thing that this voice said, or was said a moment ago.
    static bool MaySay(const std::string& key);
    static void Note(const std::string& key);
};

}  // namespace story
