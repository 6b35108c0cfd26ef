/*
 * Collects what is told of fingers, mouse and keys in a queue and lets it happen in order, step by
 * step. A step first clears what was new in the last one, then takes changes from the queue until
 * one would hide an earlier change of the same step; the rest waits. Each pointer has a grip that
 * calls the objects, while keys and text go to whoever has the focus. Handlers may queue more or
 * move the focus while this goes on.
 */
#include "engine/input/Input.h"

#include <algorithm>

#include "engine/base/FindIn.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace engine {

FIELDS(Input)

namespace {

// Both are parts of components.
template <class Taker>
void Ask(Taker& taker, const std::function<void()>& call) {
    Guard(dynamic_cast<Component&>(taker), "input", call);
}

bool IsAmong(const std::vector<std::string>& keys, std::string_view key) {
    return std::ranges::find(keys, key) != keys.end();
}

}  // namespace

Input* Input::Existing() {
    // Kept between calls, and looked up again once it is gone or another world is current. None is
    // made here, so Focus and LeaveBackKey leave a world without input as it is.
    static Ref<Input> last;
    World& world = World::Current();
    if (!last || last->world != &world) {
        std::vector<Input*> all = world.All<Input>();
        last = all.empty() ? nullptr : all.front();
    }
    return last;
}

Input& Input::Current() {
    Input* input = Existing();
    if (!input) {
        World& world = World::Current();
        SceneObject& object = world.Create("input");
        // Held keys, fingers and the queue have to outlast a change of scene.
        world.KeepAcrossScenes(object);
        input = &object.Add<Input>();
        input->world = &world;
    }
    return *input;
}

// --- from outside

void Input::Press(Vec2 place, int pointer) {
    Queue({Change::Kind::Press, place, pointer});
}
void Input::Move(Vec2 place, int pointer) {
    Queue({Change::Kind::Move, place, pointer});
}
void Input::Release(Vec2 place, int pointer) {
    Queue({Change::Kind::Release, place, pointer});
}
void Input::TurnWheel(Vec2 turned) {
    Queue({Change::Kind::Wheel, turned});
}

void Input::PressKey(std::string key) {
    Queue({.kind = Change::Kind::KeyDown, .text = std::move(key)});
}
void Input::ReleaseKey(std::string key) {
    Queue({.kind = Change::Kind::KeyUp, .text = std::move(key)});
}
void Input::Type(std::string text) {
    Queue({.kind = Change::Kind::Type, .text = std::move(text)});
}

void Input::SetKeyboardHeight(float height) {
    Current().keyboardHeight = height;
    Current().hasScreenKeyboard |= height > 0;
}
void Input::SetMultiTouch(bool on) {
    Current().multiTouch = on;
}

void Input::WhenFocused(bool focused) {
    if (!focused) {
        // Queued like the rest, so that what was told before still happens first.
        Queue({Change::Kind::LetGo});
    }
}

// --- how it is

const Pointer& Input::Main() {
    Input& input = Current();
    return input.fingers.empty() ? input.mouse : input.fingers.front();
}

const std::vector<Pointer>& Input::Fingers() {
    return Current().fingers;
}

bool Input::IsKeyHeld(std::string_view key) {
    return IsAmong(Current().heldKeys, key);
}

bool Input::IsKeyPressed(std::string_view key) {
    // A key that went up is among the changed ones too, so it must also be held.
    return IsKeyHeld(key) && IsAmong(Current().changedKeys, key);
}

bool Input::IsAnythingPressed() {
    Input& input = Current();
    bool pressed = std::ranges::any_of(input.changedKeys, IsKeyHeld);
    input.EachPointer([&](Pointer& one) { pressed |= one.phase == Pointer::Phase::Pressed; });
    return pressed;
}

Vec2 Input::WheelTurned() {
    return Current().wheelTurned;
}

float Input::KeyboardHeight() {
    return Current().keyboardHeight;
}

