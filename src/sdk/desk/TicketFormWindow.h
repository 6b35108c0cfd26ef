#pragma once

#include <string>

#include "engine/canvas/Button.h"
#include "engine/canvas/DropDown.h"
#include "sdk/emoji/InputFieldManager.h"
#include "sdk/kit/Window.h"
#include "sdk/support/SupportButtonData.h"

namespace sdk {

// A new letter. What is written here stays until the letter has gone.
class TicketFormWindow : public Window {
    REFLECTED(Window)
    engine::Ref<engine::DropDown> _type;
    engine::Ref<InputFieldManager> _name;
    engine::Ref<InputFieldManager> _theme;
    engine::Ref<InputFieldManager> _email;
    engine::Ref<InputFieldManager> _message;

    engine::Event<TicketData> CreateTicketButtonClickEvent;

    // `faqId` is the question that didn't help. What somebody else has written here is forgotten.
    void SetData(EmojiService& emojiService, const std::string& faqId, const std::string& writer);
    void OnCreateTicket() { ClearFields(); }

    void WhenCreated() override;
    void Open() override;
    void CreateTicketButtonClick();

    static bool IsNameValid(const std::string& name);
    static bool IsMessageValid(const std::string& message);

private:
    void CheckName(std::string name);
    void CheckEmail(std::string email);
    void OnMessageChangeValue(std::string message);
    void FillTypes();
    void ClearFields();

    std::string _faqId;
    std::string _writer;
};

}  // namespace sdk
