#include "server/support/Desk.h"

#include "engine/base/Clock.h"
#include "engine/base/Format.h"

namespace server {

using engine::Json;
using sdk::MessageRole;
using sdk::MessageType;
using sdk::TicketStatus;

Desk::Desk(engine::Database& book) : book(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS tickets (id INTEGER PRIMARY KEY, user INTEGER, type INTEGER,"
        "    status INTEGER, rating INTEGER, created INTEGER, updated INTEGER, name TEXT,"
        "    email TEXT, subject TEXT, question TEXT, device TEXT);"
        "CREATE INDEX IF NOT EXISTS tickets_of_user ON tickets (user);"
        "CREATE TABLE IF NOT EXISTS ticket_messages (id INTEGER PRIMARY KEY, ticket INTEGER,"
        "    role INTEGER, type INTEGER, time INTEGER, text TEXT, seen INTEGER);"
        "CREATE INDEX IF NOT EXISTS messages_of_ticket ON ticket_messages (ticket);"
        "CREATE TABLE IF NOT EXISTS question_votes (user INTEGER, question TEXT, helpful INTEGER,"
        "    PRIMARY KEY (user, question));"
        "CREATE TABLE IF NOT EXISTS question_views (question TEXT PRIMARY KEY, views INTEGER);");
}

static std::int64_t Milliseconds() {
    return static_cast<std::int64_t>(engine::Clock::ExactNow() * 1000);
}

// --- reading

Json::Items Desk::Ask(const std::string& condition, const Json::Items& values) {
    static const std::string written =
        engine::Format("m.ticket = t.id AND m.type = {0}", static_cast<int>(MessageType::Message));
    return book.Ask(
        engine::Format("SELECT t.*,"
                       "    (SELECT text FROM ticket_messages m WHERE {0} ORDER BY m.id DESC"
                       "     LIMIT 1) AS lastMessage,"
                       "    (SELECT count(*) FROM ticket_messages m WHERE {0}) AS messages,"
                       "    (SELECT count(*) FROM ticket_messages m WHERE {0} AND NOT seen)"
                       "        AS unread"
                       " FROM tickets t WHERE {1}",
                       written, condition),
        values);
}

Json::Items Desk::TicketsOf(const User& user) {
    return Ask("user = ? ORDER BY updated DESC, id DESC", {user.id});
}

Json::Items Desk::OpenTickets() {
    return Ask("status != ? ORDER BY status = ?, updated, id",
               {TicketStatus::Closed, TicketStatus::Pending});
}

Json Desk::Ticket(std::int64_t ticket) {
    const Json::Items found = Ask("id = ?", {ticket});
    return found.empty() ? Json() : found[0];
}

Json::Items Desk::Messages(std::int64_t ticket) {
    return book.Ask("SELECT * FROM ticket_messages WHERE ticket = ? ORDER BY id", {ticket});
}

Json::Items Desk::Opinions() {
    return book.Ask(
        "SELECT question, views,"
        "    (SELECT count(*) FROM question_votes o WHERE o.question = v.question AND helpful)"
        "        AS likes,"
        "    (SELECT count(*) FROM question_votes o WHERE o.question = v.question AND NOT helpful)"
        "        AS dislikes"
        " FROM question_views v ORDER BY dislikes DESC, views DESC");
}

// --- writing

void Desk::Add(std::int64_t ticket, MessageRole role, MessageType type, const std::string& text) {
    const std::int64_t now = Milliseconds();
    const bool isPlayers = role == MessageRole::User;
    book.Run(
        "INSERT INTO ticket_messages (ticket, role, type, time, text, seen)"
        " VALUES (?, ?, ?, ?, ?, ?)",
        {ticket, role, type, now, text, isPlayers});
    book.Run("UPDATE tickets SET updated = ? WHERE id = ?", {now, ticket});
}

void Desk::SetStatus(std::int64_t ticket, TicketStatus status) {
    book.Run("UPDATE tickets SET status = ? WHERE id = ?", {status, ticket});
}

std::int64_t Desk::Write(const User& user, const Letter& letter) {
    for (const Json& one : TicketsOf(user)) {
        const bool isNew = one["status"].Whole() == static_cast<int>(TicketStatus::New);
        if (isNew && one["subject"].Text() == letter.subject &&
            one["lastMessage"].Text() == letter.message) {
            return one["id"].Whole();
        }
    }
    book.Run(
        "INSERT INTO tickets (user, type, status, created, name, email, subject, question, device)"
        " VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?)",
        {user.id, letter.type, TicketStatus::New, Milliseconds(), letter.name, letter.email,
         letter.subject, letter.question, letter.device.Write()});
    const std::int64_t ticket = book.LastId();
    Add(ticket, MessageRole::User, MessageType::Message, letter.message);
    return ticket;
}

// Also when the team has closed it meanwhile; then there will be stars for the new end.
void Desk::WriteBack(std::int64_t ticket, const std::string& message) {
    const Json::Items before = Messages(ticket);
    const bool isAgain = !before.empty() && before.back()["text"].Text() == message &&
                         before.back()["role"].Whole() == static_cast<int>(MessageRole::User);
    if (!isAgain) {
        Add(ticket, MessageRole::User, MessageType::Message, message);
        book.Run("UPDATE tickets SET status = ?, rating = NULL WHERE id = ?",
                 {TicketStatus::Open, ticket});
    }
}

void Desk::Read(std::int64_t ticket) {
    book.Run("UPDATE ticket_messages SET seen = 1 WHERE ticket = ?", {ticket});
}

// The thread shows a rating by a message of its own.
void Desk::Rate(std::int64_t ticket, std::int64_t stars) {
    if (Ticket(ticket)["rating"].IsNull()) {
        book.Run("UPDATE tickets SET rating = ? WHERE id = ?", {stars, ticket});
        Add(ticket, MessageRole::User, MessageType::Rating,
            Json::Object({{"rating", stars}}).Write());
    }
}

void Desk::Reply(std::int64_t ticket, const std::string& message) {
    Add(ticket, MessageRole::Suppport, MessageType::Message, message);
    SetStatus(ticket, TicketStatus::Pending);
}

void Desk::Close(std::int64_t ticket) {
    SetStatus(ticket, TicketStatus::Closed);
}

void Desk::Vote(const User& user, const std::string& question, bool isHelpful) {
    book.Run("INSERT OR REPLACE INTO question_votes VALUES (?, ?, ?)",
             {user.id, question, isHelpful});
}

void Desk::View(const std::string& question) {
    book.Run("INSERT OR IGNORE INTO question_views VALUES (?, 0)", {question});
    book.Run("UPDATE question_views SET views = views + 1 WHERE question = ?", {question});
}

void Desk::Inherit(const User& guest, const User& heir) {
    book.Run("UPDATE tickets SET user = ? WHERE user = ?", {heir.id, guest.id});
}

}  // namespace server
