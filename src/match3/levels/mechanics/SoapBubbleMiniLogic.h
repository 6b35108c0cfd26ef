#pragma once

#include "match3/levels/files/LevelData.h"
#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

class Chip;

// Some of the pieces that fall into the level come in soap bubbles, as long as there are few on the
// board and the level has some left.
class SoapBubbleMiniLogic : public LevelMiniLogic {
    REFLECTED(LevelMiniLogic)

    void Initialize(const FieldData& data) override;
    // As soon as the goal has its bubbles.
    bool IsComplete() const override;

    static int GetCachedSoapBubblesCount();

private:
    void ChipGenerationHandler(Chip& chip);
    bool CheckId(const Chip& chip) const;

    SoapBubbleSettings settings;
    int _bornCount = 0;  // those of the level's cells count too
};

}  // namespace match3
