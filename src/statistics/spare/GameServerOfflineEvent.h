#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/base/Json.h"
#include "net/gameserver/IGameServerCredentials.h"

namespace statistics {

enum class GameServerOfflineEventType {
    Connect,
    SetLevel,
    Disconnect,
    SendTransaction,
    TransactionResult,
    ProgressStart,
    ProgressFinish,
    ProductMovements,
    UserProfile,
    Login
};
enum class GameServerOfflineEventStatus { Waiting, Sent };

// What happened in the game, and what the player had then, as the game server would hear of it.
struct GameServerOfflineEvent {
    GameServerOfflineEventType eventType = GameServerOfflineEventType::Connect;
    int level = 0;
    int secondary_level = 0;
    int coins = 0;
    int keys = 0;  // stars
    int materials = 0;
    int booster_hammer = 0;
    int booster_two_bombs = 0;
    int booster_lightning = 0;
    int booster_dynamite_and_lightning = 0;
    int lives = 0;
    std::int64_t time = 0;  // in milliseconds since 1970
    bool online = false;
    engine::Json rest = engine::Json::Object();  // more about it
    GameServerOfflineEventStatus Status = GameServerOfflineEventStatus::Waiting;

    // Of this moment. Without a game all is 0; `customTime` 0 is now.
    static GameServerOfflineEvent Now(GameServerOfflineEventType type, bool online,
                                      std::int64_t customTime, engine::Json rest);

    engine::Json ToJson() const;
    static GameServerOfflineEvent Read(const engine::Json& event);  // throws for an unknown type
};

// Those of one session with the game server, which it knows by them.
class GameServerOfflineEventsPack : public net::IGameServerCredentials {
public:
    std::string SessionId;
    std::vector<GameServerOfflineEvent> List;

    bool IsEmpty() const { return List.empty(); }
    void AddEvent(GameServerOfflineEventType type, bool online, std::int64_t customTime,
                  engine::Json rest);
    void ResetSentEvents();  // they didn't arrive
    void RemoveSentEvents();

    // Both throw for anything but a session.
    bool IsAuthorized(net::GameServerAuthType type) const override;
    std::string GetAuthorizationString(net::GameServerAuthType type) const override;

    engine::Json ToJson() const;
    engine::Json ToUpload() const;  // with what the server wants to know of the build
};

}  // namespace statistics
