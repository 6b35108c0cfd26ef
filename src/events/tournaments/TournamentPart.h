#pragma once

#include <functional>
#include <string>
#include <vector>

#include "events/tournaments/STournamentEvent.h"
#include "events/tournaments/SeatGifts.h"
#include "events/tournaments/TournamentData.h"
#include "story/graph/QuestObject.h"

namespace events {

// One table of a tournament: how the player is doing there, and what each seat brings. The number
// above a gift is the last seat that it is for, counted from 0.
//
// Its file tells the first five fields. TournamentEventItem fills the others with what the server
// has said and what was won since, and then tells it by OnUpdateEvent. A table that is cleared has
// a part of its own until its gift is given.
class TournamentPart : public EventPart {
    REFLECTED(EventPart)
    static constexpr int NoSeat = 100;

    TournamentType type{};
    engine::Ref<story::QuestObject> cutScene;  // shows the gift; without one it is simply shown
    std::vector<RewardEventData> rewards;
    engine::Ref<SeatGifts> seats;  // in place of these
    bool onlyBestRun = false;      // of all that the player wins there, the most at once counts

    std::string Id;  // of the table; empty as long as the server hasn't named it
    TournamentStatus Status = TournamentStatus::none;
    std::int64_t EndTime = 0;
    int Position = NoSeat;  // 1 is next to the cake
    int Scores = 0;
    // What the player has seen last. Whoever shows the new place or points says so.
    int LastPosition = NoSeat;
    int LastScores = 0;
    int CommunalScore = 0;  // everybody's together, when the list was asked for last

    bool IsIncreasedPosition() const { return Position < LastPosition; }
    // The player has seen that they sit there.
    void ClearLastPositionByLeaderboard(int position) { Position = LastPosition = position; }
    std::int64_t GetSecondsLeft() const;
    std::string TimeLeftText() const;  // that of its event while the server hasn't named it
    virtual bool TakesPoints() const { return Status != TournamentStatus::taken; }
    std::string Name() const;  // that of its event, unless that has several tables

    // Null: that seat brings nothing. Seats are counted from 0 here.
    virtual game::ProductsPack* GetReward(int level);
    virtual game::ProductsPack* GetReward() { return GetReward(Position - 1); }
    bool HasReward() { return GetReward() != nullptr; }

    // Everybody at the table, the best first. Null when there is no connection.
    using BoardCallback = std::function<void(const TournamentLeaderBoardData*)>;
    virtual void GetLeaderBoard(BoardCallback callback);
    void AskForBoard(BoardCallback callback, TeamLeaderboardTypes ofTeams);
    virtual void OnGetLeaderBoard(const TournamentLeaderBoardResponse& response,
                                  const BoardCallback& callback);

    // --- what TournamentEventItem calls

    virtual void Add(int scores);  // they were won just now
    void StandUp();        // from a table that is cleared: who knows whether there is another one
    virtual void Leave();  // whatever stood there
    virtual void InitializeByData(const UserTournamentData& data, TournamentStatus status);
    // The table is cleared. A kind that gives its gift calls CloseTable(); `done` is called in any
    // case. When the server wasn't reached, its next list has the table again.
    using Done = std::function<void()>;
    virtual void ProcessComplete(Done done) { done(); }

    // Once, however often the table is closed. `how.closed` is called in any case.
    void GiveReward(HandOut how);

    void OnInit() override {}
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

protected:
    // For a kind that remembers more.
    virtual void Read(const STournamentEvent::STournamentPart& saved);
    virtual STournamentEvent::STournamentPart Write() const;

    void CloseTable(Done done);
    virtual std::string ResultPopup() const;  // tells the place, and what it brings
    virtual bool IsRewardDue() const { return Scores > 0; }
    virtual void PlayCutScene();
    virtual void OnSuccessComplete(const UserTournamentResponse& response);
    virtual void SendAnalytics() const;

private:
    void FinishWhenSaved();
    void Finish();

    // What the player had seen of the last table that was cleared.
    struct Cleared {
        std::string id;
        int lastPosition = NoSeat;
        int lastScores = 0;
    };

    Cleared cleared;
    Done m_OnSuccessGetReward;
};

}  // namespace events
