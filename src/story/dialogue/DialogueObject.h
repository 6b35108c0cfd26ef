#pragma once

#include <string>

#include "engine/canvas/Image.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Component.h"

namespace story {

// What a portrait does. Files keep the numbers.
enum class DialogueObjectActionType {
    Show,
    Hide,
    MakeActive,   // who speaks comes forward,
    MakePassive,  // who listens steps back
    ShowImmediately,
    HideImmediately,
    Destroy = 20
};

enum class DialogueGameObjectSpriteType { Default, BackSprite };

// Somebody's portrait in the dialogue window.
class BaseDialogueGameObject : public engine::Component {
    REFLECTED(engine::Component)

    std::string placement;  // its side; only one shows there at a time

    virtual void DoAction(DialogueObjectActionType type) = 0;
    virtual void ChangeCharacterImage(DialogueGameObjectSpriteType type,
                                      const std::string& picture) = 0;
    virtual bool IsActionPlaying() const = 0;
};

// "Nora-happy": whose portrait, and with which face.
using PortraitName = engine::Name<BaseDialogueGameObject>;
engine::Meaning FindNamed(BaseDialogueGameObject*, std::string_view name, std::string_view saidBy);

// A person with a face that changes: "Nora-happy" is the picture nora with the face nora-happy.
class TweenDialogueGameObject : public BaseDialogueGameObject {
    REFLECTED(BaseDialogueGameObject)

    engine::Ref<engine::Image> body;
    engine::Ref<engine::Image> face;
    engine::Vec2 hiddenPosition;
    engine::Vec2 defaultPosition;
    engine::Vec2 activeDialoguePosition;
    engine::Vec2 passiveDialoguePosition;
    float showHideDuration = 0.3f;
    float activePassiveDuration = 0.2f;
    float activeScale = 1;
    float passiveScale = 0.92f;
    engine::Ease ease = engine::Ease::OutQuad;

    void DoAction(DialogueObjectActionType type) override;
    void ChangeCharacterImage(DialogueGameObjectSpriteType type,
                              const std::string& picture) override;
    bool IsActionPlaying() const override { return _lastTween.IsPlaying(); }

private:
    void Move(engine::Vec2 to, float seconds);
    void Scale(float to);

    engine::Tween _lastTween;
};

}  // namespace story
