#include "story/dialogue/DialogueObject.h"

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/Content.h"

namespace story {

using Action = DialogueObjectActionType;

NAMES(DialogueObjectActionType, Show, Hide, MakeActive, MakePassive, ShowImmediately,
      HideImmediately, Destroy)
NAMES(DialogueGameObjectSpriteType, Default, BackSprite)
FIELDS(BaseDialogueGameObject, placement)
FIELDS(TweenDialogueGameObject, body, face, hiddenPosition, defaultPosition, activeDialoguePosition,
       passiveDialoguePosition, showHideDuration, activePassiveDuration, activeScale, passiveScale,
       ease)

// ", only odile-calm odile-happy" for "odile-sad"
static std::string OthersLike(const std::string& picture) {
    constexpr std::string_view Folder = "art/portraits/", Ending = ".svg";
    const std::string who = std::string(Folder) + picture.substr(0, picture.find('-')) + "-";
    std::string others;
    for (const std::string& file : engine::Content::List(Ending, "story")) {
        if (file.starts_with(who)) {
            others += " " + file.substr(Folder.size(), file.size() - Folder.size() - Ending.size());
        }
    }
    return others.empty() ? "" : ", only" + others;
}

engine::Meaning FindNamed(BaseDialogueGameObject*, std::string_view name, std::string_view) {
    const std::string picture = engine::Lower(std::string(name));
    const bool isKnown = !engine::PictureName::Find(picture, "story").name.empty();
    return {
        std::string(name),
        isKnown ? "" : engine::Format("there is no portrait {0}{1}", name, OthersLike(picture))};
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
    // Many have another picture of that name, for whoever chooses them as his face.
    const std::string name = "story:" + engine::Lower(picture);
    body->picture = name.substr(0, name.find('-'));
    face->picture = name.find('-') == std::string::npos ? "" : name;
}

}  // namespace story
