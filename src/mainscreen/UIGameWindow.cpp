#include "mainscreen/UIGameWindow.h"

#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "core/util/Whereabouts.h"
#include "engine/data/FieldText.h"
#include "engine/scene/Time.h"
#include "events/icons/UIEventNotificationController.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/Place.h"
#include "game/Purse.h"
#include "game/achievements/GplayServices.h"
#include "game/save/StorageController.h"
#include "journal/UIQuestJournalWindow.h"
#include "journal/areas/JournalController.h"
#include "journal/quests/UIQuestNotification.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "levelscreen/windows/UIMaxMatch3LevelPopup.h"
#include "mainscreen/UIArrowTooltipPopup.h"
#include "mainscreen/UIReceiveCurrencyPopup.h"
#include "mainscreen/UISettingsWindow.h"
#include "settings/GameSettings.h"
#include "shop/bank/UIBankPopup.h"
#include "social/cups/CupController.h"
#include "story/graph/ActionManager.h"
#include "ui/badges/UINotificationController.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIMainControllerExtention.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

using core::Match3Type;
using core::SoftCurrencyType;
using core::UIConstants;
using game::GameController;
using game::GplayServices;
using levelscreen::UIMaxMatch3LevelPopup;
using ui::UIMainController;

FIELDS(UIGameWindow, blackoutScreen, heartsCountTextElement, heartsTimerTextElement,
       heartsFullTextElement, levelMatch3TextElement, whileLevelsLast, afterLastLevel,
       infinityLivesIcon, timerUpdater, journalButtonAnimation, match3LevelButtonAnimation,
       topElementsAnimation, _gpButton, hudElements, additionalMatch3Play, sharingButton,
       cloudManagers, currencyController, notificationsPanel, eventNotificationController,
       questNotification, bubbles, anchorDefaultButton)
METHODS(UIGameWindow, OnStartMatch3ButtonClick, ShowHUD, HideHUD, ShowBottomElements,
        HideBottomElements, ShowTopElements, HideTopElements, OnHeartsButtonClick,
        OnCoinsButtonClick, OnStarsButtonClick, OnSettingsButtonClick, OpenJournal,
        OpenSceneNavigation, OpenTournamentCupPopup, OnGpButtonClick, PlayCoinAnimation,
        PlayStarAnimation, AnimationsCompleted)

static void OpenIfThere(const std::string& name) {
    if (ui::UIBaseWindow* window = UIMainController::FindWindow(name)) {
        window->OpenWindow();
    }
}

static void QueueIfThere(const std::string& name) {
    if (ui::UIBaseWindow* window = UIMainController::FindWindow(name)) {
        window->OpenWindowInQueue();
    }
}

// --- its life

void UIGameWindow::CreateWindow() {
    UISimpleWindow::CreateWindow();
    if (GameController* game = GameController::Instance()) {
        game->ProgressLoaded.Add(this, &UIGameWindow::OnProgressLoaded);
        game::Lives::Instance()->HeartsChanged.Add(this, &UIGameWindow::OnHeartsChanged);
        game::Lives::Instance()->OnIsInfiniteLivesChange.Add(this,
                                                             &UIGameWindow::OnInfiniteLivesChanged);
        game->OnSoftReset.Add(this, &UIGameWindow::UpdateElements);
        game::Purse::Instance()->OnUpdateCurrencyChanged.Add(this,
                                                             &UIGameWindow::UpdateCurrencysCount);
    }
    GameController::OnGameReady.Add(this, &UIGameWindow::OnGameStart);
}

void UIGameWindow::OnGameStart() {
    const auto& settings = core::Settings::Get<settings::GameSettings>();
    if (sharingButton) {
        sharingButton->SetActive(settings.sharingSettings.enableNativeShare);
    }
    UpdateElements();
}

static const game::ResetStep showMainScreen(game::GameReset::ShowMainScreen, [](game::Start) {
    if (auto* window = ui::MadeWindow<UIGameWindow>()) {
        window->ShowHUD();
    }
});

static const game::StartStep createBadges(game::GameStart::CreateBadges, [](game::Start) {
    ui::UINotificationController::CreateInstance(true).Clear();
});

static const game::ParkStep updateMainScreen(game::ParkEntry::UpdateMainScreen, [] {
    if (auto* window = ui::MadeWindow<UIGameWindow>()) {
        window->UpdateMatch3Button();
    }
});

// --- the way into a level

void UIGameWindow::OnStartMatch3ButtonClick() {
    StartLevelOf(Match3Type::Default, "");
}

void UIGameWindow::StartLevelOf(Match3Type type, const std::string& key) {
    OpenMatch3Window(game::LevelLines::Instance()->Next(type, key), CheckMaxLevel::Yes);
}

void UIGameWindow::StartLevel(Match3Type type, const std::string& key, int level, int shownLevel) {
    OpenMatch3Window({.type = type, .key = key, .number = level, .numberShown = shownLevel},
                     CheckMaxLevel::No);
}

