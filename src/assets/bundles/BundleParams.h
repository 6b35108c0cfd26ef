#pragma once

#include <string>

namespace assets {

// One bundle of a list.
struct BundleParams {
    std::string name;
    std::string url;
    int version = 0;
    int filesize = 0;  // in bytes
    std::string hash;  // of its content; empty when the list doesn't say
    int fullVersion = 0;
    bool isExist = false;      // it ships with the game
    bool forceUpdate = false;  // the server's copy must be taken, whatever ships
};

}  // namespace assets
