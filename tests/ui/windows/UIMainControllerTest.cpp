#include <gmock/gmock.h>

#include "engine/draw/Display.h"
#include "engine/input/Input.h"
#include "tests/ui/windows/WindowWorld.h"
#include "ui/windows/UISimpleWindow.h"

namespace ui {

using engine::Display;
using engine::Ref;
using testing::ElementsAre;

class UIMainControllerTest : public testing::Test, protected WindowWorld {
protected:
    void PressBack() {
        engine::Input::PressKey("Escape");
        world.Step();
        engine::Input::ReleaseKey("Escape");
        world.Step();
    }

    std::vector<std::string> NamesBelow(const char* root) {
        std::vector<std::string> names;
        for (auto& child : Manager().Object().Child(root)->Children()) {
            names.push_back(child->Name());
        }
        return names;
    }
};

class SparedWindow : public UIBaseWindow, public IUIDisableAutoClose {
    REFLECTED(UIBaseWindow)
};
FIELDS(SparedWindow)

TEST_F(UIMainControllerTest, OpensQueuedWindowsOneByOneOverTheBaseScreen) {
    UIBaseWindow& base = Make<UISimpleWindow>("Base");
    UIPopupWindow& first = Make("First");
    UIPopupWindow& second = Make("Second");
    UIPopupWindow& third = Make("Third");
    base.OpenWindow();
    world.Steps(60);

    first.OpenWindowInQueue();  // nothing is over the base screen
    EXPECT_TRUE(first.IsWindowVisible());
    second.OpenWindowInQueue();
    second.OpenWindowInQueue();
    third.OpenWindowInQueue();
    world.Steps(60);
    EXPECT_FALSE(second.IsWindowVisible());

    first.CloseWindow();
    world.Steps(29);
    EXPECT_FALSE(second.IsWindowVisible());
    world.Step();
    EXPECT_TRUE(second.IsWindowVisible());
    EXPECT_FALSE(third.IsWindowVisible());
    second.CloseWindow();
    world.Steps(30);
    EXPECT_TRUE(third.IsWindowVisible());
    third.CloseWindow();
    world.Steps(60);
    EXPECT_EQ(Manager().ActiveWindowsCount(), 1);
    EXPECT_TRUE(Manager().IsEmptyQuenue());
    EXPECT_EQ(Manager().GetLastWindow(), nullptr);
}

TEST_F(UIMainControllerTest, LeavesWhatWaitsInTheParkOutOfALevel) {
    UIBaseWindow& base = Make<UISimpleWindow>("Base");
    UIPopupWindow& event = Make("Event");
    UIPopupWindow& present = Make("Present");
    UIPopupWindow& offer = Make("Offer");
    base.OpenWindow();
    event.OpenWindow();
    present.OpenWindowInQueue();
    world.SetActiveScene(world.AddScene("Match3Scene"));
    offer.OpenWindowInQueue();
    event.CloseWindow();
    world.Steps(60);
    EXPECT_TRUE(offer.IsWindowVisible());
    offer.CloseWindow();
    world.Steps(60);
    EXPECT_FALSE(present.IsWindowVisible());
    event.OpenWindow();
    world.SetActiveScene(world.AddScene("VelmScene"));
    event.CloseWindow();
    world.Steps(60);
    EXPECT_TRUE(present.IsWindowVisible());
}

TEST_F(UIMainControllerTest, LetsNobodyWhoWaitsIntoASceneThatBeginsMeanwhile) {
    UIBaseWindow& base = Make<UISimpleWindow>("Base");
    UIPopupWindow& journal = Make("Journal");
    UIPopupWindow& event = Make("Event");
    UIPopupWindow& question = Make("Question");
    base.OpenWindow();
    journal.OpenWindow();
    event.OpenWindowInQueue();
    UIMainController::isSceneOn = [] { return true; };
    question.OpenWindowInQueue();
    journal.CloseWindow();
    world.Steps(60);
    EXPECT_TRUE(question.IsWindowVisible());
    question.CloseWindow();
    world.Steps(60);
    EXPECT_FALSE(event.IsWindowVisible());
    UIMainController::isSceneOn = [] { return false; };
    Manager().OpenNextSoon();
    world.Steps(60);
    EXPECT_TRUE(event.IsWindowVisible());
}

TEST_F(UIMainControllerTest, AskOnlyTheTopmostWindowForTheBackKey) {
    UIBaseWindow& base = Make<UISimpleWindow>("Base");
    UIPopupWindow& popup = Make("Popup", Animated);
    UIBaseWindow& stubborn = Make<UISimpleWindow>("Stubborn", "  + CanvasGroup\n");
    stubborn.PreventWindowEscape(true);
    base.OpenWindow();
    popup.OpenWindow();
    PressBack();
    EXPECT_TRUE(popup.IsWindowVisible());  // it is still opening
    world.Steps(10);
    PressBack();
    EXPECT_FALSE(popup.IsWindowVisible());
    EXPECT_TRUE(base.IsWindowVisible());
    stubborn.OpenWindow();
    PressBack();
    EXPECT_TRUE(stubborn.IsWindowVisible());
    stubborn.CloseWindow();
    PressBack();
    EXPECT_FALSE(base.IsWindowVisible());
}

TEST_F(UIMainControllerTest, FindsWindowsByTheNamesOfTheirFiles) {
    std::vector<std::string> added;
    UIMainController::OnWindowAdded.Add(&Manager(),
                                        [&](std::string name) { added.push_back(name); });
    EXPECT_EQ(Manager().GetWindow("Nobody"), nullptr);
    Write("windows/Map.scene", "Map: UISimpleWindow\n");
    EXPECT_FALSE(Manager().HasWindow("Map"));
    UIBaseWindow* map = Manager().GetWindow("Map");
    ASSERT_NE(map, nullptr);
    EXPECT_FALSE(map->Object().IsOn());
    EXPECT_EQ(Manager().GetWindow<UISimpleWindow>("Map"), map);
    EXPECT_EQ(Manager().GetWindow<UIPopupWindow>("Map"), nullptr);  // it is none
    EXPECT_THROW(Manager().AddWindow(*map), std::invalid_argument);
    EXPECT_THAT(added, ElementsAre("Map"));
}

TEST_F(UIMainControllerTest, LaysTheLastOpenedOnTopAndListedOnesInTheirOrder) {
    UIBaseWindow& hint = Make<UISimpleWindow>("Hint");
    hint.PreventWindowQueue(true);
    UIBaseWindow& a = Make<UISimpleWindow>("A");
    Make<UISimpleWindow>("B").OpenWindow();
    a.OpenWindow();
    hint.OpenWindow();
    EXPECT_THAT(NamesBelow("windows"), ElementsAre("B", "A", "Hint"));

    for (std::string name : {"One", "Two", "Three"}) {
        Write("parts/" + name + ".scene", name + ": UISimpleWindow\n");
        Write("popups/" + name + ".asset", "DirectReferenceWindow\n  asset parts/" + name + "\n");
        Manager().popupDatabase->AddAdditionalWindows(
            {engine::Assets::Get<ReferenceWindow>("popups/" + name)});
    }
    Manager().GetWindow("Three");
    Manager().GetWindow("One");
    Manager().RemoveWindow(*Manager().GetWindow("One"));
    world.Step();
    Manager().GetWindow("Two")->OpenWindow();
    Manager().GetWindow("One")->OpenWindow();
    EXPECT_THAT(NamesBelow("sorted"), ElementsAre("One", "Two", "Three"));
}

TEST_F(UIMainControllerTest, ClosesAllButTheSpared) {
    UIBaseWindow& base = Make<UISimpleWindow>("Base");
    SparedWindow& spared = Make<SparedWindow>("Spared");
    UIPopupWindow& popup = Make("Popup");
    for (UIBaseWindow* window : std::vector<UIBaseWindow*>{&base, &spared, &popup}) {
        window->OpenWindow();
    }
    Manager().AutoCloseAllWindow<UIPopupWindow>();
    EXPECT_FALSE(base.IsWindowVisible());
    EXPECT_TRUE(spared.IsWindowVisible());
    EXPECT_TRUE(popup.IsWindowVisible());
    base.SwitchWindow();
    EXPECT_FALSE(popup.IsWindowVisible());
    EXPECT_EQ(Manager().ActiveWindowsCount(), 2);
}

TEST_F(UIMainControllerTest, ForgetsWindowsThatAreRemovedOrDestroyed) {
    UIBaseWindow& base = Make<UISimpleWindow>("Base");
    Ref<UIPopupWindow> open = &Make("Open");
    Ref<UIPopupWindow> removed = &Make("Removed");
    Ref<UIPopupWindow> destroyed = &Make("Destroyed");
    UIPopupWindow& waiting = Make("Waiting");
    base.OpenWindow();
    open->OpenWindow();
    removed->OpenWindowInQueue();
    destroyed->OpenWindowInQueue();
    waiting.OpenWindowInQueue();
    Manager().RemoveWindow(*removed);
    destroyed->Object().Destroy();
    open->Object().Destroy();
    world.Steps(32);
    EXPECT_TRUE(waiting.IsWindowVisible());
    EXPECT_FALSE(Manager().HasWindow("Destroyed"));
    EXPECT_EQ(Manager().ActiveWindowsCount(), 2);
    EXPECT_NE(Manager().GetWindow("Open"), nullptr);  // a new one
}

// A window's child may have the name of a registered window, and doesn't take it along.
TEST_F(UIMainControllerTest, RemovesAChildWithoutItsNamesake) {
    UIBaseWindow& shop = Make<UISimpleWindow>("Shop");
    UIPopupWindow& offer = Make("Offer");
    UIPopupWindow& other = Make("Other");
    UIPopupWindow* child = nullptr;
    child = &core::InstantiateExtension::InstantiateClone(offer, shop.Object(),
                                                          core::Sibling::SetAsLastSibling);
    shop.AddChildPopup(*child, UIBaseWindow::SetParent::No);
    shop.AddChildPopup(other, UIBaseWindow::SetParent::No);
    EXPECT_EQ(shop.GetChildWindow<UIPopupWindow>("Other"), &other);
    shop.RemoveChildWindow(child);
    EXPECT_EQ(Manager().GetWindow("Offer"), &offer);
    Manager().RemoveWindow(shop);  // with all its children
    EXPECT_FALSE(Manager().HasWindow("Other"));
}

TEST_F(UIMainControllerTest, FitsTheCanvasToTheScreen) {
    struct Case {
        engine::Vec2 screen;
        float match;
    };
    for (const Case& c : {Case{{1920, 1080}, 0},
                          {{2340, 1080}, 0.5185f},
                          {{2520, 1080}, 0.7407f},
                          {{2160, 1080}, 0.2963f},
                          {{1440, 1080}, 0}}) {
        Display::Set(c.screen);
        world.Step();
        EXPECT_NEAR(Manager().Canvas().match, c.match, 1e-4) << c.screen.x;
    }
}

}  // namespace ui
