#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "events/tournaments/TournamentData.h"
#include "events/tournaments/TournamentLedger.h"
#include "events/tournaments/TournamentType.h"

namespace events {

// The tables where the player sits, as the game server knows them, and the points that it hears
// of. Points are never lost here: what didn't get through goes with the next list.
//
// Callbacks are called once. That may be inside the call, when the answer is known already.
class TournamentGameServer : public core::SimpleMonoSingleton<TournamentGameServer> {
    REFLECTED(core::SimpleMonoSingleton<TournamentGameServer>)

    using Tournaments = std::vector<UserTournamentData>;
    using ListCallback = std::function<void(const Tournaments* tournaments)>;
    using ScoreCallback = std::function<void(const TournamentsResponse&)>;
    using FinishCallback = std::function<void(const UserTournamentResponse&)>;
    using LeaderBoardCallback = std::function<void(const TournamentLeaderBoardResponse&)>;

    static constexpr int UPDATE_COOLDOWN = 30;  // seconds that a list is good for

    // Hears the last list that came; null when there is none.
    void UpdateTournaments(ListCallback callback, bool isJoinByScore = true);

    // All that is won in one step goes in one request.
    // `win` names what has brought them, if that might be told twice: it counts once.
    void AddTournamentScore(const std::vector<TournamentScoreData>& data, ScoreCallback callback,
                            const std::string& win = "");
    bool HasHeardAllOf(const std::string& table) const;  // all points of this device
    bool HasCounted(const std::string& win) const { return ledger.HasCounted(win); }

    void GetLeaderBoards(LeaderBoardCallback callback, TournamentType type,
                         TeamLeaderboardTypes teamTableType = TeamLeaderboardTypes::general,
                         const std::vector<std::string>& friends = {});

    // The cup of the player's team: the latest, or the one to which that table belonged.
    using CupCallback = std::function<void(const ChampionsTournamentLeaderBoardResponse&)>;
    void GetChampionsLeaderBoards(CupCallback callback);
    void GetChampionsLeaderBoardsByKey(CupCallback callback, const std::string& table);

    // The player has the gift. Code 102: the server knew that.
    void FinishTournament(const std::string& id, FinishCallback callback);

    void SetDirtyTournaments() { m_LastUpdateTime = 0; }
    void ForgetTournaments();  // the player sits there no more: nothing counts by the old list
    void SetDirtyLeaderBoards();

    void WhenCreated() override;

private:
    bool IsDirtyTournaments() const;
    void ForgetOldTournaments();
    void ForgetOtherPlayer();
    void OnListed(const TournamentsResponse& response);
    void OnUpdateTournaments(const TournamentsResponse& response);
    void InvokeUpdateTournamentCallback();

    std::string TableThatStands(const std::string& type) const;
    void DelayedScoreSend();
    void UploadScores();
    void OnUploadScores(TournamentsResponse response, const std::vector<TournamentScoreData>& sent,
                        const std::vector<ScoreCallback>& callbacks);
    void OnFinishTournament(const UserTournamentResponse& response);

    TournamentLedger ledger;
    std::optional<Tournaments> m_Tournaments;
    std::string listedFor;              // the player's id
    std::int64_t m_LastUpdateTime = 0;  // 0: ask anew
    std::vector<ListCallback> m_UpdateTournamentsCallback;
    std::vector<ScoreCallback> m_OnUploadScores;
    int uploads = 0;  // on their way

    std::map<int, std::vector<TournamentLeaderBoardData>> cacheLeaderboards;
    int changes = 0;  // after which a leaderboard that was asked before is old
};

}  // namespace events
