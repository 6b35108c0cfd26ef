/*
 * Shows what a won level brings, books it on opening and leads out of the level or on to the next.
 * SetData comes before OpenWindow, which hands the collected rewards to the game and saves.
 * Continuing lets icons fly to the counters and then quits; going to the next level skips the
 * flight. Both ways first try a popup for a newly unlocked booster. rewardsData and uiRewardsData
 * belong together by index, and FullCompleteLevel closes the window and stops what still moves.
 */
#include "levelscreen/windows/UILevelCompleteWindow.h"

#include <algorithm>

#include "analytics/AnalyticsConstants.h"
#include "analytics/AnalyticsController.h"
#include "core/util/InvokeHelper.h"
#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/data/FieldText.h"
#include "engine/scene/World.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "game/Purse.h"
#include "game/settings/BoostersSettings.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/view/AudioAssistant.h"
#include "levelscreen/windows/UIBoosterUnlockedWindow.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/levels/LevelFlow.h"
#include "settings/CurrencySettings.h"
#include "settings/GameSettings.h"
#include "settings/TutorialStepIdSettings.h"
#include "ui/screen/UIAnchor.h"
#include "ui/toolkit/ButtonColour.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using core::SoftCurrencyType;
using engine::IfAlive;
using engine::Ref;
using engine::SceneObject;
using engine::Tween;
using game::GameController;
using shop::UICurrencyItem;

FIELDS(UILevelCompleteWindow, templateReward, quitButton, playButton, continueButton,
       CurrencyContainer)
METHODS(UILevelCompleteWindow, ButtonContinueAction, ButtonNextLevelAction, ButtonQuitMatch3Action,
        FullCompleteLevel)

// --- what was won

void UILevelCompleteWindow::SetData(std::vector<settings::LevelReward> rewards, int bonus1count,
                                    int bonus2count, bool) {
    // Both ways on refuse to start while this is set, so a window that is used again has to clear
    // it.
    isAnimationPlayed = false;
    CheckMaxLevel();
    rewardsData = std::move(rewards);
    ClearUIRewards();
    CreateUIRewards();
    AdditionalCoinsReward(bonus1count + bonus2count);
}

// Without a maximum the line never ends.
void UILevelCompleteWindow::CheckMaxLevel() {
    const auto& settings = core::Settings::Get<settings::GameSettings>();
    bool goesOn = settings.useNextButtonInMatch3;
    const game::PlayedLevel& level = game::Place::Level();
    // After level 10 the question is whether 11 lies beyond the last.
    hasNextLevel = !settings.IsBeyondLast(level.type, level.key, level.number + 1);
    // With the setting on, either quit or play is shown and continue is hidden. With it off,
    // continue is shown alone until OfferNextLevel perhaps adds play.
    quitButton->SetActive(goesOn && !hasNextLevel);
    playButton->SetActive(goesOn && hasNextLevel);
    continueButton->SetActive(!goesOn);
    // The flight shrinks this button to nothing and OfferNextLevel may turn it orange; both are
    // undone here for the next use.
    continueButton->SetScale({1, 1, 1});
    ui::SetButtonColour(*continueButton, "green");
}

void UILevelCompleteWindow::ClearUIRewards() {
    // The member is emptied before the loop, so it holds no item that is being destroyed. Items
    // that are gone already are passed over.
    for (const Ref<UICurrencyItem>& item : std::exchange(uiRewardsData, {})) {
        if (item) {
            item->Object().Destroy();
        }
    }
}

void UILevelCompleteWindow::CreateUIRewards() {
    for (const settings::LevelReward& reward : rewardsData) {
        AddItem(reward, "+" + std::to_string(reward.count));
    }
}

UICurrencyItem& UILevelCompleteWindow::AddItem(const settings::LevelReward& reward,
                                               const std::string& text) {
    UICurrencyItem& item = core::InstantiateExtension::InstantiateClone(
        *templateReward, core::Sibling::SetAsLastSibling);
    item.SetType(reward.type);
    item.SetText(text);
    if (auto* anchor = item.Object().Get<ui::UIAnchor>()) {
        // The anchor's name is made from the kind of reward, since a clone starts out with what
        // the template has.
        anchor->ReAddAnchor(engine::NameOf(reward.type) + "_item");
    }
    // Added in the order of rewardsData. UpdateCoinReward and the flight find a reward's item by
    // its index, so neither list may be sorted or cut alone.
    uiRewardsData.emplace_back(&item);
    return item;
}

