#include "match3/pieces/BlockContainer.h"

namespace match3 {

FIELDS(BlockContainer, contentScale)

void BlockContainer::OnInsertHandler(Chip& chip) {
    chip.SetCarrier(this);
    chip.OnUnfocused();
    scaleBefore = chip.Object().Scale();
    defScaleBefore = chip.defScale;
    chip.defScale = contentScale;
    chip.Object().SetScale({contentScale, contentScale, 1});
    chip.Object().SetActive(false);
}

void BlockContainer::OnExtractHandler(Chip& chip) {
    chip.SetCarrier(nullptr);
    chip.defScale = defScaleBefore;
    chip.Object().SetScale(scaleBefore);
    chip.Object().SetActive(true);
    chip.OnFocused();
}

}  // namespace match3
