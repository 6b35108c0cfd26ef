#include <gtest/gtest.h>

#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "social/profile/UIUserInputWindow.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace social {

using core::PopupCallbackType;

class NameInput : public levelscreen::DrawnLevel {
protected:
    template <class Window>
    Window& Ask() {
        answers.clear();
        auto* window = ui::Window<Window>();
        window->OpenPopup(
            [this](const core::PopupCallbackParameters& answer) {
                const auto* text = std::any_cast<std::string>(&answer.CustomData);
                answers += answer.CallbackType == PopupCallbackType::Accepted && text ? *text : "-";
            },
            {.Text = "Who?", .CharacterLimit = 5, .InitialValue = "Mila"});
        Wait(1);
        return *window;
    }

    std::string answers;
};

TEST_F(NameInput, TakesWhatOthersMayRead) {
    auto& popup = Ask<UIUserNameInputPopup>();
    popup.inputField->SetText("");
    popup.OnSubmitButtonClick();
    popup.inputField->WhenTyped("<Abcdef>");
    EXPECT_EQ(popup.inputField->Text(), "Abcde");
    EXPECT_EQ(answers, "");
    popup.OnSubmitButtonClick();
    EXPECT_EQ(answers, "Abcde");

    Ask<UIUserNameInputPopup>().TryCloseWindowByEscapeButton();
    EXPECT_EQ(answers, "-");
}

TEST_F(NameInput, ANewNameTakesThePlaceOfTheOldOne) {
    auto& window = Ask<UIUserInputWindow>();
    engine::Vec2 field = engine::PlaceOnScreen(*window.inputField->Object().Rect());
    engine::Input::Press(field);
    Wait(0.1f);
    engine::Input::Release(field);
    Wait(0.1f);
    window.inputField->WhenTyped("I");
    window.inputField->WhenTyped("da");
    EXPECT_EQ(window.inputField->Text(), "Ida");
}

TEST_F(NameInput, WritesInTheWindowThatLiesOnTop) {
    auto& window = Ask<UIUserInputWindow>();
    window.inputField->SetFocused(true);
    window.OpenUserNameInputPopup();
    Wait(1);
    engine::Input::Type("Ida");
    Wait(0.1f);
    EXPECT_EQ(ui::Window<UIUserNameInputPopup>()->inputField->Text(), "Ida");
    EXPECT_EQ(window.inputField->Text(), "Mila");
}

TEST_F(NameInput, KeepsWhatIsWrittenWhenTheKeyboardGoes) {
    auto& popup = Ask<UIUserNameInputPopup>();
    popup.inputField->SetFocused(true);
    popup.inputField->SetText("Ida");
    engine::Input::PressKey("Escape");
    Wait(0.1f);
    EXPECT_FALSE(popup.inputField->IsFocused());
    EXPECT_EQ(popup.inputField->Text(), "Ida");
    EXPECT_TRUE(popup.IsWindowVisible());
}

TEST_F(NameInput, TheReturnKeyAndTheWayBackBothKeepWhatIsWritten) {
    auto& window = Ask<UIUserInputWindow>();
    window.inputField->SetFocused(true);
    window.inputField->WhenKeyPressed("Return");
    EXPECT_EQ(answers, "Mila");
    Wait(1);
    Ask<UIUserInputWindow>().TryCloseWindowByEscapeButton();
    EXPECT_EQ(answers, "Mila");
}

}  // namespace social
