#include "ui/windows/UIPopupWindow.h"

#include <gmock/gmock.h>

#include "tests/ui/windows/WindowWorld.h"
#include "ui/windows/UISimpleWindow.h"

namespace ui {

using testing::ElementsAre;
using Queue = UIPopupWindow::Queue;

class UIPopupWindowTest : public testing::Test, protected WindowWorld {
protected:
    core::PopupCallback Note(std::string who) {
        return [this, who](const core::PopupCallbackParameters& answer) {
            const char* names[] = {" none", " accepted", " denied", " skip"};
            answers.push_back(who + names[static_cast<int>(answer.CallbackType)]);
        };
    }

    std::vector<std::string> answers;
};

TEST_F(UIPopupWindowTest, AnswersEverybodyOnce) {
    UIPopupWindow& popup = Make("Popup", Animated);
    popup.ClosePopupAccepted();  // it isn't open
    popup.OpenPopup(Note("a"));
    popup.AddListener(Note("b"));
    popup.ClosePopupAccepted();
    popup.ClosePopupAccepted();
    popup.ClosePopupDenied();
    EXPECT_THAT(answers, ElementsAre("a accepted", "b accepted"));

    popup.OpenPopup(Note("c"));  // while it closes
    world.Steps(20);
    EXPECT_TRUE(popup.IsWindowCompletelyOpen());
    popup.TryCloseWindowByEscapeButton();
    EXPECT_EQ(answers.back(), "c denied");
    world.Steps(20);
    EXPECT_TRUE(popup.IsWindowCompletelyClosed());
}

TEST_F(UIPopupWindowTest, IsSilentWhenItIsClosedWithoutAnAnswer) {
    UIPopupWindow& popup = Make("Popup");
    popup.OpenPopup(Note("a"));
    popup.CloseWindow();
    popup.OpenPopup(Note("b"));
    Manager().AutoCloseAllWindow();
    popup.OpenPopup(Note("c"));
    popup.OpenPopup(Note("d"));  // in place of c
    popup.ClosePopupDenied();
    EXPECT_THAT(answers, ElementsAre("d denied"));
}

// "No connection": try again, still no connection.
TEST_F(UIPopupWindowTest, MayBeOpenedAgainByWhoeverGetsTheAnswer) {
    UIPopupWindow& popup = Make("Popup");
    popup.OpenPopup([&](const core::PopupCallbackParameters&) { popup.OpenPopup(Note("again")); });
    popup.ClosePopupAccepted();
    EXPECT_TRUE(popup.IsWindowVisible());
    popup.ClosePopupDenied();
    EXPECT_FALSE(popup.IsWindowVisible());
    EXPECT_THAT(answers, ElementsAre("again denied"));
}

TEST_F(UIPopupWindowTest, MayBeQueuedAgainByWhoeverGetsTheAnswer) {
    Make<UISimpleWindow>("Base").OpenWindow();
    UIPopupWindow& popup = Make("Popup");
    popup.OpenPopup(
        [&](const core::PopupCallbackParameters&) { popup.OpenPopup(Note("later"), Queue::Yes); });
    popup.ClosePopupAccepted();
    EXPECT_FALSE(popup.IsWindowVisible());
    world.Steps(31);
    EXPECT_TRUE(popup.IsWindowVisible());
    popup.ClosePopupAccepted();
    EXPECT_THAT(answers, ElementsAre("later accepted"));
}

TEST_F(UIPopupWindowTest, MayBeRemovedByWhoeverGetsTheAnswer) {
    UIPopupWindow& popup = Make("Popup", Animated);
    popup.OpenPopup([&](const core::PopupCallbackParameters&) { Manager().RemoveWindow(popup); });
    popup.ClosePopupAccepted();
    world.Steps(30);
    EXPECT_FALSE(Manager().HasWindow("Popup"));
    EXPECT_EQ(Manager().ActiveWindowsCount(), 0);
}

}  // namespace ui
