#pragma once

#include <concepts>
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "core/types/OthersText.h"
#include "net/gameserver/IServer.h"

namespace social {

struct SocialGameServerConstants {
    static constexpr const char* GIFTS_ALL = "gifts_v2.all";
    static constexpr const char* GIFTS_LIST = "gifts_v2.list";
    static constexpr const char* GIFTS_SEND = "gifts_v2.send";
    static constexpr const char* GIFTS_ACCEPT = "gifts_v2.accept";
};

// Players are named by their number on the game server, or by "fb:" and that in the social network.
class SendRequestData : public net::JSONUtilityData {
    REFLECTED()
    std::vector<std::string> to;
    int typeId = 0;         // the number of a product; 0: a letter
    int amount = 0;         // of it
    bool requests = false;  // it is asked for, not given
};

class SendMessageData : public SendRequestData {
    REFLECTED(SendRequestData)
    std::string message;  // a BaseLetterInfo in JSON
};

class AcceptRequestData : public net::JSONUtilityData {
    REFLECTED()
    std::vector<std::string> from;
    int typeId = 0;
    std::string message;
    bool requests = false;
};

class ListRequestData : public net::JSONUtilityData {
    REFLECTED()
    bool requests = false;
};

// Something that another player has sent.
struct GiftsResponseData {
    REFLECTED()
    int user = 0;
    core::OthersName name;
    std::string fbid;
    int aid = 0;          // the sender's avatar
    std::string message;  // of a letter
    int typeId = 0;
    int amount = 0;
    bool isReq = false;     // the sender asks for it
    std::int64_t date = 0;  // no two from one sender have the same

    bool IsSame(const GiftsResponseData& other) const {
        return user == other.user && typeId == other.typeId && isReq == other.isReq &&
               date == other.date && message == other.message;
    }
};

using GiftsResponse = net::GameServerResponse<std::vector<GiftsResponseData>>;

// By these commands players give each other things, ask for them, and write. Each callback is
// called once, whatever becomes of the request.
class SocialGameServer {
public:
    using Received = std::function<void(const GiftsResponse&)>;
    using Done = std::function<void(bool success)>;  // may be null

    explicit SocialGameServer(net::IServer& server) : Server(server) {}

    void All(Received callback);
    void List(const ListRequestData& which, const Received& callback);
    template <std::derived_from<SendRequestData> T>
    void Send(const T& what, Done callback) {
        Request(what, SocialGameServerConstants::GIFTS_SEND, std::move(callback));
    }
    void Accept(const AcceptRequestData& what, Done callback) {
        Request(what, SocialGameServerConstants::GIFTS_ACCEPT, std::move(callback));
    }

private:
    template <class T>
    void Request(const T& what, const char* command, Done callback) {
        Server.Post(net::GameServerPostRequest<T, net::BaseServerResponse>(
            command, what, [callback](const net::BaseServerResponse& response) {
                if (callback) {
                    callback(response.Status() == net::GameServerResponseStatus::Ok);
                }
            }));
    }

    net::IServer& Server;
};

}  // namespace social
