#pragma once

#include <memory>

#include "net/gameserver/GameServerPostRequest.h"

namespace net {

// The game server, for the features that have commands of their own there.
class IServer {
public:
    virtual ~IServer() = default;

    template <class TRequest, class TResponse>
    void Post(GameServerPostRequest<TRequest, TResponse> request) {
        Send(std::make_shared<GameServerPostRequest<TRequest, TResponse>>(std::move(request)));
    }

protected:
    virtual void Send(std::shared_ptr<IServerRequest> request) = 0;
};

}  // namespace net
