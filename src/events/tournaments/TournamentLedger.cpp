#include "events/tournaments/TournamentLedger.h"

#include <algorithm>
#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Preferences.h"
#include "engine/data/RecordJson.h"

namespace events {

FIELDS(TournamentLedger::Account, id, type, won, confirmed, since, end)
FIELDS(TournamentLedger, accounts, wins, lastWon)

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

TournamentLedger::Account& TournamentLedger::Of(const std::string& id, const std::string& type,
                                                std::int64_t won) {
    for (Account& account : accounts) {
        if (account.id == id && account.type == type && account.won == won) {
            return account;
        }
    }
    return accounts.emplace_back(Account{.id = id, .type = type, .won = won});
}

void TournamentLedger::Add(const std::vector<TournamentScoreData>& scores, const std::string& win) {
    constexpr std::size_t Remembered = 20;
    if (HasCounted(win)) {
        return;
    }
    if (!win.empty()) {
        wins.push_back(win);
        wins.erase(wins.begin(), wins.end() - std::min(wins.size(), Remembered));
    }
    for (const TournamentScoreData& score : scores) {
        Account& account = Of(score.id, score.type, score.id.empty() ? MomentOfItsOwn() : 0);
        account.since = score.onlyBestRun ? std::max(account.since, score.value - account.confirmed)
                                          : account.since + score.value;
    }
    Keep();
}

// The server knows such a win by it.
std::int64_t TournamentLedger::MomentOfItsOwn() {
    return lastWon = std::max(engine::Clock::Now(), lastWon + 1);
}

bool TournamentLedger::HasCounted(const std::string& win) const {
    return std::ranges::count(wins, win) > 0;
}

std::vector<TournamentScoreData> TournamentLedger::Missing() const {
    std::vector<TournamentScoreData> missing;
    for (const Account& account : accounts) {
        if (account.since > 0) {
            missing.push_back(
                {account.type, account.since, account.id, account.confirmed, account.won});
        }
    }
    return missing;
}

void TournamentLedger::Confirm(const std::vector<TournamentScoreData>& sent) {
    for (const TournamentScoreData& score : sent) {
        Account& account = Of(score.id, score.type, score.won);
        account.Confirm(std::max(account.confirmed, score.after + score.value));
    }
    Keep();
}

void TournamentLedger::Compare(const std::vector<UserTournamentData>& tables) {
    for (const UserTournamentData& table : tables) {
        Account& account = Of(table.id, table.type, 0);
        account.end = table.end;
        account.Confirm(table.own);
    }
    ForgetOld(tables);
    Keep();
}

// Measured by the server's own dates: the device's clock may say anything.
void TournamentLedger::ForgetOld(const std::vector<UserTournamentData>& tables) {
    constexpr std::int64_t TwoMonths = 60 * engine::Clock::Day;
    std::int64_t latest = 0;
    for (const UserTournamentData& table : tables) {
        latest = std::max(latest, table.end);
    }
    std::erase_if(accounts, [latest](const Account& one) {
        return one.since == 0 && (one.confirmed == 0 || one.end < latest - TwoMonths);
    });
}

void TournamentLedger::Complete(std::vector<UserTournamentData>& tables) const {
    for (UserTournamentData& table : tables) {
        for (const Account& account : accounts) {
            const bool isNamed = account.id == table.id;
            const bool isThere = account.id.empty() && account.type == table.type &&
                                 account.won >= table.start && account.won < table.end;
            const int won = account.since + (isNamed ? account.confirmed : 0);
            if (isNamed || isThere) {
                const int known = isNamed ? std::exchange(table.own, won) : 0;
                table.score =
                    table.onlyBestRun ? std::max(table.score, won) : table.score + won - known;
            }
        }
    }
}

}  // namespace events