// Takes constant and changeable lists alike and gives a pointer into the list, or null when it has
// no coins. The pointer is good until the list grows.
static auto FindCoins(auto& rewards) {
    return engine::FindIn(rewards, SoftCurrencyType::Coins, &settings::LevelReward::type);
}

void UILevelCompleteWindow::AdditionalCoinsReward(int count) {
    // Bonuses of 3 and 4 add one entry of 7 coins to a list without coins; a list that has some is
    // left as it is. The entry goes to the end of both lists, which keeps their indices equal.
    if (!FindCoins(rewardsData)) {
        rewardsData.push_back({SoftCurrencyType::Coins, count});
        AddItem(rewardsData.back(), std::to_string(count));
    }
}

int UILevelCompleteWindow::GetCoinsAmount() const {
    const settings::LevelReward* coins = FindCoins(rewardsData);
    return coins ? coins->count : 0;
}

void UILevelCompleteWindow::UpdateCoinReward(float multiplier) {
    if (settings::LevelReward* coins = FindCoins(rewardsData)) {
        // Rounds to the nearest whole number, and in the default rounding mode a half goes to the
        // even one: 15 coins times 1.5 are 22.5 and become 22, while 25 become 38 from 37.5.
        coins->count = static_cast<int>(std::nearbyint(coins->count * multiplier));
        // The distance from the start of the list is the index of the matching item.
        uiRewardsData[coins - rewardsData.data()]->SetText("+" + std::to_string(coins->count));
    }
}

// --- opening

void UILevelCompleteWindow::OpenWindow() {
    UIBaseWindow::OpenWindow();
    // Cleared on each opening, so that OnCompleteLevel books the rewards again, once for each time
    // the window opens.
    _applyProgress = false;
    if (game::StorageController* storage = game::StorageController::Instance();
        storage && core::Settings::Get<settings::GameSettings>().useNextButtonInMatch3) {
        storage->WaitForReapply = false;
    }
    HUDController::HideHUD();
    HUDController::ShowInventory();
    HUDController::HideAlice(false);
    HUDController::ShowAlice(true);
    HUDController::DisableButtons();
    AudioAssistant::ShotWithFadeMusic(match3::Constants::YOU_WIN_SOUND, 0.5f, 3, -3);
    // The rewards are handed over before OfferNextLevel asks whether anything is waiting for the
    // player.
    OnCompleteLevel();
    OfferNextLevel();
}

// Who has no star to spend needn't visit the park between two levels.
void UILevelCompleteWindow::OfferNextLevel() {
    const bool isMainLine = game::Place::Level().type == core::Match3Type::Default;
    // Without a loaded progress or a function to ask, nothing is known about the park, and the
    // buttons stay as CheckMaxLevel left them.
    if (isMainLine && hasNextLevel && GameController::IsProgressLoaded() && IsAnythingWaiting &&
        !IsAnythingWaiting()) {
        playButton->SetActive(true);
        ui::SetButtonColour(*continueButton, "orange");  // green is the one that goes on
    }
}

void UILevelCompleteWindow::OnCompleteLevel() {
    // Without rewards nothing is booked or saved. The flag is set before the work, so a second
    // call during the same opening does nothing.
    if (GameController::HasInstance() && !_applyProgress && !rewardsData.empty()) {
        _applyProgress = true;
        match3::CompleteMatch3Level(rewardsData);
        game::StorageController::Instance()->SaveAll(game::FromMatch3::Yes);
    }
}

void UILevelCompleteWindow::TryCloseWindowByEscapeButton() {
    if (!_preventEscape) {
        ButtonContinueAction();
    }
}

// --- going on

