#include "game/Boosters.h"

#include <algorithm>

#include "core/util/Settings.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/settings/BoostersSettings.h"
#include "game/settings/LevelBoostersSettingsPack.h"

namespace game {

FIELDS(Boosters)

using core::BoosterType;

static const StartStep takeBoosterSettings(GameStart::TakeSettings, [](Start) {
    Boosters& boosters = *Boosters::Instance();
    boosters.BoostersSettings = core::Settings::Find<BoostersSettings>();
    boosters.LevelBoosterSettings = core::Settings::Find<LevelBoostersSettingsPack>();
});

static const ParkStep clearSelectedBoosters(ParkEntry::ClearSelectedBoosters,
                                            [] { Boosters::Instance()->ClearSelectedBoosters(); });

int Boosters::GetBoosterCount(BoosterType type) const {
    return Saved<ProgressData>().GetBooster(type);
}

bool Boosters::IsAnyBoosterExists() const {
    return Saved<ProgressData>().HasAnyBooster();
}

std::map<BoosterType, int> Boosters::GetBoosters() const {
    std::map<BoosterType, int> counts;
    for (BoosterType type : {BoosterType::TwoBombs, BoosterType::Lightning,
                             BoosterType::DynamiteAndLightning, BoosterType::Hammer}) {
        counts[type] = GetBoosterCount(type);
    }
    return counts;
}

bool Boosters::IsBoosterLocked(BoosterType type) const {
    return LevelLines::Instance()->GetMatch3Level() <
           BoostersSettings->GetBoosterMinMatch3Level(type);
}

void Boosters::AddBooster(BoosterType type, int amount) {
    Saved<ProgressData>().AddBooster(type, amount);
}

void Boosters::SelectBooster(BoosterType type) {
    if (std::ranges::find(_selectedBoosters, type) == _selectedBoosters.end()) {
        _selectedBoosters.push_back(type);
    }
}

bool Boosters::IsBoosterSelected(BoosterType type) const {
    return std::ranges::find(_selectedBoosters, type) != _selectedBoosters.end() &&
           (GetBoosterCount(type) > 0 || IsActiveUnlimitedBooster(type));
}

bool Boosters::IsActiveUnlimitedBooster(BoosterType type) const {
    return Saved<ProgressData>().IsActiveUnlimBooster(type);
}

void Boosters::ActivateUnlimBooster(BoosterType type, int seconds) {
    Saved<ProgressData>().ActivateUnlimBooster(type, seconds);
}

int Boosters::GetUnlimBoosterSecondsLeft(BoosterType type) const {
    return Saved<ProgressData>().GetUnlimBoosterSecondsLeft(type);
}

void Boosters::ResetUnlimitedBooster(BoosterType type) {
    Saved<ProgressData>().ResetUnlimitedBooster(type);
}

void Boosters::ResetAllUnlimitedBoosters() {
    Saved<ProgressData>().ResetAllUnlimitedBoosters();
}

}  // namespace game
