#pragma once

#include "engine/base/Ref.h"
#include "engine/input/Pointer.h"
#include "engine/scene/SceneObject.h"

namespace engine {

// What one pointer has to do with the objects: which one it is over, has pressed, drags.
class Grip {
public:
    void Press(Pointer& pointer);
    void Move(Pointer& pointer);  // when it has moved since
    void Release(Pointer& pointer);
    // Lets go without a click.
    void Cancel(Pointer& pointer);

    static void TurnWheel(Vec2 place, Vec2 turned);

    // So far a pressed pointer must move before it drags, in pixels.
    static float DragDistance();

private:
    void Hover(SceneObject* taker, const Pointer& pointer);
    void BeginDrag(Pointer& pointer);
    void EndPress(const Pointer& pointer);

    Vec2 lastPlace;

    // Who takes a kind of call. Gone or switched off, they are simply not called any more.
    Ref<SceneObject> hovered;
    Ref<SceneObject> pressed;
    Ref<SceneObject> clicked;
    Ref<SceneObject> dragged;
    Ref<SceneObject> touched;  // what was under it when it went down
};

}  // namespace engine
