/*
 * Plays one popup from beginning to end: it grows and fades in, waits, then shrinks, fades out and
 * destroys its object through HideElement. ShowElement reads pos and length once at its start, so
 * both must be set before it.
 */
#include "levelscreen/hud/UIExplosionChainPopupTween.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/motion/Sequence.h"
#include "engine/motion/Tween.h"

namespace levelscreen {

using engine::Tween;

FIELDS(UIExplosionChainPopupTween, text, group, scales, colors)

void UIExplosionChainPopupTween::ShowElement(ui::UIAnimationMode) {
    text->SetText(core::Language::Get(engine::Format("BoomX{0}", length), "Match3"));
    text->SetStyle(engine::Random::Decoration().Pick(colors));
    Object().SetWorldPosition(pos);
    Object().SetScale({0.5f, 0.5f, 1});
    group->alpha = 0;
    const int last = static_cast<int>(scales.size()) - 1;
    // With four scales last is 3, so a length of 2 takes the third scale and a length of 6 the
    // fourth.
    engine::Sequence()
        .Append(Tween::Scale(*this, scales.at(std::clamp(length, 0, last)), 0.1f))
        .Join(Tween::Fade(group, 1, 0.1f))
        .Wait(0.5f)
        .Append(Tween::Scale(*this, 0.9f, 0.2f))
        .Join(Tween::Fade(group, 0, 0.2f))
        .Call(this, [this] { HideElement(ui::UIAnimationMode::Default); });
}

void UIExplosionChainPopupTween::HideElement(ui::UIAnimationMode) {
    Object().Destroy();
}

}  // namespace levelscreen