void UILevelCompleteWindow::ButtonContinueAction() {
    if (!IsWindowVisible() || isAnimationPlayed) {
        return;
    }
    // The handle is kept so that FullCompleteLevel can stop the routine halfway.
    animation = PlayAnimationsRoutine().Start();
    using analytics::AnalyticsController;
    using analytics::ITutorialHandler;
    AnalyticsController::Call(
        &ITutorialHandler::TutorialSequence,
        engine::Format(analytics::AnalyticsConstants::TUTORIAL_STEP_LEVEL_FINISH,
                       game::Place::Level().number));
    // The level that ends the tutorial sends two reports, its own and then the final one.
    if (game::Place::Level().number ==
        core::Settings::Get<settings::TutorialStepIdSettings>().maxLevel) {
        AnalyticsController::Call(&ITutorialHandler::TutorialSequence,
                                  analytics::AnalyticsConstants::TUTORIAL_FINISH);
    }
}

// 200 coins send 5 icons and 3 coins send 3. An icon leaves every 0.1 seconds, so 5 of them take
// half a second.
constexpr int MostIcons = 5;
constexpr float SecondsPerIcon = 0.1f;

// Works through the rewards one after another: the numbers start to run, the icons leave, and then
// the next reward has its turn. After a short rest it goes on to the popup or straight out of the
// level.
engine::Routine UILevelCompleteWindow::PlayAnimationsRoutine() {
    isAnimationPlayed = true;
    Object().GetOrAdd<engine::CanvasGroup>().interactable = false;  // a video would pay too late
    Tween::Scale(continueButton, 0.f, 0.2f).SetEase(engine::Ease::InOutQuad);
    match3::Show::Sound(match3::Constants::COINS_ADD_SOUND);
    HUDController* hud = HUDController::Instance();
    Ref<shop::UICurrencyController> counters = hud ? hud->currencyController.Get() : nullptr;
    // Without a HUD there are no counters to fly to, and just the rest below remains.
    for (std::size_t i = 0; counters && i < rewardsData.size(); ++i) {
        Ref<UICurrencyItem> counter = counters->GetCurrencyItem(rewardsData[i].type);
        int flying = std::min(rewardsData[i].count, MostIcons);
        CountDown(i, *counter, flying);
        for (int icon = 1; icon <= flying; ++icon) {
            SendIcon(*uiRewardsData[i], *counter);
            // Hidden after the last icon has been copied from it, and not destroyed, because its
            // number is still running: with 5 icons the last leaves at 0.4 seconds and the number
            // reaches zero at 0.5.
            if (icon == flying) {
                uiRewardsData[i]->Object().GetOrAdd<engine::CanvasGroup>().alpha = 0;
            }
            co_await engine::Seconds(SecondsPerIcon);
        }
    }
    co_await engine::Seconds(0.75f);
    // Wrapped because the popup may call it much later, when this window could be gone.
    auto quit = IfAlive(this, &UILevelCompleteWindow::ButtonQuitMatch3Action);
    if (!TryOpenUnlockBoosterPopup(quit)) {
        quit();
    }
    // When a popup is open, this closes the window without waiting for it, and quitting is left to
    // the popup's callback.
    FullCompleteLevel();
}

// The counter goes up as the reward's own number goes down.
void UILevelCompleteWindow::CountDown(std::size_t reward, UICurrencyItem& counter, int flying) {
    int count = rewardsData[reward].count;
    game::Purse* purse = game::Purse::Instance();
    // The purse has the reward already, since it was booked on opening. With 120 owned and 20 won,
    // the counter runs from 100 to 120. Without a purse the count itself stands in, and the
    // counter starts from 0.
    int owned = purse ? purse->GetCurrency(rewardsData[reward].type) : count;
    float seconds = SecondsPerIcon * static_cast<float>(flying);
    auto write = [](UICurrencyItem* item) {
        return [item](int value) { item->SetText(std::to_string(value)); };
    };
    if (count > 0) {
        // Written at once because the tween waits 0.8 seconds, and until then the counter would
        // keep its old text.
        counter.SetText(std::to_string(owned - count));
        UICurrencyItem* item = uiRewardsData[reward];
        // An icon needs 0.7 seconds for its way, so the counter begins to rise just after the
        // first has arrived. The reward's own number below starts without delay.
        _startedTweens.push_back(
            Tween::Value(counter, owned - count, owned, seconds, write(&counter))
                .SetEase(engine::Ease::Linear)
                .SetDelay(0.8f));
        _startedTweens.push_back(
            Tween::Value(item, count, 0, seconds, write(item)).SetEase(engine::Ease::Linear));
    }
}

