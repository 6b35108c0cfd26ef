#include "engine/motion/Animator.h"
#include "story/dialogue/DialogueObject.h"

// Other portraits than those with a face that changes. A file portraits/NAME.scene has one of them.

namespace story {

// One that moves by itself. The name of a picture is what its animator is asked for: "Nora-wink".
class SkeletalDialogueGameObject : public TweenDialogueGameObject {
    REFLECTED(TweenDialogueGameObject)

    engine::Ref<engine::Animator> _controller;

    void ChangeCharacterImage(DialogueGameObjectSpriteType, const std::string& picture) override {
        if (!picture.empty()) {
            _controller->SetTrigger(picture);
        }
    }
};

// One with a second portrait behind it, which a scene changes alone: "spriteType BackSprite".
class MultiSpriteDialogueGameObject : public BaseDialogueGameObject {
    REFLECTED(BaseDialogueGameObject)

    engine::Ref<BaseDialogueGameObject> defaultDialougeGameObject;
    engine::Ref<BaseDialogueGameObject> backDialogueGameObject;

    void DoAction(DialogueObjectActionType type) override {
        if (type == DialogueObjectActionType::Destroy) {
            return Object().Destroy();
        }
        defaultDialougeGameObject->DoAction(type);
        backDialogueGameObject->DoAction(type);
    }

    void ChangeCharacterImage(DialogueGameObjectSpriteType type,
                              const std::string& picture) override {
        const bool isBack = type == DialogueGameObjectSpriteType::BackSprite;
        (isBack ? backDialogueGameObject : defaultDialougeGameObject)
            ->ChangeCharacterImage(type, picture);
    }

    bool IsActionPlaying() const override {
        return defaultDialougeGameObject->IsActionPlaying() ||
               backDialogueGameObject->IsActionPlaying();
    }
};

FIELDS(SkeletalDialogueGameObject, _controller)
FIELDS(MultiSpriteDialogueGameObject, defaultDialougeGameObject, backDialogueGameObject)

}  // namespace story
