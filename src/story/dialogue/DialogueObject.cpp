#include "story/dialogue/DialogueObject.h"

#include "engine/base/Format.h"
#include "engine/base/Text.h"

namespace story {

using Action = DialogueObjectActionType;

NAMES(DialogueObjectActionType, Show, Hide, MakeActive, MakePassive, ShowImmediately,
      HideImmediately, Destroy)
NAMES(DialogueGameObjectSpriteType, Default, BackSprite)
FIELDS(BaseDialogueGameObject, placement)
FIELDS(TweenDialogueGameObject, body, face, hiddenPosition, defaultPosition, activeDialoguePosition,
       passiveDialoguePosition, showHideDuration, activePassiveDuration, activeScale, passiveScale,
       ease)

engine::Meaning FindNamed(BaseDialogueGameObject*, std::string_view name, std::string_view) {
    const std::string picture = engine::Lower(std::string(name));
    const bool isKnown = !engine::PictureName::Find(picture, "story").name.empty();
    return {std::string(name), isKnown ? "" : engine::Format("there is no portrait {0}", name)};
}

void TweenDialogueGameObject::DoAction(Action type) {
    switch (type) {
        case Action::Show:
            Object().SetScale({1, 1, 1});
            Object().SetPosition({hiddenPosition.x, hiddenPosition.y, 0});
            return Move(defaultPosition, showHideDuration);
        case Action::Hide:
            return Move(hiddenPosition, showHideDuration);
        case Action::MakeActive:
            Scale(activeScale);
            return Move(activeDialoguePosition, activePassiveDuration);
        case Action::MakePassive:
            Scale(passiveScale);
            return Move(passiveDialoguePosition, activePassiveDuration);
        case Action::ShowImmediately:
            Scale(activeScale);
            return Move(defaultPosition, 0);
        case Action::HideImmediately:
            Scale(passiveScale);
            return Move(hiddenPosition, 0);
        case Action::Destroy:
            return Object().Destroy();
    }
}

void TweenDialogueGameObject::Move(engine::Vec2 to, float seconds) {
    _lastTween.Kill();
    _lastTween = engine::Tween::Move(this, {to.x, to.y, 0}, seconds).SetEase(ease);
}

void TweenDialogueGameObject::Scale(float to) {
    engine::Tween::Scale(this, to, activePassiveDuration).SetEase(ease);
}

void TweenDialogueGameObject::ChangeCharacterImage(DialogueGameObjectSpriteType,
                                                   const std::string& picture) {
    std::string name = engine::Lower(picture);
    body->picture = name.substr(0, name.find('-'));
    face->picture = name.find('-') == std::string::npos ? "" : name;
}

}  // namespace story
