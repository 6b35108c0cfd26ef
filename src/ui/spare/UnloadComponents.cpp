/*
 * Components that free memory when their object is disabled: a bundle, a data asset, or the image
 * behind a shown picture. Those for pictures share UnloadPicture and differ in the kind of element
 * they read the name from. UnparentOnDestroy acts on destruction instead and lets another object
 * outlive its owner.
 */
#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/canvas/RawImage.h"
#include "engine/draw/SpriteRenderer.h"
#include "ui/effects/DestroyObjectByTimer.h"
#include "ui/spare/UnloadTextureOnDisable.h"

// Pictures that nobody has drawn for long leave the memory by themselves; these send them away at
// once. Whoever shows them again has them back.

namespace ui {

class UnloadBundleOnDisable : public engine::Component {
    REFLECTED(engine::Component)
    std::string bundleName;
    // Decides whether what was taken from the bundle goes with it or stays.
    bool unloadAllLoadedObjects = true;

    void WhenDisabled() override {
        // Instance can give null, and then there is no loader to ask.
        if (assets::AssetBundlesLoader* loader = assets::AssetBundlesLoader::Instance()) {
            using Taken = assets::AssetBundlesLoader::Taken;
            loader->UnloadAssetBundle(bundleName, unloadAllLoadedObjects ? Taken::Go : Taken::Stay);
        }
    }
};

class UnloadObjectOnDisable : public engine::Component {
    REFLECTED(engine::Component)
    std::string target;  // a data asset

    void WhenDisabled() override { engine::Assets::Unload(target); }
};

static void UnloadPicture(const engine::PictureName& name) {
    // An element may show no picture, or one whose name is not found; both end here without
    // unloading.
    const engine::Picture* picture = name.empty() ? nullptr : engine::Pictures::Find(name);
    if (picture) {
        // What goes is the image that the picture refers to, not the entry of the picture itself.
        engine::ImageTable::Unload(picture->image);
    }
}

class UnloadRawImageOnDisable : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::RawImage> image;

    void WhenDisabled() override {
        if (image) {
            UnloadPicture(image->picture);
        }
    }
};

class UnloadSRTextureOnDisable : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::SpriteRenderer> image;

    void WhenDisabled() override {
        if (image) {
            UnloadPicture(image->picture);
        }
    }
};

void UnloadTextureOnDisable::WhenDisabled() {
    // Read at the moment of disabling, so the flag can be changed up to then.
    if (!Disabled && image) {
        UnloadPicture(image->picture);
    }
}

// What stays for a while when its owner goes.
class UnparentOnDestroy : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::SceneObject> target;
    float destroyrTargetTime = 0;  // seconds

    void BeforeDestroyed() override {
        if (!target) {
            return;
        }
        // Has to happen before the owner is destroyed, since children are destroyed with their
        // parent.
        target->SetParent(nullptr);
        // Only a target with this timer gets an end set; one without it is merely detached and
        // stays.
        if (auto* timer = target->Get<ui::DestroyObjectByTimer>()) {
            timer->DestroyObject(destroyrTargetTime);
        }
    }
};

FIELDS(UnloadBundleOnDisable, bundleName, unloadAllLoadedObjects)
FIELDS(UnloadObjectOnDisable, target)
FIELDS(UnloadRawImageOnDisable, image)
FIELDS(UnloadSRTextureOnDisable, image)
FIELDS(UnloadTextureOnDisable, image)
FIELDS(UnparentOnDestroy, target, destroyrTargetTime)

}  // namespace ui
