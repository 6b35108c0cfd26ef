#include "server/game/JustSent.h"

#include <utility>

#include "engine/base/Clock.h"

namespace server {

JustSent::JustSent(engine::Database& book, std::string session)
    : book(book), session(std::move(session)) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS gifts_just_sent (session TEXT, player TEXT, type INTEGER,"
        "    request INTEGER, message TEXT, date INTEGER,"
        "    PRIMARY KEY (session, player, type, request, message));");
}

bool JustSent::Add(const std::string& to, const Gifts::Kind& kind) {
    constexpr std::int64_t Moment = 60;
    const std::int64_t now = engine::Clock::Now();
    // Somebody may have put the clock back.
    book.Run("DELETE FROM gifts_just_sent WHERE date < ? OR date > ?", {now - Moment, now});
    const engine::Json::Items sent = {session, to, kind.type, std::int64_t{kind.isRequest},
                                      kind.message};
    const bool isNew = book.First(
                               "SELECT date FROM gifts_just_sent WHERE session = ?"
                               " AND player = ? AND type = ? AND request = ? AND message = ?",
                               sent)
                           .IsNull();
    if (isNew) {
        book.Run("INSERT INTO gifts_just_sent VALUES (?, ?, ?, ?, ?, ?)",
                 {session, to, kind.type, std::int64_t{kind.isRequest}, kind.message, now});
    }
    return isNew;
}

}  // namespace server
