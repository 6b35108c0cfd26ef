#pragma once

#include <map>
#include <vector>

#include "core/types/BoosterType.h"
#include "core/util/MonoSingleton.h"

namespace game {

class BoostersSettings;
class LevelBoostersSettingsPack;

// The boosters that the player has, those that cost nothing for a time, and those chosen for the
// next level. match3/levels/BoosterUse.h buys and uses them.
class Boosters : public core::MonoSingleton<Boosters> {
    REFLECTED(core::MonoSingleton<Boosters>)

    // What there is to know of them
    engine::Ref<game::BoostersSettings> BoostersSettings;
    engine::Ref<LevelBoostersSettingsPack> LevelBoosterSettings;

    int GetBoosterCount(core::BoosterType type) const;
    std::map<core::BoosterType, int> GetBoosters() const;  // those that statistics ask for
    bool IsAnyBoosterExists() const;
    bool IsBoosterLocked(core::BoosterType type) const;
    void AddBooster(core::BoosterType type, int amount);

    // Those for the next level.
    void SelectBooster(core::BoosterType type);
    void DeselectBooster(core::BoosterType type) { std::erase(_selectedBoosters, type); }
    bool IsBoosterSelected(core::BoosterType type) const;  // and there is one
    bool IsAnyBoosterSelected() const { return !_selectedBoosters.empty(); }
    void ClearSelectedBoosters() { _selectedBoosters.clear(); }

    // For a time they cost nothing.
    bool IsActiveUnlimitedBooster(core::BoosterType type) const;
    void ActivateUnlimBooster(core::BoosterType type, int seconds);
    int GetUnlimBoosterSecondsLeft(core::BoosterType type) const;
    void ResetUnlimitedBooster(core::BoosterType type);
    void ResetAllUnlimitedBoosters();

private:
    std::vector<core::BoosterType> _selectedBoosters;
};

}  // namespace game