bool Input::HasScreenKeyboard() {
    return Current().hasScreenKeyboard;
}

// --- step by step

template <class Visit>
void Input::EachPointer(Visit visit) {
    visit(mouse);
    std::ranges::for_each(fingers, visit);
}

void Input::EachStep() {
    if (isIdle && queue.empty()) {
        return;
    }
    BeginStep();
    // Emptied before anything happens, as handlers may queue more; that waits for the next step.
    std::vector<Change> changes = std::exchange(queue, {});
    auto next = changes.begin();
    while (next != changes.end() && CanHappen(*next)) {
        Happen(*next++);
    }
    // What had to wait goes before what handlers queued meanwhile, which keeps the order. After a
    // press and a release told together, only the release comes back here.
    queue.insert(queue.begin(), next, changes.end());
    // Moves have only changed the place so far; the grip hears of them here, as one move to where
    // the pointer is now.
    EachPointer([this](Pointer& pointer) { grips[pointer.id].Move(pointer); });
    // A finger or mouse that was just released keeps this false, so that one more step clears it
    // away.
    isIdle = fingers.empty() && mouse.phase == Pointer::Phase::Free && mouse.motion == Vec2() &&
             changedKeys.empty() && wheelTurned == Vec2();
}

void Input::BeginStep() {
    // Released fingers were left in for one step, so that others could see them go up. The mouse's
    // grip stays, as Find always knows the mouse.
    std::erase_if(fingers,
                  [](const Pointer& finger) { return finger.phase == Pointer::Phase::Released; });
    std::erase_if(grips, [this](const auto& grip) { return !Find(grip.first); });
    EachPointer([](Pointer& pointer) {
        pointer.motion = {};
        pointer.phase = pointer.IsDown() ? Pointer::Phase::Held : Pointer::Phase::Free;
    });
    changedKeys.clear();
    wheelTurned = {};
}

// Whoever looks once a step must see both a press and its release.
bool Input::CanHappen(const Change& change) const {
    auto changed = [](const Pointer& pointer) {
        return pointer.phase == Pointer::Phase::Pressed ||
               pointer.phase == Pointer::Phase::Released;
    };
    switch (change.kind) {
        case Change::Kind::Press:
        case Change::Kind::Release:
            if (change.pointer == Pointer::Mouse) {
                return !changed(mouse);
            }
            return std::ranges::none_of(fingers, [&](const Pointer& finger) {
                return finger.id == change.pointer && changed(finger);
            });
        case Change::Kind::LetGo:
            return !changed(mouse) && std::ranges::none_of(fingers, changed);
        case Change::Kind::KeyDown:
        case Change::Kind::KeyUp:
            return !IsAmong(changedKeys, change.text);
        default:
            return true;
    }
}

void Input::Happen(const Change& change) {
    switch (change.kind) {
        case Change::Kind::Press:
        case Change::Kind::Move:
        case Change::Kind::Release:
            // A finger turned away here stays unknown, so its moves and its release do nothing.
            if (change.kind == Change::Kind::Press && !Find(change.pointer) &&
                (multiTouch || fingers.empty())) {
                fingers.push_back({.id = change.pointer, .place = change.place});
            }
            if (Pointer* pointer = Find(change.pointer)) {
                HappenTo(*pointer, change);
            }
            return;
        case Change::Kind::Wheel:
            wheelTurned += change.place;
            return Grip::TurnWheel(mouse.place, change.place);
        case Change::Kind::KeyDown:
            return PressKeyNow(change.text);
        case Change::Kind::KeyUp:
            if (std::erase(heldKeys, change.text)) {
                changedKeys.push_back(change.text);
            }
            return;
        case Change::Kind::Type:
            if (TakesKeys* taker = focus) {
                Ask(*taker, [&] { taker->WhenTyped(change.text); });
            }
            return;
        case Change::Kind::LetGo:
            return LetGo();
    }
}

