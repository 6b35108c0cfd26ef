#pragma once

#include <map>

#include "core/types/SoftCurrencyType.h"
#include "engine/scene/Component.h"

namespace park {

// Lets the counters on the screen count up to what a business has brought. The player has it from
// the first moment on.
class IncomeCounter : public engine::Component {
    REFLECTED(engine::Component)

    void Count(core::SoftCurrencyType type, int amount);
    static bool IsCounting();  // a counter is behind what the player has

private:
    void Show(core::SoftCurrencyType type) const;

    std::map<core::SoftCurrencyType, int> uncounted;
};

}  // namespace park
