#pragma once

#include <cstdint>
#include <optional>
#include <string>

#include "ui/animations/UIBaseWindowAnimation.h"
#include "ui/widgets/UIDialogueBubbleCharacterPoints.h"

namespace ui {

// Who speaks, as far as a bubble has to know.
struct BubbleSpeaker {
    engine::Ref<engine::SceneObject> character;
    engine::Vec3 dialogueOffset;  // from there to where his words begin, in the world
    bool mainCharacter = false;   // whose bubble stays on the screen
};

// What a character of the park says, over his head. Its object is off when it is free for the next.
class UIBubble : public UIMapAttachedElement {
    REFLECTED(UIMapAttachedElement)

    // On which side of the character it stands. Files keep the numbers.
    enum class ShowSide { Left, Right };

    engine::Ref<UIDialogueBubbleCharacterPoints> bubbleSpots;
    float distToSpots = 1;  // they show while the bubble is no further from its place, in pixels
    engine::Ref<UIBaseWindowAnimation> windowAnimation;  // may be missing
    float leftSideOffset = 6;                            // in the world
    bool staysOverMouth = false;  // also beyond the borders: three dots needn't be read

    // Throws when nobody speaks.
    virtual void Show(const BubbleSpeaker& speaker, const std::string& text, ShowSide side);
    virtual void SetData(const std::string&) {}
    // Whoever was asked goes before all who only talk to themselves.
    void GoFirst();
    void Hide();
    void HideImmediate();

    void WhenDisabled() override;
    void EachLateStep() override;

protected:
    // Of whoever speaks, in the pixels of the screen. He may stand beside it.
    std::optional<engine::Vec2> Mouth() const;

private:
    void Attach(const BubbleSpeaker& speaker, const std::string& text, ShowSide side);
    bool InterruptsSomebody() const;
    bool IsSpeakerSeen() const;
    void StepAside();

    bool closing = false;
    bool staysOnScreen = false;  // also when its speaker has left it
    float toMouth = 0;           // to the right, from where it stands
    std::int64_t turn = 0;       // in the order in which people may speak
};

}  // namespace ui
