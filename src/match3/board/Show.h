#pragma once

#include <optional>
#include <string_view>

#include "core/types/BoosterType.h"
#include "engine/scene/Routine.h"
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

    // --- on the board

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

    // On a thing: the moves that a cap brings, or that are left to a bomb.
    static void Number(const engine::Component& who, int number);

    // All of it slides away; over when it is gone. The faster, the greater the speed.
    static engine::Routine HideBoard(float speed);

    // --- around the board

    // What the level has come to. Buttons, popups, music and tutorials follow it.
    enum class Turn {
        Begins,         // its board is built
        GoesOn,         // after moves or time had run out
        Won,            // nothing can be done any more
        PaysOut,        // what is left becomes coins ...
        PaidOut,        // ... and has
        Ends,           // its board is about to go
        Left,           // for the park
        ShuffleBegins,  // no move is left
        ShuffleEnds,
        BottleFull,     // its rainbow glows ...
        RainbowLeaves,  // ... flies to the board ...
        BottleAnew      // ... and the next one is there
    };
    static void Come(Turn turn);

    // LevelPanel has changed there. Goals have a number.
    enum class Part { Level, Moves, Time, Energy, Goal, NoGoals };
    static void Panel(Part part, int goal = 0);
    static void MoreMoves(int count);  // have come to it
    // Where it is drawn, in the world of the board: for what flies there. LevelPanel has the place
    // for the rules, which is the same on every screen.
    static engine::Vec3 PlaceOf(Part part, int goal = 0);

    // A booster that was chosen before the level waits for its place on the board, or no more.
    enum class Waits { No, Yes };
    static void Booster(core::BoosterType type, Waits waits);

    // Somebody is being taught on the board: nothing may change under his finger.
    static bool IsTeaching() { return current && current->Teaches(); }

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
    virtual void ShowNumber(const engine::Component& who, int number) = 0;
    virtual engine::Routine ShowBoardGone(float speed) = 0;

    virtual void Follow(Turn turn) = 0;
    virtual void ShowPanel(Part part, int goal) = 0;
    virtual void ShowMoreMoves(int count) = 0;
    virtual std::optional<engine::Vec3> SeenPlace(Part part, int goal) const = 0;
    virtual void ShowBooster(core::BoosterType type, Waits waits) = 0;
    virtual bool Teaches() const = 0;

private:
    static inline Show* current = nullptr;
};

}  // namespace match3
