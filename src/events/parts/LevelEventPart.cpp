/*
 * Ties an event to its own line of levels, whose state lies in LevelLines and the settings. OnInit
 * makes the line known and notes the attempts made so far; UpdateEvent compares against that
 * number and opens the popup after a new attempt on this line. EndEvent closes the window of goals
 * and pays out by the number of levels won.
 */
#include "events/parts/LevelEventPart.h"

#include <utility>

#include "core/util/Settings.h"
#include "events/CompositeEventItem.h"
#include "events/parts/RewardPart.h"
#include "game/LevelLines.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "settings/GameSettings.h"

namespace events {

FIELDS(LevelEventPart, match3Data, clearOnStart)

int LevelEventPart::GetCurrentLevel() const {
    // The line holds the level that comes next: 1 means that none is won, 4 that three are.
    return game::LevelLines::Instance()->GetMatch3Level(match3Data.key, match3Data.type) - 1;
}

void LevelEventPart::OnInit() {
    auto& settings = core::Settings::Get<settings::GameSettings>();
    // 0 stands for a line that isn't known yet; one that is keeps the maximum it has.
    if (settings.GetMaxMatch3Level(match3Data.type, match3Data.key) == 0) {
        settings.AddMaxMatch3Level(match3Data.type, match3Data.key, match3Data.level);
    }
    LastLevel = GetCurrentLevel();
    attemptsSeen = game::LevelLines::Instance()->sessionAttempts;
}

void LevelEventPart::StartEvent() {
    if (clearOnStart) {
        game::LevelLines::Instance()->GetMatch3Data(match3Data.key, match3Data.type).level = 1;
    }
}

bool LevelEventPart::IsLevelOfMine() const {
    using Level = match3::LevelLoadController;
    return Level::Match3Type == match3Data.type && Level::LevelKey == match3Data.key;
}

void LevelEventPart::UpdateEvent() {
    const game::LevelLines& lines = *game::LevelLines::Instance();
    // The new number is stored even if the level was on another line, so that attempt can't open
    // the popup later. From 4 to 5 is new once; the next update compares 5 with 5.
    bool isNew = std::exchange(attemptsSeen, lines.sessionAttempts) != lines.sessionAttempts;
    if (isNew && IsLevelOfMine()) {
        UpdateFromLevel(lines.GetWinningStreakValue() != 0);
    }
}

void LevelEventPart::UpdateFromLevel(bool) {
    EventItem->ShowPopup();
}

// Whoever has won a gift gets it, though the window can't be opened any more. One more level would
// bring nothing, so nobody is led into it.
void LevelEventPart::EndEvent() {
    auto* goals = IsLevelOfMine() ? levelscreen::UIMatch3TaskWindow::Find() : nullptr;
    if (goals && goals->IsWindowVisible()) {
        goals->CloseWindow();
    }
    auto* gifts = EventItem->GetPart<RewardPart>();
    if (gifts && EventItem->IsStarted()) {
        gifts->PayOut(GetCurrentLevel());
    }
}

}  // namespace events
