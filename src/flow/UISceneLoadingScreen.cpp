/*
 * Hides the change from one scene to another behind one of several looks and shows how far the
 * loading has come. SwitchLoader() picks the look and the animation that goes with it,
 * OpenWindow() starts the regular updates of the bar, and CloseWindow() puts the end off until the
 * screen has stayed its least time. The first close is different: it only fires
 * onFirstLoadingEvent, and FadeAway() then does the hiding. SceneName and LastSceneName must be
 * set before SwitchLoader(), and SceneName before OpenWindow(), as they decide the look, the logo
 * and the least time.
 */
#include "flow/UISceneLoadingScreen.h"

#include "core/types/GameConstants.h"
#include "core/util/InvokeHelper.h"
#include "core/util/UIConstants.h"
#include "engine/base/Random.h"
#include "engine/draw/UnseenPictures.h"
#include "engine/input/Input.h"
#include "engine/scene/Time.h"
#include "flow/UIPreLevelLoaderController.h"
#include "game/GameController.h"
#include "ui/windows/UIMainController.h"

namespace flow {

using core::GameConstants;
using core::UIConstants;
using ui::WindowState;

FIELDS(UISceneLoadingScreen, minCloseTime, tooltipCloseTime, firstTextElement, lastTextElement,
       progressBar, progressBarUpdater, logo, tooltipContainer, tooltipPrefabs, loadersArray,
       commonAnimation, onFirstLoadingEvent)
METHODS(UISceneLoadingScreen, FadeAway, ShowTooltips, HideTooltips)

bool UISceneLoadingScreen::IsForLevel() const {
    return SceneName == GameConstants::MATCH3_SCENE;
}

// --- its look

UIPreLevelLoaderController* UISceneLoadingScreen::PreLevelLoader() const {
    // Null before the first SwitchLoader() and for looks without this component, so callers test
    // it.
    return _currentLoader ? _currentLoader->Get<UIPreLevelLoaderController>() : nullptr;
}

// Refused during the closing animation, so that the look and windowAnimation don't change while
// the screen fades.
void UISceneLoadingScreen::SwitchLoader(const std::string& loaderName) {
    if (CurrentState == WindowState::CloseAnimation) {
        return;
    }
    // Leaving a level counts as well as entering one, so the way back to the park also gets the
    // pre-level look. Other names than LOADING_SCREEN are taken as they are.
    bool besideLevel = IsForLevel() || LastSceneName == GameConstants::MATCH3_SCENE;
    const std::string name = loaderName == UIConstants::LOADING_SCREEN && besideLevel
                                 ? UIConstants::PRE_LEVEL_LOADING_SCREEN
                                 : loaderName;
    for (engine::SceneObject* loader : loadersArray) {
        loader->SetActive(loader->Name() == name);
        if (loader->Name() == name) {
            _currentLoader = loader;
            UseAnimationOf(*loader);
        }
    }
}

// A look that comes and goes by itself does so in place of all that the others have in common.
void UISceneLoadingScreen::UseAnimationOf(const engine::SceneObject& loader) {
    auto* own = loader.Get<ui::UIBaseWindowAnimation>();
    if (own) {
        // The common animation would otherwise stay visible beside the look's own.
        commonAnimation->HideImmediately();
    }
    windowAnimation = own ? own : commonAnimation.Get();
}

// Picks one hint at random and makes it only when its number comes up for the first time;
// m_tooltips keeps it for later. The hint shown before is switched off first, so two never
// overlap, though the same one may come again.
void UISceneLoadingScreen::ShowTooltips() {
    if (m_currentTooltip) {
        m_currentTooltip->SetActive(false);
    }
    if (!tooltipPrefabs || tooltipPrefabs->array.empty()) {
        return;
    }
    int count = static_cast<int>(tooltipPrefabs->array.size());
    int number = engine::Random::Decoration().Range(0, count);
    engine::Ref<engine::SceneObject>& tooltip = m_tooltips[number];
    if (!tooltip) {
        tooltip = &tooltipPrefabs->array[number]->Make(tooltipContainer);
    }
    m_currentTooltip = tooltip;
    tooltip->SetActive(true);
    tooltipContainer->SetActive(true);
}

void UISceneLoadingScreen::HideTooltips() {
    tooltipContainer->SetActive(false);
}

// --- coming and going

void UISceneLoadingScreen::OpenWindow() {
    // A delayed close left over from the last showing finds the flag cleared and does nothing.
    closeIsAsked = false;
    if (UIPreLevelLoaderController* loader = PreLevelLoader()) {
        loader->OpenLoader();
    }
    UIBaseWindow::OpenWindow();
    logo->SetActive(!IsForLevel());
    StartProgress();
}

// May be called repeatedly. While time is left, the first call sets a timer and further ones are
// absorbed by closeIsAsked.
void UISceneLoadingScreen::CloseWindow() {
    if (std::exchange(_firstLoading, false)) {
        SwitchState(WindowState::CloseAnimation);
        onFirstLoadingEvent();
        return;
    }
    const float least = IsForLevel() ? tooltipCloseTime : minCloseTime;
    // With minCloseTime 1, closeTimer 0.3 and a step of 0.02, 0.68 seconds remain and the close is
    // delayed by that. At closeTimer 0.97 only 0.01 is left, less than one step, so it closes at
    // once.
    const float remaining = least - closeTimer - engine::Time::Delta();
    if (remaining > engine::Time::Delta()) {
        if (!std::exchange(closeIsAsked, true)) {
            core::InvokeHelper::Invoke(
                [self = engine::Ref(this)] {
                    // The flag is taken back before the new call, so that CloseWindow() can set
                    // another timer if time is still left.
                    if (self && std::exchange(self->closeIsAsked, false)) {
                        self->CloseWindow();
                    }
                },
                remaining);
        }
        return;
    }
    closeTimer = 0;
    if (UIPreLevelLoaderController* loader = PreLevelLoader()) {
        loader->CloseLoader(nullptr);
    }
    UIBaseWindow::CloseWindow();
    // The updates must stop before the bar is filled: the next one could find a value below the
    // bar's and pull it back.
    progressBarUpdater->StopUpdater();
    FillBar(1);
}

// What it hides doesn't hear of the key; a question that lies over it does.
bool UISceneLoadingScreen::WhenBackKeyPressed() {
    // Only a window under the same parent with a higher sibling index lies over this one. If this
    // is number 3 and the top one number 5, the key is left to that one; if this is itself the
    // top, 3 > 3 fails and the key is kept.
    const ui::UIBaseWindow* top = ui::UIMainController::Instance()->GetTopWindow();
    const bool liesOver = top && top->Object().Parent() == Object().Parent() &&
                          top->Object().SiblingIndex() > Object().SiblingIndex();
    return !liesOver;
}

// The first time it isn't closed but gives way to the park.
void UISceneLoadingScreen::FadeAway() {
    HideWhenFaded().Start();
}

engine::Routine UISceneLoadingScreen::HideWhenFaded() {
    if (windowAnimation) {
        windowAnimation->PlayCloseAnimation();
        // The routine holds its own reference to the animation it started, so it waits for that
        // one even if windowAnimation is replaced meanwhile.
        co_await engine::While(
            [window = engine::Ref(windowAnimation)] { return window->IsAnimationPlaying(); });
    }
    if (IsWindowVisible()) {
        co_return;  // it hides the next park by now
    }
    progressBarUpdater->StopUpdater();
    closeTimer = 0;
    HideWindowImmediately();
}

void UISceneLoadingScreen::SwitchState(WindowState state) {
    // Compared before the base class gets the new state, so a repeated closed state neither
    // unloads the pictures nor reports to the game again.
    bool isNew = state != CurrentState;
    UIBaseWindow::SwitchState(state);
    if (isNew && IsWindowCompletelyClosed()) {
        engine::UnseenPictures::Unload();  // what the scene before has shown
        if (game::GameController* game = game::GameController::Instance()) {
            game->FullCompleteLoading();
        }
    }
}

void UISceneLoadingScreen::WhenEnabled() {
    engine::Input::WantBackKey(*this);
}

void UISceneLoadingScreen::WhenDisabled() {
    engine::Input::LeaveBackKey(*this);
}

void UISceneLoadingScreen::EachStep() {
    closeTimer += engine::Time::Delta();
}

// --- how far it is

void UISceneLoadingScreen::ChangeLoadingMode(LoadingMode mode) {
    // The mode's number is the index, so LoadingMode and _loadingModes must keep the same order.
    // While the window is hidden only the mode changes; OpenWindow() starts the updates.
    _currentLoadingMode = _loadingModes[static_cast<int>(mode)].get();
    if (IsWindowVisible()) {
        firstTextElement->SetText(_currentLoadingMode->GetLoadingEndAnimationText());
        StartProgress();
    }
}

void UISceneLoadingScreen::StartProgress() {
    constexpr float Period = 0.1f;
    progressBarUpdater->StartUpdater([this] { UpdateProgressBar(); }, Period);
}

void UISceneLoadingScreen::UpdateProgressBar() {
    const float value = _currentLoadingMode->GetProgressValue();
    if (value > progressBar->Value()) {
        FillBar(value);
    } else {
        progress.Kill();
        progressBar->SetValue(value);
    }
    lastTextElement->SetText(_currentLoadingMode->GetProgressText());
}

void UISceneLoadingScreen::FillBar(float value) {
    constexpr float Seconds = 0.5f;
    // Only one tween may move the bar. While the bar lags behind its value, each update replaces
    // the tween with one that starts from where the bar stands.
    progress.Kill();
    progress = engine::Tween::Change(
        progressBar, [bar = progressBar] { return bar->Value(); },
        [bar = progressBar](float shown) { bar->SetValue(shown); }, value, Seconds);
}

}  // namespace flow
