#include "sdk/desk/TicketButton.h"

#include "engine/base/Format.h"
#include "engine/scene/SceneObject.h"
#include "sdk/desk/DeskText.h"

namespace sdk {

FIELDS(TicketButton, FIELD_AS(_title, "subject"), FIELD_AS(_lastMessage, "last"),
       FIELD_AS(_date, "date"), FIELD_AS(_unreadIcon, "badge"), FIELD_AS(_unreadCount, "count"))

SupportRow TicketButton::RowOf(const Ticket& ticket) {
    TicketButtonData data;
    data.title = ticket.subject;
    data.number = ticket.issue;
    data.lastMessage = ticket.lastMessage;
    data.date = ticket.updated;
    data.unreadCount = ticket.unread;
    return {ticket.id, std::make_shared<TicketButtonData>(data)};
}

std::string TicketButton::NumberText(int number) {
    return engine::Format("{0} #{1}", DeskText(SupportConstants::REQUEST_KEY), number);
}

// A letter without a subject is called by its number.
void TicketButton::SetData(EmojiService& emoji, const SupportRow& row, Click onClick) {
    SupportButton::SetData(emoji, row, std::move(onClick));
    const auto& ticket = dynamic_cast<const TicketButtonData&>(*row.data);
    _title->SetText(emoji, ticket.title.empty() ? NumberText(ticket.number) : ticket.title);
    _lastMessage->SetText(emoji, ticket.lastMessage);
    _date->SetText(GetDateText(ticket.date));
    _unreadIcon->SetActive(ticket.unreadCount > 0);
    _unreadCount->SetText(std::to_string(ticket.unreadCount));
}

}  // namespace sdk
