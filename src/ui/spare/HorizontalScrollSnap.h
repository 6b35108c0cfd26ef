#pragma once

#include <vector>

#include "engine/canvas/ScrollView.h"
#include "engine/scene/Routine.h"

namespace ui {

// Lets a scroll view rest only where an item begins. It lies on the same object; the content's row
// is a UIHorizontalGridLayout, and the first item is in view when the content is at 0.
class HorizontalScrollSnap : public engine::Component, public engine::TakesDrag {
    REFLECTED(engine::Component)

    float speed = 7.5f;  // the part of the way that it goes in a second
    float maxScrollVelocity = 50;
    float minDistToSetValue = 1;  // so near, an item counts as the one in view
    engine::Ref<engine::SceneObject> content;

    engine::Event<> OnValueChanged;  // another item is in view

    // Once the items are there.
    void Init(int startItem);
    void SetPosition(int item);
    void NextItem() { Step(1); }
    void PreviousItem() { Step(-1); }
    int CurrentItem() const { return currentPosition; }
    int GetNearTarget(float x) const;

    void EachStep() override;
    void WhenDragBegins(const engine::Pointer& pointer) override;
    void WhenDragEnds(const engine::Pointer& pointer) override;

private:
    void Step(int items);
    engine::Routine SnapWhenSlow();

    std::vector<float> positions;  // of the content, for each item
    int currentPosition = 0;
    int targetPosition = 0;
    bool isLerp = false;  // it glides there
    engine::RoutineHandle checkDragEnd;
};

}  // namespace ui
