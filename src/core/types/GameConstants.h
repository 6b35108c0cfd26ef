#pragma once

namespace core {

// The scenes that a game goes through.
struct GameConstants {
    static constexpr const char* SPLASH_SCENE = "SplashScreen";
    static constexpr const char* MAIN_SCENE = "VelmScene";  // the park
    static constexpr const char* MATCH3_SCENE = "Match3Scene";
};

}  // namespace core
