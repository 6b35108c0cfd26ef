#include "tools/testing/PlayerProgress.h"

#include "core/util/Settings.h"
#include "game/save/FUEData.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "levelscreen/lessons/FUEController.h"
#include "settings/FueMatch3Storage.h"
#include "settings/GameSettings.h"

namespace tools {

void PlayerProgress::Reach(int level) {
    game::Saved<game::ProgressData>().Match3Level = level;
    KnowTutorialsBefore(level);
}

void PlayerProgress::Reach(const game::PlayedLevel& level) {
    auto& lines = game::Saved<game::ProgressData>().additionalMatch3Levels;
    if (auto* line = settings::FindLine(lines, level.type, level.key)) {
        line->level = level.number;
    } else if (level.type == core::Match3Type::Default) {
        Reach(level.number);
    }
}

void PlayerProgress::KnowTutorialsBefore(int level) {
    auto& known = game::Saved<game::FUEData>();
    for (const levelscreen::FUEItem* tutorial :
         core::Settings::Get<levelscreen::FUESettings>().settings) {
        if (!tutorial->steps.empty() && tutorial->LastLevel() < level) {
            known.SaveFue(tutorial->key);
        }
    }
    const auto& settings = core::Settings::Get<settings::GameSettings>();
    if (settings.fueRecustomizationMatch3Level < level) {
        known.SaveFue(settings.fueRecustomizationName);
    }
    for (const auto& tutorial : core::Settings::Get<settings::FueMatch3Storage>().fues) {
        if (!tutorial.conditions.empty() && tutorial.conditions.front().level <= level) {
            known.SaveFue(tutorial.name);
        }
    }
}

void PlayerProgress::ForgetTutorials() {
    game::Saved<game::FUEData>().ResetAllFue();
    game::Saved<game::ProgressData>().ScheduledFUEs.clear();
}

}  // namespace tools
