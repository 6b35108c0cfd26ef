#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "assets/ArraySO.h"
#include "core/graph/ConditionNode.h"
#include "core/util/Settings.h"
#include "engine/data/DataAsset.h"
#include "settings/Price.h"
#include "social/teams/TeamsGameServer.h"
#include "ui/windows/WindowName.h"

namespace social {

// The player's team: who sits there, what is said there, and the way in and out. Windows call what
// they want and listen to what comes of it; docs/adding/windows/team.md has examples.
//
// Nothing here fails. Without a connection the team is the one that the save knows, and what didn't
// get through is told in a hint.
class TeamsController : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:TeamsController";
    static TeamsController& Instance() { return core::Settings::Get<TeamsController>(); }

    // --- as the file has it

    bool isDisable = false;
    bool logEnabled = false;  // the log has all answers
    int maxTeamMembers = 25;
    settings::Price createTeamPrice;
    engine::Ref<assets::SpriteArraySO> BadgeBacks;
    engine::Ref<assets::SpriteArraySO> BadgeIcons;
    engine::PictureName BadgeNoTeamBack;
    float chatRefreshTime = 15;    // seconds from one look for new messages to the next
    float myTeamRefreshTime = 60;  // ... after which the team may be asked for again
    int maxTeamNameLength = 12;    // letters
    // The server, which gives the lives, has the same three in server/teams/TeamChat.h.
    int teamHelpsToGetLives = 5;   // so many must help
    int teamHelpsLivesCount = 1;   // ... for so many lives
    int requestLivesCooldown = 0;  // seconds until one may ask again; so long a request lasts
    std::vector<std::unique_ptr<core::ConditionNode>>
        conditionList;  // from when on there are teams
    ui::WindowName BadgeBackSelectionPopupId;
    ui::WindowName ServiceTeamPopupId;   // asks before something is done
    ui::WindowName TeamItemInfoPopupId;  // who sits in a team

    bool IsAvailable() const;

    // --- the player's team

    // Null: there is none. It is replaced by each answer, so keep its id, not its address. Without
    // a connection only its id and badge are known.
    const MyTeamItem* CurrentTeam() const { return currentTeam.get(); }
    const std::string& ServerId() const { return serverId; }  // the player's, as members have it
    bool IsCreater() const;
    const TeamMemberItem* Me() const;  // null while nothing is known of the members

    bool CanRefreshTeam() const;
    void RefreshMyTeam(
        const std::function<void()>& callback = nullptr);  // not more than once a minute
    // Somebody has come or gone: maybe the founder, and then the player may lead.
    void LookWhoIsThere();

    // --- teams

    static constexpr const char* GLOBAL_RANK = "*globalRank*";      // the best
    static constexpr const char* RECOMMENDED_RANK = "*recommend*";  // where there is room

    // By a part of the name, or by one of those. Without a connection the callback gets what was
    // last known.
    using Teams = std::vector<TeamItem>;
    void FindTeams(const std::string& teamName, const std::function<void(const Teams&)>& callback);
    void GetTeamMembers(const TeamItem& team);

    // --- in and out

    // What the player has paid comes back unless there is a team.
    void CreateTeam(const std::string& name, const std::string& description, int badgeId,
                    TeamType type, int minLevel, const settings::Price& paid);
    void UpdateTeam(const std::string& name, const std::string& description, int badgeId,
                    TeamType type, int minLevel);
    // Into an open team at once; a closed one is asked. Whoever sits elsewhere gets up there only
    // when they have the new seat.
    void JoinTeam(int teamId);
    void RequestTeam(int teamId) { JoinTeam(teamId); }
    bool IsRequestSent(int teamId) const { return alreadySentRequests.contains(teamId); }
    // `callback` is called when nothing holds the player any more: to sit down elsewhere.
    void LeaveTeam(const std::function<void()>& callback = nullptr);

    // --- what the founder does

    void AddTeamMember(int messageId, const std::string& userId, bool isConfirm,
                       const std::function<void(const AddMemberResponse&)>& callback = nullptr);
    void KickTeamMember(const TeamMemberItem& member);

    // --- the chat

    using Messages = std::vector<ChatMessageItem>;
    using Done = TeamsGameServer::Done;
    const Messages& ChatMessages() const { return chatMessages; }  // the oldest first
    void GetChatMessages();
    void SendChatMessage(const std::string& subject, const std::string& text, int teamId = 0,
                         Done callback = nullptr);
    void SendGoldkeyPurchaseChatMessage(const std::string& subject, Done callback = nullptr);
    void EditChatMessage(const ChatMessageItem& message, const std::string& messageType,
                         Done callback = nullptr);
    void DeleteChatMessage(int messageId);

    // --- lives

    // Below 0: the player may ask.
    int TimeToRequestLives();
    void SetLastLivesRequestTime(std::int64_t seconds);  // since 1970
    void AskLives();
    bool CanHelp(const ChatMessageItem& request) const;
    void Help(ChatMessageItem request);  // the server sends the life when enough have helped

