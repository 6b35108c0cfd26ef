#pragma once

#include "engine/canvas/Image.h"
#include "settings/avatars/AvatarItem.h"
#include "ui/toolkit/UIObject.h"

namespace social {

// One avatar, to look at or to choose.
class UIAvatar : public ui::UIObject<settings::AvatarItem> {
    REFLECTED(ui::UIObject<settings::AvatarItem>)

    engine::Ref<engine::Image> image;
    engine::Ref<engine::SceneObject> avatarSelection;  // shown around the chosen one
    engine::Ref<engine::SceneObject> lockMark;         // on one that the player doesn't have yet

    int Id() const { return Origin() ? Origin()->id : 0; }
    void OnOriginSet() override;
    void Choose();  // its button
};

}  // namespace social
