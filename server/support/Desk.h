#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/base/Database.h"
#include "sdk/support/Tickets.h"
#include "server/account/Users.h"

namespace server {

// The letters that players write to the team, with all that was written back and forth, and what
// they think of the answers to their questions.
class Desk {
public:
    explicit Desk(engine::Database& book);

    // --- the player

    struct Letter {
        std::string name;
        std::string email;
        std::string subject;
        std::string message;
        std::string question;  // that didn't help; empty: none
        sdk::TicketType type = sdk::TicketType::Other;
        engine::Json device;  // what the game says of it
    };

    // The same again is the same letter: its first answer was lost on the way.
    std::int64_t Write(const User& user, const Letter& letter);
    void WriteBack(std::int64_t ticket, const std::string& message);
    void Read(std::int64_t ticket);
    void Rate(std::int64_t ticket, std::int64_t stars);  // only the first time counts

    void Vote(const User& user, const std::string& question, bool isHelpful);
    void View(const std::string& question);

    // A guest has signed in to an account of their own: their letters go there.
    void Inherit(const User& guest, const User& heir);

    // --- the team

    void Reply(std::int64_t ticket, const std::string& message);
    void Close(std::int64_t ticket);

    // --- both. Rows have the names of the tables' columns and, for tickets, "lastMessage",
    // "messages" and "unread".

    engine::Json::Items TicketsOf(const User& user);
    engine::Json::Items OpenTickets();  // whoever has waited longest for the team comes first
    engine::Json Ticket(std::int64_t ticket);  // null: there is none
    engine::Json::Items Messages(std::int64_t ticket);
    engine::Json::Items Opinions();  // of each question: views, likes, dislikes

private:
    engine::Json::Items Ask(const std::string& condition, const engine::Json::Items& values = {});
    void Add(std::int64_t ticket, sdk::MessageRole role, sdk::MessageType type,
             const std::string& text);
    void SetStatus(std::int64_t ticket, sdk::TicketStatus status);

    engine::Database& book;
};

}  // namespace server
