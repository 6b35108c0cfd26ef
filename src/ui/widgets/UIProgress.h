#pragma once

#include "engine/scene/SceneObject.h"

namespace ui {

// Shows how far something has come. Whoever tells it doesn't know whether a bar, a ring or a row of
// stars answers.
class UIProgress : public engine::Component {
    REFLECTED(engine::Component)

    // `needValue` of `maxValue`; with an animation it comes from `oldValue`. Some show more when
    // all is full.
    virtual void SetData(int maxValue, int needValue, int oldValue, bool needAnimation,
                         bool isFull) = 0;

    // As it stands, at once.
    void ShowAt(int maxValue, int value, bool isFull = false) {
        SetData(maxValue, value, value, false, isFull);
    }

    // From where the player last saw it.
    void MoveTo(int maxValue, int value, int oldValue) {
        SetData(maxValue, value, oldValue, value != oldValue, false);
    }

protected:
    // From 0 to 1. Of nothing, everything is reached.
    static float PartOf(int maxValue, int value);
};

}  // namespace ui
