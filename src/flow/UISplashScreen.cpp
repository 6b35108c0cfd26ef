/*
 * Plays a list of pictures as one chain of routines, each awaited before the next begins. For a
 * picture the order is OnStart, fade in, OnShow, fade out, OnEnd; Final follows the last one, and
 * comes at once if the list is empty.
 */
#include "core/types/Platform.h"
#include "engine/base/Event.h"
#include "engine/canvas/Image.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Routine.h"

namespace flow {

// Shows full-screen pictures one after the other. How long one stays is told by the next one, or
// by what its events start.
class UISplashScreen : public engine::Component {
    REFLECTED(engine::Component)

    // Other times on some kind of machine.
    struct OvveridePlatformTime {
        REFLECTED()
        core::Platform platform = core::ThisPlatform;
        float fadeInDuration = 0;
        float fadeOutDuration = 0;

        // Both times are replaced together, so a duration left at 0 switches that fade off instead
        // of keeping the general one.
        void ConvertInTime(float& inTime, float& outTime, core::Platform current) const {
            if (platform == current) {
                inTime = fadeInDuration;
                outTime = fadeOutDuration;
            }
        }
    };

    struct UISplash {
        REFLECTED()
        engine::Ref<engine::Image> image;
        float fadeInDuration = 0;  // seconds
        float fadeOutDuration = 0;
        std::vector<OvveridePlatformTime> ovverideTimes;  // the last fitting one counts
        engine::Event<> OnStart;
        engine::Event<> OnShow;
        engine::Event<> OnEnd;
    };

    std::vector<UISplash> splashes;
    engine::Event<> Final;

    void WhenStarted() override { ShowAll().Start(); }

private:
    engine::Routine ShowAll() {
        for (std::size_t i = 0; i < splashes.size(); ++i) {
            co_await Show(i);
        }
        Final();
    }

    engine::Routine Show(std::size_t number) {
        splashes[number].OnStart();
        float inTime = splashes[number].fadeInDuration;
        float outTime = splashes[number].fadeOutDuration;
        // With general times 1 and 1 and two entries for this platform, first 0.5 and 0.5, then 0
        // and 2, the result is 0 and 2: no fade in, two seconds of fade out.
        for (const OvveridePlatformTime& other : splashes[number].ovverideTimes) {
            other.ConvertInTime(inTime, outTime, core::ThisPlatform);
        }
        // Without a positive time the picture isn't touched at all and keeps its opacity, but the
        // events still fire.
        if (inTime > 0) {
            co_await engine::Tween::Fade(*splashes[number].image, 1, inTime);
        }
        splashes[number].OnShow();
        if (outTime > 0) {
            co_await engine::Tween::Fade(*splashes[number].image, 0, outTime);
        }
        splashes[number].OnEnd();
    }
};

FIELDS(UISplashScreen::OvveridePlatformTime, platform, fadeInDuration, fadeOutDuration)
FIELDS(UISplashScreen::UISplash, image, fadeInDuration, fadeOutDuration, ovverideTimes, OnStart,
       OnShow, OnEnd)
FIELDS(UISplashScreen, splashes, Final)

}  // namespace flow
