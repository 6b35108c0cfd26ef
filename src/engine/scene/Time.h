#pragma once

#include <cstdint>

namespace engine {

// Time is a step number. The whole simulation moves in steps of 1/60 s, so a level plays the same
// on every machine, drawn or not.
class Time {
public:
    static constexpr int StepsPerSecond = 60;
    static constexpr float StepSeconds = 1.f / StepsPerSecond;

    // The first step is 1.
    static std::int64_t Step() { return step; }

    // Game time in seconds, and how much of it this step brings: 1/60, or 0 while the game stands
    // still.
    static double Now() { return static_cast<double>(gameStep) / StepsPerSecond; }
    static std::int64_t GameStep() { return gameStep; }
    static float Delta() { return delta; }

    // The same without the time scale.
    static double RealNow() { return static_cast<double>(step) / StepsPerSecond; }
    static float RealDelta() { return StepSeconds; }

    // 0 stops game time. Below 1 only some steps bring game time, above 1 a drawn frame runs more
    // steps: a step is never longer or shorter than 1/60 s.
    static float Scale() { return scale; }
    static void SetScale(float scale);

    // How many steps pass until so many seconds are over: 0.1 s is 6. What must hold for more than
    // that takes one step more: 7.
    static std::int64_t StepsFor(double seconds);
    static std::int64_t StepsBeyond(double seconds);

private:
    friend class World;
    static void Reset();
    static void Advance();

    static inline std::int64_t step = 0;
    static inline std::int64_t gameStep = 0;
    static inline float delta = StepSeconds;
    static inline float scale = 1;
    static inline float owed = 0;  // game steps that a scale below 1 has gathered
};

}  // namespace engine
