/*
 * Connects three toggles with the sound, music and parallax settings, and leads the player out of
 * the level. WhenEnabled reads the stored state into the toggles, and their handlers write each
 * change back. The close button starts Pause, which waits for the board, hides the field and ends
 * in LeaveLevel. The isPaused flag keeps a second press from starting another Pause during that
 * wait.
 */
#include "levelscreen/hud/UIMatch3SettingsPanel.h"

#include "audio/AudioManager.h"
#include "core/util/Settings.h"
#include "game/GameController.h"
#include "game/Place.h"
#include "levelscreen/view/AudioAssistant.h"
#include "levelscreen/view/FieldCamera.h"
#include "levelscreen/windows/UISeamlessAnimalQuitMatch3Window.h"
#include "match3/board/Utils.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelFlow.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "settings/GameSettings.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using audio::AudioManager;
using game::GameController;
using match3::SessionAssistant;

FIELDS(UIMatch3SettingsPanel, MuteSoundButton, MuteMusicButton, MuteParallaxButton)
METHODS(UIMatch3SettingsPanel, OnButtonMuteEffectAudioClick, OnButtonMuteMusicClick,
        OnButtonMuteParallaxClick, OnButtonCloseMatch3Click)

static settings::ParallaxInfo& Parallax() {
    return core::Settings::Get<settings::GameSettings>().parallaxSettings;
}

void UIMatch3SettingsPanel::WhenEnabled() {
    isPaused = false;
    AudioManager* audio = AudioManager::Instance();
    if (!audio) {
        return;
    }
    // The level's own audio is brought in line with the manager first, so that what is heard and
    // what the toggles show agree.
    AudioAssistant::SwitchSound(audio->IsSoundOn());
    AudioAssistant::SwitchMusic(audio->IsMusicOn());
    bool hasGame = GameController::HasInstance();
    MuteSoundButton->SetOn(audio->IsSoundOn());
    MuteMusicButton->SetOn(audio->IsMusicOn());
    // The player's choice sets the toggle, while the general setting decides whether the toggle is
    // there at all. Neither is read without a game.
    MuteParallaxButton->SetOn(hasGame && Parallax().IsUserParallaxEnabled());
    MuteParallaxButton->Object().SetActive(hasGame && Parallax().IsParallaxEnabled());
}

void UIMatch3SettingsPanel::OnButtonMuteEffectAudioClick(bool on) {
    AudioManager::Instance()->SwitchSound(on);
    // Both have to be told: the manager's state is what WhenEnabled reads next time, and the
    // assistant is the level's side of it.
    AudioAssistant::SwitchSound(on);
}

void UIMatch3SettingsPanel::OnButtonMuteMusicClick(bool on) {
    AudioManager::Instance()->SwitchMusic(on);
    AudioAssistant::SwitchMusic(on);
}

void UIMatch3SettingsPanel::OnButtonMuteParallaxClick(bool on) {
    if (GameController::HasInstance()) {
        Parallax().SetIsUserParallaxEnabled(on);
    }
}

// --- leaving the level

static bool IsQuitWindowOpen() {
    const ui::UIBaseWindow* questions[]{ui::MadeWindow<UIQuitMatch3Window>(),
                                        ui::MadeWindow<UISeamlessAnimalQuitMatch3Window>()};
    return std::ranges::any_of(questions, [](const ui::UIBaseWindow* question) {
        // Either window may not have been made yet, and one that is still opening doesn't count as
        // open.
        return question && question->IsWindowCompletelyOpen();
    });
}

void UIMatch3SettingsPanel::OnButtonCloseMatch3Click() {
    if (!story::ActionManager::Plays() && !isPaused && !IsQuitWindowOpen()) {
        isPaused = true;
        Pause().Start();
    }
}

// Before its first move at once, later after a question.
static void LeaveLevel() {
    if (game::Place::IsBetweenBoth()) {
        return;  // the player is on the way already
    }
    // Without a game controller the other branch is taken, even before the first move.
    if (GameController::HasInstance() && !SessionAssistant::Logic()->IsFirstMoveMaked) {
        match3::QuitMatch3Level();
    } else {
        match3::EventManager::Notify(&match3::ICoreTaskLogic::QuitLevel);
    }
}

static bool IsLevelEnding() {
    const match3::LevelLogic& level = *SessionAssistant::Logic();
    // A timed level is over when no time is left, any other when no move is left. It needs a level
    // to exist, which Pause tests first.
    bool isOver = level.IsTimerSession() ? level.TimeLeft() <= 0 : level.MovesCount() < 1;
    return isOver || level.IsComplete();
}

// Waits until the board has come to rest. A level that is won or lost by then ends as usual, and
// another try that has begun meanwhile isn't left for it.
engine::Routine UIMatch3SettingsPanel::Pause() {
    // Taken before the wait and tested after it, so that Pause doesn't go on with a level that has
    // gone in the meantime.
    const engine::Ref<match3::LevelLogic> level = SessionAssistant::Logic();
    // Held during the wait and while the field is being hidden, so that no new move starts under
    // way.
    match3::BusyHold lock = SessionAssistant::inputLock.Take("leaving the level");
    co_await match3::Utils::WaitFor(&SessionAssistant::CanIFinish, 0.5f);
    // Cleared before the test below, so that the close button works again if the level isn't left
    // after all.
    isPaused = false;
    if (!level || IsLevelEnding()) {
        co_return;
    }
    if (FieldCamera* camera = FieldCamera::Instance()) {
        co_await camera->HideFieldRoutine(1);
    }
    // Given back by hand, because the session is paused and left while this routine is still
    // running.
    lock.Release();
    SessionAssistant::Main().PauseSession();
    LeaveLevel();
}

}  // namespace levelscreen
