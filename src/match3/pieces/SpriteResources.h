#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/draw/PictureName.h"

namespace match3 {

// Pictures of pieces that come in several colours or get smaller with each hit. They stand in
// content/match3/settings, by colour or by the hits that are left:
//
//     BoardArt::Show(*this, SpriteListResource::Get("ColorBallResource", colour));
class SpriteListResource : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<engine::PictureName> sprites;

    // "" beyond the end, and for a file that isn't there.
    static std::string Get(std::string_view file, int index);
};

// What a bottle is put together from, each by colour.
class ColorBottleResource : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<engine::PictureName> liquid;
    std::vector<engine::PictureName> liquidTop;
    std::vector<engine::PictureName> bottleTop;
    std::vector<engine::PictureName> bottleLabel;
};

// A piece that looks another way when it faces down.
enum class SpriteDirection { Left = 0, Down = 1 };
struct SpriteResource {
    REFLECTED()
    SpriteDirection direction = SpriteDirection::Left;
    engine::PictureName sprite;
};
struct SpriteResourceSheet {
    REFLECTED()
    SpriteDirection direction = SpriteDirection::Left;
    std::vector<engine::PictureName> sprites;  // by colour
};

}  // namespace match3
