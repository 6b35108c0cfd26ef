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

// Whoever has opened it may have locked or hidden something until then.
TEST_F(UIPopupWindowTest, AnswersHoweverItIsClosed) {
    Make<UISimpleWindow>("Base").OpenWindow();
    UIPopupWindow& popup = Make("Popup");
    const std::pair<const char*, std::function<void()>> ways[]{
        {"X", [&] { popup.CloseWindow(); }},
        {"all", [&] { Manager().AutoCloseAllWindow(); }},
        {"hidden", [&] { popup.HideWindowImmediately(); }},
        {"removed", [&] { Manager().RemoveWindow(popup); }}};
    for (auto& [name, close] : ways) {
        popup.OpenPopup(Note(name));
        close();
    }
    EXPECT_THAT(answers, ElementsAre("X none", "all none", "hidden none", "removed none"));
}

TEST_F(UIPopupWindowTest, AnswersOnlyTheLastWhoAsked) {
    UIPopupWindow& popup = Make("Popup");
    popup.OpenPopup(Note("a"));
    popup.OpenPopup(Note("b"));
    popup.ClosePopupDenied();
    EXPECT_THAT(answers, ElementsAre("b denied"));
}

// And doesn't open later.
TEST_F(UIPopupWindowTest, AnswersAlsoWhenItWasClosedBeforeItsTurn) {
    Make<UISimpleWindow>("Base").OpenWindow();
    UIPopupWindow& before = Make("Before");
    UIPopupWindow& popup = Make("Popup");
    before.OpenPopup();
    using Way = void (UIPopupWindow::*)();
    for (Way close :
         {Way(&UIPopupWindow::HideWindowImmediately), &UIPopupWindow::ClosePopupDenied}) {
        popup.OpenPopup(Note("waits"), Queue::Yes);
        (popup.*close)();
    }
    EXPECT_THAT(answers, ElementsAre("waits none", "waits denied"));
    before.CloseWindow();
    world.Steps(60);
    EXPECT_FALSE(popup.IsWindowVisible());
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
