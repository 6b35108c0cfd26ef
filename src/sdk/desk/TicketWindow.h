#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/canvas/LayoutGroup.h"
#include "sdk/desk/BaseSupportListWindow.h"
#include "sdk/desk/Stars.h"
#include "sdk/emoji/InputFieldManager.h"

namespace sdk {

// One letter with all that was written back and forth. Below it there is a field to go on, or, once
// the team has closed the letter, stars.
class TicketWindow : public BaseSupportListWindow {
    REFLECTED(BaseSupportListWindow)
    engine::Ref<engine::SceneObject> _bottomRoot;  // in which is written
    engine::Ref<InputFieldManager> _message;
    engine::Ref<engine::Button> _sendMessageButton;
    engine::Ref<engine::LayoutItem> _messageRoom;  // grows with what is written
    float _bottomRootMinHeight = 108;
    float _bottomRootMaxHeight = 260;
    float _messageSpace = 64;  // around the letters

    engine::Ref<engine::SceneObject> _rateRoot;
    engine::Ref<Stars> _fillStarsIcons;
    engine::Ref<engine::Button> _sendRateButton;
    engine::Ref<engine::SceneObject> _thanksRoot;

    // Neither is over before the server has it: OnPosted() and OnRated() say so.
    engine::Event<std::string> PostMessageButtonClickEvent;
    engine::Event<int> RateEvent;

    void SetData(EmojiService& emoji, const Ticket& ticket, std::vector<Message> messages);
    void SetPhoto(const std::string& address, engine::ImageId photo);
    bool HasPhoto(const std::string& address) const { return _photos.contains(address); }
    void OnPosted();
    void OnRated();

    void WhenCreated() override;
    void EachLateStep() override;

    // Its buttons.
    void PostMessageButtonClick();
    void RateClick(int stars);
    void SendRate();

private:
    void ShowMessages();
    void ScrollToEnd();
    MessageButtonData Describe(const Message& message) const;
    void OnMessageChange(std::string text);

    engine::Ref<EmojiService> _emojiService;
    std::string _ticketId;
    std::map<std::string, std::string> _drafts;  // what hasn't been sent yet, of each letter
    std::vector<Message> _messages;
    std::map<std::string, engine::ImageId> _photos;
    int _idCount = 0;
    int _tempRate = 0;
    float _listHeight = 0;
};

}  // namespace sdk
