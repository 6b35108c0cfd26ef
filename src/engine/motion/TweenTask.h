#pragma once

#include <algorithm>
#include <array>
#include <concepts>
#include <cstdint>
#include <functional>
#include <string>

#include "engine/base/Event.h"
#include "engine/base/Maths.h"
#include "engine/base/Ref.h"
#include "engine/base/Vector.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Ease.h"

namespace engine {

class SceneObject;

enum class Loop { Restart, BackAndForth };
enum class Callbacks { Run, Skip };

// Whatever a tween can change: one to four numbers.
struct TweenValue {
    std::array<double, 4> numbers;

    TweenValue(double x = 0, double y = 0, double z = 0, double w = 0) : numbers{x, y, z, w} {}
    TweenValue(Vec2 v) : TweenValue(v.x, v.y) {}
    TweenValue(Vec3 v) : TweenValue(v.x, v.y, v.z) {}
    TweenValue(Colour c) : TweenValue(c.r, c.g, c.b, c.a) {}

    template <class T>
    T As() const {
        if constexpr (std::same_as<T, TweenValue>) {
            return *this;
        } else if constexpr (std::integral<T>) {
            return static_cast<T>(RoundHalfEven(numbers[0]));
        } else if constexpr (std::floating_point<T>) {
            return static_cast<T>(numbers[0]);
        } else {
            auto [x, y, z, w] = numbers;
            return AsFloats(static_cast<T*>(nullptr), float(x), float(y), float(z), float(w));
        }
    }

    friend TweenValue operator+(TweenValue a, const TweenValue& b) {
        std::ranges::transform(a.numbers, b.numbers, a.numbers.begin(), std::plus());
        return a;
    }
    friend TweenValue operator-(TweenValue a, const TweenValue& b) {
        std::ranges::transform(a.numbers, b.numbers, a.numbers.begin(), std::minus());
        return a;
    }
    friend TweenValue operator*(TweenValue a, double f) {
        for (double& number : a.numbers) {
            number *= f;
        }
        return a;
    }

private:
    static Vec2 AsFloats(Vec2*, float x, float y, float, float) { return {x, y}; }
    static Vec3 AsFloats(Vec3*, float x, float y, float z, float) { return {x, y, z}; }
    static Colour AsFloats(Colour*, float x, float y, float z, float w) { return {x, y, z, w}; }
};

// What a tween has to do and how far it is; everybody else holds the handle, Tween. Times are
// counted in steps of the game, which may have parts: so whole steps stay exact.
class TweenTask {
public:
    virtual ~TweenTask() = default;

    // On to that time since its start, or back.
    void GoTo(double time, Callbacks callbacks = Callbacks::Run);
    void Complete(Callbacks callbacks);
    // All as it was before it started.
    virtual void Rewind();
    // Over for good, wherever it is. The end of its target does the same.
    void Kill();
    bool IsDead() const { return hasTarget && !target; }

    // An endless one that must end after all does so after the round at hand, and if it goes back
    // and forth, where it began.
    int RoundsToEnd() const;
    bool IsOver() const { return now == End(); }
    double End() const;
    double Part() const;  // of all its rounds

    void SetDelay(double steps);  // if it moves already, from its next start on

    static double StepsIn(double seconds);

    Ref<Referable> target;
    bool hasTarget = false;
    // By which others find it.
    std::string id;
    Ref<SceneObject> belongsTo;

    double length = 0;  // of one round
    int rounds = 1;     // below 0: endless
    Loop loop = Loop::Restart;
    bool realTime = false;

    Event<> started;
    Event<float> stepped;
    Event<> completed;

    // For the one who runs it.
    std::int64_t run = 0;  // a number for each start; 0 while it stands still
    double elapsed = 0;

protected:
    // The time is that in the round, of which the first is 0.
    virtual void Place(int round, double time, Callbacks callbacks) = 0;
    virtual void Begin() {}

    bool begun = false;  // once it has been, it knows where it started from

private:
    static constexpr double Before = -1;

    void Move(Callbacks callbacks);

    double delay = 0;
    double nextDelay = 0;
    double now = Before;
    bool moving = false;  // its delay is over
};

// One value on its way.
class ValueTask : public TweenTask {
public:
    void StartFrom(const TweenValue& value);
    void Rewind() override;

    std::function<TweenValue()> get;
    std::function<void(const TweenValue&)> set;
    TweenValue to;
    Ease ease = Ease::Unset;
    Curve curve;
    bool relative = false;
    bool snapping = false;      // to whole numbers
    bool shortestTurn = false;  // they are angles

protected:
    void Begin() override;
    void Place(int round, double time, Callbacks callbacks) override;

private:
    TweenValue from;
    TweenValue way;
    bool fromGiven = false;
};

}  // namespace engine
