/*
 * Gives input tests a world with one canvas, ways to put rectangles or ready-made parts on it, and
 * gestures to touch them with. Each press, move or release is passed to the static Input and
 * followed by one step of the world, so its effects can be checked as soon as the call returns.
 */
#pragma once

#include <string>

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

namespace engine {

// A screen of plain rectangles, and a hand that touches them.
class Hand {
public:
    // Has to stay above the canvas, which is created in it while the members are initialised in
    // order.
    World world;
    SceneObject& canvas = world.Create("canvas");

    Hand() {
        Content::AddBundle(Content::DefaultRoot() / "shared");
        Pictures::AddFolder(Content::DefaultRoot() / "shared/art/ui");
        canvas.Add<Canvas>();
    }

    // Its place counts from the lower left corner of its parent.
    SceneObject& Area(std::string name, Rect place, SceneObject* parent = nullptr) {
        SceneObject& object = world.Create(std::move(name), parent ? parent : &canvas);
        RectTransform& rect = object.GetOrAdd<RectTransform>();
        // With anchors and pivot in the lower left corner, the position is that of the rectangle's
        // own corner, and the size delta is its full size instead of an addition to the parent's.
        rect.SetAnchors({0, 0}, {0, 0});
        rect.SetPivot({0, 0});
        rect.SetAnchoredPosition(place.Min());
        rect.SetSizeDelta(place.Size());
        object.Add<Image>();
        return object;
    }

    // One of the game's parts, with its lower left corner there.
    SceneObject& Part(const std::string& name, Vec2 place) {
        SceneObject& object = Assets::Get<Template>("parts/" + name)->Make(&canvas);
        Vec2 corner = object.Rect()->WorldCorners()[0].Flat();
        // Shifts the part by what its corner is off: from a corner at 30 20 to a place at 100 100
        // it moves by 70 80, wherever its pivot lies.
        object.SetWorldPosition(object.WorldPosition() + place - corner);
        return object;
    }

    void Press(Vec2 place, int pointer = Pointer::Mouse) {
        Input::Press(place, pointer);
        world.Step();
    }
    void Move(Vec2 place, int pointer = Pointer::Mouse) {
        Input::Move(place, pointer);
        world.Step();
    }
    void Release(Vec2 place, int pointer = Pointer::Mouse) {
        Input::Release(place, pointer);
        world.Step();
    }
    void Tap(Vec2 place, int pointer = Pointer::Mouse) {
        Press(place, pointer);
        Release(place, pointer);
    }
    // Takes steps + 2 steps of the world, 12 by default. The last move already reaches the end, so
    // the release adds no movement. With 0 steps there is no move at all, just a release
    // elsewhere.
    void Drag(Vec2 from, Vec2 to, int steps = 10) {
        Press(from);
        for (int i = 1; i <= steps; ++i) {
            Move(Mix(from, to, static_cast<float>(i) / steps));
        }
        Release(to);
    }
};

}  // namespace engine
