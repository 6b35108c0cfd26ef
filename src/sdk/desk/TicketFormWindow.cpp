#include "sdk/desk/TicketFormWindow.h"

#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "sdk/desk/DeskText.h"
#include "sdk/kit/EmailInputField.h"

namespace sdk {

FIELDS(TicketFormWindow, FIELD_AS(_type, "about"), FIELD_AS(_name, "name"),
       FIELD_AS(_theme, "subject"), FIELD_AS(_email, "email"), FIELD_AS(_message, "message"))
METHODS(TicketFormWindow, CreateTicketButtonClick)

void TicketFormWindow::WhenCreated() {
    _name->onValueChangedEvent.Add(this, &TicketFormWindow::CheckName);
    _email->onValueChangedEvent.Add(this, &TicketFormWindow::CheckEmail);
    _message->onValueChangedEvent.Add(this, &TicketFormWindow::OnMessageChangeValue);
}

void TicketFormWindow::SetData(EmojiService& emojiService, const std::string& faqId,
                               const std::string& writer) {
    for (InputFieldManager* field : {_name.Get(), _theme.Get(), _email.Get(), _message.Get()}) {
        field->SetData(emojiService);
    }
    if (_writer != writer) {
        ClearFields();
    }
    _writer = writer;
    _faqId = faqId;
}

void TicketFormWindow::Open() {
    Window::Open();
    FillTypes();
    _message->ShowError(false);
}

// In the order of TicketType.
void TicketFormWindow::FillTypes() {
    std::vector<std::string> types;
    for (const char* type :
         {"Unknown", "Purchases", "TechnicalIssues", "Gameplay", "Update", "Other"}) {
        types.push_back(DeskText(std::string("Support.TicketForm.") + type));
    }
    _type->SetOptions(std::move(types));
}

void TicketFormWindow::ClearFields() {
    for (InputFieldManager* field : {_name.Get(), _theme.Get(), _email.Get(), _message.Get()}) {
        field->Clear();
    }
    _type->Choose(0);
    _faqId.clear();
    _message->ShowError(false);
}

// --- what will do

// Letters of all languages, but no signs.
bool TicketFormWindow::IsNameValid(const std::string& name) {
    static const engine::Regex sign(R"(\p{So})");
    return !sign.IsIn(name);
}

bool TicketFormWindow::IsMessageValid(const std::string& message) {
    return !engine::Trim(message).empty();
}

void TicketFormWindow::CheckName(std::string name) {
    _name->ShowError(!IsNameValid(name));
}

void TicketFormWindow::CheckEmail(std::string email) {
    _email->ShowError(!email.empty() && !EmailInputField::IsAddress(email));
}

void TicketFormWindow::OnMessageChangeValue(std::string message) {
    _message->ShowError(!IsMessageValid(message));
}

void TicketFormWindow::CreateTicketButtonClick() {
    CheckName(_name->Text());
    CheckEmail(_email->Text());
    OnMessageChangeValue(_message->Text());
    if (_name->HasError() || _email->HasError() || _message->HasError()) {
        return;
    }
    TicketData letter;
    letter.faqId = _faqId;
    letter.type = static_cast<TicketType>(_type->Chosen());
    letter.name = _name->Text();
    letter.subject = _theme->Text();
    letter.email = _email->Text();
    letter.message = _message->Text();
    CreateTicketButtonClickEvent(letter);
}

}  // namespace sdk
