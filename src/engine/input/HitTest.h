#pragma once

#include <string>

#include "engine/base/Vector.h"

namespace engine {

class RectTransform;
class SceneObject;

// What lies under a place on the screen, from the front to the back: first the graphics of all
// canvases, then the touch targets that a camera sees. Null where there is nothing to touch.
SceneObject* ObjectAt(Vec2 place);
SceneObject* InterfaceAt(Vec2 place);  // on canvases alone

// Why a person can't press an element of a canvas at its middle: because something else lies there,
// also a picture that fills the screen and lets touches through. Empty when nothing hinders.
std::string WhatHinders(const SceneObject& element);

bool IsOnScreen(const RectTransform& element);  // its middle, whatever lies over it

// The middle of an element on the screen, and a place on the screen in an element's own units.
Vec2 PlaceOnScreen(const RectTransform& element);
Vec2 PlaceOn(const RectTransform& element, Vec2 screenPlace);

}  // namespace engine
