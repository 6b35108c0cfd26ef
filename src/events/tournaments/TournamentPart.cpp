#include "events/tournaments/TournamentPart.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOTournament.h"
#include "core/localization/Language.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/FindIn.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Log.h"
#include "engine/data/FieldText.h"
#include "events/CompositeEventItem.h"
#include "events/tournaments/ITournamentNode.h"
#include "events/tournaments/TableGifts.h"
#include "events/tournaments/TournamentGameServer.h"
#include "events/tournaments/windows/UITournamentResultPopup.h"
#include "game/TextUtils.h"
#include "game/save/StorageController.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UIMainController.h"

namespace events {

using engine::FindIn;
using story::ActionManager;

FIELDS(TournamentPart, type, cutScene, rewards, seats, onlyBestRun)

std::int64_t TournamentPart::GetSecondsLeft() const {
    return EndTime - EventItem::GetCurrentTime();
}

std::string TournamentPart::TimeLeftText() const {
    return EndTime > 0 ? game::TextUtils::SecondsToText(GetSecondsLeft())
                       : EventItem->GetTimeLeftText();
}

std::string TournamentPart::Name() const {
    const bool isAlone = EventItem->GetParts<TournamentPart>().size() == 1;
    return core::Language::Get(isAlone ? EventItem->id + ".Title" : "Table." + engine::NameOf(type),
                               "Events");
}

game::ProductsPack* TournamentPart::GetReward(int level) {
    std::vector<RewardEventData>& gifts = seats ? seats->rewards : rewards;
    const auto gift = std::ranges::find_if(
        gifts, [level](const RewardEventData& one) { return one.level >= level; });
    return gift == gifts.end() ? nullptr : &gift->pack;
}

// --- everybody at the table

void TournamentPart::GetLeaderBoard(BoardCallback callback) {
    AskForBoard(std::move(callback), TeamLeaderboardTypes::general);
}

void TournamentPart::AskForBoard(BoardCallback callback, TeamLeaderboardTypes ofTeams) {
    TournamentGameServer::Instance().GetLeaderBoards(
        [self = engine::Ref(this), callback](const TournamentLeaderBoardResponse& response) {
            self ? self->OnGetLeaderBoard(response, callback) : callback(nullptr);
        },
        type, ofTeams);
}

void TournamentPart::OnGetLeaderBoard(const TournamentLeaderBoardResponse& response,
                                      const BoardCallback& callback) {
    const auto* board =
        FindIn(response.data, engine::NameOf(type), &TournamentLeaderBoardData::type);
    if (board) {
        CommunalScore = 0;
        for (const TournamentUserLeaderBoardData& row : board->list) {
            CommunalScore += row.score;
        }
    }
    callback(board);
}

// --- what is known of it

void TournamentPart::StandUp() {
    if (EndTime > 0 && GetSecondsLeft() <= 0) {
        cleared = {Id, LastPosition, LastScores};
        Leave();
    }
}

void TournamentPart::Leave() {
    Id = "";
    Status = TournamentStatus::none;
    EndTime = 0;
    Position = LastPosition = NoSeat;
    Scores = LastScores = 0;
}

void TournamentPart::Add(int scores) {
    Scores = onlyBestRun ? std::max(Scores, scores) : Scores + scores;
}

// Whoever comes with points from another device has seen them there. And a clock that is ahead has
// everybody stand up too early.
void TournamentPart::InitializeByData(const UserTournamentData& data, TournamentStatus status) {
    if (Id != data.id) {
        Id = data.id;
        const bool isBack = cleared.id == Id;
        LastPosition = isBack ? cleared.lastPosition : NoSeat;
        LastScores = isBack ? cleared.lastScores : data.score - data.own;
    }
    Status = status;
    EndTime = data.end;
    Position = data.position > 0 ? data.position : NoSeat;
    Scores = data.score;
}

void TournamentPart::Load(const EventData::SEvent& record) {
    const auto* own = dynamic_cast<const STournamentEvent*>(&record);
    if (const auto* saved =
            own ? FindIn(own->parts, type, &STournamentEvent::STournamentPart::type) : nullptr) {
        Read(*saved);
    }
}

void TournamentPart::Read(const STournamentEvent::STournamentPart& saved) {
    Id = saved.id;
    Status = saved.status;
    EndTime = saved.end;
    Position = saved.position;
    LastPosition = saved.lastPosition;
    Scores = saved.scores;
    LastScores = saved.lastScores;
}

void TournamentPart::Save(EventData::SEvent& record) const {
    auto* own = dynamic_cast<STournamentEvent*>(&record);
    if (own && (!Id.empty() || Scores > 0)) {
        own->parts.push_back(Write());
    }
}

STournamentEvent::STournamentPart TournamentPart::Write() const {
    return {.id = Id,
            .type = type,
            .status = Status,
            .end = EndTime,
            .position = Position,
            .lastPosition = LastPosition,
            .scores = Scores,
            .lastScores = LastScores};
}

// --- the table is cleared

void TournamentPart::CloseTable(Done done) {
    m_OnSuccessGetReward = std::move(done);
    const bool isDue = IsRewardDue() && HasReward() && !TableGifts::IsGiven(Id);
    isDue ? PlayCutScene() : FinishWhenSaved();
}

std::string TournamentPart::ResultPopup() const {
    return UITournamentResultPopup::File;
}

void TournamentPart::PlayCutScene() {
    if (!cutScene || !ActionManager::HasInstance()) {
        GiveReward({.popup = ResultPopup(), .closed = [self = engine::Ref(this)](const auto&) {
                        if (self) {
                            self->FinishWhenSaved();
                        }
                    }});
        return;
    }
    cutScene->ForEachAction<ITournamentNode>(
        [this](ITournamentNode& node) { node.SetTournament(*this); });
    ActionManager::Instance()->PlayQuestObject(*cutScene, nullptr, ActionManager::Clear::No);
    EventItem->Afterwards(engine::IfAlive(this, &TournamentPart::FinishWhenSaved));
}

void TournamentPart::GiveReward(HandOut how) {
    game::ProductsPack* gift = TableGifts::IsGiven(Id) ? nullptr : GetReward();
    if (gift) {
        if (auto* end = ui::UIMainController::FindWindow<UITournamentResultPopup>(how.popup)) {
            end->SetData(Name(), Scores, Position);
        }
        game::ProductsPack given = *gift;  // several tables may share it
        EventItem->Adopt(given, std::to_string(Position));
        HandOut::Give(given, [this] { TableGifts::MarkGiven(Id); }, std::move(how));
    } else if (how.closed) {
        how.closed({core::PopupCallbackType::Accepted, {}});
    }
}

// Else a game that ends now would find the gift taken, and not have it, and so would another save
// that goes on meanwhile. What flies to its counters has arrived by then, and scenes let nothing be
// saved.
void TournamentPart::FinishWhenSaved() {
    constexpr float Seconds = 3;
    core::InvokeHelper::Invoke(
        [self = engine::Ref(this)] {
            auto* storage = game::StorageController::Instance();
            if (!self || self->EventItem->IsDropped()) {
                return;
            }
            if (!storage || storage->ForceSaveAll(game::FromMatch3::No)) {
                self->Finish();
            } else {
                self->FinishWhenSaved();
            }
        },
        Seconds);
}

void TournamentPart::Finish() {
    TournamentGameServer::Instance().FinishTournament(
        Id, engine::IfAlive(this, &TournamentPart::OnSuccessComplete));
}

void TournamentPart::OnSuccessComplete(const UserTournamentResponse& response) {
    constexpr int AlreadyTaken = 102;
    const bool isOk = response.Status() == net::GameServerResponseStatus::Ok;
    if (isOk || response.code == AlreadyTaken) {
        Status = TournamentStatus::taken;
        if (auto* storage = game::StorageController::Instance()) {
            storage->SaveAll(game::FromMatch3::No);
        }
    }
    if (isOk) {
        SendAnalytics();
    }
    m_OnSuccessGetReward();
}

void TournamentPart::SendAnalytics() const {
    analytics::DTOTournamentEnd end;
    end.rank = Position;
    end.score = Scores;
    end.tournamentType = static_cast<int>(type);
    end.tournamentId = Id;
    analytics::AnalyticsController::Call(&analytics::ITournamentsHandler::TournamentEnd, end);
}

}  // namespace events
