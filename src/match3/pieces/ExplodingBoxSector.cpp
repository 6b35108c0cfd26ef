/*
 * Draws a single window: Initialize() picks its picture by colour, and DisableSector() plays an
 * effect and fades the sprite out.
 */
#include "match3/pieces/ExplodingBoxSector.h"

#include <algorithm>

#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/pieces/SpriteResources.h"

namespace match3 {

FIELDS(ExplodingBoxSector, pictures)

void ExplodingBoxSector::Initialize(int colour) {
    constexpr int Flower = 6;  // the last one in the list
    // Colours outside the list take the picture at its nearer end: -1 shows the first, 9 the one
    // at index 6.
    Object().Need<engine::SpriteRenderer>().picture =
        SpriteListResource::Get(pictures, std::clamp(colour, 0, Flower));
}

void ExplodingBoxSector::DisableSector() {
    Show::Effect(Constants::EXPLODING_BOX_SPEAKER_EFFECT, Object().WorldPosition());
    engine::Tween::Fade(Object().Get<engine::SpriteRenderer>(), 0, COLOR_FADE_DURATION);
}

}  // namespace match3
