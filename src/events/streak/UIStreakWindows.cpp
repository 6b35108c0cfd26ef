#include "events/streak/StreakEventItem.h"
#include "events/streak/UIStreakItem.h"
#include "events/windows/UISpecialEventPopup.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "ui/toolkit/IfThere.h"

// What is seen of an event that wants levels won in a row.

namespace events {

// Its window, with all steps.
class UIStreakEventPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Refs<UIStreakItem> items;
    engine::Refs<engine::SceneObject> fallen;  // when the player was higher the last time

protected:
    void InitElements() override {
        UISpecialEventPopup::InitElements();
        match3Button->Object().SetActive(true);  // any level will do
    }
    void UpdateElements() override {
        UISpecialEventPopup::UpdateElements();
        auto& streak = dynamic_cast<StreakEventItem&>(*Item());
        int step = 0;
        for (UIStreakItem* item : items) {
            item->Show(streak, ++step);
        }
        const int now = streak.CurrentLevel();
        // The first cup comes with what this is about: nobody has been told yet.
        const bool isHigher = now > streak.SeenLevel() && streak.SeenLevel() > 0;
        Say(isHigher ? ".Win" : now == streak.MaxLevel ? ".Full" : ".Line");
        ui::SetActiveIfThere(fallen, now < streak.SeenLevel());
        streak.SetSeen();
    }
};

// Over the board of a level: what comes into it.
class UIStreakMatch3Popup : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Ref<UIStreakItem> item;

    void OpenWindow() override {
        if (auto* streak = dynamic_cast<StreakEventItem*>(Item())) {
            item->ShowCurrent(*streak);
        }
        UIEventWindow::OpenWindow();
    }
};

// Beside the goals of a level: what will come into it. It leads to the event's window.
class UIStreakTaskForLevelPartPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Ref<UIStreakItem> item;

    void OpenWindow() override {
        const auto* streak = dynamic_cast<const StreakEventItem*>(Item());
        if (streak && streak->IsActive() && streak->CurrentLevel() > 0) {
            UISpecialEventPopup::OpenWindow();
        }
    }
    void ShowPopup() override {
        if (auto* goals = levelscreen::UIMatch3TaskWindow::Find()) {
            goals->CloseWindow();
        }
        Item()->ShowPopup();
    }

protected:
    void UpdateElements() override {
        UISpecialEventPopup::UpdateElements();
        item->ShowCurrent(dynamic_cast<StreakEventItem&>(*Item()));
    }
};

FIELDS(UIStreakEventPopup, items, fallen)
FIELDS(UIStreakMatch3Popup, item)
FIELDS(UIStreakTaskForLevelPartPopup, item)

}  // namespace events
