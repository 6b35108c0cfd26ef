/*
 * Compares each character's distance with the radius on every step and calls WhenReached or
 * WhenAlone only when the answer changes. `inside` remembers the previous answer between steps.
 */
#include "park/spare/TriggeredObject.h"

#include "core/spare/EngineExtensions.h"
#include "engine/scene/World.h"
#include "park/characters/BaseCharacter.h"

namespace park {

FIELDS(TriggeredObject, radius)
FIELDS(AnimatedTriggeredObject, animators, boolValue, mask)

void TriggeredObject::EachStep() {
    engine::Vec2 middle = Object().WorldPosition().Flat();
    for (BaseCharacter* character : engine::World::Current().All<BaseCharacter>()) {
        engine::Vec2 place = character->Object().WorldPosition().Flat();
        // Somebody who no longer takes part counts as outside, so WhenAlone is called even if they
        // stand still. At a radius of 100, a distance of exactly 100 is outside.
        bool isInside = character->TakesPart() && Distance(place, middle) < radius;
        bool wasInside = std::ranges::any_of(
            inside, [character](BaseCharacter* one) { return one == character; });
        if (isInside && !wasInside) {
            inside.emplace_back(character);
            WhenReached(character->Object());
        } else if (wasInside && !isInside) {
            std::erase_if(inside, [character](auto& one) { return one == character; });
            WhenAlone(character->Object());
        }
    }
}

void AnimatedTriggeredObject::WhenReached(engine::SceneObject& who) {
    // The default mask of -1 has every bit set and so lets all layers through.
    if (!core::EngineExtensions::Contains(mask, who.layer)) {
        return;
    }
    for (engine::Ref<engine::Animator>& animator : animators) {
        if (animator) {
            animator->SetBool(boolValue, true);
        }
    }
}

}  // namespace park
