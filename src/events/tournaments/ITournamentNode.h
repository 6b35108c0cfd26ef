#pragma once

namespace events {

class TournamentPart;

// A step of the scene in which a table is cleared. It hears of which one before the scene begins.
class ITournamentNode {
public:
    virtual ~ITournamentNode() = default;
    virtual void SetTournament(TournamentPart& table) = 0;
};

}  // namespace events