    // --- friends

    void InviteByShare();

    // --- what has happened

    engine::Event<const MyTeamItem&> OnMyTeamReady;
    engine::Event<const TeamItem&, const std::vector<TeamMemberItem>&> OnTeamMembersReady;
    engine::Event<> OnCreateTeam;
    engine::Event<> OnUpdateTeam;
    engine::Event<> OnJoinTeam;
    engine::Event<int> OnRequestTeam;  // a closed team has been asked, or that got lost
    // The player isn't there any more; also right before another team takes its place.
    engine::Event<> OnLeaveTeam;
    engine::Event<const TeamMemberItem&> OnKickTeamMember;
    engine::Event<int> OnAddTeamMember;  // the request with that message is decided
    engine::Event<bool> OnSendChatMessage;
    engine::Event<const ChatMessageItem&> OnEditChatMessage;
    engine::Event<int> OnDeleteChatMessage;
    engine::Event<const Messages&> OnChatMessagesReady;
    engine::Event<bool>
        OnCheckNewChatMessages;  // true: there are some, and nobody has fetched them

    // --- small help for windows

    // A badge is a number: a shield and a symbol, each its place in the lists above.
    static constexpr int getBadgeIcon(int badgeId) { return badgeId % 100; }
    static constexpr int getBadgeBack(int badgeId) { return badgeId / 100; }
    static constexpr int getBadge(int icon, int back) { return icon + back * 100; }
    static constexpr int setIconToBadge(int icon, int badgeId) {
        return icon + badgeId - badgeId % 100;
    }
    static constexpr int setBackToBadge(int back, int badgeId) {
        return badgeId % 100 + back * 100;
    }
    // One that this game doesn't know shows the first.
    engine::PictureName BadgeIcon(int badgeId) const;
    engine::PictureName BadgeBack(int badgeId) const;

    static bool IsInternetConnection();               // if not, the player is told
    static bool HasBadWord(const std::string& text);  // if so, the player is told
    static void ShowHint(const std::string& languageKey, const std::string& sheet = "Journal");

    // --- for the game's start

    void Init(const std::string& playersId, net::IServer& server);

private:
    void BeginAnew(net::IServer& server);
    void StartTimers();
    void CheckForMyTeam();
    void Remember() const;

    void OnGetMyTeam(const MyTeamResponse& response);
    void OnGetMyTeamWithChat(const MyTeamResponse& response);
    void OnGetMyTeamAfterCreate(const MyTeamResponse& response);
    void OnGetMyTeamAfterJoin(int teamId, const MyTeamResponse& response);
    void AskForMyTeam(void (TeamsController::*then)(const MyTeamResponse&));
    void EndFounding();
    void TakeSavedTeam();
    std::shared_ptr<MyTeamItem> TakeTeam();
    void LoseTeam();
    void LeaveUnlessIn(int teamId);

    void OnTeamCreated(const net::BaseServerResponse& response);
    void OnTeamUpdated(const TeamItem& changed, const net::BaseServerResponse& response);
    void OnTeamJoined(int teamId, const TeamJoinResponse& response);
    void OnTeamRequested(int teamId);
    void OnKnocked(int teamId, const net::BaseServerResponse& response);
    void OnTeamLeft(int teamId, const net::BaseServerResponse& response);
    void OnTeamMemberAdded(int messageId, const AddMemberResponse& response);
    void OnTeamMemberKicked(const TeamMemberItem& member, const net::BaseServerResponse& response);
    void OnGetTeamMembers(const TeamItem& team, const TeamMembersResponse& response);

    void CheckForNewMessages();
    void OnGetChatMessages(const ChatMessagesResponse& response);
    void OnChatMessageSend(const net::BaseServerResponse& response);
    void SendCard(const std::string& subject, const TeamMemberItem& member,
                  Done callback = nullptr);

    void TryConnectByDeepLink();
    static bool IsOk(const net::BaseServerResponse& response);
    static void TellRefusal(const net::BaseServerResponse& response);

    std::unique_ptr<TeamsGameServer> Server;
    std::string serverId;
    std::shared_ptr<MyTeamItem> currentTeam;
    std::map<std::string, Teams> teams;  // by what was looked for
    std::set<int> alreadySentRequests;   // closed teams that were asked since the start
    int joining = 0;                     // a team that has been asked for a seat; 0: none
    int kicking = 0;                     // a member who is being sent away
    bool isFounding = false;
    bool isLeaving = false;
    bool canRefreshTeam = false;
    bool _checkForNewMessagesInited = false;
    bool isInviteShown = false;

    Messages chatMessages;
    std::int64_t lastChatMessageTime = 0;   // as the server marks what it said; 0: nothing yet
    std::int64_t lastLivesRequestTime = 0;  // seconds since 1970
};

}  // namespace social
