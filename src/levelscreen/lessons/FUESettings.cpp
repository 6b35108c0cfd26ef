#include "levelscreen/lessons/FUESettings.h"

#include <algorithm>

#include "engine/base/FindIn.h"

namespace levelscreen {

FIELDS(FUEMechanic, actions)
FIELDS(FUELevel, condition, mechanic)
FIELDS(FUEItem, key, shouldRepeat, dynamicMechanic, steps)
FIELDS(FUESettings, settings)

const FUELevel* FUEItem::FindLevel(int level, core::Match3Type match3Type,
                                   const std::string& match3Key, const std::string& abGroup) const {
    return engine::FindIn(steps, true, [&](const FUELevel& step) {
        return step.condition.IsEqual(match3Type, match3Key, level) &&
               step.condition.abGroup == abGroup;
    });
}

int FUEItem::LastLevel() const {
    int last = 0;
    for (const FUELevel& step : steps) {
        last = std::max(last, step.condition.match3Level);
    }
    return last;
}

FUEItem* FUESettings::GetFUE(const std::string& key) const {
    for (FUEItem* item : settings) {
        if (item->key == key) {
            return item;
        }
    }
    return nullptr;
}

FUEItem* FUESettings::GetFUE(int level, core::Match3Type match3Type, const std::string& match3Key,
                             const std::string& abGroup) const {
    for (FUEItem* item : settings) {
        if (item->FindLevel(level, match3Type, match3Key, abGroup)) {
            return item;
        }
    }
    return nullptr;
}

}  // namespace levelscreen
