#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "assets/AssetBundleObject.h"

namespace assets {

// The name by which an element of a list is found: of a picture "ui/coin" it is "coin".
inline std::string ElementName(const std::string& picture) {
    return picture.substr(picture.find_last_of(":/") + 1);
}
template <class T>
std::string ElementName(const engine::Ref<T>& asset) {
    return asset ? asset->AssetName() : "";
}

// A list of assets in a file of its own. T is what stands in the list: a Ref, or a picture's name.
template <class T>
class ArraySO : public engine::DataAsset {
public:
    typename engine::ListFor<T>::Type array;

    // The first of that name; an empty one when there is none.
    T GetByName(const std::string& name) const {
        auto found = std::ranges::find_if(
            array, [&name](const T& element) { return ElementName(element) == name; });
        return found == array.end() ? T() : *found;
    }
};

class SpriteArraySO : public ArraySO<engine::PictureName> {
    REFLECTED(engine::DataAsset)
};

class TextureArraySO : public ArraySO<engine::PictureName> {
    REFLECTED(engine::DataAsset)
};

class GameObjectArraySO : public ArraySO<engine::Ref<engine::Template>> {
    REFLECTED(engine::DataAsset)
};

using AssetBundleGameObjectArraySO = AssetBundleObject<GameObjectArraySO>;

class ObjectArraySO : public ArraySO<engine::Ref<engine::DataAsset>> {
    REFLECTED(engine::DataAsset)

    // Null when it is of another type. Throws for an index that isn't there.
    template <class T>
    T* GetByIndex(std::size_t index) const {
        return dynamic_cast<T*>(array.at(index).Get());
    }
    template <class T>
    std::vector<T*> GetArray() const {
        std::vector<T*> all;
        for (std::size_t i = 0; i < array.size(); ++i) {
            all.push_back(GetByIndex<T>(i));
        }
        return all;
    }
};

}  // namespace assets
