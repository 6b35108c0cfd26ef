/*
 * Joins the answers of a list of conditions by one of four rules, and works that out anew at each
 * GetState() without using _state.
 */
#include <algorithm>
#include <memory>
#include <vector>

#include "core/graph/Holds.h"

namespace story {

// Several conditions as one.
class ConditionsObject : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    enum class Comparison { TrueForAll, TrueForAny, FalseForAll, FalseForAny };

    Comparison comparison = Comparison::TrueForAll;
    std::vector<std::unique_ptr<core::ConditionNode>> conditions;

    // The search may stop once the answer is settled, so don't count on each condition being
    // asked. An empty list holds for TrueForAll and FalseForAny, and doesn't for the other two.
    bool GetState() const override {
        auto holds = [](const auto& condition) { return core::Holds(*condition); };
        switch (comparison) {
            case Comparison::TrueForAll:
                return std::ranges::all_of(conditions, holds);
            case Comparison::TrueForAny:
                return std::ranges::any_of(conditions, holds);
            case Comparison::FalseForAll:
                // The opposite of TrueForAll: of three conditions, one that fails is enough.
                return !std::ranges::all_of(conditions, holds);
            case Comparison::FalseForAny:
                // The opposite of TrueForAny: holds when no condition does.
                return !std::ranges::any_of(conditions, holds);
        }
        return false;
    }
};

NAMES(ConditionsObject::Comparison, TrueForAll, TrueForAny, FalseForAll, FalseForAny)
FIELDS(ConditionsObject, comparison, conditions)

}  // namespace story
