#pragma once

#include <optional>

#include "app/Options.h"
#include "engine/draw/DrawList.h"
#include "engine/scene/World.h"
#include "tools/LocalServer.h"

namespace app {

// The whole game but for window and loudspeakers: played by a person in one mode, by a script in
// the other.
class Game {
public:
    explicit Game(const Options& options);
    ~Game();

    engine::World& GetWorld() { return world; }

    // What is to be seen now.
    const engine::DrawList& Paint();

private:
    static void Open(const std::string& scene);
    void StartServer(const Options& options);
    void MeetServer();

    std::optional<tools::LocalServer> server;
    engine::World world;
    engine::DrawList frame;
};

}  // namespace app
