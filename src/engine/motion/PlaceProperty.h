#pragma once

#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace engine {

// One way in which an object stands in the world, for whatever moves it.
struct PlaceProperty {
    Vec3 (*get)(const SceneObject& object);
    void (*set)(SceneObject& object, Vec3 value);

    // From the parent; an element of the interface is moved against its anchors.
    static const PlaceProperty Position;
    static const PlaceProperty WorldPosition;
    static const PlaceProperty Angles;
    static const PlaceProperty Scale;
};

inline constexpr PlaceProperty PlaceProperty::Position{
    [](const SceneObject& object) {
        const RectTransform* rect = object.Rect();
        return rect ? Vec3(rect->AnchoredPosition()) : object.Position();
    },
    [](SceneObject& object, Vec3 place) {
        RectTransform* rect = object.Rect();
        rect ? rect->SetAnchoredPosition(place.Flat()) : object.SetPosition(place);
    }};

inline constexpr PlaceProperty PlaceProperty::WorldPosition{
    [](const SceneObject& object) { return object.WorldPosition(); },
    [](SceneObject& object, Vec3 place) { object.SetWorldPosition(place); }};

inline constexpr PlaceProperty PlaceProperty::Angles{
    [](const SceneObject& object) { return object.Angles(); },
    [](SceneObject& object, Vec3 angles) { object.SetAngles(angles); }};

inline constexpr PlaceProperty PlaceProperty::Scale{
    [](const SceneObject& object) { return object.Scale(); },
    [](SceneObject& object, Vec3 scale) { object.SetScale(scale); }};

}  // namespace engine
