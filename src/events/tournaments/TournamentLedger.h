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
// It stays on the device: a save that goes on elsewhere doesn't bring points along that this
// device still sends.
class TournamentLedger {
public:
    struct Account {
        REFLECTED()
        std::string id;  // empty: the server hasn't named the table yet
        std::string type;
        int confirmed = 0;
        int since = 0;
        std::int64_t end = 0;  // of the table

        void Confirm(int points);
    };

    REFLECTED()
    std::vector<Account> accounts;

    void Load();

    // Points for the table that stands now. They are on the disk when this returns.
    void Add(const std::vector<TournamentScoreData>& scores,
             const std::vector<UserTournamentData>& tables);

    std::vector<TournamentScoreData> Missing() const;
    // The server has taken these.
    void Confirm(const std::vector<TournamentScoreData>& sent);
    // ... and this is what it knows.
    void Compare(const std::vector<UserTournamentData>& tables);

    // Puts what the server doesn't know yet over what it has said.
    void Complete(std::vector<UserTournamentData>& tables) const;

private:
    Account& Of(const std::string& id, const std::string& type);
    void Place(const std::vector<UserTournamentData>& tables);
    void ForgetOld(const std::vector<UserTournamentData>& tables);
    void Keep();
};

}  // namespace events
