/*
 * Presses buttons and toggles with the finger of Hand and checks what they tell their listeners
 * and how they look. ButtonTest counts clicks, while ToggleTest writes what it hears into one
 * string, so that the order of the calls is checked too. Some changes show at once, others are
 * looked for after a step of the world.
 */
#include "engine/canvas/Button.h"

#include <gtest/gtest.h>

#include "engine/base/Format.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Toggle.h"
#include "tests/engine/input/Hand.h"

namespace engine {

class ButtonTest : public testing::Test, protected Hand {
protected:
    ButtonTest() {
        button.clicked.Add(&button, [this] { ++clicks; });
    }

    int ClicksOfATap() {
        clicks = 0;
        Tap({50, 50});
        return clicks;
    }

    // The order counts: object needs window, button needs object, and image is there because
    // Button brings one along.
    SceneObject& window = Area("window", {0, 0, 500, 500});
    SceneObject& object = Area("button", {0, 0, 100, 100}, &window);
    Button& button = object.Add<Button>();
    Image& image = *object.Get<Image>();
    int clicks = 0;
};

TEST_F(ButtonTest, IsPressedUnlessItOrSomethingAboveIsLocked) {
    EXPECT_EQ(ClicksOfATap(), 1);
    button.interactable = false;
    EXPECT_EQ(ClicksOfATap(), 0);
    button.interactable = true;
    auto& group = window.Add<CanvasGroup>();
    group.interactable = false;
    EXPECT_EQ(ClicksOfATap(), 0);
    // The window's group is still locked; this one, nearer to the button, shuts it out.
    object.Add<CanvasGroup>().ignoreParents = true;
    EXPECT_EQ(ClicksOfATap(), 1);
}

TEST_F(ButtonTest, SinksWithItsLabelWhileTheFingerIsOnIt) {
    SceneObject& label = Area("label", {0, 0, 50, 50}, &object);
    image.picture = "button-green";
    auto look = [&] {
        return image.picture + " " + NumberText(label.Rect()->AnchoredPosition().y);
    };
    Press({50, 50});
    EXPECT_EQ(look(), "button-green-pressed -10");
    Move({300, 300});
    EXPECT_EQ(look(), "button-green 0");
    Move({50, 50});
    EXPECT_EQ(look(), "button-green-pressed -10");
    // The finger is still down here. Switching off ends the pressed look at once, and switching on
    // again doesn't bring it back.
    object.SetActive(false);
    EXPECT_EQ(look(), "button-green 0");
    object.SetActive(true);
    world.Step();
    EXPECT_EQ(look(), "button-green 0");
    world.Steps(30);
    EXPECT_EQ(object.Scale(), Vec3(1, 1, 1));
}

TEST_F(ButtonTest, ShowsThatItIsLockedAlsoInACopy) {
    image.picture = "round-red";
    button.interactable = false;
    world.Step();
    EXPECT_EQ(image.picture, "round-disabled");
    // Copied while it shows "round-disabled", so the copy must also get the remembered "round-red"
    // to return to it below.
    SceneObject& copy = world.Clone(object);
    copy.Get<Button>()->interactable = true;
    image.picture = "round-blue";  // somebody gives it another colour meanwhile
    world.Step();
    EXPECT_EQ(image.picture, "round-disabled");
    button.interactable = true;
    world.Step();
    EXPECT_EQ(image.picture, "round-blue");
    EXPECT_EQ(copy.Get<Image>()->picture, "round-red");
}

class ToggleTest : public testing::Test, protected Hand {
protected:
    Toggle& AddToggle(const std::string& name, float x, SceneObject* parent = nullptr) {
        auto& toggle = Area(name, {x, 0, 100, 100}, parent).Add<Toggle>();
        // The listeners keep a copy of name, as the reference may not outlive this call.
        toggle.changed.Add(&toggle, [=, this](bool on) { heard += name + (on ? "+" : "-"); });
        toggle.clicked.Add(&toggle, [=, this] { heard += name + "!"; });
        return toggle;
    }
    std::string Heard() { return std::exchange(heard, ""); }

    std::string heard;
};

TEST_F(ToggleTest, TellsOfEachChangeButOnlyOfClicksThatWereOnes) {
    Toggle& toggle = AddToggle("a", 0);
    toggle.Object().Get<Image>()->picture = "toggle-off";
    Tap({50, 50});
    EXPECT_EQ(Heard(), "a+a!");
    EXPECT_EQ(toggle.Object().Get<Image>()->picture, "toggle-on");
    toggle.SetOn(true);
    EXPECT_EQ(Heard(), "");
    toggle.SetOn(false);
    EXPECT_EQ(Heard(), "a-");
}

TEST_F(ToggleTest, IsTheOnlyOneOnInItsGroup) {
    SceneObject& tabs = Area("tabs", {0, 0, 400, 100});
    auto& group = tabs.Add<ToggleGroup>();
    Toggle& a = AddToggle("a", 0, &tabs);
    AddToggle("b", 100, &tabs);
    Toggle& outside = AddToggle("c", 500);
    outside.SetOn(true);
    a.SetOn(true);
    // Throws away what the calls above have told, so that the next check starts from nothing.
    Heard();
    Tap({150, 50});
    EXPECT_EQ(Heard(), "a-b+b!");
    // A tap on the one that is on is a click but no change, until mayBeOff lets it go off.
    Tap({150, 50});
    EXPECT_EQ(Heard(), "b!");
    group.mayBeOff = true;
    Tap({150, 50});
    EXPECT_EQ(Heard(), "b-b!");
    EXPECT_EQ(group.TheOneOn(), nullptr);
    EXPECT_TRUE(outside.IsOn());
}

}  // namespace engine
