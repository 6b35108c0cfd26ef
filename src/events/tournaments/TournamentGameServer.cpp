#include "events/tournaments/TournamentGameServer.h"

#include <algorithm>
#include <utility>

#include "account/GameServer.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/Clock.h"
#include "engine/base/FindIn.h"
#include "engine/base/IfAlive.h"
#include "engine/data/FieldText.h"
#include "engine/scene/World.h"
#include "net/gameserver/Patiently.h"
#include "settings/ConstantsNetwork.h"

namespace events {

using engine::Ref;
using settings::ConstantsNetwork;

FIELDS(TournamentGameServer)

void TournamentGameServer::WhenCreated() {
    engine::World::Current().KeepAcrossScenes(Object());
    ledger.Load();
}

template <class Response, class Request>
static void Post(const char* command, const Request& data,
                 std::function<void(const Response&)> callback) {
    account::GameServer::Instance().Post(
        net::GameServerPostRequest<Request, Response>(command, data, net::Patiently(callback)));
}

// --- the list

// A clock that was put back mustn't keep the old one for ever.
bool TournamentGameServer::IsDirtyTournaments() const {
    const std::int64_t age = engine::Clock::Now() - m_LastUpdateTime;
    return age > UPDATE_COOLDOWN || age < 0;
}

// A list from before a table was cleared would keep everybody sitting there.
void TournamentGameServer::ForgetOldTournaments() {
    ForgetOtherPlayer();
    if (!m_Tournaments) {
        return;
    }
    const bool isCleared = std::ranges::any_of(*m_Tournaments, [](const UserTournamentData& table) {
        const bool stood = table.status == "active" || table.status == "next";
        return stood && table.end <= engine::Clock::Now();
    });
    if (isCleared) {
        ForgetTournaments();
    }
}

void TournamentGameServer::ForgetOtherPlayer() {
    if (m_Tournaments && listedFor != account::GameServer::Instance().GetActualId()) {
        ForgetTournaments();
    }
}

void TournamentGameServer::ForgetTournaments() {
    m_Tournaments.reset();
    SetDirtyTournaments();
}

void TournamentGameServer::UpdateTournaments(ListCallback callback, bool isJoinByScore) {
    ForgetOldTournaments();
    m_UpdateTournamentsCallback.push_back(std::move(callback));
    if (!IsDirtyTournaments()) {
        if (m_Tournaments) {
            InvokeUpdateTournamentCallback();
        }
        return;
    }
    m_LastUpdateTime = engine::Clock::Now();
    BaseTournamentRequestData data;
    data.isJoinByScore = isJoinByScore;
    Post<TournamentsResponse>("tournament.list_v2", data,
                              IfAlive(this, &TournamentGameServer::OnListed));
}

// When the server misses some points, whoever asks hears the list that has them.
void TournamentGameServer::OnListed(const TournamentsResponse& response) {
    OnUpdateTournaments(response);
    const bool isOk = response.Status() == net::GameServerResponseStatus::Ok;
    if (isOk && uploads == 0 && !ledger.Missing().empty()) {
        UploadScores();
    } else {
        InvokeUpdateTournamentCallback();
    }
}

void TournamentGameServer::OnUpdateTournaments(const TournamentsResponse& response) {
    if (response.Status() == net::GameServerResponseStatus::Ok) {
        SetDirtyLeaderBoards();
        ledger.Compare(response.data);
        m_Tournaments = response.data;
        listedFor = account::GameServer::Instance().GetActualId();
        m_LastUpdateTime = engine::Clock::Now();
    } else {
        SetDirtyTournaments();
    }
}

// They may ask again at once, and change the list. It stays as the server has told it, so what the
// server doesn't know is added once.
void TournamentGameServer::InvokeUpdateTournamentCallback() {
    std::optional<Tournaments> tournaments = m_Tournaments;
    if (tournaments) {
        ledger.Complete(*tournaments);
    }
    for (const ListCallback& callback : std::exchange(m_UpdateTournamentsCallback, {})) {
        callback(tournaments ? &*tournaments : nullptr);
    }
}

// --- points

void TournamentGameServer::AddTournamentScore(const std::vector<TournamentScoreData>& data,
                                              ScoreCallback callback, const std::string& win) {
    ForgetOtherPlayer();
    std::vector<TournamentScoreData> won = data;
    for (TournamentScoreData& one : won) {
        one.id = one.id.empty() ? TableThatStands(one.type) : one.id;
    }
    ledger.Add(won, win);
    m_OnUploadScores.push_back(std::move(callback));
    core::InvokeHelper::Invoke(IfAlive(this, &TournamentGameServer::DelayedScoreSend), 0);
}

// Empty when nobody has told yet.
std::string TournamentGameServer::TableThatStands(const std::string& type) const {
    for (const UserTournamentData& table : m_Tournaments.value_or(Tournaments())) {
        const bool stands = table.status == "active" || table.status == "next";
        if (stands && table.type == type && table.end > engine::Clock::Now()) {
            return table.id;
        }
    }
    return "";
}

void TournamentGameServer::DelayedScoreSend() {
    if (!m_OnUploadScores.empty()) {  // else they went with the first call of this step
        UploadScores();
    }
}

void TournamentGameServer::UploadScores() {
    TournamentMultiScoreRequestData data;
    data.scores = ledger.Missing();
    ++uploads;
    Post<TournamentsResponse>(
        "tournament.score_v2", data,
        [self = Ref(this), sent = data.scores,
         callbacks = std::exchange(m_OnUploadScores, {})](const TournamentsResponse& response) {
            if (self) {
                --self->uploads;
                self->OnUploadScores(response, sent, callbacks);
            }
        });
}

void TournamentGameServer::OnUploadScores(TournamentsResponse response,
                                          const std::vector<TournamentScoreData>& sent,
                                          const std::vector<ScoreCallback>& callbacks) {
    if (response.Status() == net::GameServerResponseStatus::Ok) {
        ledger.Confirm(sent);
    }
    OnUpdateTournaments(response);
    InvokeUpdateTournamentCallback();
    ledger.Complete(response.data);
    for (const ScoreCallback& callback : callbacks) {
        callback(response);
    }
}

bool TournamentGameServer::HasHeardAllOf(const std::string& table) const {
    const std::vector<TournamentScoreData> missing = ledger.Missing();
    return !engine::FindIn(missing, table, &TournamentScoreData::id);
}

// --- leaderboards

void TournamentGameServer::SetDirtyLeaderBoards() {
    cacheLeaderboards.clear();
    ++changes;
}

void TournamentGameServer::GetLeaderBoards(LeaderBoardCallback callback, TournamentType type,
                                           TeamLeaderboardTypes teamTableType,
                                           const std::vector<std::string>& friends) {
    const int key = static_cast<int>(type) * 100 + static_cast<int>(teamTableType);
    if (const auto known = cacheLeaderboards.find(key); known != cacheLeaderboards.end()) {
        TournamentLeaderBoardResponse response;
        response.SetStatus(net::GameServerResponseStatuses::STATUS_OK);
        response.data = known->second;
        callback(response);
        return;
    }
    LeaderboardTournamentRequestData data;
    data.type = engine::NameOf(type);
    data.teamTableType = engine::NameOf(teamTableType);
    data.fbIds = friends;
    Post<TournamentLeaderBoardResponse>(
        ConstantsNetwork::TOURNAMENT_LEADER_BOARD, data,
        [self = Ref(this), key, asked = changes, callback](TournamentLeaderBoardResponse response) {
            for (TournamentLeaderBoardData& board : response.data) {
                std::ranges::stable_sort(board.list, std::greater(),
                                         &TournamentUserLeaderBoardData::score);
            }
            const bool isOk = response.Status() == net::GameServerResponseStatus::Ok;
            if (self && isOk && self->changes == asked) {
                self->cacheLeaderboards[key] = response.data;
            }
            callback(response);
        });
}

// --- the end

void TournamentGameServer::GetChampionsLeaderBoards(CupCallback callback) {
    Post<ChampionsTournamentLeaderBoardResponse>(ConstantsNetwork::TOURNAMENT_CUP_LB,
                                                 BaseTournamentRequestData(), std::move(callback));
}

void TournamentGameServer::GetChampionsLeaderBoardsByKey(CupCallback callback,
                                                         const std::string& table) {
    ChampionsTournamentLeaderboardTournamentRequestData data;
    data.key = table;
    Post<ChampionsTournamentLeaderBoardResponse>(ConstantsNetwork::TOURNAMENT_CUP_LB_BY_KEY, data,
                                                 std::move(callback));
}

void TournamentGameServer::FinishTournament(const std::string& id, FinishCallback callback) {
    TournamentFinishRequestData data;
    data.id = id;
    Post<UserTournamentResponse>(
        ConstantsNetwork::TOURNAMENT_FINISH, data,
        [self = Ref(this), callback](const UserTournamentResponse& response) {
            if (self) {
                self->OnFinishTournament(response);
            }
            callback(response);
        });
}

void TournamentGameServer::OnFinishTournament(const UserTournamentResponse& response) {
    if (m_Tournaments) {
        if (auto* closed =
                engine::FindIn(*m_Tournaments, response.data.id, &UserTournamentData::id)) {
            closed->status = "taken";
        }
    }
    SetDirtyLeaderBoards();
    SetDirtyTournaments();
}

}  // namespace events
