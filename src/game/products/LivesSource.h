#pragma once

#include "engine/base/Event.h"
#include "game/products/ShownSource.h"

namespace game {

// Lives, never beyond the most.
class LivesSource : public ShownSource {
    REFLECTED(ShownSource)

    // So many had no room. The inbox keeps them.
    static inline engine::Event<int> OnLeftOver;

    bool CanBeDone() const override;
    void TellWhyNot() const override;
    void DoAction(int count) override;
    int GetProductBalance() const override;
};

}  // namespace game
