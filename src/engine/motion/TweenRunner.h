#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/motion/TweenTask.h"
#include "engine/scene/World.h"

namespace engine {

// Moves all tweens of a world, in the order in which they were started, so that of two which change
// the same thing the later one wins. It makes itself when the first tween starts.
class TweenRunner : public Component {
    REFLECTED(Component)

    static constexpr StepMoment Moment = StepMoment::Tweens;

    static TweenRunner& Current();

    // A tween moves for the first time in the step after its start.
    void Start(std::shared_ptr<TweenTask> task);

    // So that it can be found for as long as somebody holds it.
    void Remember(const std::shared_ptr<TweenTask>& task);
    std::vector<std::shared_ptr<TweenTask>> Find(const SceneObject* owner,
                                                 std::string_view id) const;

    void EachStep() override;

private:
    struct Running {
        std::shared_ptr<TweenTask> task;
        std::int64_t run = 0;
        std::int64_t since = 0;  // the step
    };

    std::vector<Running> running;
    std::vector<std::weak_ptr<TweenTask>> remembered;
    std::int64_t runs = 0;
    World* world = nullptr;
};

}  // namespace engine
