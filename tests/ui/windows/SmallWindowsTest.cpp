#include <gmock/gmock.h>

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "tests/ui/windows/WindowWorld.h"
#include "ui/widgets/UITextTooltip.h"
#include "ui/windows/UIBlackoutScreen.h"
#include "ui/windows/UISelectorWindow.h"
#include "ui/windows/UISimplePopupWindow.h"
#include "ui/windows/UIUpdater.h"

namespace ui {

using engine::SceneObject;

class SmallWindowsTest : public testing::Test, protected WindowWorld {
protected:
    SceneObject& Show(const std::string& scene) {
        Write("Shown.scene", scene);
        return engine::Assets::Get<engine::Template>("Shown")->Make();
    }
};

TEST_F(SmallWindowsTest, AMessageSaysWhatItIsGivenAndIsAnsweredOnce) {
    auto& message = Make<UISimplePopupWindow>("Message",
                                              "  title: Label\n"
                                              "  ok: Label\n"
                                              "  + CanvasGroup\n");
    message.titleTextElement = message.Object().Child("title")->Get<engine::Label>();
    message.buttonTextElement = message.Object().Child("ok")->Get<engine::Label>();
    int answers = 0;
    message.OpenPopup([&](const core::PopupCallbackParameters&) { ++answers; }, "No connection",
                      "Again");
    EXPECT_EQ(message.titleTextElement->text, "No connection");
    message.OnAcceptButtonClick();
    message.OnAcceptButtonClick();
    EXPECT_EQ(answers, 1);
}

TEST_F(SmallWindowsTest, ASelectorTellsEachKeyAndStays) {
    auto& selector = Make<UISelectorWindow>("Selector");
    selector.OnButtonClick("nobody listens");
    std::string keys;
    selector.OpenWindow([&](const std::string& key) { keys += key; });
    selector.OnButtonClick("a");
    selector.OnButtonClick("b");
    EXPECT_EQ(keys, "ab");
    EXPECT_TRUE(selector.IsWindowVisible());
}

TEST_F(SmallWindowsTest, EachTooltipStaysForItsOwnTime) {
    auto& tooltip = Make<UITextTooltip>("Tooltip");
    tooltip.autoClose = true;
    tooltip.autoCloseTime = 1;
    tooltip.OpenPopup();
    world.Steps(40);
    tooltip.CloseWindow();
    tooltip.OpenPopup();
    world.Steps(40);  // the first one's time would be over
    EXPECT_TRUE(tooltip.IsWindowVisible());
    world.Steps(30);
    EXPECT_FALSE(tooltip.IsWindowVisible());
}

TEST_F(SmallWindowsTest, TheUpdaterCallsAtOnceAndThenEverySecond) {
    auto& updater = world.Create("timer").Add<UIUpdater>();
    int calls = 0;
    updater.StartUpdater([&] { ++calls; }, 1);
    world.Step();
    EXPECT_EQ(calls, 1);
    world.Steps(185);
    EXPECT_EQ(calls, 4);
    updater.StopUpdater();
    world.Steps(100);
    EXPECT_EQ(calls, 4);
}

TEST_F(SmallWindowsTest, TheBlackoutStaysWhenItIsShownAgainWhileItOpens) {
    SceneObject& screen = Show(
        "screen: UIBlackoutScreen textElement text, bottomBlind bottom, topBlind top, size 100\n"
        "  bottom: fill\n"
        "  top: fill\n"
        "  text: Label \"\"\n");
    auto* blackout = screen.Get<UIBlackoutScreen>();
    blackout->Show("");
    world.Steps(62);
    EXPECT_NEAR(screen.Child("top")->Rect()->Size().y, 55, 0.01);
    EXPECT_NEAR(screen.Child("bottom")->Rect()->Size().y, 55, 0.01);
    EXPECT_FALSE(screen.Child("text")->IsOn());
    blackout->Hide();
    world.Steps(30);
    blackout->Show("");
    world.Steps(90);
    EXPECT_TRUE(screen.IsOn());
    blackout->Hide();
    world.Steps(62);
    EXPECT_FALSE(screen.IsOn());
    EXPECT_NEAR(screen.Child("top")->Rect()->Size().y, 0, 0.01);
}

TEST_F(SmallWindowsTest, TheWaitIconGoesOnWhereItStoodStill) {
    SceneObject& icon =
        Show("icon: Image white, fillMethod Radial360\n  + UIWaitIcon duratation 1\n");
    auto* image = icon.Get<engine::Image>();
    world.Steps(31);
    float filled = image->filled;
    EXPECT_LT(filled, 0.6f);
    icon.SetActive(false);
    world.Steps(40);
    icon.SetActive(true);
    EXPECT_EQ(image->filled, filled);
    world.Steps(31);
    EXPECT_LT(image->filled, 0.1f);
    EXPECT_FALSE(image->clockwise);
    world.Steps(59);
    EXPECT_GT(image->filled, 0.9f);
    EXPECT_TRUE(image->clockwise);
}

TEST_F(SmallWindowsTest, ASliderIsToldInPercent) {
    SceneObject& shown = Show(
        "all:\n"
        "  volume: Slider value 0.2, changed caption.SetValue volume, size 10\n"
        "  caption: Label\n"
        "    + UISliderPercent\n");
    shown.Child("volume")->Get<engine::Slider>()->SetValue(0.456f);
    EXPECT_THAT(shown.Child("caption")->Get<engine::Label>()->text, testing::StartsWith("46"));
}

}  // namespace ui
