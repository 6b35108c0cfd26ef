#include "ui/widgets/UIDialogueBubbleCharacterPoints.h"

namespace ui {

FIELDS(UIDialogueBubbleCharacterPoints, Spots)

void UIDialogueBubbleCharacterPoints::Show(engine::SceneObject* character,
                                           engine::Vec3 dialogueOffset) {
    SetTarget(character, dialogueOffset);
    Object().SetActive(true);
}

void UIDialogueBubbleCharacterPoints::EnableSpots(bool value) {
    if (Spots && Spots->IsOn() != value) {
        Spots->SetActive(value);
    }
}

}  // namespace ui
