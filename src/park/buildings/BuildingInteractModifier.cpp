/*
 * Gathers the stages of a named asset anew on each tap and leaves them to Action as a list for a
 * weighted draw. A tap does nothing while the story plays or when Init has no stage to offer.
 */
#include "park/buildings/BuildingInteractModifier.h"

#include "engine/base/Log.h"
#include "engine/scene/SceneObject.h"
#include "park/characters/IdleObject.h"
#include "story/graph/ActionManagerExtention.h"

namespace park {

using engine::Log;

FIELDS(BuildingInteractModifier, objectName)

void BuildingInteractModifier::StartInteract() {
    if (!story::ActionManager::Plays() && Init()) {
        Action();
    }
}

bool BuildingInteractModifier::Init() {
    stagesByWeight.clear();
    auto* idleObject = dynamic_cast<IdleObject*>(
        story::ActionManagerExtention::GetActionAsset(Folder, objectName));
    if (!idleObject) {
        Log::Error("{0}/{1} Transform:{2}", Folder, objectName, Object().Name());
        return false;
    }
    story::Stages stages;
    idleObject->GetActionStages(stages);
    // A single stage is taken as it is, with neither its conditions nor its weight asked.
    if (stages.size() == 1) {
        stagesByWeight = stages;
        return true;
    }
    int sum = 0;
    for (const std::shared_ptr<story::ActionStage>& stage : stages) {
        sum += stage->BaseWeight;
        if (stage->UpdateConditions()) {
            // Puts the same pointer in Weight times: weights 2 and 3 give five entries. The sum
            // counts BaseWeight before the conditions are asked, so stages that are merely barred
            // for now do not cause the error below.
            stagesByWeight.insert(stagesByWeight.end(), stage->Weight, stage);
        }
    }
    if (sum == 0) {
        Log::Error("{0} sum of weights is 0", objectName);
    }
    return !stagesByWeight.empty();
}

}  // namespace park
