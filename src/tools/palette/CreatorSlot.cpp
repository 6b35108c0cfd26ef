/*
 * Places a cell around the middle of the board, shows its data there and hands clicks on to the
 * palette.
 */
#include "tools/palette/CreatorSlot.h"

#include "tools/palette/CreatorControlAssistant.h"

namespace tools {

FIELDS(CreatorSlot, overlay)

void CreatorSlot::Show(match3::FieldData& level) {
    // Counted in half cells: with a width of 11, x 0 gives -10, x 5 gives 0 and x 10 gives 10.
    const engine::Vec2 fromMiddle(static_cast<float>(2 * x - level.Width() + 1),
                                  static_cast<float>(2 * y - level.Height() + 1));
    Object().SetPosition(fromMiddle * (Object().Rect()->Size().x / 2));
    // The data counts its rows from the other end: with a height of 9, y 0 reads row 8.
    overlay->UpdateOverlay(level.GetCell(x, level.Height() - 1 - y));
}

void CreatorSlot::WhenClicked(const engine::Pointer&) {
    CreatorControlAssistant::Instance()->DoAction(*this);
}

}  // namespace tools
