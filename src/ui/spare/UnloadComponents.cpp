#include "assets/bundles/AssetBundlesLoader.h"
#include "ui/effects/DestroyObjectByTimer.h"

// Pictures need no such thing: those that nobody has drawn for long leave the memory by themselves.

namespace ui {

class UnloadBundleOnDisable : public engine::Component {
    REFLECTED(engine::Component)
    std::string bundleName;
    bool unloadAllLoadedObjects = true;

    void WhenDisabled() override {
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

// What stays for a while when its owner goes.
class UnparentOnDestroy : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::SceneObject> target;
    float destroyrTargetTime = 0;  // seconds

    void BeforeDestroyed() override {
        if (!target) {
            return;
        }
        target->SetParent(nullptr);
        if (auto* timer = target->Get<ui::DestroyObjectByTimer>()) {
            timer->DestroyObject(destroyrTargetTime);
        }
    }
};

FIELDS(UnloadBundleOnDisable, bundleName, unloadAllLoadedObjects)
FIELDS(UnloadObjectOnDisable, target)
FIELDS(UnparentOnDestroy, target, destroyrTargetTime)

}  // namespace ui
