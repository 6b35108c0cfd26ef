#pragma once

#include <string>

#include "core/util/ReadyEvent.h"
#include "engine/base/Event.h"
#include "engine/base/Ref.h"
#include "game/PlayedLevel.h"

namespace game {

// Where the player is, which level he plays, and the ways to the park and into levels. Everybody
// asks here; flow/SceneLoader.h answers. Where there is none, as in most tests, he stays where he
// is.
class Place {
public:
    // The previous and the new scene. A level lies over the park, which stays.
    static inline engine::Event<std::string, std::string> Changed;

    static bool IsPark();  // the scene that is open
    static bool IsPark(const std::string& scene);
    static bool IsLevel();        // from the moment in which it begins to load
    static bool IsAway();         // ... until the park is open again
    static bool IsBetweenBoth();  // a loading screen can be seen

    static void ToLevel(PlayedLevel level);  // asks for lives when there are none
    static void ToPark();                    // back from a level
    static void ReloadPark();                // with another save

    // The level that the player is shown before it begins, that he plays, or that was the last.
    static constexpr const PlayedLevel& Level() { return level; }
    static void SetLevel(PlayedLevel next);

    class Guide {
    public:
        virtual ~Guide() = default;
        virtual bool IsParkScene(const std::string& scene) const = 0;
        virtual const std::string& Destination() const = 0;  // the scene, also while it loads
        virtual bool IsOnTheWay() = 0;
        virtual core::ReadyEvent& BundlesLoaded() = 0;
        virtual void GoToLevel() = 0;
        virtual void GoToPark() = 0;
        virtual void GoToParkAnew() = 0;
    };
    static inline engine::Ref<Guide> guide;

private:
    static inline PlayedLevel level;
};

}  // namespace game
