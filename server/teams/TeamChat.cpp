#include "server/teams/TeamChat.h"

#include <functional>

#include "engine/base/Clock.h"
#include "social/teams/ChatMessageTypes.h"

namespace server {

using engine::Json;
using engine::Clock::Now;
using Types = social::ChatMessageTypes;

TeamChat::TeamChat(engine::Database& book) : book(book), gifts(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS team_messages (id INTEGER PRIMARY KEY AUTOINCREMENT,"
        "    team INTEGER, sender INTEGER, subject TEXT, text TEXT, time INTEGER);"
        "CREATE INDEX IF NOT EXISTS messages_by_team ON team_messages (team, time);"
        "CREATE TABLE IF NOT EXISTS team_helps (message INTEGER, helper INTEGER, time INTEGER,"
        "    PRIMARY KEY (message, helper));"
        "CREATE TABLE IF NOT EXISTS team_lives (message INTEGER PRIMARY KEY, gift INTEGER,"
        "    time INTEGER);");
}

static TeamChat::Message ReadRow(const Json& row) {
    return {row["id"].Whole(),     row["team"].Whole(), row["sender"].Whole(),
            row["subject"].Text(), row["text"].Text(),  row["time"].Whole()};
}

std::int64_t TeamChat::Write(const Message& message) {
    constexpr std::int64_t Kept = 30 * engine::Clock::Day;
    book.Run("DELETE FROM team_messages WHERE team = ? AND time < ?", {message.team, Now() - Kept});
    book.Run("INSERT INTO team_messages (team, sender, subject, text, time) VALUES (?, ?, ?, ?, ?)",
             {message.team, message.sender, message.subject, message.text, message.time});
    return book.LastId();
}

std::optional<TeamChat::Message> TeamChat::Find(std::int64_t id) {
    const Json row = book.First("SELECT * FROM team_messages WHERE id = ?", {id});
    return row.IsNull() ? std::nullopt : std::optional(ReadRow(row));
}

bool TeamChat::HasJustSaid(const Message& message) {
    return !book.First(
                    "SELECT 1 FROM team_messages WHERE team = ? AND sender = ? AND subject = ?"
                    " AND time BETWEEN ? AND ?",
                    {message.team, message.sender, message.subject, Now() - 3600, Now()})
                .IsNull();
}

std::vector<TeamChat::Message> TeamChat::Read(const Team& team) {
    std::vector<Message> messages;
    for (const Json& row :
         book.Ask("SELECT * FROM team_messages WHERE team = ?1 AND time <= ?2"
                  " AND (subject IN (?3, ?4) OR id IN (SELECT id FROM"
                  "    team_messages WHERE team = ?1 AND time <= ?2"
                  "    ORDER BY time DESC, id DESC LIMIT 60))"
                  " ORDER BY time, id",
                  {team.id, Now(), Types::JOINED_WANTS_TYPE, Types::REQUEST_LIVES_TYPE})) {
        messages.push_back(ReadRow(row));
    }
    return messages;
}

void TeamChat::Change(const Message& message) {
    book.Run("UPDATE team_messages SET text = ? WHERE id = ?", {message.text, message.id});
}

void TeamChat::Delete(const Message& message) {
    book.Run("DELETE FROM team_messages WHERE id = ?", {message.id});
}

void TeamChat::DeleteOf(const Team& team, std::int64_t sender, const std::string& subject) {
    book.Run("DELETE FROM team_messages WHERE team = ? AND sender = ? AND subject = ?",
             {team.id, sender, subject});
}

void TeamChat::ForgetKnocks(const Player& player) {
    book.Run("DELETE FROM team_messages WHERE sender = ? AND subject = ?",
             {player.id, Types::JOINED_WANTS_TYPE});
}

std::int64_t TeamChat::Mark(const Team& team) {
    const Json heard = book.First(
        "SELECT group_concat(id || '+' || helps) AS messages FROM"
        " (SELECT id, (SELECT count(*) FROM team_helps WHERE message = id AND time <= ?2) AS helps"
        "    FROM team_messages WHERE team = ?1 AND time <= ?2 ORDER BY id)",
        {team.id, Now()});
    return static_cast<std::int64_t>(std::hash<std::string>()(heard["messages"].Text()));
}

// --- lives

void TeamChat::Help(const Message& request, std::int64_t helper, std::int64_t when) {
    book.Run(
        "INSERT INTO team_helps VALUES (?1, ?2, ?3)"
        " ON CONFLICT (message, helper) DO UPDATE SET time = min(time, ?3)",
        {request.id, helper, when});
    if (!Town::Get().WithId(request.sender)) {
        SendLife(request);
    }
}

std::vector<std::int64_t> TeamChat::HelpersOf(const Message& request) {
    std::vector<std::int64_t> helpers;
    for (const Json& row : book.Ask("SELECT helper FROM team_helps WHERE message = ? AND time <= ?"
                                    " ORDER BY time, rowid",
                                    {request.id, Now()})) {
        helpers.push_back(row["helper"].Whole());
    }
    return helpers;
}

std::int64_t TeamChat::HelpsOf(const Town::Neighbour& one) {
    const Json given =
        book.First("SELECT count(*) AS number FROM team_helps WHERE helper = ? AND time <= ?",
                   {one.id, Now()});
    return given["number"].Whole();
}

// The town helps later, so the fifth may turn out to be somebody else, who is earlier: then a life
// that hasn't arrived yet is replaced.
void TeamChat::SendLife(const Message& request) {
    const Json sent = book.First("SELECT * FROM team_lives WHERE message = ?", {request.id});
    const Json fifth = book.First(
        "SELECT * FROM team_helps WHERE message = ? ORDER BY time, rowid LIMIT 1 OFFSET ?",
        {request.id, std::int64_t{HelpersForALife - 1}});
    const std::optional<Player> asker = Players(book).WithId(request.sender);
    if (!asker || fifth.IsNull() || (!sent.IsNull() && sent["time"].Whole() <= Now())) {
        return;
    }
    gifts.TakeBack(sent["gift"].Whole());
    const std::int64_t when = fifth["time"].Whole();
    const std::int64_t gift =
        gifts.Send(fifth["helper"].Whole(), *asker, {.type = Gifts::Lives}, LivesForHelp, when);
    book.Run("INSERT OR REPLACE INTO team_lives VALUES (?, ?, ?)", {request.id, gift, when});
}

void TeamChat::Inherit(const Player& guest, const Player& heir) {
    ForgetKnocks(guest);
    book.Run("UPDATE team_messages SET sender = ? WHERE sender = ?", {heir.id, guest.id});
}

}  // namespace server
