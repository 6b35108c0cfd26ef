#include <algorithm>
#include <cmath>

#include "engine/canvas/Canvas.h"
#include "match3/board/FieldAssistant.h"
#include "ui/anim/UITweenMoveAnimation.h"

namespace levelscreen {

// Keeps a panel of the HUD beside the board: where it was placed, or further out where the board is
// shown so large that it would lie on its last column. Hidden, it waits outside of any screen.
class BesideBoard : public engine::Component {
    REFLECTED(engine::Component)
    float gap = 16;  // at least, between the two

    void WhenCreated() override {
        usual = Panel().fromPosition.x;
        usualHidden = Panel().toPosition.x;
    }
    void EachStep() override;

private:
    ui::UITweenMoveAnimation& Panel() const { return Object().Need<ui::UITweenMoveAnimation>(); }

    float usual = 0;
    float usualHidden = 0;
};

FIELDS(BesideBoard, gap)

// Where it is meant to be, or so far from the middle.
static float AtLeast(float far, float usual) {
    return std::copysign(std::max(std::abs(usual), far), usual);
}

void BesideBoard::EachStep() {
    constexpr float Frame = 0.2f;  // of the tray, in units of the world
    const float cells = static_cast<float>(match3::FieldAssistant::Main().Width());
    const engine::SceneObject& canvas = Object().FindAbove<engine::Canvas>()->Object();
    const float edge = (cells * match3::Board::slotOffset / 2 + Frame) / canvas.Scale().x;
    const float width = Object().Rect()->Size().x;
    const float shown = AtLeast(edge + gap + width / 2, usual);
    // Half its width more than needed: the safe area's middle needn't be that of the screen.
    const float hidden = AtLeast(canvas.Rect()->Size().x / 2 + width, usualHidden);
    ui::UITweenMoveAnimation& panel = Panel();
    if (panel.fromPosition.x == shown && panel.toPosition.x == hidden) {
        return;
    }
    panel.fromPosition.x = shown;
    panel.toPosition.x = hidden;
    panel.isElementShown ? panel.ShowElement(ui::UIAnimationMode::Immediate)
                         : panel.HideElement(ui::UIAnimationMode::Immediate);
}

}  // namespace levelscreen
