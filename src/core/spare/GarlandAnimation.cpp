/*
 * Makes groups of sprites glow in turn by changing their alpha. Creation collects the sprites;
 * switching on darkens all groups and starts Shine, which fades a group in, holds it and fades it
 * out before it goes on to the next. Each change goes through FadeGroup, which keeps its tweens in
 * `fades` so that switching off can kill them.
 */
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Routine.h"

namespace core {

// Lights that come on and go out together.
struct GarlandData {
    REFLECTED()
    engine::Refs<engine::SceneObject> GarlandObjects;  // with all pictures below them
    float ColorShowSeconds = 1;
    float LifeTimeSeconds = 1;
    float ColorFadeSeconds = 1;

    // Filled by WhenCreated and left out of FIELDS, since it is found from GarlandObjects.
    std::vector<engine::Ref<engine::SpriteRenderer>> SpriteRenderers;
};

// Lights one group after the other, round and round.
class GarlandAnimation : public engine::Component {
    REFLECTED(engine::Component)
    float maxAlpha = 1;
    float minAlpha = 0;
    // Has the same name as its type, which is why the type is written core::GarlandData.
    std::vector<core::GarlandData> GarlandData;

    void WhenCreated() override;
    void WhenEnabled() override;
    void WhenDisabled() override;

private:
    engine::Routine Shine();
    void FadeGroup(std::size_t group, float alpha, float seconds);

    engine::RoutineHandle shining;
    std::vector<engine::Tween> fades;
};

FIELDS(GarlandData, GarlandObjects, ColorShowSeconds, LifeTimeSeconds, ColorFadeSeconds)
FIELDS(GarlandAnimation, maxAlpha, minAlpha, GarlandData)

void GarlandAnimation::WhenCreated() {
    for (core::GarlandData& group : GarlandData) {
        for (engine::SceneObject* object : group.GarlandObjects) {
            for (auto* sprite :
                 object->FindAll<engine::SpriteRenderer>(engine::Inactive::Include)) {
                group.SpriteRenderers.emplace_back(sprite);
            }
        }
    }
}

void GarlandAnimation::WhenEnabled() {
    for (std::size_t group = 0; group < GarlandData.size(); ++group) {
        FadeGroup(group, 0, 0);
    }
    // Shine reads the first group at once and divides by their number, so it mustn't start without
    // any.
    if (!GarlandData.empty()) {
        shining = Shine().Start();
    }
}

void GarlandAnimation::WhenDisabled() {
    shining.Stop();
    for (engine::Tween& fade : fades) {
        fade.Kill();
    }
}

engine::Routine GarlandAnimation::Shine() {
    for (std::size_t group = 0;; group = (group + 1) % GarlandData.size()) {
        core::GarlandData& lights = GarlandData[group];
        FadeGroup(group, maxAlpha, lights.ColorShowSeconds);
        // Covers the fade in as well as the hold. With the defaults that is 2 seconds, and 1 more
        // for the fade out: two groups take 6 seconds a round.
        co_await engine::Seconds(lights.ColorShowSeconds + lights.LifeTimeSeconds);
        FadeGroup(group, minAlpha, lights.ColorFadeSeconds);
        co_await engine::Seconds(lights.ColorFadeSeconds);
    }
}

void GarlandAnimation::FadeGroup(std::size_t group, float alpha, float seconds) {
    // Shine waits out each fade before it asks for the next, so the tweens dropped here have had
    // their time.
    fades.clear();
    for (engine::SpriteRenderer* sprite : GarlandData[group].SpriteRenderers) {
        // The sprite may have gone since WhenCreated found it.
        if (!sprite) {
            continue;
        }
        if (seconds > 0) {
            fades.push_back(engine::Tween::Fade(sprite, alpha, seconds));
        } else {
            sprite->colour.a = alpha;
        }
    }
}

}  // namespace core
