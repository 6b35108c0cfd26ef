#include "analytics/AnalyticsController.h"
#include "analytics/AnalyticsWords.h"
#include "analytics/Handlers.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "mainscreen/UIGameWindow.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/windows/UIMainController.h"

// The way from the park into a level.

namespace mainscreen {

using tutorials::UIFUEObject;

// The button that leads there.
class UIFUEObjectMatch3Button : public UIFUEObject {
    REFLECTED(UIFUEObject)

    engine::Ref<levelscreen::UIMatch3TaskWindow> uiMatch3TaskWindow;  // of the next level

    void OnOpen(const std::string& key, tutorials::UIGameFUEWindow& window) override {
        game::Place::SetLevel(game::LevelLines::Instance()->Next());
        uiMatch3TaskWindow = levelscreen::UIMatch3TaskWindow::Find();
        Hold(*uiMatch3TaskWindow);
        UIFUEObject::OnOpen(key, window);
    }

    virtual void OnStartMatch3ButtonClick() {
        ui::Window<UIGameWindow>()->OnStartMatch3ButtonClick();
        CloseFue();
    }
};

// ... what the first level wants, and its start.
class UIFUEObjectStartMatch3 : public UIFUEObjectMatch3Button {
    REFLECTED(UIFUEObjectMatch3Button)

    float tasksShowTime = 5;  // seconds; a tap is quicker

    void OnOpen(const std::string& key, tutorials::UIGameFUEWindow& window) override {
        UIFUEObjectMatch3Button::OnOpen(key, window);
        Report(analytics::AnalyticsWords::TUTORIAL_STEP_FUE_1_START);
    }

    void OnStartMatch3ButtonClick() override {
        ui::Window<UIGameWindow>()->OnStartMatch3ButtonClick();
        Report(analytics::AnalyticsWords::TUTORIAL_STEP_PLAY1_BTN_PRESS);
        WhenReady(*uiMatch3TaskWindow, [this] {
            ShowNext(uiMatch3TaskWindow->LevelTasksContainer);
            core::InvokeHelper::Invoke(engine::IfAlive(this, &UIFUEObjectStartMatch3::OnTasksClick),
                                       tasksShowTime);
        });
    }

    void OnTasksClick() {
        if (currentStage == 1) {
            SwitchStage(2);
        }
    }

    void OnStartLevelButtonClick() {
        CloseFue();
        Report(analytics::AnalyticsWords::TUTORIAL_STEP_PLAY2_BTN_PRESS);
        uiMatch3TaskWindow->StartLevel();
    }

private:
    static void Report(const char* step) {
        analytics::AnalyticsController::Call(&analytics::ITutorialHandler::TutorialSequence, step);
    }
};

FIELDS(UIFUEObjectMatch3Button)
METHODS(UIFUEObjectMatch3Button, OnStartMatch3ButtonClick)
FIELDS(UIFUEObjectStartMatch3, tasksShowTime)
METHODS(UIFUEObjectStartMatch3, OnTasksClick, OnStartLevelButtonClick)

}  // namespace mainscreen
