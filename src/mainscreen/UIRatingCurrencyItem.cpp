/*
 * Shows the park rating as a level and a bar, and lets won points fly in before the bar moves.
 * Once the game is ready, FollowGame subscribes to resets, finished levels and currency changes
 * and draws the first state. A win adds to the gain and sends a flight; OnGainShown then clears
 * the gain, moves the bar and may check for a new level. The value last shown is kept so that the
 * next move starts from there.
 */
#include "mainscreen/UIRatingCurrencyItem.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTORating.h"
#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "engine/motion/Tween.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/Purse.h"
#include "park/rating/RatingController.h"
#include "ui/windows/UIHintPopup.h"

namespace mainscreen {

using core::SoftCurrencyType;
using game::GameController;
using park::RatingController;

FIELDS(UIRatingCurrencyItem, lvlText, progressBar, flyAnimation, hintTextKey, neededLevel)
METHODS(UIRatingCurrencyItem, OnButtonClick)

void UIRatingCurrencyItem::WhenStarted() {
    GameController::OnGameReady.Add(this, &UIRatingCurrencyItem::FollowGame);
}

void UIRatingCurrencyItem::WhenDestroyed() {
    flyAnimation.OnDestroy();
    UICurrencyItem::WhenDestroyed();
}

void UIRatingCurrencyItem::FollowGame() {
    auto& game = *GameController::Instance();
    game.OnSoftReset.Add(this, &UIRatingCurrencyItem::ShowAll);
    game.OnMatch3Completed.Add(this, [this](bool) { ShowAll(); });
    game::Purse::Instance()->OnCurrencyChanged.Add(this, &UIRatingCurrencyItem::OnCurrencyChanged);
    ShowAll();
}

void UIRatingCurrencyItem::ShowAll() {
    Object().SetActive(game::LevelLines::Instance()->GetMatch3Level() >= neededLevel);
    if (const auto* rating = core::Settings::Find<RatingController>()) {
        // Taking the current value as the one last shown makes the bar start and end at the same
        // number, so a full redraw doesn't replay old points.
        lastShownValue = rating->CurrentValue();
        ShowPoints();
    }
}

void UIRatingCurrencyItem::ShowPoints() {
    const auto& rating = core::Settings::Get<RatingController>();
    const int points = rating.CurrentValue();
    // After 90, a value of 10 runs from 0 to 10, while 95 runs from 90 to 95.
    const int from = points < lastShownValue ? 0 : lastShownValue;  // a level was reached
    lvlText->SetText(std::to_string(rating.CurrentLevel()));
    progressBar->MoveTo(rating.NextGoal().pointsNeeded, points, from);
    lastShownValue = points;
}

// --- gains

void UIRatingCurrencyItem::OnCurrencyChanged(SoftCurrencyType changed,
                                             core::ValueChangedArgs<int> change) {
    if (changed != SoftCurrencyType::Rating) {
        return;
    }
    // A loss has nothing to fly, so the bar is redrawn at once.
    if (change.New <= change.Old) {
        return ShowPoints();
    }
    // Gains add up until OnGainShown clears them: 10 to 15 and then 15 to 18 leaves 8. The text
    // callback reads the sum when it is called, not when the flight is sent.
    gain += change.New - change.Old;
    flyAnimation.Send("", engine::IfAlive(this, &UIRatingCurrencyItem::OnGainShown),
                      [this] { return engine::Format("+{0}", gain); });
}

void UIRatingCurrencyItem::OnGainShown() {
    gain = 0;
    ShowPoints();
    engine::Tween::PunchScale(currencyImage, {0.25f, 0.25f, 0}, 0.5f, 2);
    auto& rating = core::Settings::Get<RatingController>();
    // With autoReceiving on, the check is left out here; a tap on the button makes it in either
    // case.
    if (!rating.autoReceiving) {
        rating.CheckForLevelUp();
    }
}

void UIRatingCurrencyItem::OnButtonClick() {
    auto& rating = core::Settings::Get<RatingController>();
    rating.CheckForLevelUp();
    // A new level goes first: while its reward is being given, the tap brings neither a hint nor a
    // report.
    if (rating.Rewarding()) {
        return;
    }
    analytics::AnalyticsController::Call(&analytics::IRatingHandler::RatingIcon,
                                         {.click = analytics::DTORatingIcon::ICON_CLICK});
    const int points = rating.CurrentValue();
    const int needed = rating.NextGoal().pointsNeeded;
    // At 30 points of 50 the hint gets 30, 50 and 20.
    ui::UIHintPopup::Say(engine::Format(hintTextKey.ToString(), points, needed, needed - points));
}

}  // namespace mainscreen
