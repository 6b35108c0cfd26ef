#include "events/tournaments/TournamentLedger.h"

#include <algorithm>
#include <utility>

#include "engine/base/FindIn.h"
#include "engine/base/Preferences.h"
#include "engine/data/RecordJson.h"

namespace events {

FIELDS(TournamentLedger::Account, id, type, confirmed, since, end)
FIELDS(TournamentLedger, accounts)

constexpr const char* NameInPreferences = "TournamentLedger";

void TournamentLedger::Load() {
    const std::string kept = engine::Preferences::GetText(NameInPreferences);
    engine::ReadRecord(*this, engine::Json::Parse(kept).value_or(engine::Json()));
}

void TournamentLedger::Keep() {
    const std::string text = engine::WriteRecord(*this);
    if (text != engine::Preferences::GetText(NameInPreferences)) {
        engine::Preferences::SetText(NameInPreferences, text);
        engine::Preferences::Flush();
    }
}

// An old answer may know less than the one before. Then the points are sent once more.
void TournamentLedger::Account::Confirm(int points) {
    const int won = std::max(confirmed + since, points);
    confirmed = points;
    since = won - points;
}

TournamentLedger::Account& TournamentLedger::Of(const std::string& id, const std::string& type) {
    for (Account& account : accounts) {
        if (account.id == id && account.type == type) {
            return account;
        }
    }
    return accounts.emplace_back(Account{.id = id, .type = type});
}

void TournamentLedger::Add(const std::vector<TournamentScoreData>& scores,
                           const std::vector<UserTournamentData>& tables) {
    for (const TournamentScoreData& score : scores) {
        Of("", score.type).since += score.value;
    }
    Place(tables);
    Keep();
}

// What was won before the server could be asked belongs to the table that stands now.
void TournamentLedger::Place(const std::vector<UserTournamentData>& tables) {
    for (const UserTournamentData& table : tables) {
        if (table.status == "active" || table.status == "next") {
            const int points = std::exchange(Of("", table.type).since, 0);
            Of(table.id, table.type).since += points;
        }
    }
    std::erase_if(accounts,
                  [](const Account& one) { return one.since == 0 && one.confirmed == 0; });
}

std::vector<TournamentScoreData> TournamentLedger::Missing() const {
    std::vector<TournamentScoreData> missing;
    for (const Account& account : accounts) {
        if (!account.id.empty() && account.since > 0) {
            missing.push_back({account.type, account.since, account.id, account.confirmed});
        }
    }
    return missing;
}

void TournamentLedger::Confirm(const std::vector<TournamentScoreData>& sent) {
    for (const TournamentScoreData& score : sent) {
        Account& account = Of(score.id, score.type);
        account.Confirm(std::max(account.confirmed, score.after + score.value));
    }
    Keep();
}

void TournamentLedger::Compare(const std::vector<UserTournamentData>& tables) {
    for (const UserTournamentData& table : tables) {
        Account& account = Of(table.id, table.type);
        account.end = table.end;
        account.Confirm(table.own);
    }
    Place(tables);
    ForgetOld(tables);
    Keep();
}

// Measured by the server's own dates: the device's clock may say anything.
void TournamentLedger::ForgetOld(const std::vector<UserTournamentData>& tables) {
    constexpr std::int64_t TwoMonths = 60 * 86400;
    std::int64_t latest = 0;
    for (const UserTournamentData& table : tables) {
        latest = std::max(latest, table.end);
    }
    std::erase_if(accounts, [latest](const Account& one) {
        return one.since == 0 && one.end < latest - TwoMonths;
    });
}

void TournamentLedger::Complete(std::vector<UserTournamentData>& tables) const {
    for (UserTournamentData& table : tables) {
        if (const Account* account = engine::FindIn(accounts, table.id, &Account::id)) {
            const int won = account->confirmed + account->since;
            table.score += won - table.own;
            table.own = won;
        }
    }
}

}  // namespace events
