/*
 * Checks that a group keeps one tab open and that a row of toggles follows it in both directions.
 * Test tabs hang below a common root, where Init finds them. The toggle group also matches each
 * tab with a toggle, copying the template where toggles are lacking. Listeners write openings and
 * closings into one string, so that their order can be compared. Roots, the template and tabs have
 * to be in place before Init.
 */
#include <gmock/gmock.h>

#include "tests/engine/input/Hand.h"
#include "ui/toolkit/ToggleTabGroup.h"

namespace ui {

// Counts what its group asks of it and lets a test decide whether it is available.
class TestTab : public engine::Component, public ITab {
    REFLECTED(engine::Component)
    bool IsAvailable() const override { return available; }
    // Notes whether the group had already made itself known when it prepared the tab.
    void InitTab() override { prepared = ParentGroup != nullptr; }
    void OpenTab() override { ++opened; }
    void CloseTab() override { ++closed; }

    bool available = true;
    bool prepared = false;
    int opened = 0;
    int closed = 0;
};
FIELDS(TestTab, id)

class TabGroupTest : public testing::Test, protected engine::Hand {
protected:
    TestTab& AddTab(const std::string& id) {
        TestTab& tab = world.Create(id, &root).Add<TestTab>();
        tab.id = id;
        return tab;
    }

    // With one toggle in the file and the others copied from the template.
    void AddToggles() {
        group.toggleRoot = row.Rect();
        row.Add<engine::ToggleGroup>();
        // The template hangs below the canvas and not in the row, so it is not among the row's
        // children when these are counted.
        group.toggleTemplate = &MakeToggle(canvas);
        group.toggles.emplace_back(&MakeToggle(row));
    }
    AdvancedToggle& MakeToggle(engine::SceneObject& parent) {
        engine::SceneObject& object = Area("toggle", {0, 0, 50, 50}, &parent);
        auto& toggle = object.Add<AdvancedToggle>();
        // AdvancedToggle works on a plain toggle, which has to be linked by hand here.
        toggle.toggle = &object.Add<engine::Toggle>();
        return toggle;
    }

    // "+b-a": b opened, a closed.
    void Watch(TabGroup& tabs) {
        tabs.OnTabOpened.Add(&tabs, [this](ITab* tab) { told += "+" + tab->id; });
        tabs.OnTabClosed.Add(&tabs, [this](ITab* tab) { told += "-" + tab->id; });
    }

    engine::SceneObject& root = Area("tabs", {0, 0, 400, 400});
    engine::SceneObject& row = Area("toggles", {0, 400, 400, 50});
    // Uses root in its initialiser, so it has to be declared after it.
    ToggleTabGroup& group = root.Add<ToggleTabGroup>();
    std::string told;
};

TEST_F(TabGroupTest, OpensOneAndClosesAllOthers) {
    TabGroup& plain = Area("plain", {0, 0, 400, 400}).Add<TabGroup>();
    plain.tabsRoot = root.Rect();
    AddTab("a");
    TestTab& b = AddTab("b");
    AddTab("c");
    // A child without a tab component is passed over and takes no index: b stays 1 and c is 2.
    world.Create("no tab", &root);
    plain.Init();
    EXPECT_TRUE(b.prepared);
    int index = 0;
    EXPECT_EQ(plain.GetCurrentOpenedTab(index), nullptr);
    EXPECT_EQ(index, -1);
    // Watching begins after Init, so the string holds only what the calls below cause.
    Watch(plain);
    plain.OpenTab("b");
    // Opening the tab that is open already repeats the whole sequence: the others are told to
    // close, in their order and even if closed, and then b opens. An unknown name or index adds
    // nothing.
    plain.OpenTab(1);
    plain.OpenTab("nobody");
    plain.CloseTab(7);
    EXPECT_EQ(told, "-a-c+b-a-c+b");
    EXPECT_EQ(plain.GetCurrentOpenedTab(index), &b);
    EXPECT_EQ(index, 1);
    plain.CloseAll();
    EXPECT_FALSE(plain.IsTabOpened("b"));
}

TEST_F(TabGroupTest, TogglesAndTabsAgree) {
    AddToggles();
    group.tabsRoot = root.Rect();
    TestTab& a = AddTab("a");
    TestTab& b = AddTab("b");
    TestTab& c = AddTab("c");
    c.available = false;
    group.Init();
    // One toggle was there and two were copied, the last of which stands last in the row.
    ASSERT_EQ(group.toggles.size(), 3);
    EXPECT_EQ(&group.toggles[2]->Object(), row.Children().back().get());
    auto isOn = [this](ITab& tab) { return group.GetToggleByTab(tab)->toggle->IsOn(); };
    int locked = 0;
    // Added after Init, so the count shows that the lock of the unavailable tab is told again when
    // a tab is opened.
    group.toggles[2]->_onInteractOff.Add(&group, [&locked] { ++locked; });

    group.OpenTab("a");
    EXPECT_TRUE(isOn(a) && !isOn(b));
    EXPECT_FALSE(group.GetToggleByTab(c)->toggle->interactable);
    EXPECT_GT(locked, 0);
    Watch(group);
    // The click opens the tab, and opening sets the toggles in turn. That must not open the tab a
    // second time, or the string would be longer.
    group.GetToggleByTab(b)->toggle->Click();
    EXPECT_EQ(told, "-a-c+b") << "a tap opens it once";
    // A second click on the toggle of the open tab does not switch it off.
    group.GetToggleByTab(b)->toggle->Click();
    EXPECT_TRUE(isOn(b));
    EXPECT_TRUE(b.IsOpened);
}

TEST_F(TabGroupTest, ATogglesTabStaysItsOwnWhenOthersGo) {
    AddToggles();
    group.tabsRoot = root.Rect();
    TestTab& a = AddTab("a");
    AddTab("b");
    TestTab& c = AddTab("c");
    group.Init();
    group.RemoveTab(a);
    // Removing a tab that is gone already changes nothing; a second toggle must not vanish with
    // it.
    group.RemoveTab(a);
    // The children are counted after a step, when the removed toggle has left the row.
    world.Step();
    EXPECT_EQ(row.Children().size(), 2);
    // The toggle of c has moved from the third place to the second. It must still open c, so it
    // may not rely on the index it began with.
    group.GetToggleByTab(c)->toggle->Click();
    EXPECT_TRUE(c.IsOpened);
    EXPECT_EQ(c.opened, 1);
    group.AddTab(a);
    // Adding it twice makes one toggle, which brings the number back to three.
    group.AddTab(a);
    EXPECT_EQ(group.toggles.size(), 3);
    group.GetToggleByTab(a)->toggle->Click();
    EXPECT_TRUE(a.IsOpened && !c.IsOpened);
}

}  // namespace ui
