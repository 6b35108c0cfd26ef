#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "server/game/Players.h"
#include "server/town/Town.h"

namespace server {

struct Team {
    std::int64_t id = 0;
    std::string name;
    std::int64_t badge = 0;
    std::string description;
    bool isClosed = false;
    std::int64_t level = 0;    // the least of its members
    std::int64_t founder = 0;  // a player, or somebody of the town
    std::string language;

    // The town's have no row in the book, but players may sit there.
    bool IsTowns() const { return id >= Town::FirstId; }
    std::int64_t Blanket() const { return id - Town::FirstId; }  // as Town counts them
};

// Who sits in which team. Twenty-five have room; nobody sits in two.
class Teams {
public:
    static constexpr int Seats = 25;

    struct Member {
        std::int64_t who = 0;
        std::int64_t level = 0;
        std::int64_t helps = 0;  // lives given
        std::int64_t seen = 0;   // seconds since 1970
    };

    explicit Teams(engine::Database& book);

    static std::int64_t LevelOf(const Player& player);  // as their save has it

    std::optional<Team> WithId(std::int64_t id);
    std::optional<Team> Of(const Player& player);
    Team Demand(const Player& player);  // refuses whoever sits nowhere
    std::vector<Team> All();

    // The best first.
    std::vector<Member> MembersOf(const Team& team);
    bool IsMember(const Team& team, std::int64_t who);
    bool WasThere(const Team& team, std::int64_t before);  // one of those who sit there was

    Team Found(const Player& founder, Team team);
    void Change(const Team& team);

    // Gets up elsewhere first. False: there is no room.
    bool SitDown(const Player& player, const Team& team);
    // Who sits there longest leads when the founder goes. A team without players is no more.
    void GetUp(const Player& player);

    // Whoever would like to sit in a closed team. A neighbour decides at that moment; 0: a player.
    void Ask(const Player& player, const Team& team, std::int64_t when);
    engine::Json::Items AskersOf(const Team& team);
    bool TakeBack(const Player& player, const Team& team);       // false: nobody asks
    std::optional<Team> WhereTownSaysYes(const Player& player);  // by now

    void SeeThat(const Player& player);  // is here, and how far they are
    void CountHelp(const Player& player);

    // A guest has signed in: where they sat sits this player, unless they have a team.
    void Inherit(const Player& guest, const Player& heir);

private:
    void HandOn(const Team& team);

    engine::Database& book;
};

}  // namespace server