Pointer* Input::Find(int id) {
    if (id == Pointer::Mouse) {
        return &mouse;
    }
    return FindIn(fingers, id, &Pointer::id);
}

void Input::HappenTo(Pointer& pointer, const Change& change) {
    Grip& grip = grips[pointer.id];
    // Adds up over the step: from 10 to 14 and back to 11 makes 4 - 3 = 1. A press starts a new
    // pointer below, so the jump to its place doesn't count.
    pointer.motion += change.place - pointer.place;
    pointer.place = change.place;
    if (change.kind == Change::Kind::Press) {
        if (pointer.IsDown()) {  // its release was lost
            grip.Cancel(pointer);
        }
        pointer = {.id = pointer.id,
                   .phase = Pointer::Phase::Pressed,
                   .place = change.place,
                   .pressedPlace = change.place,
                   .pressedStep = Time::Step()};
        grip.Press(pointer);
    } else if (change.kind == Change::Kind::Release && pointer.IsDown()) {
        pointer.phase = Pointer::Phase::Released;
        grip.Release(pointer);
    }
}

void Input::LetGo() {
    EachPointer([this](Pointer& pointer) {
        if (pointer.IsDown()) {
            pointer.phase = Pointer::Phase::Released;
            // Cancel, not Release: letting go this way must not click.
            grips[pointer.id].Cancel(pointer);
        }
    });
    // Changed but no longer held is how a key that went up looks to whoever asks.
    changedKeys = std::exchange(heldKeys, {});
}

// --- keys

void Input::PressKeyNow(const std::string& key) {
    bool repeated = IsAmong(heldKeys, key);
    if (!repeated) {
        heldKeys.push_back(key);
        changedKeys.push_back(key);
    }
    // Whoever has the focus hears repeats too, and gets Escape itself. The back key is only asked
    // about without a focus and on the first press, so holding it doesn't go back twice.
    if (TakesKeys* taker = focus) {
        Ask(*taker, [&] { taker->WhenKeyPressed(key); });
    } else if (!repeated && (key == "Escape" || key == "AC Back")) {
        AskForBackKey();
    }
}

void Input::AskForBackKey() {
    // A copy, because a handler may join or leave while being asked. The first to take the key
    // ends the round.
    std::vector<Ref<TakesBackKey>> asked = backKey;
    bool taken = false;
    for (std::size_t i = asked.size(); i > 0 && !taken; --i) {
        if (TakesBackKey* taker = asked[i - 1]) {
            Ask(*taker, [&] { taken = taker->WhenBackKeyPressed(); });
        }
    }
}

void Input::WantBackKey(TakesBackKey& taker) {
    // Asking again moves the taker to the end, where it is asked first, instead of listing it
    // twice.
    LeaveBackKey(taker);
    Current().backKey.emplace_back(&taker);
}

void Input::LeaveBackKey(TakesBackKey& taker) {
    if (Input* input = Existing()) {
        std::erase_if(input->backKey, [&](auto& one) { return !one || one == &taker; });
    }
}

TakesKeys* Input::Focus() {
    Input* input = Existing();
    return input ? input->focus.Get() : nullptr;
}

void Input::SetFocus(TakesKeys* taker) {
    Input& input = Current();
    // One that declines counts as nobody, so whoever had the focus still loses it.
    if (taker && !taker->WantsKeys()) {
        taker = nullptr;
    }
    if (input.focus == taker) {
        return;
    }
    Ref<TakesKeys> before = std::move(input.focus);
    // Moved before the calls, so a handler that asks for the focus sees the new one.
    input.focus = taker;
    if (before) {
        Ask(*before, [&] { before->WhenFocusLost(); });
    }
    // WhenFocusLost may have set the focus elsewhere; then this taker must not hear that it gained
    // it.
    if (taker && input.focus == taker) {
        Ask(*taker, [&] { taker->WhenFocusGained(); });
    }
}

}  // namespace engine
