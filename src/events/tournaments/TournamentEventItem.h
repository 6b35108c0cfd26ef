#pragma once

#include <memory>
#include <string>
#include <vector>

#include "events/ILingers.h"
#include "events/SpecialEventItem.h"
#include "events/tournaments/TournamentPart.h"
#include "ui/windows/WindowName.h"

namespace events {

// An event at whose tables the player sits with others: it has a TournamentPart for each. Whoever
// counts points calls AddScores(); everything that shows them listens to OnUpdateEvent, which also
// comes in levels, and asks the parts.
//
// A level that is won may still be paying when the game ends. What counts in it says so with the
// win, and again whenever more comes, so that the points are saved together with the win:
//
//     void SendRewardsBeforeConvert(...) { tournament->SetOnItsWay(points); }
//     void SendRewardsAfterConvert(...)  { tournament->AddScores(points, "main_level"); }
class TournamentEventItem : public SpecialEventItem, public ILingers {
    REFLECTED(SpecialEventItem)

    std::string scoreId;                   // in statistics
    bool isJoinByScore = true;             // who has won nothing doesn't take part
    ui::WindowName notJoinedPopupName;     // for those; empty: there is none of its own
    bool showPopupWhenUpPosition = false;  // its window opens when the player has moved up

    virtual bool IsRuning() const { return true; }
    virtual bool IsRuningAndActive() const { return IsRuning(); }  // and takes points

    bool Joined() const { return m_Joined; }
    void SetJoined(bool joined) { m_Joined = joined; }
    bool Offline() const { return m_Offline; }  // the last points haven't got through yet

    TournamentPart* GetTournamentPartByType(TournamentType type) const;  // null: it has none
    bool IsIncreasedPosition() const;

    // At each of its tables. They are kept before this returns, and reach the server once.
    virtual void AddScores(int scores);
    virtual void AddScores(int scores, const std::string& /*source*/) { AddScores(scores); }
    // AddScores() takes these back.
    void SetOnItsWay(int scores);

    virtual void UpdateTournaments();  // asks how the player is doing

    void Init() override;
    void UpdateEvent() override;
    void EndEvent() override;
    bool Lingers() const override;  // a seat hasn't brought its gift yet
    UIEventWindow* GetSpecialEventPopup() override;
    void ShowPopup() override;
    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

protected:
    using Tournaments = std::vector<UserTournamentData>;

    // So many for each table, in the order of the parts.
    void UploadScores(const std::vector<TournamentScoreData>& scores);
    virtual void OnUploadScore(const TournamentsResponse& response);
    virtual void SendTournamentAnalytics();

private:
    void TournamentEventOnWindowOpen();
    void Ask();
    void OnGotTournaments(const Tournaments* tournaments);
    bool HasServerHeardAll() const;
    void UpdateTournamentsByData(const Tournaments& tournaments);
    void AddProcessPart(const UserTournamentData& table);
    void ProcessParts();
    void ProcessFirst();
    void OnProcessed();
    void NextProcessPart();
    void AskUntilClosed();

    std::vector<std::unique_ptr<TournamentPart>> m_ProcessedParts;  // cleared tables, one by one
    bool isProcessing = false;
    bool m_Busy = false;  // it has asked
    bool m_Joined = false;
    bool m_Offline = false;
    bool hasNewScores = false;
    int onItsWay = 0;
    std::string win;  // the level that brings them
};

}  // namespace events