void UILevelCompleteWindow::SendIcon(const UICurrencyItem& from, const UICurrencyItem& to) {
    engine::Vec3 target = to.GetIconTransform()->WorldPosition();
    SceneObject& icon = engine::World::Current().Clone(from.GetIcon()->Object(), CurrencyContainer);
    icon.Rect()->SetSize(to.GetIcon()->Object().Rect()->Size());
    icon.SetWorldPosition(from.GetIconTransform()->WorldPosition());
    Fly(icon, target, 1);
    auto* settings = core::Settings::Find<settings::CurrencySettings>();
    // A kind without an effect sends its icon alone. A tail takes the same way as the icon but
    // stays half a second longer.
    if (const engine::Template* effect = settings ? settings->FindEffect(from.type) : nullptr) {
        SceneObject& tail = effect->Make(CurrencyContainer);
        tail.SetWorldPosition(from.GetIconTransform()->WorldPosition());
        Fly(tail, target, 1.5f);
    }
}

// Sideways faster than up, so the way is bent.
void UILevelCompleteWindow::Fly(SceneObject& icon, engine::Vec3 target, float seconds) {
    // The times of the movement are fixed here; `seconds` is how long the object lives. It has to
    // be more than 0.7, or the object vanishes on its way.
    _startedTweens.push_back(Tween::MoveXInWorld(icon, target.x, 0.5f));
    _startedTweens.push_back(Tween::MoveYInWorld(icon, target.y, 0.7f));
    core::InvokeHelper::Invoke(IfAlive(&icon, &SceneObject::Destroy), seconds);
}

bool UILevelCompleteWindow::TryOpenUnlockBoosterPopup(std::function<void()> callback) {
    game::Boosters* boosters = game::Boosters::Instance();
    core::BoosterType type = core::BoosterType::Lightning;
    // Where this gives false, the callback has not been called and won't be, so the caller has to
    // go on by itself.
    if (!boosters || !boosters->BoostersSettings ||
        game::Place::Level().type != core::Match3Type::Default ||
        !boosters->BoostersSettings->IsNewBoosterUnlocked(
            game::LevelLines::Instance()->GetMatch3Level(), type)) {
        return false;
    }
    auto* popup = ui::Window<UIBoosterUnlockedWindow>();
    if (!popup) {
        return false;
    }
    popup->SetData(type);
    // Goes on whatever the answer was.
    popup->OpenPopup([callback](const core::PopupCallbackParameters&) { callback(); });
    return true;
}

void UILevelCompleteWindow::ButtonNextLevelAction() {
    if (!IsWindowVisible() || isAnimationPlayed) {
        return;
    }
    // Closes the window and ends its tweens before the popup or the next level's window opens.
    FullCompleteLevel();
    if (game::Purse* purse = game::Purse::Instance()) {
        purse->UpdateCurrencyChanged();  // nothing flies to the counters
    }
    auto next = IfAlive(this, &UILevelCompleteWindow::LoadNextLevel);
    if (!TryOpenUnlockBoosterPopup(next)) {
        next();
    }
}

void UILevelCompleteWindow::LoadNextLevel() {
    HUDController::HideAlice(true);
    const game::PlayedLevel& won = game::Place::Level();
    // The type, key and trial flag stay the same and the number goes up by one: after 12 comes 13
    // of the same line.
    UIMatch3TaskWindow::Open(
        {.type = won.type, .key = won.key, .number = won.number + 1, .isTrial = won.isTrial},
        game::FromMatch3::Yes);
}

void UILevelCompleteWindow::ButtonQuitMatch3Action() {
    if (GameController::HasInstance()) {
        match3::QuitMatch3Level();
    }
    FullCompleteLevel();
}

void UILevelCompleteWindow::FullCompleteLevel() {
    // This can be reached twice, from quitting and from the end of the routine, so the window is
    // closed only while it is visible.
    if (IsWindowVisible()) {
        CloseWindow();
    }
    animation.Stop();
    StopAllTweens();
}

void UILevelCompleteWindow::StopAllTweens() {
    // The list is emptied first, so a later call finds nothing left to kill.
    for (Tween& tween : std::exchange(_startedTweens, {})) {
        tween.Kill();
    }
}

}  // namespace levelscreen
