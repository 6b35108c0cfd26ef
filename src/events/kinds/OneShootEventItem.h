#pragma once

#include "events/SpecialEventItem.h"

namespace events {

// Gifts that wait until they are taken: its window opens by itself.
class OneShootEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    bool IsAvailable() override;
    void StartEvent() override;
};

}  // namespace events
