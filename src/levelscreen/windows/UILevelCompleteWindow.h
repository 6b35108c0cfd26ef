#pragma once

#include <functional>
#include <vector>

#include "engine/motion/Tween.h"
#include "engine/scene/Routine.h"
#include "settings/levels/LevelLists.h"
#include "shop/UICurrencyItem.h"
#include "ui/windows/UIPopupWindow.h"

namespace levelscreen {

// The level is won. What it brings is the player's as soon as this opens; then it flies to the
// counters for him to see.
class UILevelCompleteWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)
    static constexpr const char* File = "LevelComplete";

    engine::Ref<shop::UICurrencyItem> templateReward;
    engine::Ref<engine::SceneObject> quitButton;
    engine::Ref<engine::SceneObject> playButton;  // the next level
    engine::Ref<engine::SceneObject> continueButton;
    engine::Ref<engine::SceneObject> CurrencyContainer;  // of what flies

    // `rewards` is the level's own list. It has the coins for what was left already; the two
    // numbers count only where it has no coins at all.
    void SetData(std::vector<settings::LevelReward> rewards, int bonus1count, int bonus2count,
                 bool timerLevel);

    void OpenWindow() override;
    void TryCloseWindowByEscapeButton() override;

    void ButtonContinueAction();
    void ButtonNextLevelAction();
    void ButtonQuitMatch3Action();
    void FullCompleteLevel();

    // Whether the park has something for the player: the journal says so.
    static inline std::function<bool()> IsAnythingWaiting;

    int GetCoinsAmount() const;
    void UpdateCoinReward(float multiplier);

    // Whether there is one; `callback` is called when the player has seen it.
    bool TryOpenUnlockBoosterPopup(std::function<void()> callback);

private:
    void CheckMaxLevel();
    void OfferNextLevel();
    void CreateUIRewards();
    void ClearUIRewards();
    shop::UICurrencyItem& AddItem(const settings::LevelReward& reward, const std::string& text);
    void AdditionalCoinsReward(int count);
    void OnCompleteLevel();
    void LoadNextLevel();
    engine::Routine PlayAnimationsRoutine();
    void CountDown(std::size_t reward, shop::UICurrencyItem& counter, int flying);
    void SendIcon(const shop::UICurrencyItem& from, const shop::UICurrencyItem& to);
    void Fly(engine::SceneObject& icon, engine::Vec3 target, float seconds);
    void StopAllTweens();

    std::vector<settings::LevelReward> rewardsData;
    std::vector<engine::Ref<shop::UICurrencyItem>> uiRewardsData;  // one for each of them
    std::vector<engine::Tween> _startedTweens;
    engine::RoutineHandle animation;
    bool hasNextLevel = false;
    bool _applyProgress = false;
    bool isAnimationPlayed = false;
};

}  // namespace levelscreen
