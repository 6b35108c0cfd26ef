/*
 * Hands the circles of its bounds to one SightOfCircles at the start and passes the answers on to
 * the bounds. A circle is known by its bound's index, so the list must keep its order and length
 * from then on.
 */
#include "engine/scene/SceneObject.h"
#include "park/culling/CullingBound.h"

namespace park {

// Tells some places whether they are seen, each by itself.
class SceneCullingGroupController : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Camera> targetCamera;
    engine::Refs<CullingBound> bounds;

    void WhenStarted() override {
        // Empty entries go before the circles are made, so that both lists have the same indexes.
        std::erase(bounds, nullptr);
        std::vector<Circle> circles;
        for (engine::Ref<CullingBound>& bound : bounds) {
            circles.push_back(bound->GetCircle());
        }
        sight = SightOfCircles(targetCamera, circles);
        for (std::size_t i = 0; i < bounds.size(); ++i) {
            bounds[i]->SetActive(sight.Sees(static_cast<int>(i)));
        }
    }
    void EachLateStep() override {
        sight.Look([this](int index, bool isSeen) {
            // A bound that has gone since leaves its slot empty, and the others keep their
            // indexes.
            if (CullingBound* bound = bounds[index]) {
                bound->SetActive(isSeen);
            }
        });
    }
    void WhenDestroyed() override {
        for (engine::Ref<CullingBound>& bound : bounds) {
            bound->SetActive(true);
        }
    }

private:
    SightOfCircles sight;
};

FIELDS(SceneCullingGroupController, targetCamera, bounds)

}  // namespace park
