#include "ui/widgets/UIProgressLine.h"

#include "core/util/InstantiateExtension.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"

namespace ui {

using engine::Ref;
using engine::SceneObject;

FIELDS(UIProgressLine, layout, element, useGradient, keyColor, key2Color)

void UIProgressLine::SetData(int newMaxValue, int newNeedValue, int newOldValue,
                             bool newNeedAnimation, bool) {
    maxValue = newMaxValue;
    needValue = newNeedValue;
    oldValue = newOldValue;
    needAnimation = newNeedAnimation;
    InstantiateElements();
    if (needAnimation && oldValue < needValue) {
        constexpr float UntilSeen = 0.6f;
        needValue = oldValue;
        core::InvokeHelper::Invoke(engine::IfAlive(this, &UIProgressLine::Reach), newNeedValue,
                                   UntilSeen);
    }
    Reach(needValue);
}

void UIProgressLine::Reach(int value) {
    needValue = value;
    SetElementsState();
    SetLineRendererGradient();
}

int UIProgressLine::State(int value, int needValue) {
    return value < needValue ? 2 : value == needValue ? 1 : 0;
}

void UIProgressLine::InstantiateElements() {
    while (std::ssize(elements) < maxValue - 1) {
        elements.push_back(&core::InstantiateExtension::InstantiateClone(
            *element, layout->Object(), core::Sibling::SetAsLastSibling, core::CopyIs::On));
    }
}

void UIProgressLine::SetElementsState() {
    std::vector<Ref<SceneObject>> objects;
    for (int i = 0; i < std::ssize(elements); ++i) {
        elements[i]->SetState(State(i, needValue), i + 1);
        objects.push_back(&elements[i]->Object());
    }
    layout->SetChildrens(std::move(objects));
}

void UIProgressLine::SetLineRendererGradient() {
    if (!useGradient) {
        return;
    }
    float reached = PartOf(maxValue - 2, needValue);
    layout->lineRenderer->gradient = {
        .colours = {{0, keyColor}, {reached, keyColor}, {1, key2Color}},
        .alphas = {{0, keyColor.a}, {reached, keyColor.a}, {1, key2Color.a}}};
}

}  // namespace ui
