/*
 * Tutorial steps that light up one booster in the task window and wait for a tap on it. Opening a
 * step finds that window, lets ChooseBooster settle the kind and lights its element; the tap
 * closes the step and is passed on to the window. The derived step differs just in how it chooses.
 */
#include "analytics/AnalyticsController.h"
#include "analytics/Handlers.h"
#include "engine/base/Format.h"
#include "game/Boosters.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "tutorials/UIGameFUEWindow.h"

// What can be taken along into a level. Both are shown where it is chosen.

namespace levelscreen {

using tutorials::UIFUEObject;

// A booster that has just come.
class UIFUEObjectUnlockBooster : public UIFUEObject {
    REFLECTED(UIFUEObject)

    core::BoosterType boosterType = core::BoosterType::TwoBombs;
    engine::Ref<UIMatch3TaskWindow> _match3TaskWindow;

    void OnOpen(const std::string& key, tutorials::UIGameFUEWindow& window) override {
        _match3TaskWindow = UIMatch3TaskWindow::Find();
        Hold(*_match3TaskWindow);
        // Comes after the window is found, because the choice may go through its elements, and
        // before the element is looked up by the chosen kind.
        ChooseBooster();
        if (const auto* booster = _match3TaskWindow->GetBoosterElementByType(boosterType)) {
            stages[0]->Light().root = &booster->Object();
        }
        UIFUEObject::OnOpen(key, window);
        Report("start");
    }

    void OnBoosterButtonClick() {
        CloseFue();
        _match3TaskWindow->OnBoosterButtonClick(boosterType);
        Report("finish");
    }

protected:
    virtual void ChooseBooster() {}

private:
    void Report(const char* what) const {
        // A step with the key "x" reports "fue_x_start" and then "fue_x_finish".
        analytics::AnalyticsController::Call(&analytics::ITutorialHandler::TutorialSequence,
                                             engine::Format("fue_{0}_{1}", Key, what));
    }
};

// One that costs nothing for a while.
class UIFUEObjectUnlimitedBooster : public UIFUEObjectUnlockBooster {
    REFLECTED(UIFUEObjectUnlockBooster)

protected:
    void ChooseBooster() override {
        // The first active one in the window's order wins. With none active, boosterType keeps the
        // value it had.
        for (const UIBoosterElement* booster : _match3TaskWindow->boosterElements) {
            if (game::Boosters::Instance()->IsActiveUnlimitedBooster(booster->boosterType)) {
                boosterType = booster->boosterType;
                return;
            }
        }
    }
};

FIELDS(UIFUEObjectUnlockBooster, boosterType)
METHODS(UIFUEObjectUnlockBooster, OnBoosterButtonClick)
FIELDS(UIFUEObjectUnlimitedBooster)

}  // namespace levelscreen