static bool IsBeyondLast(const game::PlayedLevel& level) {
    return core::Settings::Get<settings::GameSettings>().IsBeyondLast(level.type, level.key,
                                                                      level.number);
}

void UIGameWindow::OpenMatch3Window(const game::PlayedLevel& level, CheckMaxLevel check) {
    if (story::ActionManager::Plays()) {
        return;
    }
    ui::UIMainControllerExtention::CloseIfMade(UIConstants::WINDOW_JOURNAL);
    if (check == CheckMaxLevel::Yes && IsBeyondLast(level)) {
        UIMaxMatch3LevelPopup::Show(UIMaxMatch3LevelPopup::BlockProgressType::Level);
        ShowHUD();  // a live event that led here had hidden it, and leaves it to the next window
        return;
    }
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    if (levelscreen::UIMatch3TaskWindow::Open(level)) {
        HideBottomElements();
    }
}

// --- lives

shop::LivesCounter UIGameWindow::Lives() const {
    return {heartsCountTextElement, heartsTimerTextElement, heartsFullTextElement,
            &infinityLivesIcon->Object(), timerUpdater};
}

void UIGameWindow::UpdateHeartsCount() {
    if (GameController::IsProgressLoaded()) {
        OnInfiniteLivesChanged(game::Lives::Instance()->IsInfiniteLives());
    }
}

void UIGameWindow::OnInfiniteLivesChanged(bool infinite) {
    if (GameController::IsProgressLoaded()) {
        Lives().Show(*game::Lives::Instance(), infinite);
    }
}

// --- all of it

void UIGameWindow::UpdateElements() {
    if (!GameController::IsProgressLoaded()) {
        return;
    }
    currencyController->GenerateCurrency();
    UpdateCurrencysCount();
    UpdateLevelMatch3();
    OnInfiniteLivesChanged(game::Lives::Instance()->IsInfiniteLives());
    if (_gpButton) {
        _gpButton->SetActive(core::Settings::Get<settings::GameSettings>().googlePlayButton);
    }
    UpdateMatch3Button();
}

void UIGameWindow::UpdateLevelMatch3() {
    const int level = game::LevelLines::Instance()->GetMatch3Level();
    levelMatch3TextElement->SetText(std::to_string(level));
    const bool isOver = IsBeyondLast({.number = level});
    ui::SetActiveIfThere(whileLevelsLast, !isOver);
    ui::SetActiveIfThere(afterLastLevel, isOver);
}

void UIGameWindow::UpdateMatch3Button() {
    if (auto* arrow = ui::Window<UIArrowTooltipPopup>()) {
        arrow->CheckState();
    }
    if (additionalMatch3Play) {
        journal::JournalController* journal = journal::JournalController::Instance();
        additionalMatch3Play->SetActive(journal && journal->UnlockAnyAnimalArea());
    }
}

static void ShowElement(ui::UIElementBaseAnimation* element, bool shown) {
    if (element && shown) {
        element->ShowElement(ui::UIAnimationMode::Default);
    } else if (element) {
        element->HideElement(ui::UIAnimationMode::Default);
    }
}

void UIGameWindow::ShowHUD() {
    areButtonsHidden = false;
    ShowBottomElements();
    ShowTopElements();
}

// What needs the whole screen: a scene, a stall that looks for its place.
void UIGameWindow::HideHUD() {
    HideBottomElements();
    HideTopElements();
    if (questNotification) {
        questNotification->HideNotifications();
    }
}

// Who hides the buttons shows them again. Where several have done so, each may have left it to the
// next one, which knew nothing of it: without them there would be nothing to do here any more.
void UIGameWindow::EachStep() {
    constexpr double Pause = UIConstants::QUEUE_OPEN_DELAY + 0.1;  // the next window may hide them
    const bool isParkAlone = core::Whereabouts::IsInPark() && !game::Place::IsBetweenBoth() &&
                             !story::ActionManager::Plays() &&
                             UIMainController::Instance()->IsEmptyQuenue();
    if (!isParkAlone) {
        busyUntil = engine::Time::Now();
    } else if (areButtonsHidden && engine::Time::Now() > busyUntil + Pause) {
        ShowHUD();
    }
}

void UIGameWindow::ShowBottomElements() {
    ShowElement(journalButtonAnimation, true);
    ShowElement(match3LevelButtonAnimation, true);
    if (eventNotificationController) {
        eventNotificationController->ShowNotifications();
    }
    ShowClouds();
}

void UIGameWindow::HideBottomElements() {
    areButtonsHidden = true;
    ShowElement(journalButtonAnimation, false);
    ShowElement(match3LevelButtonAnimation, false);
    if (eventNotificationController) {
        eventNotificationController->HideNotifications();
    }
    HideClouds();
}

