#pragma once

#include "engine/scene/SceneObject.h"

namespace park {

// The small things of which a look is made, each with its own time to appear.
struct BuildingChildItems {
    struct ChildItem {
        REFLECTED()
        engine::Ref<engine::SceneObject> child;
        float duration = 0.2f;
        float delayDuration = 0;

        void SetActive(bool active) const {
            if (child) {
                child->SetActive(active);
            }
        }

    protected:
        // The step that just ended, `delta` long, was one in which it moves.
        bool Moves(float time, float delta) const {
            return child && delayDuration <= time && time <= delayDuration + duration + delta;
        }
    };

    struct ChildMoveItem : ChildItem {
        REFLECTED(ChildItem)
        float maxDistanceDelta = 0.015f;  // so near it is there
        engine::Vec3 startPosition;
        engine::Vec3 endPosition;

        void Move(float time, float delta, bool activate) const;
        void SetStart() const { Put(startPosition); }
        void SetEnd() const { Put(endPosition); }

    private:
        void Put(engine::Vec3 place) const;
    };

    struct ChildScaleItem : ChildItem {
        REFLECTED(ChildItem)
        float maxScaleDelta = 0.15f;
        engine::Vec3 startScale;
        engine::Vec3 endScale{1, 1, 1};

        void Scale(float time, float delta, bool activate) const;
        void SetStart() const { Put(startScale); }
        void SetEnd() const { Put(endScale); }

    private:
        void Put(engine::Vec3 scale) const;
    };
};

}  // namespace park
