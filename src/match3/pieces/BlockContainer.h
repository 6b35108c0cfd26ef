#pragma once

#include "match3/board/Container.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// Holds the piece in a box. Nothing happens to it there, and nobody sees it.
class BlockContainer : public Container<Chip> {
    REFLECTED(Container<Chip>)

    float contentScale = 0.8f;

protected:
    void OnInsertHandler(Chip& chip) override;
    void OnExtractHandler(Chip& chip) override;

private:
    engine::Vec3 scaleBefore;
    float defScaleBefore = 1;
};

}  // namespace match3
