#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/canvas/TextField.h"
#include "social/teams/ChatMessageTypes.h"
#include "social/teams/TeamsController.h"
#include "tools/testing/BaseTestObject.h"

namespace tools {

// Fills the chat of the player's team.
class SendTestMessageButton : public BaseTestObject {
    REFLECTED(BaseTestObject)

    engine::Ref<engine::TextField> messagesInputCount;  // empty: one

    void OnButtonClick();
};

FIELDS(SendTestMessageButton, messagesInputCount)
METHODS(SendTestMessageButton, OnButtonClick)

void SendTestMessageButton::OnButtonClick() {
    const std::string text = engine::Trim(messagesInputCount->Text());
    const auto messagesCount = text.empty() ? 1 : engine::ParseNumber<int>(text).value_or(0);
    for (int i = 0; isTest && i < messagesCount; ++i) {
        social::TeamsController::Instance().SendChatMessage(
            social::ChatMessageTypes::TEXT_MESSAGE_TYPE, engine::Format("Test message {0}", i));
    }
}

}  // namespace tools
