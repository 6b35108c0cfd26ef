#include "match3/pieces/BlockContainer.h"

#include "match3/board/BoardArt.h"

namespace match3 {

FIELDS(BlockContainer, contentScale, isOpen)

constexpr int OrdersAboveBox = 3;

void BlockContainer::OnInsertHandler(Chip& chip) {
    chip.SetCarrier(this);
    chip.OnUnfocused();
    scaleBefore = chip.Object().Scale();
    defScaleBefore = chip.defScale;
    chip.defScale = contentScale;
    chip.Object().SetScale({contentScale, contentScale, 1});
    chip.Object().SetActive(isOpen);
    BoardArt::Raise(chip, OrdersAboveBox);
}

void BlockContainer::OnExtractHandler(Chip& chip) {
    chip.SetCarrier(nullptr);
    chip.defScale = defScaleBefore;
    chip.Object().SetScale(scaleBefore);
    chip.Object().SetActive(true);
    BoardArt::Raise(chip, -OrdersAboveBox);
    chip.OnFocused();
}

}  // namespace match3
