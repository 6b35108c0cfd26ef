/*
 * Counts what a helper has eaten in a level and decides when he throws. StartSession gives him a
 * fresh HelperThrows, a colour and an empty plate; OnDestroyed then adds matching pieces. Changes
 * of the count go out through OnValueChanged, to which the task panel listens. Once the plate is
 * full SetCollected calls Begin, and HelperThrows comes back to EmptyPlate for each plateful.
 */
#include "events/pets/Match3LogicHelperPart.h"

#include <algorithm>

#include "events/CompositeEventItem.h"
#include "events/pets/HelperThrows.h"
#include "events/pets/TaskPanelHelperPart.h"
#include "match3/board/FieldAssistant.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/files/LevelTasks.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/CollectEventChip.h"

namespace events {

FIELDS(BoosterSpawnData, BoosterRadius, BoostersCount)
FIELDS(Match3LogicHelperPart, _goalsCount, _boostersToSpawn, AnalyticsHelperId)

bool Match3LogicHelperPart::Active() const {
    return EventItem->IsAvailable();
}

bool Match3LogicHelperPart::IsLogicAvailable() const {
    auto* panel = EventItem->GetPart<TaskPanelHelperPart>();
    // The panel's answer already includes a search for an active helper.
    return panel && panel->IsAvailable();
}

TaskPanelHelperView* Match3LogicHelperPart::View() const {
    auto* panel = EventItem->GetPart<TaskPanelHelperPart>();
    return panel ? panel->GetHelperView() : nullptr;
}

// --- which colour he eats

using Colours = std::vector<int>;

static Colours ColoursOf(const match3::FieldData& level) {
    Colours colours;
    for (const match3::Fruit& fruit : level.fruits) {
        colours.push_back(fruit.num);
    }
    return colours;
}

static Colours WithoutGoals(Colours colours) {
    // When no collect level is being played, nothing is taken out and all colours stay.
    if (auto* level = match3::CollectLevelLogic::Played()) {
        for (const auto& goal : level->TaskList()) {
            std::erase(colours, goal->TargetId);
        }
    }
    return colours;
}

static Colours WithoutGoalsOf(const match3::FieldData& level, Colours colours) {
    for (const match3::Goal& goal : match3::LevelTasks::Wanted(level)) {
        std::erase(colours, goal.colorId);
    }
    return colours;
}

// One that the player would otherwise leave alone, if there is any.
static int ChooseColour() {
    const match3::FieldData& level = match3::FieldAssistant::Main().fieldData;
    const Colours all = ColoursOf(level);
    // The first list that isn't empty wins. With colours 2, 4 and 5 and a goal of 2, the first
    // list is 4, 5 and he eats 4. If the goals in both lists cover all three, the last list gives
    // 2.
    for (const Colours& some : {WithoutGoals(all), WithoutGoalsOf(level, all), all}) {
        if (!some.empty()) {
            return some.front();
        }
    }
    // Only for a level that lists no colours at all.
    return -1;
}

// --- in a level

void Match3LogicHelperPart::StartLevel() {
    CoreTaskLogicEventPart::StartLevel();
    auto* statistics = match3::Match3AnalyiticsController::Instance();
    // An id of 0 means that no helper is noted yet, so the first active one is kept and later ones
    // don't replace him.
    if (statistics && Active() && statistics->trackData.usedHelperId == 0) {
        statistics->trackData.usedHelperId = AnalyticsHelperId;
    }
}

void Match3LogicHelperPart::StartSession() {
    // A worker left from before is removed first. The new one must know its helper before
    // SetCollected, which may call on it, and listeners hear of the colour before the count.
    DropWork();
    throws = &match3::SessionAssistant::Main().Object().Add<HelperThrows>();
    throws->helper = this;
    _currentGoalId = ChooseColour();
    OnGoalSelected();
    SetCollected(0);
}

void Match3LogicHelperPart::DropWork() {
    if (throws) {
        throws->Remove();
    }
}

void Match3LogicHelperPart::OnDestroyed(match3::Chip& chip) {
    const match3::LevelLogic* level = match3::SessionAssistant::Logic();
    if (!match3::SessionAssistant::IsPlaying() || !level || level->IsFinished()) {
        return;
    }
    auto* ofEvent = dynamic_cast<const match3::CollectEventChip*>(&chip);
    // An event piece is matched by its chipEventId, any other by its plain id.
    if ((ofEvent ? ofEvent->chipEventId : chip.id) == _currentGoalId) {
        SetCollected(_goalsCollectCount + 1);
    }
}

void Match3LogicHelperPart::Spawn() {
    // The larger of the two keeps a surplus: with a plate of 15, a count of 4 becomes 15, but 20
    // stays 20.
    SetCollected(std::max(_goalsCount, _goalsCollectCount));
}

void Match3LogicHelperPart::SetCollected(int count) {
    _goalsCollectCount = count;
    OnValueChanged();
    // A _goalsCount of 0 has to be ruled out, or a count of 0 would already be a full plate.
    if (throws && _goalsCount > 0 && count >= _goalsCount) {
        throws->Begin();
    }
}

bool Match3LogicHelperPart::EmptyPlate() {
    if (_goalsCount < 1 || _goalsCollectCount < _goalsCount) {
        return false;
    }
    // The rest stays for the next plate: 17 of 15 leaves 2. This doesn't go through SetCollected,
    // which would call Begin again while ThrowAll is still emptying plates.
    _goalsCollectCount -= _goalsCount;
    OnValueChanged();
    return true;
}

}  // namespace events
