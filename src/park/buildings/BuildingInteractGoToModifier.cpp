/*
 * Sends one character out of a list to the building that was tapped. The base class fills
 * stagesByWeight before it calls Action, which draws a character from those present and then a
 * stage. The stage is duplicated, its walk is pointed at the wanted place, and the duplicate goes
 * into the character's queue.
 */
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "park/buildings/BuildingInteractModifier.h"
#include "park/characters/Characters.h"
#include "park/characters/MainCharacterAI.h"
#include "story/people/GoToNamedPointNode.h"

namespace park {

using story::ActionStage;

// Somebody leaves what he does and comes to the building that was tapped.
class BuildingInteractGoToModifier : public BuildingInteractModifier {
    REFLECTED(BuildingInteractModifier)

    std::string pointName;  // where to; unless told, the deed itself says it
    // Counts only together with pointName: if that is empty, Direct leaves the stage's own
    // direction too.
    int directionToLook = 0;
    std::vector<std::string> targets;  // one of them, who is in the park

protected:
    void Action() override {
        if (targets.empty()) {
            return engine::Log::Error("{0} BuildingInteractGoToModifier \"Targets\" are empty.",
                                      Object().Name());
        }
        // Drawing only from those present keeps an absent character from using up the tap while
        // another could come. With nobody there the tap passes without an error.
        std::vector<std::string> there;
        std::ranges::copy_if(targets, std::back_inserter(there), [](const std::string& name) {
            return Characters::FindCharacter(name) != nullptr;
        });
        if (there.empty()) {
            return;
        }
        engine::Random& random = engine::Random::Decoration();
        BaseCharacter* character = Characters::GetCharacterByName(random.Pick(there));
        if (!character->CharacterAI) {
            return;
        }
        // Goes by the length of the list as set, not by who is present: with three targets and one
        // of them in the park it is still Yes.
        auto cloned = targets.size() > 1 ? ActionStage::Cloned::Yes : ActionStage::Cloned::No;
        // A plain draw is enough, since a stage stands in the list as often as it weighs: with
        // weights 3 and 1, the first comes up three times in four.
        std::shared_ptr<ActionStage> stage =
            random.Pick(stagesByWeight)->DuplicateWithConditions(cloned);
        Direct(*stage);
        character->CharacterAI->AddStageToActionQueue(stage, MainCharacterAI::Before::Ends);
    }

private:
    void Direct(ActionStage& stage) const {
        if (pointName.empty()) {
            return;
        }
        for (story::ActionNode* node : stage.ActionQueue) {
            // Only the first walk in the queue is redirected; later ones keep their points, and a
            // stage without a walk goes on unchanged.
            if (auto* walk = dynamic_cast<story::GoToNamedPointNode*>(node)) {
                walk->DirectionToLookAfter = directionToLook;
                walk->pointName = pointName;
                return;
            }
        }
    }
};

FIELDS(BuildingInteractGoToModifier, pointName, directionToLook, targets)

}  // namespace park
