#include "sdk/desk/TicketWindow.h"

#include <algorithm>
#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"

namespace sdk {

FIELDS(TicketWindow, FIELD_AS(_bottomRoot, "writing"), FIELD_AS(_message, "message"),
       FIELD_AS(_sendMessageButton, "send"), FIELD_AS(_messageRoom, "room"),
       FIELD_AS(_bottomRootMinHeight, "lowest"), FIELD_AS(_bottomRootMaxHeight, "highest"),
       FIELD_AS(_messageSpace, "around"), FIELD_AS(_rateRoot, "rating"),
       FIELD_AS(_fillStarsIcons, "stars"), FIELD_AS(_sendRateButton, "rate"),
       FIELD_AS(_thanksRoot, "thanks"))
METHODS(TicketWindow, PostMessageButtonClick, RateClick, SendRate)

void TicketWindow::WhenCreated() {
    _message->onValueChangedEvent.Add(this, &TicketWindow::OnMessageChange);
}

void TicketWindow::SetData(EmojiService& emoji, const Ticket& ticket,
                           std::vector<Message> messages) {
    const bool isClosed = ticket.status == TicketStatus::Closed;
    const bool isOver = isClosed || ticket.status == TicketStatus::Solved;
    const bool isRated = ticket.rating > 0;
    _emojiService = &emoji;
    _messages = std::move(messages);
    _ticketId = ticket.id;
    _message->SetData(emoji);
    _message->Field().SetText(std::string(_drafts[_ticketId]));
    OnMessageChange(_message->Text());
    _bottomRoot->SetActive(!isClosed && !isRated);
    _rateRoot->SetActive(isOver && !isRated);
    _thanksRoot->SetActive(false);
    RateClick(0);
    ShowMessages();
}

// --- what was written

void TicketWindow::ShowMessages() {
    SupportRows rows;
    for (const Message& message : _messages) {
        rows.push_back({message.id, std::make_shared<MessageButtonData>(Describe(message))});
    }
    _list->CreateList(*_emojiService, rows);
    ScrollToEnd();
}

void TicketWindow::ScrollToEnd() {
    engine::LayoutGroup::LayOut(Object());
    _list->SetNormalizedPosition(0);
}

// A keyboard that comes up hides the beginning, and not what was said last.
void TicketWindow::EachLateStep() {
    const float height = _list->Object().Rect()->Size().y;
    if (std::exchange(_listHeight, height) != height) {
        ScrollToEnd();
    }
}

// Stars are a message of their own kind. Whoever writes the same words by hand has written words.
static int StarsIn(const Message& message) {
    static const engine::Regex stars(R"(^\{"rating":([1-9]))");
    const auto found =
        message.type == MessageType::Rating ? stars.Search(message.text) : std::nullopt;
    return found ? found->groups[1][0] - '0' : 0;
}

MessageButtonData TicketWindow::Describe(const Message& message) const {
    const auto photo = _photos.find(message.agentPhoto);
    MessageButtonData data;
    data.title = message.text;
    data.name = message.name;
    data.date = message.time;
    data.role = message.role;
    data.stars = StarsIn(message);
    data.photo = photo == _photos.end() ? engine::WhiteImage : photo->second;
    return data;
}

// It may come late, while somebody reads what stands above.
void TicketWindow::SetPhoto(const std::string& address, engine::ImageId photo) {
    _photos[address] = photo;
    const float place = _list->Scroll().Position().y;
    ShowMessages();
    _list->SetNormalizedPosition(place);
}

// --- writing back

void TicketWindow::OnMessageChange(std::string text) {
    _drafts[_ticketId] = text;
    _sendMessageButton->interactable = !engine::Trim(text).empty();
    const float wanted = _message->Label().PreferredSize(engine::Axis::Vertical) + _messageSpace;
    const float height = std::clamp(wanted, _bottomRootMinHeight, _bottomRootMaxHeight);
    if (_messageRoom->least.y != height) {
        _messageRoom->least.y = height;
        ScrollToEnd();
    }
}

void TicketWindow::PostMessageButtonClick() {
    PostMessageButtonClickEvent(_message->Text());
}

void TicketWindow::OnPosted() {
    Message message;
    message.id = "unknown" + std::to_string(_idCount++);
    message.time = engine::Clock::Now() * 1000;
    message.text = _message->Text();
    _messages.push_back(message);
    _message->Clear();
    _rateRoot->SetActive(false);
    ShowMessages();
}

// --- stars

void TicketWindow::RateClick(int stars) {
    _tempRate = stars;
    _sendRateButton->interactable = stars > 0;
    _fillStarsIcons->Show(stars);
}

void TicketWindow::SendRate() {
    RateEvent(_tempRate);
}

void TicketWindow::OnRated() {
    _rateRoot->SetActive(false);
    _bottomRoot->SetActive(false);
    _thanksRoot->SetActive(true);
}

}  // namespace sdk
