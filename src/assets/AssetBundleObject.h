#pragma once

#include <string>
#include <type_traits>

#include "core/util/FindAsset.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Template.h"
#include "settings/AssetReferenceSO.h"

namespace engine {
class Clips;
}  // namespace engine

namespace assets {

class MaterialAsset;

// Where an asset or a folder of assets lies. In a data file: "icon coin ui_main ui/coin".
struct AssetPlace {
    REFLECTED()
    std::string name;
    std::string bundleName;  // empty: bundlePath is the name of an AssetReferenceSO
    std::string bundlePath;  // from the bundle's folder on, without an ending

protected:
    bool IsBundleLoaded() const;  // the log says when it isn't
};

// Points at an asset of a bundle and finds it when somebody needs it. The bundle must be loaded by
// then. T is engine::Picture, engine::Sound or a data asset.
template <class T>
class AssetBundleObject : public AssetPlace {
public:
    using Base = AssetPlace;
    using Asset = decltype(core::FindAsset<T>(std::string()));
    static const engine::Type& StaticType() {
        static const engine::Type& type = engine::DescribeRecord<AssetBundleObject>({});
        return type;
    }
    // For whoever wrote it into a file.
    std::string Fault() const;

    // Null when there is none; then it is looked for again in the next call.
    Asset GetSource() const;

    // `callBack` gets it inside this call. What comes back is something to wait for.
    template <class CallBack>
    engine::Wait GetSourceAsync(CallBack callBack) const {
        callBack(GetSource());
        return engine::NextStep();
    }

private:
    Asset Find() const;

    // Pictures and sounds stay for good, data assets may go.
    using Known =
        std::conditional_t<std::derived_from<T, engine::DataAsset>, engine::Ref<T>, Asset>;
    mutable Known m_object = nullptr;
};

template <class T>
auto AssetBundleObject<T>::GetSource() const -> Asset {
    if (!m_object) {
        m_object = Find();
    }
    return m_object;
}

template <class T>
std::string AssetBundleObject<T>::Fault() const {
    if (bundlePath.empty()) {
        return "";
    }
    bool isThere = bundleName.empty() ? engine::Assets::Has("AssetReferences/" + bundlePath)
                                      : core::HasAsset<T>(bundlePath, bundleName);
    return isThere ? ""
                   : engine::Format("there is no \"{0}\" in the bundle \"{1}\"", bundlePath,
                                    bundleName);
}

template <class T>
auto AssetBundleObject<T>::Find() const -> Asset {
    if (bundleName.empty() && bundlePath.empty()) {
        return nullptr;
    }
    if (bundleName.empty()) {
        return settings::AssetReferenceSO::GetAsset<T>(bundlePath);
    }
    return IsBundleLoaded() ? core::FindAsset<T>(bundlePath, bundleName) : nullptr;
}

using AssetBundleGameObject = AssetBundleObject<engine::Template>;
using AssetBundleSprite = AssetBundleObject<engine::Picture>;
using AssetBundleTexture = AssetBundleObject<engine::Picture>;
using AssetBundleMaterial = AssetBundleObject<MaterialAsset>;
using AssetBundleAnimationClip = AssetBundleObject<engine::Clips>;
using AssetBundleSO = AssetBundleObject<engine::DataAsset>;

// A scene in a bundle.
struct AssetBundleScene {
    REFLECTED()
    std::string scene;
    std::string bundle;
};

}  // namespace assets
