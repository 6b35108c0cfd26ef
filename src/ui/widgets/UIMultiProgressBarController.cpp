#include "ui/widgets/UIMultiProgressBarController.h"

#include "core/util/InstantiateExtension.h"

namespace ui {

using engine::Ref;

FIELDS(UIMultiProgressBarController, startPart, middlePart, endPart, anotherBar)

void UIMultiProgressBarController::Init(std::vector<int> points, int value) {
    setDataRoutine.Stop();
    _points = std::move(points);
    GenerateParts();
    InitParts(value);
    isInited = true;
}

void UIMultiProgressBarController::GenerateParts() {
    for (Ref<UIProgressBarWithEndPart>& part : parts) {
        part->Object().Destroy();
    }
    parts.clear();
    float place = 0;
    for (std::size_t i = 0; i < _points.size(); ++i) {
        bool last = i + 1 == _points.size();
        UIProgressBarWithEndPart& original = i == 0 ? *startPart : last ? *endPart : *middlePart;
        UIProgressBarWithEndPart& part = core::InstantiateExtension::InstantiateClone(
            original, Object(), core::Sibling::SetAsLastSibling, core::CopyIs::On);
        part.Object().SetPosition({place, 0});
        place += part.Width();
        parts.push_back(&part);
    }
}

void UIMultiProgressBarController::InitParts(int needValue) {
    for (std::size_t i = 0; i < parts.size(); ++i) {
        parts[i]->Init(i == 0 ? 0 : _points[i - 1], _points[i], needValue);
    }
}

void UIMultiProgressBarController::SetData(int maxValue, int needValue, int oldValue,
                                           bool needAnimation, bool isFull) {
    setDataRoutine.Stop();
    setDataRoutine = SetDataRoutine(needValue).Start();
    if (anotherBar) {
        anotherBar->SetData(maxValue, needValue, oldValue, needAnimation, isFull);
    }
}

// Stays at the first stretch that isn't full.
engine::Routine UIMultiProgressBarController::SetDataRoutine(int value) {
    for (std::size_t i = 0; i < parts.size(); ++i) {
        parts[i]->SetData(0, value, 0, true, false);
        while (!parts[i]->IsChecked()) {
            co_await engine::NextStep();
        }
    }
}

}  // namespace ui
