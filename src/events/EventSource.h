#pragma once

#include "game/products/ReplaceableSource.h"

namespace events {

// A live event as a present: for so many seconds, or so much longer when it runs already.
class EventSource : public game::ReplaceableSource, public game::IInfinityTimer {
    REFLECTED(game::ReplaceableSource)

    std::string eventID;
    int priority = 0;
    std::string moreOf;  // the event that levels pay more for: of no use once they pay nothing

    bool IsOfUse() const override;
    void DoAction(int count) override;
    int GetProductBalance() const override { return 0; }
};

}  // namespace events
