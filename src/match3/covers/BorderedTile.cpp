/*
 * Paints the tile's picture once in its place and again halfway towards neighbours of the same
 * area, which closes the gaps between them.
 */
#include "match3/covers/BorderedTile.h"

#include "match3/board/BorderTables.h"
#include "match3/board/FieldAssistant.h"

namespace match3 {

FIELDS(BorderedTile)

void BorderedTile::Paint(const engine::Brush& brush) const {
    constexpr float Half = Board::slotOffset / 2;
    auto paintAt = [&](engine::Vec2 place) {
        engine::Brush moved = brush;
        moved.toScreen.origin = brush.toScreen.Point(place);
        SpriteRenderer::Paint(moved);
    };
    paintAt({});
    // Only right and top are filled, as the left and lower neighbours fill the halves towards this
    // cell. Two cells side by side thus make three pictures, not four.
    if (!(Env & BorderTables::RIGHT_TILE)) {
        paintAt({Half, 0});
    }
    if (!(Env & BorderTables::TOP_TILE)) {
        paintAt({0, Half});
    }
}

}  // namespace match3
