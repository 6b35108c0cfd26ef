#pragma once

#include <functional>
#include <optional>
#include <string>

#include "net/gameserver/BaseServerResponse.h"
#include "net/gameserver/IServerRequest.h"
#include "net/gameserver/JSONUtilityData.h"

namespace net {

// One request to the game server:
//
//     server.Post(GameServerPostRequest<JoinData, JoinResponse>("team.join", data, callback));
//
// TRequest is a Json or derives from JSONUtilityData, TResponse derives from BaseServerResponse.
template <class TRequest, class TResponse>
class GameServerPostRequest : public IServerRequest {
public:
    using Callback = std::function<void(const TResponse&)>;

    GameServerPostRequest(std::string path, std::optional<TRequest> postData, Callback callback)
        : IServerRequest(std::move(path)),
          postData(std::move(postData)),
          callback(std::move(callback)) {}

    std::optional<TRequest> postData;
    Callback callback;  // may be null

    std::optional<std::string> Body() const override {
        if (!postData) {
            return std::nullopt;
        }
        if constexpr (std::same_as<TRequest, engine::Json>) {
            return postData->Write();
        } else {
            return postData->ToString();
        }
    }

    void Answer(const engine::Json& reply) const override {
        TResponse response;
        engine::ReadRecord(response, reply);
        if constexpr (requires { response.Read(reply); }) {
            response.Read(reply);  // what its told fields can't hold
        }
        Call(response);
    }

    void Fail(const std::string& why) const override {
        TResponse response;
        response.SetStatus(why);
        Call(response);
    }

private:
    void Call(const TResponse& response) const {
        if (callback) {
            callback(response);
        }
    }
};

}  // namespace net
