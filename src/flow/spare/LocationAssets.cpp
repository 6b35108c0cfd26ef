/*
 * Puts content of a location's bundle on objects of the park and takes it off again. The object
 * and sprite components are filled from outside through their Put and Clear methods. The material
 * and character components act by themselves when switched on or off, except
 * ManualCharacterLocationAsset, which waits for Spawn and Remove to be called.
 */
#include "assets/MaterialAsset.h"
#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Log.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/Template.h"
#include "flow/spare/ObjectTransition.h"
#include "park/Ground.h"
#include "park/characters/Characters.h"

// Objects of the park that get one thing from a location's bundle.

namespace flow {

// A copy of an object of the bundle.
class LocationAsset : public engine::Component {
    REFLECTED(engine::Component)
    std::string bundleName;
    std::string assetName;

    // The child itself is the mark that the copy is there, with no separate flag. Any other child
    // under this object would therefore count as loaded too.
    bool NeedLoad() const { return Object().Children().empty(); }
    void PutGameObject(const engine::Template& file) { file.Make(&Object()); }
    void ClearObject() {
        if (!Object().Children().empty()) {
            Object().Children().front()->Destroy();
        }
    }
};

class LocationSpriteAsset : public engine::Component {
    REFLECTED(engine::Component)
    std::string bundleName;
    engine::Ref<engine::SpriteRenderer> spriteRenderer;  // unless told, that on its object
    std::string spriteAtlasName;
    std::string spritePath;
    int sortingOrder = 0;
    bool flipX = false;
    bool flipY = false;

    void PutObject(const std::string& picture) {
        // Checked before the renderer is touched, so a failed load leaves the earlier picture and
        // settings as they were, and adds no renderer.
        if (picture.empty()) {
            engine::Log::Error("sprite not found at path: {0}", spritePath);
            return;
        }
        if (!spriteRenderer) {
            // Kept in the field, so that ClearObject later empties the same renderer.
            spriteRenderer = &Object().GetOrAdd<engine::SpriteRenderer>();
        }
        spriteRenderer->picture = picture;
        spriteRenderer->order = sortingOrder;
        spriteRenderer->flipX = flipX;
        spriteRenderer->flipY = flipY;
    }
    // Takes away the picture alone. The renderer stays, and the next PutObject sets its order and
    // flips again.
    void ClearObject() {
        if (spriteRenderer) {
            spriteRenderer->picture.clear();
        }
    }
};

// Takes its material only while it is there.
class LocationMaterialAsset : public engine::Component {
    REFLECTED(engine::Component)
    std::string bundleName;
    engine::Ref<engine::Visual> meshRenderer;
    std::string materialPath;  // the folder
    std::string materialName;

    void WhenEnabled() override {
        assets::AssetBundlesLoader* loader = assets::AssetBundlesLoader::Instance();
        // Without a loader, or without such a material in the bundle, the visual keeps what it
        // has.
        assets::MaterialAsset* found =
            loader ? loader->GetLocationAsset(bundleName, materialName, materialPath) : nullptr;
        if (found) {
            meshRenderer->material = found->material;
        }
    }
    // Lets go of the material, so the visual doesn't hold on to it while this is off; WhenEnabled
    // fetches it again.
    void WhenDisabled() override { meshRenderer->material = {}; }
};

// Somebody of the park who stands here, without being registered.
class ManualCharacterLocationAsset : public engine::Component {
    REFLECTED(engine::Component)
    std::string characterName;

    void Spawn() {
        if (!assets::AssetBundlesLoader::Instance()) {
            return;
        }
        // May give nothing, in which case there is no transition either. A character without an
        // ObjectTransition simply appears, with no animation.
        m_Character = park::Characters::MakeThing(
            characterName, park::Ground::FromScene(Object().WorldPosition()));
        m_Transition = m_Character ? m_Character->Get<ObjectTransition>() : nullptr;
        if (m_Transition) {
            // An empty callback is fine here, since FadeObjectTransition tests its callbacks
            // before calling them.
            m_Transition->AnimateStart(nullptr);
        }
    }
    void Remove() {
        // Holds its own reference to the character, not this component, because the animation may
        // end after this component is gone. The test inside covers a character that was never made
        // or has already gone by then.
        auto destroy = [character = m_Character] {
            if (character) {
                character->Destroy();
            }
        };
        if (m_Transition) {
            m_Transition->AnimateDestroy(destroy);
        } else {
            // Nothing to animate, so the character goes at once.
            destroy();
        }
    }

private:
    engine::Ref<engine::SceneObject> m_Character;
    engine::Ref<ObjectTransition> m_Transition;
};

// While this is switched on.
class CharacterLocationAsset : public ManualCharacterLocationAsset {
    REFLECTED(ManualCharacterLocationAsset)
    void WhenEnabled() override { Spawn(); }
    void WhenDisabled() override { Remove(); }
};

FIELDS(LocationAsset, bundleName, assetName)
FIELDS(LocationSpriteAsset, bundleName, spriteRenderer, spriteAtlasName, spritePath, sortingOrder,
       flipX, flipY)
FIELDS(LocationMaterialAsset, bundleName, meshRenderer, materialPath, materialName)
FIELDS(ManualCharacterLocationAsset, characterName)
METHODS(ManualCharacterLocationAsset, Spawn, Remove)
FIELDS(CharacterLocationAsset)

}  // namespace flow
