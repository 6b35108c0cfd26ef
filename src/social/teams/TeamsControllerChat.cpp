#include <algorithm>
#include <utility>

#include "account/ConnectionUtility.h"
#include "analytics/AnalyticsController.h"
#include "core/localization/Language.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Text.h"
#include "engine/data/FieldText.h"
#include "net/platform/DeepLinkUtils.h"
#include "settings/ConstantsNetwork.h"
#include "sharing/SharingManager.h"
#include "social/profile/UIUserInputWindow.h"
#include "social/teams/TeamFounding.h"
#include "social/teams/TeamReports.h"
#include "social/teams/TeamsController.h"
#include "social/teams/windows/UITeamLeaveServicePopup.h"
#include "ui/windows/UIMainController.h"

// What is said in the team, and whom it invites.
namespace social {

using account::GameServer;
using analytics::DTORequestLives;
using analytics::ITeamHandler;
using net::DeepLinkUtils;
using Constants = TeamsGameServerConstants;
using Types = ChatMessageTypes;

// --- what is new

// Also tells whether the player still sits there: they may have another device.
void TeamsController::CheckForNewMessages() {
    if (!currentTeam) {
        if (!alreadySentRequests.empty() || TeamFounding::IsOpen()) {
            AskForMyTeam(&TeamsController::OnGetMyTeamWithChat);
        }
        return;
    }
    ChatCheckNewMessageRequestData data;
    data.teamId = currentTeam->id;
    data.lastMessageTime = lastChatMessageTime;
    Server->CheckChatNewMessages(data, [this](const ChatCheckNewMessagesResponse& response) {
        if (response.code == Constants::ERROR_USER_NOT_FOUND) {
            AskForMyTeam(&TeamsController::OnGetMyTeamWithChat);
        } else if (IsOk(response)) {
            OnCheckNewChatMessages(response.data);
        }
    });
}

void TeamsController::OnGetMyTeamWithChat(const MyTeamResponse& response) {
    OnGetMyTeam(response);
    if (IsOk(response) && response.data.id != -1) {
        GetChatMessages();
    }
}

void TeamsController::GetChatMessages() {
    Server->GetChatMessages(IfAlive(this, &TeamsController::OnGetChatMessages));
}

// Since the last look.
static bool HasSomebodyMoved(const TeamsController::Messages& before,
                             const TeamsController::Messages& now) {
    return std::ranges::any_of(now, [&before](const ChatMessageItem& message) {
        const bool isMove = message.subject == Types::JOINED_GROUP_TYPE ||
                            message.subject == Types::LEFT_GROUP_TYPE ||
                            message.subject == Types::KICKED_GROUP_TYPE;
        return isMove && !engine::FindIn(before, message.id, &ChatMessageItem::id);
    });
}

void TeamsController::OnGetChatMessages(const ChatMessagesResponse& response) {
    if (response.code == Constants::ERROR_USER_NOT_FOUND) {
        AskForMyTeam(&TeamsController::OnGetMyTeam);
    }
    if (!IsOk(response) || !currentTeam) {
        return;
    }
    Messages messages = response.data.messages;
    std::ranges::stable_sort(messages, {}, &ChatMessageItem::time);
    const Messages before = std::exchange(chatMessages, messages);
    const bool isFirstLook = std::exchange(lastChatMessageTime, response.data.lastMessageTime) == 0;
    if (!isFirstLook && HasSomebodyMoved(before, messages)) {
        LookWhoIsThere();
    }
    OnChatMessagesReady(messages);
}

// --- writing

void TeamsController::SendChatMessage(const std::string& subject, const std::string& text,
                                      int teamId, Done callback) {
    if (subject == Types::TEXT_MESSAGE_TYPE && HasBadWord(text)) {
        OnSendChatMessage(false);
        return;
    }
    ChatMessageRequestData data;
    data.subject = subject;
    data.text = text;
    data.teamId = teamId;
    Server->TeamSendMessage(data, [this, callback](const net::BaseServerResponse& response) {
        OnChatMessageSend(response);
        if (callback) {
            callback(response);
        }
    });
}

// Whoever is sent away while writing hears of it at once.
void TeamsController::OnChatMessageSend(const net::BaseServerResponse& response) {
    if (response.code == Constants::ERROR_USER_NOT_FOUND) {
        AskForMyTeam(&TeamsController::OnGetMyTeam);
    }
    OnSendChatMessage(IsOk(response));
}

void TeamsController::SendCard(const std::string& subject, const TeamMemberItem& member,
                               Done callback) {
    ChatUserData card{.n = member.name, .fb = member.fb, .lvl = member.level, .aid = member.aid};
    SendChatMessage(subject, engine::WriteRecord(card), 0, std::move(callback));
}

void TeamsController::SendGoldkeyPurchaseChatMessage(const std::string& subject, Done callback) {
    if (const TeamMemberItem* me = Me()) {
        SendCard(subject, *me, std::move(callback));
    }
}

void TeamsController::EditChatMessage(const ChatMessageItem& message,
                                      const std::string& messageType, Done callback) {
    ChatMessageEditData data;
    data.id = message.id;
    data.text = message.text;
    data.type = messageType;
    Server->TeamEditMessage(data,
                            [this, message, callback](const net::BaseServerResponse& response) {
                                if (IsOk(response)) {
                                    OnEditChatMessage(message);
                                }
                                if (callback) {
                                    callback(response);
                                }
                            });
}

void TeamsController::DeleteChatMessage(int messageId) {
    ChatMessageDeleteData data;
    data.id = messageId;
    Server->TeamDeleteMessage(data, [this, messageId](const net::BaseServerResponse& response) {
        if (IsOk(response)) {
            OnDeleteChatMessage(messageId);
        } else {
            TellRefusal(response);
        }
    });
}

// --- lives

static void ReportLives(const TeamItem& team, const char* action, int member) {
    auto report = TeamReports::About<DTORequestLives>(team);
    report.actionId = action;
    report.memberUserId = member;
    analytics::AnalyticsController::Call(&ITeamHandler::RequestLives, report);
}

// A clock that was ahead when the player asked keeps nobody waiting longer.
int TeamsController::TimeToRequestLives() {
    const net::GameServerTimerResult now = GameServer::Instance().GetServerTime();
    if (now.status != net::GameServerTimerStatus::NotConnected) {
        lastLivesRequestTime = std::min(lastLivesRequestTime, now.value);
    }
    return static_cast<int>(requestLivesCooldown + lastLivesRequestTime - now.value);
}

void TeamsController::SetLastLivesRequestTime(std::int64_t seconds) {
    lastLivesRequestTime = seconds;
    Remember();
}

// The server takes the player's last request away, and its time counts: a device whose clock is
// wrong may ask like any other.
void TeamsController::AskLives() {
    const net::GameServerTimerResult now = GameServer::Instance().GetServerTime();
    const TeamMemberItem* me = Me();
    if (!me || now.status == net::GameServerTimerStatus::NotConnected) {
        account::ConnectionUtility::TellOffline();
        return;
    }
    if (TimeToRequestLives() >= 0) {
        ShowHint("Teams.Chat.NotReadyAskLife");
        return;
    }
    ChatRequestLivesData request{.n = me->name, .fb = me->fb, .aid = me->aid};
    const std::int64_t before = std::exchange(lastLivesRequestTime, now.value);
    Remember();
    ReportLives(*currentTeam, DTORequestLives::REQUEST_LIVES, 0);
    SendChatMessage(Types::REQUEST_LIVES_TYPE, engine::WriteRecord(request), 0,
                    [this, before](const net::BaseServerResponse& response) {
                        if (!IsOk(response)) {
                            SetLastLivesRequestTime(before);
                        }
                    });
}

bool TeamsController::CanHelp(const ChatMessageItem& request) const {
    return request.subject == Types::REQUEST_LIVES_TYPE &&
           std::to_string(request.userId) != serverId &&
           request.Read<ChatRequestLivesData>().CanHelp(serverId, teamHelpsToGetLives);
}

void TeamsController::Help(ChatMessageItem request) {
    if (!currentTeam || !CanHelp(request)) {
        ShowHint("Teams.Chat.AlreadyHelped");
        return;
    }
    const std::string before = request.text;
    auto lives = request.Read<ChatRequestLivesData>();
    lives.Help(serverId);
    request.text = engine::WriteRecord(lives);
    if (auto* known = engine::FindIn(chatMessages, request.id, &ChatMessageItem::id)) {
        known->text = request.text;
    }
    ReportLives(*currentTeam, DTORequestLives::HELP_LIVE, request.userId);
    EditChatMessage(
        request, "giftHelp", [this, request, before](const net::BaseServerResponse& response) {
            if (IsOk(response)) {
                return;
            }
            TellRefusal(response);
            auto* known = engine::FindIn(chatMessages, request.id, &ChatMessageItem::id);
            if (known && known->text == request.text) {
                known->text = before;
                OnChatMessagesReady(Messages(chatMessages));
            }
        });
}

// --- friends

void TeamsController::InviteByShare() {
    if (!currentTeam) {
        return;
    }
    const std::string id = std::to_string(currentTeam->id);
    const std::string link = engine::Format(
        "{0}v2/link?tp=0&f={1}&lang={2}&tk=sh1d&dk=sh1t&i=iteam&s={3}",
        settings::ConstantsNetwork::GetBaseURL(), id,
        engine::NameOf(core::Language::CurrentLanguage()), DeepLinkUtils::GetSign(id));
    const auto text = [](const char* key) { return core::Language::Get(key, "Journal"); };
    sharing::SharingManager::CreateInstance(true).Share(
        text("Teams.Share.Invite.Title"), "", text("Teams.Share.Invite.Body") + " " + link, "",
        nullptr);
    analytics::AnalyticsController::Call(
        &ITeamHandler::InviteFriendToTeam,
        TeamReports::About<analytics::DTOInviteFriendToTeam>(*currentTeam));
}

// The team in the link that has started the game.
static std::optional<int> InvitingTeam() {
    const std::optional<std::string> id = DeepLinkUtils::GetParamFromLink("f");
    const bool isTeam = DeepLinkUtils::GetParamFromLink("tp") == "0";
    return id && isTeam ? engine::ParseNumber<int>(*id) : std::nullopt;
}

// Each link invites once.
void TeamsController::TryConnectByDeepLink() {
    const std::optional<int> id = InvitingTeam();
    if (isInviteShown || !id || *id < 1 || !IsAvailable()) {
        return;
    }
    FindTeams(TeamReports::QueryFor(*id), [this](const Teams& found) {
        const bool isThere = currentTeam && !found.empty() && currentTeam->id == found.front().id;
        if (!found.empty() && !isThere && !std::exchange(isInviteShown, true)) {
            analytics::DTOJoinTeam::triggeredByAction = analytics::DTOJoinTeam::INVITED_BY_FRIEND;
            if (auto* invite = ui::Window<UITeamInviteServicePopup>()) {
                invite->Invite(found.front(), [id = found.front().id] {
                    UIUserInputWindow::AskOnce();
                    TeamsController::Instance().JoinTeam(id);
                });
            }
        }
    });
}

}  // namespace social
