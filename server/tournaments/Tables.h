#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "server/game/Players.h"
#include "server/tournaments/TablePlan.h"

namespace server {

// Who sits at which table, with how many points. A table has forty seats: players have theirs as
// soon as they have won something, and people of the town take those that are free.
class Tables {
public:
    static constexpr int Seats = 40;

    struct Seat {
        std::string id;  // it has one before anybody sits there
        std::int64_t player = 0;
        TablePlan::Sitting sitting;
        std::int64_t team = 0;   // for which the player wins there; 0: for themselves
        std::int64_t table = 0;  // 0: nobody sits there yet; of teams, the team
        bool isTaken = false;    // the gift
    };
    struct Place {
        std::int64_t who = 0;  // a player, somebody of the town, or a team
        std::int64_t points = 0;
    };

    explicit Tables(engine::Database& book);

    // Null: this player can't have a seat of that id.
    std::optional<Seat> Find(const Player& player, const std::string& id);
    // Where the player sits, without those whose gift was taken, the oldest first.
    std::vector<Seat> SeatsOf(const Player& player);
    // ... and at the table that stands now: also with its gift taken, and where only the others of
    // the team have won something. Null: nowhere.
    std::optional<Seat> SeatNow(const Player& player, const std::string& type);
    // Where the player could sit down now, and the stove of a team that is out of the cup.
    std::vector<Seat> FreeFor(const Player& player);

    // `points` is all that this device has won there, so it does no harm to hear it twice, or after
    // a later word. It counts after the end, too: there may have been no connection. And it counts
    // for whoever was a guest when they won it.
    void Count(const Player& player, const std::string& seat, const std::string& device,
               std::int64_t points);
    // The same for who couldn't ask yet which table stood when they won them.
    void CountWhatWasWonAt(std::int64_t time, const Player& player, const std::string& type,
                           const std::string& device, std::int64_t points);
    void Take(const Seat& seat);

    // Everybody at that table, the best first; of teams, all teams.
    std::vector<Place> PlacesAt(const Seat& seat);
    std::int64_t PointsOfTeam(const TablePlan::Sitting& sitting, std::int64_t team);
    // The cup's round of today, or the last one of this week. Null: there is no cup.
    std::optional<TablePlan::Sitting> CupRound() const;
    // The gift can be had: the table is cleared, or the team has won what it must.
    bool IsOver(const Seat& seat);
    // What each member has won for that team.
    std::vector<Place> MembersAt(const Seat& seat);
    // The seat as the game's list has it. `device` asks, and hears what is known of its points.
    engine::Json Describe(const Seat& seat, const std::string& device);
    engine::Json List(const Player& player, const std::string& device);

    // A guest has signed in: what they have won is this player's.
    void Inherit(const Player& guest, const Player& heir);

private:
    std::vector<Seat> AllSeatsOf(const Player& player);
    // Also one where the player may not sit.
    std::optional<Seat> WithId(const Player& player, const std::string& id);
    // A guest's seat of whom this player has become.
    std::optional<Seat> InheritedBy(const Player& player, const std::string& seat);
    void Count(const Seat& seat, const std::string& device, std::int64_t points);
    bool IsOutOfTheCup(const Seat& seat);
    void DescribeRound(const Seat& seat, engine::Json& told);  // of the cup
    void SitDown(const Seat& seat);
    std::vector<Place> PlayersAt(const Seat& seat);
    std::vector<Place> TeamsAt(const Seat& seat);
    std::string IdFor(const Player& player, const TablePlan::Sitting& sitting);
    std::int64_t TeamOf(const Player& player);  // 0: none
    void AddSeat(const Seat& seat, std::int64_t table);
    bool MaySit(const Player& player, const Seat& seat);
    std::int64_t PointsIn(const Seat& seat);

    engine::Database& book;
    TablePlan plan;
};

}  // namespace server
