#pragma once

#include "game/products/ShownSource.h"

namespace game {

// Lives, never beyond the most. Ask CanBeDone() before a gift that mustn't be wasted.
class LivesSource : public ShownSource {
    REFLECTED(ShownSource)

    bool CanBeDone() const override;
    void TellWhyNot() const override;
    void DoAction(int count) override;
    int GetProductBalance() const override;
};

}  // namespace game
