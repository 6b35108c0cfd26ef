/*
 * Paints a round shadow under characters in a single pass. Each CharacterShadow gives its place,
 * width and strength, and CharactersShadowController collects those in the current world and adds
 * one scaled picture for each.
 */
#include "park/characters/CharacterShadow.h"

#include "engine/scene/World.h"
#include "park/characters/BaseCharacter.h"
#include "park/characters/CharacterAnimatorController.h"

namespace park {

using engine::Vec2;

FIELDS(CharacterShadow, width)
FIELDS(CharactersShadowController, picture)

void CharacterShadow::WhenCreated() {
    character = Object().FindAbove<BaseCharacter>();
}

float CharacterShadow::Strength() const {
    // Follows the alpha of his figure, so the shadow fades in with it; without a figure it has
    // full strength.
    const Figure* figure = character && character->AnimController
                               ? character->AnimController->Renderer.Get()
                               : nullptr;
    return figure ? figure->colour.a : 1;
}

void CharactersShadowController::Paint(const engine::Brush& brush) const {
    const engine::Picture* round = shown.Find(picture);
    if (!round) {
        return;
    }
    Vec2 here = Object().WorldPosition().Flat();
    for (const CharacterShadow* shadow : engine::World::Current().All<CharacterShadow>()) {
        if (shadow->TakesPart()) {
            // Keeps the picture's proportions: one of 60 by 30 with width 90 grows by 1.5 to 90 by
            // 45.
            Vec2 size = round->size * (shadow->width / round->size.x);
            // Relative to this controller's own object, and moved by half the size to centre it.
            Vec2 low = shadow->Object().WorldPosition().Flat() - here - size / 2;
            engine::Rect place{low.x, low.y, size.x, size.y};
            if (brush.Shows(place)) {
                brush.Add({.image = round->image,
                           .corners = place.Corners(),
                           .colours = colour.WithAlpha(colour.a * shadow->Strength())});
            }
        }
    }
}

}  // namespace park
