#include "engine/scene/SceneObject.h"
#include "park/Ground.h"
#include "park/buildings/transitions/BuildingTransitionAnimation.h"
#include "park/characters/Characters.h"
#include "park/characters/MovementController.h"

namespace park {

// Whoever stands near turns to a building that changes, and has something to say about it.
class BuildingOnlookersTransition : public BuildingTransitionAnimation {
    REFLECTED(BuildingTransitionAnimation)

    float near = 7;       // in units of 100 points
    int most = 3;         // so many show it
    std::string emotion;  // a sign over their heads

    bool ShouldPlay(BuildingTransitionType type, Building::State,
                    const std::string&) const override {
        return type == targetType;
    }

    void PlayAnimation() override {
        engine::Vec3 here = Ground::FromPoints(Object().WorldPosition().Flat());
        int shown = 0;
        for (BaseCharacter* each : Characters::GetAllCharacters()) {
            if (each->MovementController && !each->MovementController->IsMoving &&
                Distance(each->GetPosition(), here) < near) {
                each->MovementController->TurnTowards(here);
                if (shown++ < most) {
                    each->InstantiateEmotion(emotion);
                }
            }
        }
    }
};

FIELDS(BuildingOnlookersTransition, near, most, emotion)

}  // namespace park
