#pragma once

#include <string>
#include <vector>

namespace account {

// The faces of the social network's people, by their numbers there:
//
//     image->picture = FacebookAvatars::GetAvatar(id);
//
// Until it has come, a silhouette stands under that name. So a late face shows wherever the image
// still names it, and nowhere else.
struct FacebookAvatars {
    // Has it fetched, unless that is under way; one that couldn't be had is tried again.
    static std::string GetAvatar(const std::string& userId);
    static bool IsLoaded(const std::string& userId);
    static std::vector<std::string> LoadingAvatars();
};

}  // namespace account
