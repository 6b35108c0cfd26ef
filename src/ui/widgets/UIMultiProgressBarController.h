#pragma once

#include <vector>

#include "engine/scene/Routine.h"
#include "ui/widgets/UIProgressBarWithEndPart.h"

namespace ui {

// A long bar in stretches, one up to each of several values. When there is more to show, one after
// the other fills.
class UIMultiProgressBarController : public UIProgress {
    REFLECTED(UIProgress)

    engine::Ref<UIProgressBarWithEndPart> startPart;   // copied for the first stretch,
    engine::Ref<UIProgressBarWithEndPart> middlePart;  // for those between,
    engine::Ref<UIProgressBarWithEndPart> endPart;     // and for the last one
    engine::Ref<UIProgress> anotherBar;                // shows the same; may be missing

    virtual void Init(std::vector<int> points, int value);
    bool IsInited() const { return isInited; }

    // Only `needValue` counts here.
    void SetData(int maxValue, int needValue, int oldValue, bool needAnimation,
                 bool isFull) override;

protected:
    virtual void GenerateParts();
    virtual void InitParts(int needValue);
    virtual engine::Routine SetDataRoutine(int value);

    std::vector<int> _points;
    std::vector<engine::Ref<UIProgressBarWithEndPart>> parts;

private:
    engine::RoutineHandle setDataRoutine;
    bool isInited = false;
};

}  // namespace ui
