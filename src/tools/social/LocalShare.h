#pragma once

#include <filesystem>

namespace tools {

// This machine has no share sheet: a text that is shared lies on the clipboard, a picture in the
// player's folder of pictures, and a line says so.
struct LocalShare {
    // Empty: beside the saves, as in scripts, which leave nothing in anybody's folders.
    static inline std::filesystem::path Pictures;

    // The one that the player's desktop uses; empty for somebody without a home.
    static std::filesystem::path UsualPictures();
};

}  // namespace tools
