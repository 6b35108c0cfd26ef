#pragma once

#include <string>

#include "core/types/Match3Type.h"
#include "core/types/SoftCurrencyType.h"
#include "ui/widgets/UIBubbles.h"
#include "ui/windows/UIBlackoutScreen.h"

namespace ui {

// What lies over the park, as far as features need it: they don't know the window "GameUI" itself,
// which knows them.
class IGameScreen {
public:
    virtual ~IGameScreen() = default;

    static IGameScreen* Find();  // null where there is none, as while a computer plays

    virtual void OpenCutScene() = 0;  // its buttons make room for a scene
    virtual void HideHUD() = 0;
    virtual void HideBottomElements() = 0;
    virtual void ShowDefaultPanel() = 0;
    virtual UIBlackoutScreen* BlackoutScreen() const = 0;
    virtual UIBubbles* Bubbles() const = 0;  // of those who speak in the park

    // All that lies over the park, which is gone while a level has its own.
    virtual void ShowHUDElements() = 0;
    virtual void HideHUDElements() = 0;

    // Where rewards fly to.
    virtual engine::SceneObject& CounterOf(core::SoftCurrencyType currency) = 0;
    virtual engine::SceneObject& CounterOfLives() = 0;
    virtual engine::SceneObject& LevelButton() = 0;

    virtual void UpdateMatch3Button() = 0;  // there may be more to play now
    virtual void OnCurrencyButtonClick(core::SoftCurrencyType currency) = 0;
    virtual void ForceOpenJournal() = 0;  // also while a scene plays
    virtual void StartLevelOf(core::Match3Type type, const std::string& key) = 0;  // the next one
    virtual void StartLevel(core::Match3Type type, const std::string& key, int level,
                            int shownLevel) = 0;
};

}  // namespace ui
