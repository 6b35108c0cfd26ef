#include "game/FUEController.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/FieldText.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"

namespace game {

static std::vector<std::string>& Scheduled() {
    return Saved<ProgressData>().ScheduledFUEs;
}

void FUEController::ScheduleFUE(const std::string& key) {
    if (!IsFUEScheduled(key)) {
        Scheduled().push_back(key);
    }
}

bool FUEController::IsFUEScheduled(const std::string& key) {
    return std::ranges::count(Scheduled(), key) > 0;
}

void FUEController::ClearScheduledFUE(const std::string& key) {
    std::erase(Scheduled(), key);
}

std::string FUEController::GetUnlockBoosterFUEKey(core::BoosterType type) {
    return engine::Format("unlock_booster_{0}", engine::Lower(engine::NameOf(type)));
}

}  // namespace game
