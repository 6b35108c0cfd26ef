/*
 * Finds the condition of a tutorial that fits a level: number, type and key must all be equal, and
 * the first such entry wins.
 */
#include "levelscreen/spare/FUEMatch3Data.h"

namespace levelscreen {

FIELDS(FUEMatch3Condition, match3Type, match3Key, level, stepFieldNames)
FIELDS(FUEMatch3Data, quenue, name, conditions)

const FUEMatch3Condition* FUEMatch3Data::GetMatch3FUE(int level, core::Match3Type match3Type,
                                                      const std::string& match3Key) const {
    for (const FUEMatch3Condition& condition : conditions) {
        if (condition.level == level && condition.match3Type == match3Type &&
            condition.match3Key == match3Key) {
            // Points into conditions, so it holds only until that list changes.
            return &condition;
        }
    }
    return nullptr;
}

}  // namespace levelscreen
