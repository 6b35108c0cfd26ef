#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "core/localization/Language.h"
#include "core/types/Match3Type.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "game/PlayedLevel.h"
#include "journal/quests/UIQuestNotification.h"
#include "mainscreen/UINotificationsPanel.h"
#include "shop/LivesCounter.h"
#include "shop/UICurrencyController.h"
#include "ui/anim/UIElementBaseAnimation.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/IUIDisableAutoClose.h"
#include "ui/windows/UISimpleWindow.h"
#include "ui/windows/UIUpdater.h"

namespace events {
class UIEventNotificationController;
}  // namespace events

namespace mainscreen {

// What lies over the park: lives, currencies, and the buttons that lead to levels and everything
// else. It is the window "GameUI", stays open below all others, and hides its elements for them.
class UIGameWindow : public ui::UISimpleWindow,
                     public ui::IUIDisableAutoClose,
                     public ui::IGameScreen,
                     public core::ILocalize {
    REFLECTED(ui::UISimpleWindow)
    static constexpr const char* File = "GameUI";

    engine::Ref<engine::Label> heartsCountTextElement;
    engine::Ref<engine::Label> heartsTimerTextElement;
    engine::Ref<engine::Label> heartsFullTextElement;
    engine::Ref<engine::Label> levelMatch3TextElement;
    engine::Refs<engine::SceneObject> whileLevelsLast;
    engine::Refs<engine::SceneObject> afterLastLevel;  // in place of those
    engine::Ref<engine::Image> infinityLivesIcon;
    engine::Ref<ui::UIUpdater> timerUpdater;
    engine::Ref<ui::UIElementBaseAnimation> journalButtonAnimation;
    engine::Ref<ui::UIElementBaseAnimation> match3LevelButtonAnimation;
    engine::Ref<ui::UIElementBaseAnimation> topElementsAnimation;
    engine::Ref<engine::SceneObject> _gpButton;
    engine::Ref<engine::SceneObject> hudElements;  // gone while a level has its own
    engine::Ref<engine::SceneObject> additionalMatch3Play;
    engine::Ref<engine::SceneObject> sharingButton;
    engine::Refs<engine::SceneObject> cloudManagers;
    engine::Ref<shop::UICurrencyController> currencyController;
    engine::Ref<UINotificationsPanel> notificationsPanel;
    engine::Ref<events::UIEventNotificationController> eventNotificationController;
    engine::Ref<journal::UIQuestNotification> questNotification;
    engine::Ref<ui::UIBlackoutScreen> blackoutScreen;
    engine::Ref<ui::UIBubbles> bubbles;
    engine::Ref<engine::SceneObject> anchorDefaultButton;  // where an arrow may point

    // --- the way into a level

    void OnStartMatch3ButtonClick();  // of the main line
    void StartLevelOf(core::Match3Type type, const std::string& key) override;
    void StartLevel(core::Match3Type type, const std::string& key, int level,
                    int shownLevel) override;

    enum class CheckMaxLevel { No, Yes };
    void OpenMatch3Window(const game::PlayedLevel& level, CheckMaxLevel check);

    // --- what is shown

    void ShowHUD();
    void HideHUD() override;
    void OpenCutScene() override { HideHUD(); }
    void ShowDefaultPanel() override { ShowHUD(); }
    ui::UIBlackoutScreen* BlackoutScreen() const override { return blackoutScreen; }
    ui::UIBubbles* Bubbles() const override { return bubbles; }
    engine::SceneObject& CounterOf(core::SoftCurrencyType currency) override {
        return *currencyController->GetCurrencyItem(currency)->GetIconTransform();
    }
    engine::SceneObject& CounterOfLives() override { return heartsCountTextElement->Object(); }
    engine::SceneObject& LevelButton() override { return levelMatch3TextElement->Object(); }
    void ShowBottomElements();
    void HideBottomElements() override;
    void ShowTopElements();
    void HideTopElements();
    void ShowHUDElements() override;
    void HideHUDElements() override;
    void ShowClouds() { SetClouds(true); }
    void HideClouds() { SetClouds(false); }

    void UpdateElements();
    void UpdateMatch3Button() override;
    void UpdateLevelMatch3();
    void UpdateHeartsCount();
    void OnInfiniteLivesChanged(bool infinite);
    void UpdateCurrencysCount() { currencyController->ShowAmounts(); }
    void UpdateCurrencyCount(core::SoftCurrencyType type) { currencyController->ShowAmount(type); }

    // --- its buttons, and what its animations call

    void OnHeartsButtonClick();
    void OnCoinsButtonClick();
    void OnStarsButtonClick();
    void OnCurrencyButtonClick(core::SoftCurrencyType type) override;
    void OnSettingsButtonClick();
    void OpenJournal();
    void ForceOpenJournal() override;
    void OpenSceneNavigation();
    void OpenTournamentCupPopup();
    void OnGpButtonClick();
    void PlayCoinAnimation() { PlayReward(core::SoftCurrencyType::Coins, LastMoneyChange); }
    void PlayStarAnimation() { PlayReward(core::SoftCurrencyType::Stars, LastKeysChange); }
    virtual void AnimationsCompleted();

    static inline int LastMoneyChange = 0;  // what the next animation tells of
    static inline int LastKeysChange = 0;
    static inline engine::Event<> OnAnimationsCompleted;  // raised once for each who listens

    void TryCloseWindowByEscapeButton() override;
    void OnLanguageSwitch() override { UpdateHeartsCount(); }
    void EachStep() override;

protected:
    void CreateWindow() override;

private:
    void OnGameStart();
    void OnProgressLoaded(const core::GameEventArgs&) { UpdateElements(); }
    void OnHeartsChanged(const core::ValueChangedArgs<int>&) { UpdateHeartsCount(); }
    shop::LivesCounter Lives() const;
    void SetClouds(bool shown);
    void PlayReward(core::SoftCurrencyType type, int& change);

    bool areButtonsHidden = false;
    double busyUntil = 0;
};

}  // namespace mainscreen
