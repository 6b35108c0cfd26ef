#pragma once

#include <deque>
#include <functional>
#include <map>
#include <string>

#include "net/gameserver/IServer.h"
#include "social/teams/TeamsProtocol.h"

namespace social {

// The commands of teams. What changes something goes out one after the other, so that a team is
// never joined while the player is still leaving another; questions needn't wait. Each callback is
// called once, unless somebody else plays by then.
class TeamsGameServer : public engine::Referable {
public:
    template <class Response>
    using Callback = std::function<void(const Response&)>;  // may be null
    using Done = Callback<net::BaseServerResponse>;

    static constexpr float cacheTime = 30;  // seconds that a list of teams is good for

    TeamsGameServer(bool logEnabled, net::IServer& server)
        : LogEnabled(logEnabled), Server(server) {}

    bool LogEnabled;
    net::IServer& Server;

    void CreateTeam(const CreateTeamData& team, Done callback);
    void UpdateTeam(const UpdateTeamData& team, Done callback);
    void GetMyTeam(Callback<MyTeamResponse> callback);
    void ExitFromTeam(Done callback);
    void JoinTeam(const TeamRequestData& team, Callback<TeamJoinResponse> callback);
    void KickMember(const KickMemberData& member, Done callback);
    void AddMember(const AddMemberRequestData& member, Callback<AddMemberResponse> callback);

    void TeamSendMessage(const ChatMessageRequestData& message, Done callback);
    void TeamEditMessage(const ChatMessageEditData& message, Done callback);
    void TeamDeleteMessage(const ChatMessageDeleteData& message, Done callback);
    void GetChatMessages(Callback<ChatMessagesResponse> callback);

    // Only while nothing else is on its way: the next check is near.
    void CheckChatNewMessages(const ChatCheckNewMessageRequestData& known,
                              Callback<ChatCheckNewMessagesResponse> callback);

    // At once. A known list is handed over inside the call.
    void FindTeam(const FindTeamData& query, Callback<TeamsResponse> callback);
    void GetTeamMembers(const TeamRequestData& team, Callback<TeamMembersResponse> callback);
    void ForgetTeams() { cachedTeams.clear(); }

private:
    struct CachedTeams {
        TeamsResponse res;
        double time = 0;  // until when
    };

    template <class Response, class Data>
    void Ask(const char* command, std::optional<Data> data, Callback<Response> callback);
    template <class Response, class Data>
    void AskInTurn(const char* command, std::optional<Data> data, Callback<Response> callback);
    void SendNext();

    std::map<std::string, CachedTeams> cachedTeams;  // by the query
    std::deque<std::function<void()>> waiting;
    bool isBusy = false;
};

}  // namespace social
