#include "ui/widgets/UIBubble.h"

#include "core/log/BreadcrumbsHelpers.h"
#include "engine/base/Log.h"
#include "engine/base/Overlap.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"

namespace ui {

using engine::Vec3;

FIELDS(UIBubble, bubbleSpots, distToSpots, windowAnimation, leftSideOffset)
METHODS(UIBubble, Hide, HideImmediate)

void UIBubble::Show(const BubbleSpeaker& speaker, const std::string& text, ShowSide side) {
    try {
        Attach(speaker, text, side);
    } catch (...) {
        engine::Log::Error(
            "[VM-10125] bubble with text \"{0}\", baseCharacterController is {1}, "
            "bubbleSpots is {2}, destroyed = {3}, gameObject is {4}\n{5}\n{6}",
            text, speaker.character ? speaker.character->Name() : "null",
            bubbleSpots ? "not null" : "null", Gone(), Object().Name(),
            core::BreadcrumbsHelpers::SceneInfo(), core::BreadcrumbsHelpers::QuestsInfo());
        throw;
    }
}

void UIBubble::GoFirst() {
    turn = -turn;
}

void UIBubble::Attach(const BubbleSpeaker& speaker, const std::string& text, ShowSide side) {
    static std::int64_t lastTurn = 0;
    turn = ++lastTurn;
    staysOnScreen = speaker.mainCharacter;
    staysOverMouth = false;
    Vec3 offset = speaker.dialogueOffset;
    toMouth = side == ShowSide::Left ? leftSideOffset : 0;
    offset.x -= toMouth;
    SetTarget(&*speaker.character, offset);
    SetData(text);
    bubbleSpots->Show(speaker.character, speaker.dialogueOffset);
    Object().SetActive(true);
    closing = false;
    if (windowAnimation) {
        windowAnimation->PlayOpenAnimation();
    }
}

void UIBubble::Hide() {
    closing = windowAnimation != nullptr;
    if (closing) {
        windowAnimation->PlayCloseAnimation();
    } else {
        HideImmediate();
    }
}

void UIBubble::HideImmediate() {
    bubbleSpots->Hide();
    Object().SetActive(false);
    StepAside();  // not to be seen here once more before it has found its next place
}

void UIBubble::StepAside() {
    Object().SetWorldPosition({-1000, -1000});
}

void UIBubble::WhenDisabled() {
    if (windowAnimation) {
        windowAnimation->HideImmediately();
    }
}

static engine::Rect Paper(const engine::RectTransform& paper) {
    const engine::Matrix& toWorld = paper.Object().ToWorld();
    return engine::RectBetween(toWorld.Point(paper.LocalRect().Min()).Flat(),
                               toWorld.Point(paper.LocalRect().Max()).Flat());
}

// Two people who walk past each other would write over each other's words, and nobody reads three
// things at once.
bool UIBubble::InterruptsSomebody() const {
    constexpr int MostAtOnce = 2;
    int others = 0;
    const engine::Rect own = Paper(*elementRectTransform);
    for (const auto& sibling : Object().Parent()->Children()) {
        const auto* other = sibling->IsActive() ? sibling->Get<UIBubble>() : nullptr;
        if (!other || other->turn > turn || other == this) {
            continue;
        }
        others += other->useBordersRect;  // it is seen
        if (others == MostAtOnce || engine::Overlap(own, Paper(*other->elementRectTransform))) {
            return true;
        }
    }
    return false;
}

std::optional<engine::Vec2> UIBubble::Mouth() const {
    engine::Camera* camera = engine::Camera::Main();
    return camera ? std::optional(camera->ToScreen(GetMapPosition() + Vec3(toMouth, 0)))
                  : std::nullopt;
}

bool UIBubble::IsSpeakerSeen() const {
    const engine::Vec2 screen = engine::Display::Size();
    const std::optional<engine::Vec2> mouth = Mouth();
    return mouth && engine::Rect{0, 0, screen.x, screen.y}.Contains(*mouth);
}

// Whoever is seen can be read, also at the edge and below the counters. The words of others would
// reach in from outside, cut off, and cover the counters.
void UIBubble::EachLateStep() {
    useBordersRect = !staysOverMouth && (staysOnScreen || IsSpeakerSeen());
    UIMapAttachedElement::EachLateStep();
    if (!useBordersRect && !staysOverMouth) {
        StepAside();
    } else if (InterruptsSomebody()) {
        return HideImmediate();
    }
    if (engine::Camera* camera = engine::Camera::Main()) {
        engine::Vec2 anchor = camera->ToScreen(GetMapPosition());
        float away = Distance(Object().WorldPosition().Flat(), anchor);
        bubbleSpots->EnableSpots(away <= distToSpots);
    }
    if (closing && !windowAnimation->IsAnimationPlaying()) {
        HideImmediate();
    }
}

}  // namespace ui
