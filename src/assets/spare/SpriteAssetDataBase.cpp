/*
 * Looks a sprite up by name, either through all atlases in turn or in one atlas chosen by its
 * name.
 */
#include "assets/spare/SpriteAssetDataBase.h"

#include "engine/base/Log.h"

namespace assets {

FIELDS(SpriteAssetDataBase, spriteAssetDatas)

using engine::Log;

// The order of the list decides: if the first and the third atlas both have the name, the first
// one's sprite is returned. Empty references are passed over.
std::string SpriteAssetDataBase::FindSprite(const std::string& name) const {
    for (const engine::Ref<SpriteAssetData>& atlas : spriteAssetDatas) {
        std::string sprite = atlas ? atlas->GetSprite(name) : "";
        if (!sprite.empty()) {
            return sprite;
        }
    }
    Log::Error("Cant find sprite {0}", name);
    return "";
}

// The search ends at the first atlas of that name, even if it lacks the sprite.
std::string SpriteAssetDataBase::FindSprite(const std::string& name,
                                            const std::string& atlasName) const {
    for (const engine::Ref<SpriteAssetData>& atlas : spriteAssetDatas) {
        if (atlas && atlas->atlass == atlasName) {
            std::string sprite = atlas->GetSprite(name);
            if (sprite.empty()) {
                Log::Error("Cant find sprite {0}", name);
            }
            return sprite;
        }
    }
    Log::Error("Cant find sprite data base {0}", atlasName);
    return "";
}

}  // namespace assets
