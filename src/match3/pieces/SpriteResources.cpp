/*
 * Looks up a picture by settings file and index, and lists the fields of the picture types.
 */
#include "match3/pieces/SpriteResources.h"

#include "engine/data/Assets.h"

namespace match3 {

NAMES(SpriteDirection, Left, Down)
FIELDS(SpriteListResource, sprites)
FIELDS(ColorBottleResource, liquid, liquidTop, bottleTop, bottleLabel)
FIELDS(SpriteResource, direction, sprite)
FIELDS(SpriteResourceSheet, direction, sprites)

std::string SpriteListResource::Get(std::string_view file, int index) {
    auto list = engine::Assets::Get<SpriteListResource>("match3:settings/" + std::string(file));
    // With three sprites, 0 to 2 give a name, while -1 and 3 give "".
    bool has = list && index >= 0 && index < static_cast<int>(list->sprites.size());
    return has ? list->sprites[index] : "";
}

}  // namespace match3
