#pragma once

#include "engine/motion/Ease.h"
#include "engine/scene/SceneObject.h"

namespace park {

// Where others ride: a seat, a hand, a basket.
class AttachManager : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<engine::SceneObject> points;

    // `speed` is how many seconds it takes; 0: at once. Places are those of the scene: in the
    // point's own measure, or in the world's.
    void Attach(int index, engine::SceneObject& target, engine::Vec3 localPosition, float speed,
                engine::Ease ease);
    void Detach(engine::SceneObject& target, engine::Vec3 worldPosition, float speed,
                engine::Ease ease);
};

// One such place by itself. Only what was taken up last can be put down.
class AttachPoint : public engine::Component {
    REFLECTED(engine::Component)

    int id = 0;
    engine::Ease ease = engine::Ease::Linear;

    void Attach(engine::SceneObject& target);
    void Detach(engine::SceneObject& target, engine::Vec3 position);

private:
    engine::Ref<engine::SceneObject> m_Target;
};

}  // namespace park
