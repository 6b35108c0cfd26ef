#pragma once

#include "match3/board/Container.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// Holds the piece in a box or in the ground. Nothing happens to it there.
class BlockContainer : public Container<Chip> {
    REFLECTED(Container<Chip>)

    float contentScale = 0.8f;
    bool isOpen = false;  // the piece is seen in there

protected:
    void OnInsertHandler(Chip& chip) override;
    void OnExtractHandler(Chip& chip) override;

private:
    engine::Vec3 scaleBefore;
    float defScaleBefore = 1;
};

}  // namespace match3