void UIGameWindow::ShowTopElements() {
    ShowElement(topElementsAnimation, true);
}

void UIGameWindow::HideTopElements() {
    ShowElement(topElementsAnimation, false);
}

// In a level it doesn't count as open: there the level's own window is the base screen.
void UIGameWindow::ShowHUDElements() {
    if (!hudElements->IsOn() && IsWindowVisible()) {
        UIMainController::Instance()->AddWindowToQueue(*this);
    }
    hudElements->SetActive(true);
    UpdateMatch3Button();
    UpdateLevelMatch3();
    UpdateCurrencysCount();
}

void UIGameWindow::HideHUDElements() {
    if (hudElements->IsOn()) {
        UIMainController::Instance()->RemoveWindowFromQueue(*this);
    }
    hudElements->SetActive(false);
    UpdateMatch3Button();
}

void UIGameWindow::SetClouds(bool shown) {
    ui::SetActiveIfThere(cloudManagers, shown);
}

// --- its buttons

void UIGameWindow::OnHeartsButtonClick() {
    const game::Lives& lives = *game::Lives::Instance();
    const bool isMissingSome = !lives.IsHeartsLimitReached() && !lives.IsInfiniteLives();
    OpenIfThere(isMissingSome ? UIConstants::POPUP_MORE_LIVES : UIConstants::POPUP_LIVES);
}

void UIGameWindow::OnCoinsButtonClick() {
    if (auto* bank = ui::Window<shop::UIBankPopup>()) {
        bank->windowOpenType = shop::UIBankPopup::WindowOpenType::IntendedOpen;
        bank->OpenPopup({{"Location", 4}, {"GameUI", 1}}, "GameUI", nullptr);
    }
}

void UIGameWindow::OnStarsButtonClick() {
    OpenIfThere(UIConstants::POPUP_RECEIVE_KEYS);
}

void UIGameWindow::OnCurrencyButtonClick(SoftCurrencyType type) {
    const std::string name = UIReceiveCurrencyPopup::File;
    auto* popup = UIMainController::FindWindow<UIReceiveCurrencyPopup>(name + engine::NameOf(type));
    popup = popup ? popup : ui::Window<UIReceiveCurrencyPopup>();
    if (popup) {
        popup->currencyType = type;
        popup->OpenWindowInQueue();
    }
}

void UIGameWindow::OnSettingsButtonClick() {
    if (auto* settings = ui::Window<UISettingsWindow>()) {
        settings->OpenPopup([self = engine::Ref(this)](auto&) { self->ShowHUD(); });
        HideBottomElements();
    }
}

void UIGameWindow::OpenJournal() {
    if (story::ActionManager::Plays()) {
        return;
    }
    HideBottomElements();
    // Whoever read last what the animals wish for would miss the story.
    if (auto* journal = ui::MadeWindow<journal::UIQuestJournalWindow>()) {
        journal->TabGroup().OpenTab(0);
    }
    QueueIfThere(UIConstants::WINDOW_JOURNAL);
}

void UIGameWindow::ForceOpenJournal() {
    HideBottomElements();
    OpenIfThere(UIConstants::WINDOW_JOURNAL);
}

void UIGameWindow::OpenSceneNavigation() {
    if (story::ActionManager::Plays()) {
        return;
    }
    HideBottomElements();
    QueueIfThere(UIConstants::POPUP_SCENE_NAVIGATION);
}

void UIGameWindow::OpenTournamentCupPopup() {
    social::CupController::TrackOpen();
    QueueIfThere(UIConstants::POPUP_TOURNAMENT_CUP);
}

void UIGameWindow::OnGpButtonClick() {
    if (GplayServices::Connected()) {
        GplayServices::Platform()->ShowAchievements();
    } else {
        GplayServices::InitAndConnect(game::ByHand::Yes, nullptr);
    }
}

// --- what its animations call

// The counter's own show comes up to its picture, and is put away afterwards.
void UIGameWindow::PlayReward(SoftCurrencyType type, int& change) {
    constexpr float Seconds = 1;
    shop::UICurrencyItem& counter = *currencyController->GetCurrencyItem(type);
    if (engine::SceneObject* shown = counter.rewardedAnimation) {
        engine::Vec3 place = counter.GetIconTransform()->Position();
        shown->SetActive(true);
        engine::Tween::MoveAlong(*shown, {place, engine::Vec3(place.Flat()), place},
                                 engine::PathKind::CatmullRom, Seconds)
            .SetDelay(Seconds)
            .OnComplete(shown, [shown] { shown->SetActive(false); });
    }
    change = 0;
}

void UIGameWindow::AnimationsCompleted() {
    OnAnimationsCompleted.RaiseLast();
}

void UIGameWindow::TryCloseWindowByEscapeButton() {
    ui::UIMainControllerExtention::ShowQuitGameWindow(*UIMainController::Instance());
}

}  // namespace mainscreen
