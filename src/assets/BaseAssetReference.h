#pragma once

#include "engine/scene/Component.h"

namespace assets {

// Brings an asset to a component beside it, when its window is told to load, and takes it off
// again.
class BaseAssetReference : public engine::Component {
    REFLECTED(engine::Component)

    enum class AssetType {
        None = -1,
        Sprite = 0,
        TextMesh = 1,
        Button = 2,
        Primitive = 3,
        Group = 4,
        Material = 5
    };

    virtual bool NeedLoad() const = 0;  // whether windows load it
    virtual void LoadObject() = 0;
    virtual void LoadObjectAsync() = 0;
    virtual void Clear() = 0;
    virtual AssetType GetAssetType() const = 0;
};

}  // namespace assets
