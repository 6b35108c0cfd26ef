#include "social/teams/TeamsController.h"

#include <algorithm>
#include <utility>

#include "account/ConnectionUtility.h"
#include "analytics/AnalyticsController.h"
#include "assets/text/BadWordController.h"
#include "core/graph/Holds.h"
#include "core/localization/Language.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "social/MessagesManager.h"
#include "social/teams/TeamFounding.h"
#include "social/teams/TeamReports.h"
#include "ui/windows/UIHintPopup.h"

namespace social {

using account::GameServer;
using analytics::DTOJoinTeam;
using analytics::ITeamHandler;
using core::InvokeHelper;
using Constants = TeamsGameServerConstants;
using Types = ChatMessageTypes;

FIELDS(TeamsController, isDisable, logEnabled, maxTeamMembers, createTeamPrice, BadgeBacks,
       BadgeIcons, BadgeNoTeamBack, chatRefreshTime, myTeamRefreshTime, teamHelpsToGetLives,
       teamHelpsLivesCount, maxTeamNameLength, requestLivesCooldown, conditionList,
       BadgeBackSelectionPopupId, ServiceTeamPopupId, TeamItemInfoPopupId)

bool TeamsController::IsOk(const net::BaseServerResponse& response) {
    return response.Status() == net::GameServerResponseStatus::Ok;
}

// --- the start

static void InitTeams() {
    if (auto* controller = core::Settings::Find<TeamsController>()) {
        controller->Init(GameServer::Instance().GetActualId(), GameServer::Instance());
    }
}

// Who starts without a connection is known only after a login.
static const game::StartStep initTeams(game::GameStart::InitTeams, [](game::Start why) {
    if (why != game::Start::NewScene) {
        InitTeams();
    }
    if (why == game::Start::First) {
        GameServer::Instance().OnLogin.AddLasting([](const auto&) { InitTeams(); });
    }
});

void TeamsController::Init(const std::string& playersId, net::IServer& server) {
    if (isDisable) {
        return;
    }
    const bool isSomebodyElse = !serverId.empty() && playersId != serverId;
    if (!Server || isSomebodyElse) {
        BeginAnew(server);
    }
    Server->ForgetTeams();  // before a login nobody has heard of any
    serverId = playersId;
    lastLivesRequestTime = game::Saved<game::ProgressData>().teamData.rt;
    AskForMyTeam(&TeamsController::OnGetMyTeamWithChat);
    TryConnectByDeepLink();
    StartTimers();
    game::GameController::InitBadFordFilter();
}

// Somebody else plays: what is still on its way isn't for them.
void TeamsController::BeginAnew(net::IServer& server) {
    Server = std::make_unique<TeamsGameServer>(logEnabled, server);
    if (TakeTeam()) {
        OnLeaveTeam();
    }
    isFounding = isLeaving = false;
    joining = kicking = 0;
    teams.clear();
    alreadySentRequests.clear();
}

void TeamsController::StartTimers() {
    if (std::exchange(_checkForNewMessagesInited, true)) {
        return;
    }
    using core::Repeat;
    InvokeHelper::Invoke(IfAlive(this, &TeamsController::CheckForNewMessages), chatRefreshTime,
                         Repeat::Again);
    InvokeHelper::Invoke(IfAlive(this, &TeamsController::CheckForMyTeam), myTeamRefreshTime,
                         Repeat::Again);
}

bool TeamsController::IsAvailable() const {
    return !isDisable && core::AllHold(conditionList);
}

// --- the player's team

bool TeamsController::IsCreater() const {
    return currentTeam && std::to_string(currentTeam->createrId) == serverId;
}

const TeamMemberItem* TeamsController::Me() const {
    return currentTeam ? currentTeam->Member(serverId) : nullptr;
}

void TeamsController::CheckForMyTeam() {
    canRefreshTeam = true;
}

// Whoever has asked a closed team wants to know soon.
bool TeamsController::CanRefreshTeam() const {
    return canRefreshTeam || !alreadySentRequests.empty();
}

void TeamsController::RefreshMyTeam(const std::function<void()>& callback) {
    if (!Server || !CanRefreshTeam()) {
        return;
    }
    canRefreshTeam = false;
    Server->GetMyTeam([this, callback](const MyTeamResponse& response) {
        OnGetMyTeam(response);
        if (callback) {
            callback();
        }
    });
}

void TeamsController::LookWhoIsThere() {
    AskForMyTeam(&TeamsController::OnGetMyTeam);
}

void TeamsController::AskForMyTeam(void (TeamsController::*then)(const MyTeamResponse&)) {
    Server->GetMyTeam(IfAlive(this, then));
}

void TeamsController::OnGetMyTeam(const MyTeamResponse& response) {
    canRefreshTeam = false;
    if (response.code == Constants::ERROR_USER_NOT_FOUND) {
        LoseTeam();
    } else if (!IsOk(response)) {
        TakeSavedTeam();
    } else if (response.data.id == -1) {
        EndFounding();
        LoseTeam();
    } else {
        LeaveUnlessIn(response.data.id);
        if (!currentTeam) {
            alreadySentRequests.clear();  // whoever sits down somewhere asks nobody any more
        }
        currentTeam = std::make_shared<MyTeamItem>(response.data);
        EndFounding();
        Remember();
        const std::shared_ptr<MyTeamItem> team = currentTeam;
        OnMyTeamReady(*team);
        OnTeamMembersReady(*team, team->memberItems);
    }
}

// A team that was asked long ago may take the player away from another one.
void TeamsController::LeaveUnlessIn(int teamId) {
    if (currentTeam && currentTeam->id != teamId) {
        TakeTeam();
        OnLeaveTeam();
    }
}

// An answer from before it began says nothing of it.
void TeamsController::EndFounding() {
    if (!isFounding) {
        TeamFounding::End(IsCreater());
    }
}

// A team that is known better stays as it is.
void TeamsController::TakeSavedTeam() {
    const auto& saved = game::Saved<game::ProgressData>().teamData;
    if (currentTeam || saved.teamId == 0) {
        return;
    }
    currentTeam = std::make_shared<MyTeamItem>();
    currentTeam->id = saved.teamId;
    currentTeam->badge = saved.badge;
    const std::shared_ptr<MyTeamItem> team = currentTeam;
    OnMyTeamReady(*team);
}

// Nothing of it is to be seen in the next one.
std::shared_ptr<MyTeamItem> TeamsController::TakeTeam() {
    chatMessages.clear();
    lastChatMessageTime = 0;
    return std::exchange(currentTeam, nullptr);
}

// The player was sent away, or the team is gone.
void TeamsController::LoseTeam() {
    const std::shared_ptr<MyTeamItem> team = TakeTeam();
    Remember();
    if (team) {
        auto report = TeamReports::About<analytics::DTOLeaveTeam>(*team);
        report.quit = 1;
        analytics::AnalyticsController::Call(&ITeamHandler::LeaveTeam, report);
        OnLeaveTeam();
    }
}

void TeamsController::Remember() const {
    game::Saved<game::ProgressData>().teamData = {.teamId = currentTeam ? currentTeam->id : 0,
                                                  .badge = currentTeam ? currentTeam->badge : 0,
                                                  .rt = lastLivesRequestTime};
}

// --- teams

void TeamsController::FindTeams(const std::string& teamName,
                                const std::function<void(const Teams&)>& callback) {
    if (!Server) {
        return callback({});  // the window is open without a game
    }
    FindTeamData query;
    query.teamName = teamName;
    Server->FindTeam(query, [this, teamName, callback](const TeamsResponse& response) {
        if (IsOk(response)) {
            teams[teamName] = response.data;
        }
        const Teams found = teams[teamName];
        callback(found);
    });
}

void TeamsController::GetTeamMembers(const TeamItem& team) {
    TeamRequestData data;
    data.teamId = team.id;
    Server->GetTeamMembers(
        data, [this, team](const auto& response) { OnGetTeamMembers(team, response); });
}

void TeamsController::OnGetTeamMembers(const TeamItem& team, const TeamMembersResponse& response) {
    std::vector<TeamMemberItem> members;
    if (IsOk(response)) {
        members = response.data;
        std::ranges::stable_sort(members, std::greater(), &TeamMemberItem::level);
    }
    if (IsOk(response) && currentTeam && currentTeam->id == team.id) {
        currentTeam->memberItems = members;
        currentTeam->membersCount = static_cast<int>(members.size());
    }
    OnTeamMembersReady(team, members);
}

// --- founding and changing

static CreateTeamData Form(const std::string& name, const std::string& description, int badgeId,
                           TeamType type, int minLevel) {
    CreateTeamData data;
    data.name = name;
    data.aid = badgeId;
    data.d = description;
    data.tt = static_cast<int>(type);
    data.ml = minLevel;
    return data;
}

void TeamsController::CreateTeam(const std::string& name, const std::string& description,
                                 int badgeId, TeamType type, int minLevel,
                                 const settings::Price& paid) {
    if (isFounding || HasBadWord(name + " " + description)) {
        TeamFounding::GiveBack(paid);
        return;
    }
    isFounding = true;
    TeamFounding::Begin(paid);
    Server->CreateTeam(Form(name, description, badgeId, type, minLevel),
                       IfAlive(this, &TeamsController::OnTeamCreated));
}

// Whatever was answered, or wasn't: the team itself tells whether it was founded.
void TeamsController::OnTeamCreated(const net::BaseServerResponse&) {
    AskForMyTeam(&TeamsController::OnGetMyTeamAfterCreate);
}

void TeamsController::OnGetMyTeamAfterCreate(const MyTeamResponse& response) {
    isFounding = false;
    OnGetMyTeamWithChat(response);
    if (!IsOk(response)) {
        account::ConnectionUtility::TellOffline();
        return;
    }
    if (!IsCreater()) {
        ShowHint("Teams.Create.Refused");
        return;
    }
    OnCreateTeam();
    auto report = TeamReports::Founded(*currentTeam);
    report.spentCreate = createTeamPrice.value;
    analytics::AnalyticsController::Call(&ITeamHandler::CreateTeam, report);
}

void TeamsController::UpdateTeam(const std::string& name, const std::string& description,
                                 int badgeId, TeamType type, int minLevel) {
    if (!currentTeam || HasBadWord(name + " " + description)) {
        return;
    }
    TeamItem changed = *currentTeam;
    changed.name = name;
    changed.description = description;
    changed.badge = badgeId;
    changed.SetType(type);
    changed.minLevel = minLevel;
    Server->UpdateTeam(Form(name, description, badgeId, type, minLevel),
                       [this, changed](const auto& response) { OnTeamUpdated(changed, response); });
}

void TeamsController::OnTeamUpdated(const TeamItem& changed,
                                    const net::BaseServerResponse& response) {
    if (!IsOk(response)) {
        TellRefusal(response);
    } else if (currentTeam && currentTeam->id == changed.id) {
        static_cast<TeamItem&>(*currentTeam) = changed;
        Remember();
        OnUpdateTeam();
    }
}

// --- in

// Whoever presses twice sits down once.
void TeamsController::JoinTeam(int teamId) {
    if (std::exchange(joining, teamId) == teamId) {
        return;
    }
    TeamRequestData data;
    data.teamId = teamId;
    Server->JoinTeam(data,
                     [this, teamId](const auto& response) { OnTeamJoined(teamId, response); });
}

void TeamsController::OnTeamJoined(int teamId, const TeamJoinResponse& response) {
    constexpr int IsAsked = 1;
    if (joining == teamId) {
        joining = 0;
    }
    if (!IsOk(response)) {
        TellRefusal(response);
        AskForMyTeam(&TeamsController::OnGetMyTeamWithChat);  // only the answer may be lost
    } else if (response.data == IsAsked) {
        OnTeamRequested(teamId);
    } else {
        Server->GetMyTeam(
            [this, teamId](const MyTeamResponse& mine) { OnGetMyTeamAfterJoin(teamId, mine); });
    }
}

// They may have changed their mind meanwhile, and sit somewhere else.
void TeamsController::OnGetMyTeamAfterJoin(int teamId, const MyTeamResponse& response) {
    if (IsOk(response)) {
        TakeTeam();
    }
    OnLeaveTeam();
    OnGetMyTeamWithChat(response);
    if (!IsOk(response) || !currentTeam || currentTeam->id != teamId) {
        return;
    }
    OnJoinTeam();
    if (const TeamMemberItem* me = Me()) {
        SendCard(Types::JOINED_GROUP_TYPE, *me);
    }
    TeamReports::Joined(*currentTeam, DTOJoinTeam::JOINED_TO_OPEN);
}

void TeamsController::OnTeamRequested(int teamId) {
    if (alreadySentRequests.insert(teamId).second) {
        SendChatMessage(Types::JOINED_WANTS_TYPE, TeamReports::PlayersCard(), teamId,
                        [this, teamId](const auto& response) { OnKnocked(teamId, response); });
        FindTeams(TeamReports::QueryFor(teamId), [](const Teams& found) {
            if (!found.empty()) {
                TeamReports::Joined(found.front(), DTOJoinTeam::REQUESTED);
            }
        });
    }
    OnRequestTeam(teamId);
}

// Whoever decides reads of it in the chat. If nothing stands there, the player can ask again.
void TeamsController::OnKnocked(int teamId, const net::BaseServerResponse& response) {
    if (!IsOk(response)) {
        alreadySentRequests.erase(teamId);
        TellRefusal(response);
        OnRequestTeam(teamId);
    }
}

// --- out

// Whoever knows nothing of the members leaves without a farewell, and who was sent away meanwhile
// has nothing to leave.
void TeamsController::LeaveTeam(const std::function<void()>& callback) {
    if (!currentTeam) {
        return callback ? callback() : void();
    }
    if (std::exchange(isLeaving, true)) {
        return;
    }
    const auto leave = [this, id = currentTeam->id, callback] {
        Server->ExitFromTeam([this, id](const auto& response) { OnTeamLeft(id, response); });
        if (callback) {
            callback();
        }
    };
    const TeamMemberItem* me = Me();
    if (!me) {
        leave();
        return;
    }
    SendCard(Types::LEFT_GROUP_TYPE, *me, [this, leave](const net::BaseServerResponse& response) {
        if (IsOk(response) || response.code == Constants::ERROR_USER_NOT_FOUND) {
            leave();
        } else {
            isLeaving = false;
            TellRefusal(response);
        }
    });
}

void TeamsController::OnTeamLeft(int teamId, const net::BaseServerResponse& response) {
    isLeaving = false;
    if (!IsOk(response)) {
        TellRefusal(response);
        return;
    }
    if (!currentTeam || currentTeam->id != teamId) {
        return;
    }
    const std::shared_ptr<MyTeamItem> team = TakeTeam();
    Remember();
    analytics::AnalyticsController::Call(&ITeamHandler::LeaveTeam,
                                         TeamReports::About<analytics::DTOLeaveTeam>(*team));
    OnLeaveTeam();
}

// --- what the founder does

void TeamsController::AddTeamMember(int messageId, const std::string& userId, bool isConfirm,
                                    const std::function<void(const AddMemberResponse&)>& callback) {
    AddMemberRequestData data;
    data.userId = userId;
    data.isConfirm = isConfirm;
    Server->AddMember(data, [this, messageId, callback](const AddMemberResponse& response) {
        OnTeamMemberAdded(messageId, response);
        if (callback) {
            callback(response);
        }
    });
}

void TeamsController::OnTeamMemberAdded(int messageId, const AddMemberResponse& response) {
    if (!IsOk(response)) {
        TellRefusal(response);
    } else if (!response.data) {
        ShowHint("Teams.RequestAlreadyConfirmed");
    } else {
        OnAddTeamMember(messageId);
        AskForMyTeam(&TeamsController::OnGetMyTeam);
    }
}

void TeamsController::KickTeamMember(const TeamMemberItem& member) {
    if (std::exchange(kicking, member.id) == member.id) {
        return;
    }
    SendCard(Types::KICKED_GROUP_TYPE, member, [this, member](const auto& told) {
        if (!IsOk(told)) {
            kicking = 0;
            TellRefusal(told);
            return;
        }
        KickMemberData data;
        data.userId = std::to_string(member.id);
        Server->KickMember(
            data, [this, member](const auto& response) { OnTeamMemberKicked(member, response); });
    });
}

void TeamsController::OnTeamMemberKicked(const TeamMemberItem& member,
                                         const net::BaseServerResponse& response) {
    kicking = 0;
    if (!IsOk(response) || !currentTeam) {
        TellRefusal(response);
        return;
    }
    MessagesManager::Instance().SendLetter(
        {std::to_string(member.id)},
        {.text = "Journal&Teams.KickTeamMember", .args = {std::string(currentTeam->name)}},
        nullptr);
    OnKickTeamMember(member);
    LookWhoIsThere();
}

// --- small help for windows

static engine::PictureName PictureAt(const engine::Ref<assets::SpriteArraySO>& pictures,
                                     int number) {
    if (!pictures || pictures->array.empty()) {
        return {};
    }
    const auto place = static_cast<std::size_t>(std::max(number, 0));
    return pictures->array[place < pictures->array.size() ? place : 0];
}

engine::PictureName TeamsController::BadgeIcon(int badgeId) const {
    return PictureAt(BadgeIcons, getBadgeIcon(badgeId));
}

engine::PictureName TeamsController::BadgeBack(int badgeId) const {
    return PictureAt(BadgeBacks, getBadgeBack(badgeId));
}

bool TeamsController::IsInternetConnection() {
    const bool isConnected = account::ConnectionUtility::IsConnected();
    if (!isConnected) {
        account::ConnectionUtility::TellOffline();
    }
    return isConnected;
}

void TeamsController::ShowHint(const std::string& languageKey, const std::string& sheet) {
    ui::UIHintPopup::Say(core::Language::Get(languageKey, sheet));
}

bool TeamsController::HasBadWord(const std::string& text) {
    const bool isBad = assets::BadWordController::HasBadWord(text);
    if (isBad) {
        ShowHint("Teams.Chat.BadWord");
    }
    return isBad;
}

// Nothing happens without the player hearing why.
void TeamsController::TellRefusal(const net::BaseServerResponse& response) {
    switch (response.code) {
        case Constants::ERROR_FAILED_MIN_LEVEL:
            return ShowHint("Teams.Conditions.LowLevel");
        case Constants::ERROR_TEAM_IS_FULL:
            return ShowHint("Teams.Full");
        case 0:
            return account::ConnectionUtility::TellOffline();
        default:
            return ShowHint("Teams.Refused");
    }
}

}  // namespace social
