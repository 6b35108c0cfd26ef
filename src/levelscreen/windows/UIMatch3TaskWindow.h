#pragma once

#include "game/PlayedLevel.h"
#include "game/save/StorageController.h"
#include "levelscreen/windows/BoosterChoiceWindow.h"

namespace levelscreen {

// What the next level wants, and what the player takes along. A level may have a window of its own:
// "TasksForLevel2" for a complexity of 2.
class UIMatch3TaskWindow : public BoosterChoiceWindow {
    REFLECTED(BoosterChoiceWindow)

    engine::Ref<engine::SceneObject> LevelTasksContainer;
    engine::Ref<engine::Template> LevelTaskTemplate;

    // From here the level is handed on to its scene. False where there is no such window.
    static bool Open(game::PlayedLevel level, game::FromMatch3 openedFrom = game::FromMatch3::No);
    static UIMatch3TaskWindow* Find();                      // of the level that was opened last
    static bool HasShown(const game::PlayedLevel& played);  // so its goals are known

    void OpenWindow() override;
    void SetTasks();
    void CheckForFUE();
    void StartLevel();
    void CloseWindow() override;

protected:
    void OnLockedClick(core::BoosterType type) override;
    void ShowBankPopup(core::BoosterType type) override;

private:
    void ReportOpened() const;

    game::PlayedLevel level;
    game::FromMatch3 fromMatch3 = game::FromMatch3::No;
};

}  // namespace levelscreen
