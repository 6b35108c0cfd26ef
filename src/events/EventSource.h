#pragma once

#include "game/products/ShownSource.h"

namespace events {

// A live event as a present: for so many seconds, or so much longer when it runs already.
class EventSource : public game::ShownSource, public game::IInfinityTimer {
    REFLECTED(game::ShownSource)

    std::string eventID;
    int priority = 0;

    void DoAction(int count) override;
    int GetProductBalance() const override { return 0; }
};

}  // namespace events
