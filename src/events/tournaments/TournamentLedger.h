#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "events/tournaments/TournamentData.h"

namespace events {

// What was won at tables on this device. Two numbers for each table tell everything: what the
// server has confirmed, and what was won since. Their sum only grows, and the server counts each
// device up to the highest sum that it has heard. So points may be sent as often as one likes, and
// answers may come late, twice or never.
//
// What is won before the server has named the table has an account of its own, with the moment: by
// that the server finds the table.
//
// It stays on the device: a save that goes on elsewhere doesn't bring points along that this
// device still sends.
class TournamentLedger {
public:
    struct Account {
        REFLECTED()
        std::string id;
        std::string type;
        std::int64_t won = 0;  // 0: the table has a name
        int confirmed = 0;
        int since = 0;
        std::int64_t end = 0;  // of the table

        void Confirm(int points);
    };

    REFLECTED()
    std::vector<Account> accounts;
    std::vector<std::string> wins;  // those that were counted last
    std::int64_t lastWon = 0;

    void Load();

    // They are on the disk when this returns. A `win` that has a name counts once.
    void Add(const std::vector<TournamentScoreData>& scores, const std::string& win);
    bool HasCounted(const std::string& win) const;

    std::vector<TournamentScoreData> Missing() const;
    // The server has taken these.
    void Confirm(const std::vector<TournamentScoreData>& sent);
    // ... and this is what it knows.
    void Compare(const std::vector<UserTournamentData>& tables);

    // Puts what the server doesn't know yet over what it has said.
    void Complete(std::vector<UserTournamentData>& tables) const;

private:
    std::int64_t MomentOfItsOwn();
    Account& Of(const std::string& id, const std::string& type, std::int64_t won);
    void ForgetOld(const std::vector<UserTournamentData>& tables);
    void Keep();
};

}  // namespace events
