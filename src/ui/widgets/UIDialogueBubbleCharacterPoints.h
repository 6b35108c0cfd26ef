#pragma once

#include "ui/widgets/UIMapAttachedElement.h"

namespace ui {

// Three dots over the head of whoever speaks, while his bubble is near.
class UIDialogueBubbleCharacterPoints : public UIMapAttachedElement {
    REFLECTED(UIMapAttachedElement)
    engine::Ref<engine::SceneObject> Spots;

    void Show(engine::SceneObject* character, engine::Vec3 dialogueOffset);
    void Hide() { Object().SetActive(false); }
    void EnableSpots(bool value);
};

}  // namespace ui
