#include "engine/base/Event.h"
#include "engine/canvas/Image.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Routine.h"

namespace flow {

// Shows full-screen pictures one after the other. How long one stays is told by the next one, or
// by what its events start.
class UISplashScreen : public engine::Component {
    REFLECTED(engine::Component)

    struct UISplash {
        REFLECTED()
        engine::Ref<engine::Image> image;
        float fadeInDuration = 0;  // seconds
        float fadeOutDuration = 0;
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
        if (splashes[number].fadeInDuration > 0) {
            co_await engine::Tween::Fade(splashes[number].image, 1,
                                         splashes[number].fadeInDuration);
        }
        splashes[number].OnShow();
        if (splashes[number].fadeOutDuration > 0) {
            co_await engine::Tween::Fade(splashes[number].image, 0,
                                         splashes[number].fadeOutDuration);
        }
        splashes[number].OnEnd();
    }
};

FIELDS(UISplashScreen::UISplash, image, fadeInDuration, fadeOutDuration, OnStart, OnShow, OnEnd)
FIELDS(UISplashScreen, splashes, Final)

}  // namespace flow
