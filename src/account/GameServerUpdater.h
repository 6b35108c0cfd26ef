#pragma once

#include "engine/scene/Component.h"

namespace account {

class GameServer;

// Has the game server hear from the game when it is time to.
class GameServerUpdater : public engine::Component {
    REFLECTED(engine::Component)

    void StartUpdater(GameServer& server);

    void WhenCreated() override { SetEnabled(_target != nullptr); }
    void EachStep() override;
    void WhenPaused(bool paused) override;

private:
    engine::Ref<GameServer> _target;
};

}  // namespace account
