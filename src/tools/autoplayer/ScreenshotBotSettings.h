#pragma once

#include <string>

#include "core/types/Match3Type.h"
#include "engine/data/DataAsset.h"

namespace tools {

// Which levels a ScreenshotBot takes pictures of, and where it puts them.
class ScreenshotBotSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "workshop:ScreenshotBotSettings";

    bool isOn = false;
    // No game begins to take pictures by itself, whatever the file says.
    static constexpr bool IsOn() { return false; }

    std::string path;  // of a picture; "{0}" in it is the level's number
    core::Match3Type match3Type = core::Match3Type::Default;
    std::string match3TypeKey;  // of its line, unless that is the main one
    int minLevel = 0;
    int maxLevel = 100;   // excluded
    int randomSeed = -1;  // of each level; below 0 they all differ
};

}  // namespace tools
