#include "social/teams/TeamsGameServer.h"

#include <utility>

#include "engine/base/Log.h"
#include "engine/scene/Time.h"
#include "net/gameserver/Patiently.h"

namespace social {

using Commands = TeamsGameServerConstants;
using engine::Ref;

constexpr std::optional<engine::Json> Nothing;

template <class Response, class Data>
void TeamsGameServer::Ask(const char* command, std::optional<Data> data,
                          Callback<Response> callback) {
    const Callback<Response> answer = [self = Ref(this), callback = std::move(callback),
                                       command](const Response& response) {
        if (!self) {
            return;
        }
        if (self->LogEnabled) {
            Response said = response;
            engine::Log::Info("{0}: {1}", command, engine::WriteRecord(said));
        }
        if (callback) {
            callback(response);
        }
    };
    Server.Post(net::GameServerPostRequest<Data, Response>(command, std::move(data),
                                                           net::Patiently(answer)));
}

template <class Response, class Data>
void TeamsGameServer::AskInTurn(const char* command, std::optional<Data> data,
                                Callback<Response> callback) {
    waiting.push_back([this, command, data = std::move(data), callback = std::move(callback)] {
        Ask<Response>(command, data, [self = Ref(this), callback](const Response& response) {
            self->isBusy = false;
            if (callback) {
                callback(response);
            }
            if (self) {
                self->SendNext();
            }
        });
    });
    SendNext();
}

void TeamsGameServer::SendNext() {
    if (isBusy || waiting.empty()) {
        return;
    }
    isBusy = true;
    const std::function<void()> next = std::move(waiting.front());
    waiting.pop_front();
    next();
}

// --- commands

template <class T>
static std::optional<T> Data(const T& data) {
    return data;
}

void TeamsGameServer::CreateTeam(const CreateTeamData& team, Done callback) {
    AskInTurn(Commands::TEAMS_CREATE, Data(team), std::move(callback));
}

void TeamsGameServer::UpdateTeam(const UpdateTeamData& team, Done callback) {
    AskInTurn(Commands::TEAMS_UPDATE, Data(team), std::move(callback));
}

void TeamsGameServer::GetMyTeam(Callback<MyTeamResponse> callback) {
    AskInTurn(Commands::TEAMS_MY, Nothing, std::move(callback));
}

void TeamsGameServer::ExitFromTeam(Done callback) {
    AskInTurn(Commands::TEAMS_EXIT, Nothing, std::move(callback));
}

void TeamsGameServer::JoinTeam(const TeamRequestData& team, Callback<TeamJoinResponse> callback) {
    AskInTurn(Commands::TEAMS_JOIN, Data(team), std::move(callback));
}

void TeamsGameServer::KickMember(const KickMemberData& member, Done callback) {
    AskInTurn(Commands::TEAMS_KICK, Data(member), std::move(callback));
}

void TeamsGameServer::AddMember(const AddMemberRequestData& member,
                                Callback<AddMemberResponse> callback) {
    AskInTurn(Commands::TEAMS_ADD, Data(member), std::move(callback));
}

void TeamsGameServer::TeamSendMessage(const ChatMessageRequestData& message, Done callback) {
    AskInTurn(Commands::TEAMS_CHAT_SEND, Data(message), std::move(callback));
}

void TeamsGameServer::TeamEditMessage(const ChatMessageEditData& message, Done callback) {
    AskInTurn(Commands::TEAMS_CHAT_EDIT, Data(message), std::move(callback));
}

void TeamsGameServer::TeamDeleteMessage(const ChatMessageDeleteData& message, Done callback) {
    AskInTurn(Commands::TEAMS_CHAT_DELETE, Data(message), std::move(callback));
}

void TeamsGameServer::GetChatMessages(Callback<ChatMessagesResponse> callback) {
    AskInTurn(Commands::TEAMS_CHAT_MESSAGES, Nothing, std::move(callback));
}

void TeamsGameServer::CheckChatNewMessages(const ChatCheckNewMessageRequestData& known,
                                           Callback<ChatCheckNewMessagesResponse> callback) {
    if (!isBusy) {
        AskInTurn(Commands::TEAMS_CHAT_CHECK_NEW_MESSAGES, Data(known), std::move(callback));
    }
}

void TeamsGameServer::GetTeamMembers(const TeamRequestData& team,
                                     Callback<TeamMembersResponse> callback) {
    Ask(Commands::TEAMS_MEMBERS, Data(team), std::move(callback));
}

void TeamsGameServer::FindTeam(const FindTeamData& query, Callback<TeamsResponse> callback) {
    const auto known = cachedTeams.find(query.teamName);
    if (known != cachedTeams.end() && engine::Time::Now() < known->second.time) {
        const TeamsResponse response = known->second.res;
        callback(response);
        return;
    }
    Ask(Commands::TEAMS_FIND, Data(query),
        Callback<TeamsResponse>([this, name = query.teamName, callback](const auto& response) {
            cachedTeams[name] = {response, engine::Time::Now() + cacheTime};
            callback(response);
        }));
}

}  // namespace social
