#pragma once

#include <string_view>

#include "engine/scene/SceneObject.h"

namespace match3 {

// What the rules ask to be seen and heard. With nobody who shows it, only the time passes that it
// takes: the lengths stand in content/match3/settings/ClipLengths.asset, so a level plays the same
// drawn or not, and however its pictures change.
//
//     Show::Sound("ChipCrush");
//     Show::Effect("CrushChipRed", place);
//     co_await engine::Seconds(Show::Clip(*this, "GrassFadeOut"));
class Show {
public:
    static void Sound(std::string_view name, float delay = 0);

    // A short effect at a place of the world; it goes by itself.
    static void Effect(std::string_view name, engine::Vec3 place, float angle = 0);

    // Between two things, until one of them is gone.
    static void Lightning(const engine::Component& from, const engine::Component& to);

    // A clip of a thing on the board: one of its kind's own, like "Idle", "Destroy" or "BumpDown",
    // or one that many share. Answers how long it takes, in seconds.
    enum class When { Now, Next };  // Next: when the one at hand is over
    static float Clip(const engine::Component& who, std::string_view name, When when = When::Now);
    static void StopClips(const engine::Component& who);

    // What the eye sees of a thing flies so, while the thing itself stays where the rules have it.
    static void FlyInto(const engine::Component& who, engine::Vec3 place, float seconds);

    // An effect flies over the board, to a goal or to the energy bar, and is gone there.
    static void Fly(std::string_view name, engine::Vec3 from, engine::Vec3 to, float seconds);

    static bool IsDrawn() { return current != nullptr; }

    virtual ~Show();

protected:
    // From now on this one shows it all.
    void Begin() { current = this; }

    virtual void ShowSound(std::string_view name, float delay) = 0;
    virtual void ShowEffect(std::string_view name, engine::Vec3 place, float angle) = 0;
    virtual void ShowLightning(const engine::Component& from, const engine::Component& to) = 0;
    virtual void ShowClip(const engine::Component& who, std::string_view name, When when) = 0;
    virtual void ShowStop(const engine::Component& who) = 0;
    virtual void ShowFlight(const engine::Component& who, engine::Vec3 place, float seconds) = 0;
    virtual void ShowFly(std::string_view name, engine::Vec3 from, engine::Vec3 to,
                         float seconds) = 0;

private:
    static inline Show* current = nullptr;
};

}  // namespace match3
