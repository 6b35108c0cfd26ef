/*
 * Switches a character between his looks by showing the figure of one skin and hiding the others.
 * Lookups return pointers into skins, so they hold only as long as that vector isn't changed.
 */
#include "park/characters/CharacterSkinManager.h"

#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "engine/scene/SceneObject.h"

namespace park {

FIELDS(CharacterSkin, name, skin)
FIELDS(CharacterSkinManager, skins)

void CharacterSkin::Activate(bool shown) const {
    skin->Object().SetActive(shown);
}

const CharacterSkin* CharacterSkinManager::GetSkin(const std::string& name) const {
    return engine::FindIn(skins, name, &CharacterSkin::name);
}

const CharacterSkin* CharacterSkinManager::SetSkin(const std::string& name) {
    const CharacterSkin* next = GetSkin(name);
    if (!next) {
        engine::Log::Error("There is no skin {0}", name);
        return GetCurrentSkin();
    }
    for (const CharacterSkin& skin : skins) {
        // Compared by address, not by name, so two skins with the same name aren't both shown.
        skin.Activate(&skin == next);
    }
    currentSkin = next->name;
    return next;
}

const CharacterSkin* CharacterSkinManager::SetDefaultSkin() {
    if (skins.empty()) {
        return nullptr;
    }
    return SetSkin(GetSkin(DEFAULT_SKIN_NAME) ? DEFAULT_SKIN_NAME : skins.front().name);
}

}  // namespace park
