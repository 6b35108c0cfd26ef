/*
 * The values go unchanged to each progress in the list, in its order, and how they are shown is
 * left to each of them.
 */
#include "ui/widgets/UIProgress.h"

namespace ui {

// Several that show the same.
class UIProgressArray : public UIProgress {
    REFLECTED(UIProgress)
    engine::Refs<UIProgress> progresses;

    void SetData(int maxValue, int needValue, int oldValue, bool needAnimation,
                 bool isFull) override {
        for (auto& progress : progresses) {
            progress->SetData(maxValue, needValue, oldValue, needAnimation, isFull);
        }
    }
};

FIELDS(UIProgressArray, progresses)

}  // namespace ui
