#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "engine/motion/Curve.h"
#include "engine/motion/Sequence.h"
#include "engine/scene/Routine.h"
#include "match3/board/BusyCounter.h"
#include "match3/board/Side.h"

namespace match3 {

class Chip;
class Slot;

// The player's moves, and the other great motions of the board. Swaps.cpp has the moves,
// Collapse.cpp the pieces that become a bomb.
class AnimationAssistant : public engine::Component {
    REFLECTED(engine::Component)

    static AnimationAssistant& Main() { return *main; }

    float swapDuration = 0.1f;  // seconds, there and back again
    bool forceSwap = false;     // every swap counts
    // While a tutorial teaches a swap it lets no other begin.
    std::function<bool(Chip& swapped, Chip& target)> SwapChecker;

    // The player moves a piece that way: it changes places with its neighbour, goes into an empty
    // cell, or only nods. It costs a move when something comes of it.
    void SwapChipTo(Chip& chip, Side side);
    // Besides those that are on their way already.
    bool HasMoveLeft() const;
    void SwapChipsHandler(Chip& swapped, Chip& target, Side side);
    void SwapChipsHandler(Chip& swapped, Slot& target, Side side);
    void FakeSwapHandler(Chip& chip, Side side);
    // At once, for shuffles.
    static void SwapTwoItemNow(Chip* a, Chip* b);

    // The clips of a piece that goes that way, of the one that comes back, and of a refusal.
    static std::string_view GetSwapAnimation(Side side);
    static std::string_view GetSwapAnimationOposite(Side side);
    static std::string_view GetFakeSwapAnimation(Side side);

    // Pieces fly together and become a bomb. `all` are those of the whole match.
    void CollapseChipsToBomb(int radius, Cell powerup, const std::vector<Chip*>& chips,
                             const std::vector<Chip*>& all);

    // --- flights over the board. They only show: how long one takes is drawn from Flights().

    engine::Curve collectChipFlyCurve;
    engine::Curve rainbowXFlyCurve;
    engine::Curve rainbowYFlyCurve;

    struct FlightStyle {
        engine::Vec3 punch;  // first it is pushed so far
        float rotate = 0;
        float startScale = 0;  // 0: as it is
        float upScale = 1;
        float endScale = 1;
        bool fade = false;
        float speed = 8;  // units of the world in a second
    };
    engine::Sequence CollectElemFlyTo(engine::SceneObject& element, engine::Vec3 place,
                                      const FlightStyle& flight);
    engine::Sequence CollectCoinFlyTo(engine::SceneObject& coin, engine::Vec3 place,
                                      engine::Vec3 punch, float speed);
    // Answers how long it takes.
    enum class Way { Straight, Curved };
    float NewRainbowFlyTo(engine::SceneObject& element, engine::Vec3 place, float startScale,
                          float endScale, float flySpeed, Way way);

    // Pushes the pieces away from a place.
    void Explode(engine::Vec3 centre, float radius, float force, float delay);

    void WhenCreated() override { main = this; }

private:
    engine::Routine SwapRoutine(engine::Ref<Chip> swapped, engine::Ref<Slot> goal, Side side);
    engine::Routine Slide(engine::Ref<Chip> there, engine::Ref<Chip> back, engine::Vec3 from,
                          engine::Vec3 to);
    engine::Routine CollapseChipsToBombRoutine(int radius, Cell powerup,
                                               std::vector<engine::Ref<Chip>> chips,
                                               std::vector<engine::Ref<Slot>> slots);

    static inline engine::Ref<AnimationAssistant> main;
    BusyCounter movesInFlight{"moves"};
};

}  // namespace match3
