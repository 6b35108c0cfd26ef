#include "server/modules/ModuleUsers.h"

#include "engine/base/Clock.h"

namespace server {

using engine::Json;

ModuleUsers::ModuleUsers(engine::Database& book) : book(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS module_users (id TEXT PRIMARY KEY, profile TEXT,"
        "    referrer TEXT DEFAULT '', taken INTEGER DEFAULT 0, created INTEGER, updated INTEGER);"
        "CREATE INDEX IF NOT EXISTS module_users_referrer ON module_users (referrer);");
}

static Json DescribeRow(const Json& row) {
    Json user = Json::Parse(row["profile"].Text()).value_or(Json::Object());
    user.Set("id", row["id"].Text());
    user.Set("referrer_id", row["referrer"].Text());
    user.Set("taken_score", row["taken"]);
    user.Set("createdAt", row["created"]);
    user.Set("updatedAt", row["updated"]);
    return user;
}

Json ModuleUsers::Describe(const std::string& id) {
    const Json row = book.First("SELECT * FROM module_users WHERE id = ?", {id});
    return row.IsNull() ? Json::Object() : DescribeRow(row);
}

Json ModuleUsers::DescribeInvited(const std::string& referrer) {
    Json list = Json::List();
    for (const Json& row : book.Ask("SELECT * FROM module_users WHERE referrer = ?", {referrer})) {
        list.Add(DescribeRow(row));
    }
    return list;
}

void ModuleUsers::Save(const std::string& id, const Json& profile) {
    const std::int64_t now = engine::Clock::Now() * 1000;
    book.Run("INSERT OR IGNORE INTO module_users (id, profile, created) VALUES (?, '{}', ?)",
             {id, now});
    Json known =
        Json::Parse(
            book.First("SELECT profile FROM module_users WHERE id = ?", {id})["profile"].Text())
            .value_or(Json::Object());
    const std::int64_t wonLevels = known["ref_score"].Whole();
    for (const auto& [name, value] : profile.GetMembers()) {
        known.Set(name, value);
    }
    // Of two that were sent at once the older may come last.
    if (known["ref_score"].Whole() < wonLevels) {
        known.Set("ref_score", wonLevels);
    }
    book.Run("UPDATE module_users SET profile = ?, updated = ? WHERE id = ?",
             {known.Write(), now, id});
}

bool ModuleUsers::Invite(const std::string& id, const std::string& referrer) {
    const bool isThere = Describe(referrer).Has("id") && id != referrer;
    if (isThere) {
        book.Run(
            "UPDATE module_users SET referrer = ? WHERE id = ? AND referrer = '' AND created > ?",
            {referrer, id, (engine::Clock::Now() - engine::Clock::Day) * 1000});
    }
    return isThere && Describe(id)["referrer_id"].Text() == referrer;
}

// They stay invited, so that nobody can be invited again and again: only the list loses them.
void ModuleUsers::Forget(const std::string& id, const std::string& referrer) {
    book.Run("UPDATE module_users SET referrer = 'nobody' WHERE id = ? AND referrer = ?",
             {id, referrer});
}

void ModuleUsers::Reward(const std::string& id, const std::string& referrer, std::int64_t score) {
    book.Run("UPDATE module_users SET taken = max(taken, ?) WHERE id = ? AND referrer = ?",
             {score, id, referrer});
}

}  // namespace server
