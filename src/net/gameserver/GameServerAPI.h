#pragma once

#include <memory>
#include <string>

#include "core/util/MonoSingleton.h"
#include "engine/scene/Routine.h"
#include "net/gameserver/IGameServerCredentials.h"
#include "net/gameserver/IServerRequest.h"

namespace net {

// Carries requests to the game server. Each is one attempt, and its callback is called once,
// whatever comes of it; answers come in any order.
class GameServerAPI : public core::MonoSingleton<GameServerAPI> {
    REFLECTED(core::MonoSingleton<GameServerAPI>)

    static constexpr const char* AUTHORIZATION_HEADER = "Authorization";
    static constexpr const char* X_SIGNATURE_HEADER = "X-Signature";
    static constexpr const char* CONTENT_TYPE_HEADER = "Content-Type";
    static constexpr const char* APPLICATION_JSON = "application/json";
    static constexpr const char* BODY_POST = "POST";

    // Testers can have it leave `serverDelay` seconds later. `credentials` may be null.
    void Post(float serverDelay, std::shared_ptr<IServerRequest> request,
              std::shared_ptr<IGameServerCredentials> credentials,
              GameServerAuthType authType = GameServerAuthType::Session);

    // Signs what is sent.
    static std::string Sign(const std::string& body);

private:
    // Whose request it is, as far as that is known, and a signature of what it brings.
    static std::vector<std::string> HeadersFor(const std::optional<std::string>& authorization,
                                               const std::optional<std::string>& data);
    engine::Routine Send(float serverDelay, std::shared_ptr<IServerRequest> request,
                         std::shared_ptr<IGameServerCredentials> credentials,
                         GameServerAuthType authType);
};

}  // namespace net
