#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/input/Grip.h"
#include "engine/input/Keys.h"
#include "engine/input/Pointer.h"
#include "engine/scene/Component.h"

namespace engine {

class World;

// What a person does with fingers, mouse and keys. It makes itself when it is first used.
class Input : public Component {
    REFLECTED(Component)
    static constexpr StepMoment Moment = StepMoment::Input;

    // --- Told from outside, by a window, a script or a test: it happens in the next step. A
    // release that would undo a press of that same step waits for the one after, and so does all
    // that follows it.

    static void Press(Vec2 place, int pointer = Pointer::Mouse);
    static void Move(Vec2 place, int pointer = Pointer::Mouse);
    static void Release(Vec2 place, int pointer = Pointer::Mouse);
    static void TurnWheel(Vec2 turned);     // in notches
    static void PressKey(std::string key);  // "A", "Escape", "Left Shift"; again while it is held
    static void ReleaseKey(std::string key);
    static void Type(std::string text);
    // How much of the screen the on-screen keyboard covers, in pixels.
    static void SetKeyboardHeight(float height);

    // --- How it is in this step.

    static const Pointer& Main();                  // the first finger, or without one the mouse
    static const std::vector<Pointer>& Fingers();  // also those that went up in this step
    static bool IsKeyHeld(std::string_view key);
    static bool IsKeyPressed(std::string_view key);  // it went down in this step
    static bool IsAnythingPressed();                 // a key, a finger or the mouse did
    static Vec2 WheelTurned();                       // in notches
    static float KeyboardHeight();
    static bool HasScreenKeyboard();  // one has been seen

    // Off: only one finger at a time counts.
    static void SetMultiTouch(bool on);

    // --- Who gets what is typed; null: nobody.

    static TakesKeys* Focus();
    static void SetFocus(TakesKeys* taker);

    // --- Who gets the back key: whoever asked for it last is the first to be asked.

    static void WantBackKey(TakesBackKey& taker);
    static void LeaveBackKey(TakesBackKey& taker);

    void WhenStarted() override { EachStep(); }
    void EachStep() override;
    // The release of what is held now may happen where nobody tells of it.
    void WhenFocused(bool focused) override;
    void WhenPaused(bool paused) override { WhenFocused(!paused); }

private:
    struct Change {
        enum class Kind { Press, Move, Release, Wheel, KeyDown, KeyUp, Type, LetGo };

        Kind kind;
        Vec2 place{};
        int pointer = Pointer::Mouse;
        std::string text{};
    };

    static Input* Existing();
    static Input& Current();
    static void Queue(Change change) { Current().queue.push_back(std::move(change)); }

    void BeginStep();
    bool CanHappen(const Change& change) const;
    void Happen(const Change& change);
    void HappenTo(Pointer& pointer, const Change& change);
    void PressKeyNow(const std::string& key);
    void AskForBackKey();
    void LetGo();
    // Null for a finger that isn't on the screen.
    Pointer* Find(int id);
    template <class Visit>
    void EachPointer(Visit visit);

    World* world = nullptr;
    std::vector<Change> queue;
    Pointer mouse;
    std::vector<Pointer> fingers;
    std::map<int, Grip> grips;
    std::vector<std::string> heldKeys;
    std::vector<std::string> changedKeys;  // in this step
    Vec2 wheelTurned;                      // in this step
    float keyboardHeight = 0;
    bool isIdle = false;  // nothing is held, and nothing has changed in this step
    bool hasScreenKeyboard = false;
    bool multiTouch = true;
    Ref<TakesKeys> focus;
    std::vector<Ref<TakesBackKey>> backKey;  // the last one comes first
};

}  // namespace engine
