/*
 * Fills a window with numbered buttons, one for each level, and starts the level whose button is
 * clicked. Each opening makes the buttons anew; a click loads the level, has the camera show the
 * field and closes the window.
 */
#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/scene/Template.h"
#include "levelscreen/view/FieldCamera.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "ui/windows/UIBaseWindow.h"

namespace levelscreen {

// All levels by their numbers, for who tries them out.
class UISelectLevelWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    int LevelsCount = 0;
    engine::Ref<engine::Template> LevelButtonTemplate;
    engine::Ref<engine::SceneObject> ChildsContainer;

    void OpenWindow() override;
    void StartLevel(int levelNum);

private:
    void AddButton(int levelNum);
};

FIELDS(UISelectLevelWindow, LevelsCount, LevelButtonTemplate, ChildsContainer)
METHODS(UISelectLevelWindow, StartLevel)

void UISelectLevelWindow::OpenWindow() {
    // Without this, a second opening would add all the numbers again below the old ones.
    ChildsContainer->DestroyChildren();
    // Numbers start at 0: a count of 3 gives 0, 1 and 2, and a count of 0 leaves the window empty.
    for (int i = 0; i < LevelsCount; ++i) {
        AddButton(i);
    }
    UIBaseWindow::OpenWindow();
}

void UISelectLevelWindow::AddButton(int levelNum) {
    engine::SceneObject& made = LevelButtonTemplate->Make(ChildsContainer);
    // The number is captured by value, as the click comes after this call has returned.
    made.Need<engine::Button>().clicked.Add(this, [this, levelNum] { StartLevel(levelNum); });
    made.Find<engine::Label>(engine::Inactive::Include)->SetText(std::to_string(levelNum));
}

void UISelectLevelWindow::StartLevel(int levelNum) {
    match3::LevelLoadController::LoadLevel(levelNum);
    // The level loads and the window closes even where there is no field camera.
    if (FieldCamera* camera = FieldCamera::Instance()) {
        camera->ShowField();
    }
    CloseWindow();
}

}  // namespace levelscreen
