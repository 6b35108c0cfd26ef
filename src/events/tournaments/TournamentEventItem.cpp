#include "events/tournaments/TournamentEventItem.h"

#include <algorithm>
#include <utility>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOTournament.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "engine/data/FieldText.h"
#include "events/parts/CutscenePart.h"
#include "events/tournaments/STournamentEvent.h"
#include "events/tournaments/TournamentGameServer.h"
#include "game/Place.h"
#include "game/Trial.h"

namespace events {

using engine::IfAlive;

FIELDS(TournamentEventItem, scoreId, isJoinByScore, notJoinedPopupName, showPopupWhenUpPosition)

// --- the game's turning points

void TournamentEventItem::Init() {
    SpecialEventItem::Init();
    if (onItsWay > 0) {
        AddScores(onItsWay);  // the game ended while the level still paid
    }
    UpdateTournaments();
}

void TournamentEventItem::UpdateEvent() {
    SpecialEventItem::UpdateEvent();
    if (GetSecondsLeft() <= 0) {
        return;  // now the tables are closed; the icon's timer says so in the last second
    }
    for (TournamentPart* part : GetParts<TournamentPart>()) {
        part->StandUp();
    }
    UpdateTournaments();
    if (showPopupWhenUpPosition && IsIncreasedPosition() && std::exchange(hasNewScores, false)) {
        ShowPopup();
    }
}

void TournamentEventItem::EndEvent() {
    SpecialEventItem::EndEvent();
    AskUntilClosed();
}

// The server's clock may be late, and the player without a connection. Once this is dropped, the
// next time that it runs closes the tables.
void TournamentEventItem::AskUntilClosed() {
    constexpr float Seconds = 30;
    if (Lingers() && !IsDropped()) {
        TournamentGameServer::Instance().SetDirtyTournaments();
        Ask();
        core::InvokeHelper::Invoke(IfAlive(this, &TournamentEventItem::AskUntilClosed), Seconds);
    }
}

bool TournamentEventItem::Lingers() const {
    return std::ranges::any_of(GetParts<TournamentPart>(), [](const TournamentPart* part) {
        return part->Scores > 0 && part->Status != TournamentStatus::taken;
    });
}

// --- points

void TournamentEventItem::SetOnItsWay(int scores) {
    onItsWay = scores;
    if (win.empty()) {
        win = engine::Format("{0}-{1}", id, core::DateTimeUtils::GetCurrentTimeInMs());
    }
}

void TournamentEventItem::AddScores(int scores) {
    std::vector<TournamentScoreData> won;
    for (const TournamentPart* part : GetParts<TournamentPart>()) {
        won.push_back({.type = engine::NameOf(part->type),
                       .value = scores,
                       .id = part->Id,
                       .onlyBestRun = part->onlyBestRun});
    }
    UploadScores(won);
}

void TournamentEventItem::UploadScores(const std::vector<TournamentScoreData>& scores) {
    std::vector<TournamentScoreData> won = scores;
    std::erase_if(won, [](const TournamentScoreData& one) { return one.value <= 0; });
    onItsWay = 0;
    const std::string level = std::exchange(win, "");
    auto& server = TournamentGameServer::Instance();
    if (won.empty() || server.HasCounted(level) || game::Trial::GoesOn()) {
        return;
    }
    for (const TournamentScoreData& one : won) {
        GetTournamentPartByType(*engine::ValueNamed<TournamentType>(one.type))->Add(one.value);
    }
    hasNewScores = true;
    server.AddTournamentScore(won, IfAlive(this, &TournamentEventItem::OnUploadScore), level);
}

void TournamentEventItem::OnUploadScore(const TournamentsResponse& response) {
    m_Offline = response.Status() != net::GameServerResponseStatus::Ok;
    if (!m_Offline) {
        m_Joined = true;
        UpdateTournamentsByData(response.data);
        ProcessParts();
    }
    OnUpdateEvent();
}

// --- how the player is doing

TournamentPart* TournamentEventItem::GetTournamentPartByType(TournamentType type) const {
    return GetPart<TournamentPart>(
        [type](const TournamentPart& part) { return part.type == type; });
}

bool TournamentEventItem::IsIncreasedPosition() const {
    return std::ranges::any_of(GetParts<TournamentPart>(), &TournamentPart::IsIncreasedPosition);
}

void TournamentEventItem::UpdateTournaments() {
    if (!IsEventEnd()) {
        m_Joined = m_Joined || !isJoinByScore;
        Ask();
    }
}

void TournamentEventItem::Ask() {
    if (!std::exchange(m_Busy, true)) {
        TournamentGameServer::Instance().UpdateTournaments(
            IfAlive(this, &TournamentEventItem::OnGotTournaments), isJoinByScore);
    }
}

void TournamentEventItem::OnGotTournaments(const Tournaments* tournaments) {
    m_Busy = false;
    if (tournaments && !IsDropped()) {
        m_Offline = m_Offline && !HasServerHeardAll();
        UpdateTournamentsByData(*tournaments);
        ProcessParts();
        OnUpdateEvent();
    }
}

bool TournamentEventItem::HasServerHeardAll() const {
    return std::ranges::all_of(GetParts<TournamentPart>(), [](const TournamentPart* part) {
        return TournamentGameServer::Instance().HasHeardAllOf(part->Id);
    });
}

static TournamentStatus StatusOf(const UserTournamentData& table) {
    return engine::ValueNamed<TournamentStatus>(table.status).value_or(TournamentStatus::none);
}

// What is won in a level counts at the table at which it was begun.
static const UserTournamentData* TableOf(const TournamentPart& part, std::int64_t eventEnd,
                                         const std::vector<UserTournamentData>& tables) {
    if (!part.Id.empty() && game::Place::IsAway()) {
        return engine::FindIn(tables, part.Id, &UserTournamentData::id);
    }
    const UserTournamentData* latest = nullptr;
    for (const UserTournamentData& table : tables) {
        const bool isOurs = table.type == engine::NameOf(part.type) && table.start < eventEnd;
        if (isOurs && (!latest || table.start > latest->start)) {
            latest = &table;
        }
    }
    return latest;
}

void TournamentEventItem::UpdateTournamentsByData(const Tournaments& tournaments) {
    for (TournamentPart* part : GetParts<TournamentPart>()) {
        if (const UserTournamentData* table = TableOf(*part, EndDate(), tournaments)) {
            part->InitializeByData(*table, StatusOf(*table));
        } else if (!part->Id.empty()) {
            part->Status = TournamentStatus::taken;  // on another device
        }
    }
    for (const UserTournamentData& table : tournaments) {
        // What is still on its way may change the place.
        const bool isSettled = TournamentGameServer::Instance().HasHeardAllOf(table.id);
        if (StatusOf(table) == TournamentStatus::end && isSettled) {
            AddProcessPart(table);
        }
    }
}

// --- cleared tables

void TournamentEventItem::AddProcessPart(const UserTournamentData& table) {
    const auto type = engine::ValueNamed<TournamentType>(table.type);
    const TournamentPart* own = type ? GetTournamentPartByType(*type) : nullptr;
    const auto known = std::ranges::find_if(m_ProcessedParts,
                                            [&](const auto& part) { return part->Id == table.id; });
    if (known != m_ProcessedParts.end()) {
        (*known)->InitializeByData(table, TournamentStatus::end);
    } else if (own) {
        auto part =
            std::unique_ptr<TournamentPart>(static_cast<TournamentPart*>(own->Clone().release()));
        part->BaseEventPart::Init(*this);
        part->InitializeByData(table, TournamentStatus::end);
        m_ProcessedParts.push_back(std::move(part));
    }
}

void TournamentEventItem::ProcessParts() {
    if (!m_ProcessedParts.empty() && !std::exchange(isProcessing, true)) {
        Afterwards([this] { ProcessFirst(); });
    }
}

void TournamentEventItem::ProcessFirst() {
    if (game::Place::IsAway()) {
        isProcessing = false;  // the next list comes in the park
        return;
    }
    m_ProcessedParts.front()->ProcessComplete(IfAlive(this, &TournamentEventItem::OnProcessed));
}

// The part that says so is still at work.
void TournamentEventItem::OnProcessed() {
    core::InvokeHelper::Invoke(IfAlive(this, &TournamentEventItem::NextProcessPart), 0);
}

void TournamentEventItem::NextProcessPart() {
    const TournamentPart& closed = *m_ProcessedParts.front();
    for (TournamentPart* part : GetParts<TournamentPart>()) {
        if (part->Id == closed.Id) {
            part->Status = closed.Status;
        }
    }
    m_ProcessedParts.erase(m_ProcessedParts.begin());
    isProcessing = false;
    ProcessParts();
}

// --- its window

UIEventWindow* TournamentEventItem::GetSpecialEventPopup() {
    UIEventWindow* invitation = m_Joined ? nullptr : FindPopup(notJoinedPopupName, Own::Yes);
    return invitation ? invitation : SpecialEventItem::GetSpecialEventPopup();
}

void TournamentEventItem::ShowPopup() {
    if (UIEventWindow* popup = GetSpecialEventPopup()) {
        popup->OnWindowOpen.RemoveAll(this);
        popup->OnWindowOpen.Add(this, &TournamentEventItem::TournamentEventOnWindowOpen);
    }
    SpecialEventItem::ShowPopup();
}

void TournamentEventItem::TournamentEventOnWindowOpen() {
    if (UIEventWindow* popup = GetSpecialEventPopup()) {
        popup->OnWindowOpen.RemoveAll(this);
    }
    SendTournamentAnalytics();
}

void TournamentEventItem::SendTournamentAnalytics() {
    const auto* scene = GetPart<CutscenePart>();
    const UIEventWindow* popup = GetSpecialEventPopup();
    analytics::DTOTournamentShowUpEventData shown;
    shown.cutSceneShowed = scene && scene->Viewed() ? 1 : 0;
    shown.isAuto = popup && popup->IsAutoOpen ? 1 : 0;
    shown.tournamentId = id;
    shown.timeToEnd = static_cast<int>(GetSecondsLeft());
    analytics::AnalyticsController::Call(&analytics::ITournamentsHandler::SendTournamentAnalytics,
                                         shown);
}

// --- what it remembers

std::unique_ptr<EventData::SEvent> TournamentEventItem::CreateNewSaveData() const {
    return std::make_unique<STournamentEvent>();
}

void TournamentEventItem::Load(const EventData::SEvent& record) {
    SpecialEventItem::Load(record);
    if (auto* own = dynamic_cast<const STournamentEvent*>(&record)) {
        m_Joined = own->joined == 1;
        onItsWay = own->onItsWay;
        win = own->win;
    }
}

// As long as a gift waits, the next start ends it again.
void TournamentEventItem::Save(EventData::SEvent& record) const {
    SpecialEventItem::Save(record);
    record.ended = Ended() && !Lingers();
    if (auto* own = dynamic_cast<STournamentEvent*>(&record)) {
        own->joined = m_Joined ? 1 : 0;
        own->onItsWay = onItsWay;
        own->win = win;
    }
}

}  // namespace events
