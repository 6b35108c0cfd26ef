#include <algorithm>
#include <cmath>

#include "engine/canvas/Canvas.h"
#include "match3/board/FieldAssistant.h"
#include "ui/anim/UITweenMoveAnimation.h"

namespace match3 {

// Keeps a panel of the HUD beside the board: where it was placed, or further out where the board is
// shown so large that it would lie on its last column.
class BesideBoard : public engine::Component {
    REFLECTED(engine::Component)
    float gap = 16;  // at least, between the two

    void WhenCreated() override { usual = Panel().fromPosition.x; }
    void EachStep() override;

private:
    ui::UITweenMoveAnimation& Panel() const { return Object().Need<ui::UITweenMoveAnimation>(); }

    float usual = 0;
};

FIELDS(BesideBoard, gap)

void BesideBoard::EachStep() {
    constexpr float Frame = 0.2f;  // of the tray, in units of the world
    const float cells = static_cast<float>(FieldAssistant::Main().Width());
    const float scale = Object().FindAbove<engine::Canvas>()->Object().Scale().x;
    const float edge = (cells * Board::slotOffset / 2 + Frame) / scale;
    const float free = edge + gap + Object().Rect()->Size().x / 2;
    const float place = std::copysign(std::max(std::abs(usual), free), usual);
    ui::UITweenMoveAnimation& panel = Panel();
    if (panel.fromPosition.x == place) {
        return;
    }
    panel.fromPosition.x = place;
    if (panel.isElementShown) {
        panel.GetLastTween().Kill();
        Object().Rect()->SetAnchoredPosition(panel.fromPosition);
    }
}

}  // namespace match3
