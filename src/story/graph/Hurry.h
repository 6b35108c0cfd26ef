#pragma once

namespace story {

class ActionNode;

// A node that may end sooner than it would, in the same way: a walk becomes a run.
class CanHurry {
public:
    static constexpr float Seconds = 0.6f;  // it may still take

    virtual void Hurry() = 0;

protected:
    ~CanHurry() = default;
};

// The player taps though nobody speaks: what goes on in the scene ends soon.
void HurryScene();

// Whether the player watches it. Others play what people do by themselves.
bool IsInScene(const ActionNode& node);

}  // namespace story
