#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/motion/Tween.h"
#include "ui/widgets/UIProgress.h"

namespace events {

// A jar with coins in it. Its label tells how many.
class UIJar : public ui::UIProgress {
    REFLECTED(ui::UIProgress)

    engine::Ref<engine::Image> coins;
    engine::Ref<engine::Label> sum;
    engine::Ref<engine::SceneObject> lid;  // its tween "jump": it jumps, and doesn't open
    float seconds = 1.2f;                  // in which more come in

    void SetData(int maxValue, int needValue, int oldValue, bool needAnimation,
                 bool isFull) override;

private:
    void Show(int maxValue, int value) const;

    engine::Tween counting;
};

}  // namespace events
