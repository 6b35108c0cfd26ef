/*
 * Changes the park's buildings as steps of a scene. A new look goes by name through
 * LocationController, other changes go straight to the Building that the base class finds, and
 * what is missing is passed over. BuildingBuildNode starts the quest's timer along with the
 * building's look, and BuildingFinishNode closes the timed work later.
 */
#include "game/products/DTOProduct.h"
#include "story/buildings/BuildingBaseNode.h"
#include "story/quests/QuestsDatabase.h"

namespace story {

using analytics::AnalyticsConstants;
using park::BuildingTransitionType;
using park::LocationController;

FIELDS(BuildingBaseNode, BuildingName)

static void Progress(const std::string& building, const std::string& skin) {
    // Instance() may be null; the change is then dropped, not kept for later.
    if (LocationController* location = LocationController::Instance()) {
        location->ProgressBuilding(building, skin);
    }
}

// It comes a step nearer to being new.
class BuildingProgressNode : public BuildingBaseNode {
    REFLECTED(BuildingBaseNode)

    std::string ProgressSkin;

    void Apply() override {
        Progress(BuildingName, ProgressSkin);
        // Any look with this word somewhere in its name is reported: "repaired_2" is, "cleaned"
        // isn't. The building is moved on first, the report follows.
        if (ProgressSkin.find("repaired") != std::string::npos) {
            ReportRepair();
        }
    }
    void LeaveTraces(QuestTraces& traces) const override {
        traces.Building(BuildingName, ProgressSkin);
    }
    std::string Fault() const { return park::FaultOfLook(BuildingName, ProgressSkin); }

private:
    void ReportRepair() const {
        LocationController* location = LocationController::Instance();
        const park::BuildingsSettings* buildings = location ? location->settings.Get() : nullptr;
        // The settings must know this very pair of building and look, since the report takes its
        // `backofficeId` from there. Without a location, settings or such a step nothing is
        // reported.
        if (const auto* step = buildings ? buildings->Find(BuildingName, ProgressSkin) : nullptr) {
            game::DTOProduct::Of({step->backofficeId, BuildingName}, 1, 1)
                .At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION,
                    AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION)
                .Report(game::Moved::Restored);
        }
    }
};

// The duration of the scene's quest begins to run over it. Without a look it stays as it is, under
// a clock.
class BuildingBuildNode : public BuildingBaseNode {
    REFLECTED(BuildingBaseNode)

    std::string ProgressSkin;

    void Apply() override {
        // The cast gives null if the parent is no Quest. The node then does nothing, even where it
        // would only have changed the look.
        auto* quest = dynamic_cast<Quest*>(ParentQuest());
        park::Building* building = Building();
        if (!quest || !building) {
            return;
        }
        // With no duration there is nothing to wait for: the look changes at once as in
        // BuildingProgressNode, but without a report, and neither the timer nor `TimedBuilding` is
        // touched.
        if (quest->Duration == 0) {
            Progress(BuildingName, ProgressSkin);
            return;
        }
        // The name is set before the timer starts, so the quest already knows its building when
        // StartTimer() runs.
        quest->TimedBuilding = BuildingName;
        quest->StartTimer();
        // An empty look means no step forward: only what is seen gets refreshed.
        if (ProgressSkin.empty()) {
            building->UpdateGameObjectCurrentSkin(BuildingTransitionType::Progress);
        } else {
            building->StepProgress(ProgressSkin, BuildingTransitionType::Progress);
        }
    }
    void LeaveTraces(QuestTraces& traces) const override {
        // Without a look the node leads to no new one, so there is nothing to note.
        if (!ProgressSkin.empty()) {
            traces.Building(BuildingName, ProgressSkin);
        }
    }
};

// What took its time is ready.
class BuildingFinishNode : public BuildingBaseNode {
    REFLECTED(BuildingBaseNode)

    std::string ProgressSkin;  // of older files; nobody reads it

    void Apply() override {
        if (park::Building* building = Building()) {
            // The timed work is closed before the view is refreshed; the other way round the
            // refresh would still meet the unfinished building.
            building->FinishTimedBuild();
            building->UpdateGameObjectCurrentSkin(BuildingTransitionType::Progress);
        }
    }
};

// Moves a building to a named craft stage. Unlike BuildingProgressNode it reports nothing and adds
// no trace of its own.
class BuildingCraftStageNode : public BuildingBaseNode {
    REFLECTED(BuildingBaseNode)

    std::string CraftStage;

    void Apply() override {
        if (park::Building* building = Building()) {
            building->StepCraftStage(CraftStage);
        }
    }
};

// It wears again what it wore before.
class BuildingProgressLastSkinNode : public BuildingBaseNode {
    REFLECTED(BuildingBaseNode)

    void Apply() override {
        if (park::Building* building = Building()) {
            building->ChangeToLastSkin();
        }
    }
};

FIELDS(BuildingProgressNode, ProgressSkin)
FIELDS(BuildingBuildNode, ProgressSkin)
FIELDS(BuildingFinishNode, ProgressSkin)
FIELDS(BuildingCraftStageNode, CraftStage)
FIELDS(BuildingProgressLastSkinNode)

}  // namespace story
