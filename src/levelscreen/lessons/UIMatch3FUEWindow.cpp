#include "levelscreen/lessons/UIMatch3FUEWindow.h"

#include <algorithm>
#include <cmath>

#include "core/localization/Language.h"
#include "engine/base/Overlap.h"
#include "engine/canvas/Label.h"
#include "levelscreen/hud/HUDController.h"

namespace levelscreen {

using engine::Rect;
using engine::Vec2;
using ui::UIAnimationMode;

FIELDS(UIMatch3FUEWindow, textPanel, textElement, root, additionalIconsRoot, mask, tween,
       leftSpeaker, rightSpeaker, leftTail, rightTail)
METHODS(UIMatch3FUEWindow, CloseWindowByMask)

// --- from step to step

void UIMatch3FUEWindow::Begin() {
    onClose.Clear();
    root->DestroyChildren();
    additionalIconsRoot->DestroyChildren();
    textPanel->SetActive(false);
    leftSpeaker->SetActive(false);
    rightSpeaker->SetActive(false);
    speaks = false;
    mask->Show({}, nullptr);
    OpenWindow();
}

void UIMatch3FUEWindow::End(float seconds) {
    onClose.Clear();
    root->DestroyChildren();
    tween->HideElement(UIAnimationMode::Default);
    mask->SetClickable(false);
    mask->Hide(seconds);
}

void UIMatch3FUEWindow::CloseWindow() {
    UIBaseWindow::CloseWindow();
    onClose.Clear();
    HUDController::ShowFigures(true);
}

// Who doesn't do what he is shown may know it already: a second tap beside it ends the tutorial.
void UIMatch3FUEWindow::CloseWindowByMask() {
    if (mask->IsClickable()) {
        mask->SetClickable(false);
        onClose.RaiseLast();
    } else if (!onClose.Empty()) {
        mask->AskWhetherKnown();
    }
}

// --- what is said

void UIMatch3FUEWindow::ShowPopup(const FUEBaseStepData& data, Vec2 place) {
    wantedPlace = place;
    speaks = true;
    ShowTextBox(data.popupTextKey);
    ShowAdditionalIcons(data.popupAdditionalIcons);
    StandAt(ChoosePlace());  // also where she stood the last time: she has gone since
    tween->ShowElement(UIAnimationMode::Force);
}

void UIMatch3FUEWindow::ShowTextBox(const std::string& localizationTextKey) {
    textPanel->SetActive(true);
    textElement->SetText(core::Language::Get(localizationTextKey, "FUE"));
}

void UIMatch3FUEWindow::ShowAdditionalIcons(const engine::Refs<engine::Template>& icons) {
    for (const engine::Template* icon : icons) {
        icon->Make(additionalIconsRoot);
    }
    additionalIconsRoot->SetActive(!icons.empty());
}

// --- where she stands, and her words

void UIMatch3FUEWindow::EachLateStep() {
    if (speaks) {
        Place();
    }
}

// What she shows matters more than the goals and the purse, which lie along the upper edge. High up
// her words lie beside the board, further down on it: there they'd hide what else she talks about.
Vec2 UIMatch3FUEWindow::ChoosePlace() const {
    constexpr float Counters = 146;
    const Vec2 above{wantedPlace.x, std::abs(wantedPlace.y)};
    for (float keptAbove : {Counters, 0.f}) {
        for (Vec2 side : {Vec2(1, 1), Vec2(1, -1), Vec2(-1, 1), Vec2(-1, -1)}) {
            const Vec2 place = Fit(above * side, keptAbove);
            if (!CoversWhatIsShown(place)) {
                return place;
            }
        }
    }
    return Fit(wantedPlace, 0);
}

void UIMatch3FUEWindow::Place() {
    const Vec2 place = ChoosePlace();
    if (place != tween->fromPosition) {
        StandAt(place);
    }
}

// The words come from the edge that is nearer to them.
void UIMatch3FUEWindow::StandAt(Vec2 place) {
    const bool isLeft = place.x < 0;
    leftSpeaker->SetActive(isLeft);
    rightSpeaker->SetActive(!isLeft);
    leftTail->SetActive(isLeft);
    rightTail->SetActive(!isLeft);
    // On the right there is room for one. On the left she covers the keeper, who mustn't be seen
    // on her way to that place.
    HUDController::ShowFigures(isLeft,
                               isLeft ? UIAnimationMode::Immediate : UIAnimationMode::Default);
    const float outside = Object().Rect()->Size().y / 2 + textPanel->Rect()->Size().y;
    tween->fromPosition = place;
    tween->toPosition = {place.x, std::copysign(outside, place.y)};
    if (tween->isElementShown) {
        tween->ShowElement(UIAnimationMode::Immediate);
    }
}

// She keeps to the lower corner of every screen, and her words to her: above her, or beside her
// where they would lie on her face.
Vec2 UIMatch3FUEWindow::Fit(Vec2 wanted, float keptAbove) const {
    constexpr Vec2 Usual{1920, 1080};
    constexpr float UsualHeight = 268;  // of her words; more of them grow upwards
    constexpr float Hat = 60;           // which the tail of her words may touch
    const Vec2 more = (Object().Rect()->Size() - Usual) / 2;
    const Vec2 speaker = leftSpeaker->Rect()->Size();
    const Vec2 half = textPanel->Rect()->Size() / 2;
    Vec2 place{wanted.x + std::copysign(more.x, wanted.x), wanted.y - more.y};
    if (wanted.y > 0) {
        place.y =
            std::min(place.y + half.y - UsualHeight / 2, Usual.y / 2 + more.y - keptAbove - half.y);
    }
    const float edge = Usual.x / 2 + more.x;
    const float above = place.y - half.y + Usual.y / 2 + more.y;
    if (above < speaker.y - Hat) {
        place.x = std::copysign(edge - speaker.x - half.x, wanted.x);
    }
    return place;
}

bool UIMatch3FUEWindow::CoversWhatIsShown(Vec2 place) const {
    const engine::RectTransform& screen = *Object().Rect();
    const Vec2 half = textPanel->Rect()->Size() / 2;
    const Rect words = engine::RectBetween(place - half, place + half);
    auto covers = [&](const std::optional<Rect>& shown) {
        return shown && engine::Overlap(words, engine::RectBetween(screen.ToLocal(shown->Min()),
                                                                   screen.ToLocal(shown->Max())));
    };
    return covers(mask->Light()) || std::ranges::any_of(root->Children(), [&](const auto& child) {
               const auto* item = child->template Get<ui::AdditionalItem>();
               return item && covers(item->Marked());
           });
}

}  // namespace levelscreen
