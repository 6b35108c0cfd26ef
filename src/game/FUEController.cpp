#include "game/FUEController.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/FieldText.h"
#include "game/save/FUEData.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"

namespace game {

FIELDS(FUEController)

static std::vector<std::string>& Scheduled() {
    return Saved<ProgressData>().ScheduledFUEs;
}

void FUEController::TryScheduleNewFUE() {
    for (const SchedulableFUE& tutorial : _schedulableFUEs) {
        if (!IsFUEScheduled(tutorial.Name) && tutorial.ShouldScheduleFUE()) {
            ScheduleFUE(tutorial.Name);
        }
    }
}

// The save's list also keeps those that the player has had.
static bool IsDue(const SchedulableFUE& tutorial) {
    return FUEController::IsFUEScheduled(tutorial.Name) &&
           !Saved<FUEData>().IsFueCompleted(tutorial.Name) && tutorial.ShouldShowFUE();
}

bool FUEController::TryShowScheduledFUE(const Show& show) {
    auto due = std::ranges::find_if(_schedulableFUEs, IsDue);
    if (due == _schedulableFUEs.end()) {
        return false;
    }
    ClearScheduledFUE(due->Name);
    show(*due);
    return true;
}

void FUEController::ScheduleFUE(const std::string& key) {
    if (!IsFUEScheduled(key)) {
        Scheduled().push_back(key);
    }
}

bool FUEController::IsFUEScheduled(const std::string& key) {
    return std::ranges::count(Scheduled(), key) > 0;
}

bool FUEController::IsAnyFUEDue() const {
    return std::ranges::any_of(_schedulableFUEs, IsDue);
}

void FUEController::ClearScheduledFUE(const std::string& key) {
    std::erase(Scheduled(), key);
}

std::string FUEController::GetUnlockBoosterFUEKey(core::BoosterType type) {
    return engine::Format("unlock_booster_{0}", engine::Lower(engine::NameOf(type)));
}

}  // namespace game
