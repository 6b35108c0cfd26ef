#pragma once

#include "assets/AssetBundleObject.h"

namespace assets {

// Points at an object template for the sake of one of its components. Clone the component's object
// to have one of your own.
template <class T>
class AssetBundleComponent : public AssetBundleGameObject {
public:
    // Null when there is no template, or when it has no such component.
    T* GetSource() const {
        const engine::Template* made = AssetBundleGameObject::GetSource();
        return made ? made->Root().Get<T>() : nullptr;
    }
};

}  // namespace assets
