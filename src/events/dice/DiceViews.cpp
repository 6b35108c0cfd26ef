#include "events/dice/DiceViews.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "engine/motion/Sequence.h"
#include "rewards/UIRewardTooltipPopup.h"

namespace events {

using engine::Ease;
using engine::Tween;

FIELDS(DiceTournamentStageView, box, _spendPointsView)
METHODS(DiceTournamentStageView, ShowTooltip)
FIELDS(DicePlayerView, stands, hops, before, height)
FIELDS(DiceView, die, faces)

// --- a letterbox

void DiceTournamentStageView::SpendPassRewards(int points) const {
    constexpr float Way = 60;
    constexpr float Seconds = 0.9f;
    engine::Label& text = *_spendPointsView;
    text.SetText("+" + std::to_string(points));
    text.Object().SetActive(true);
    text.colour.a = 1;
    Tween::MoveY(text, Way, Seconds).From(0.f).SetRelative();
    Tween::Fade(&text, 0, Seconds).SetEase(Ease::InCubic);
    Tween::PunchScale(box, {0.12f, -0.12f, 0}, 0.3f, 2);
}

void DiceTournamentStageView::ShowTooltip() {
    if (!inside.Products().empty()) {
        rewards::UIRewardTooltipPopup::Show(&inside, *box);
    }
}

// --- who walks

engine::Vec2 DicePlayerView::PlaceAt(const DiceTournamentStageView& stage) const {
    return stage.Object().Rect()->AnchoredPosition() + before;
}

void DicePlayerView::Show(bool hopping) const {
    stands->SetActive(!hopping);
    hops->Object().SetActive(hopping);
}

void DicePlayerView::Put(const DiceTournamentStageView& stage) {
    Object().Rect()->SetAnchoredPosition(PlaceAt(stage));
    Show(false);
}

engine::Routine DicePlayerView::Move(engine::Ref<DiceTournamentStageView> stage, float seconds) {
    const engine::Vec2 from = Object().Rect()->AnchoredPosition();
    const engine::Vec2 to = PlaceAt(*stage);
    hops->flipX = to.x < from.x;
    Show(true);
    Tween::MoveX(this, to.x, seconds);
    const float top = std::max(from.y, to.y) + height;
    co_await Tween::MoveY(this, top, seconds / 2).SetEase(Ease::OutSine);
    co_await Tween::MoveY(this, to.y, seconds / 2).SetEase(Ease::InSine);
    Show(false);
}

// --- a die

engine::Routine DiceView::PlayRoll(int face) {
    constexpr int Turns = 8;
    constexpr float Turn = 0.07f;
    constexpr float Jump = 60;
    Tween::MoveY(this, Jump, Turn * Turns / 2)
        .SetRelative()
        .SetEase(Ease::OutSine)
        .SetLoops(2, engine::Loop::BackAndForth);
    Tween::TurnBy(die, {0, 0, -360}, Turn * Turns);
    for (int i = 1; i < Turns; ++i) {
        die->picture = engine::Random::Decoration().Pick(faces);
        co_await engine::Seconds(Turn);
    }
    die->picture = faces.at(face - 1);
    co_await engine::Seconds(Turn);
}

}  // namespace events
