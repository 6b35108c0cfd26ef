#pragma once

#include <concepts>
#include <string>

#include "engine/data/Assets.h"
#include "engine/draw/Picture.h"
#include "engine/sound/SoundLibrary.h"

namespace core {

// What a path means depends on what is wanted: a picture and a sound have names of their own, all
// else is a data asset. Null when there is none.
template <class T>
auto FindAsset(const std::string& path, const std::string& bundle = "") {
    if constexpr (std::same_as<T, engine::Picture>) {
        return engine::Pictures::Find(path);
    } else if constexpr (std::same_as<T, engine::Sound>) {
        return engine::SoundLibrary::Find(path);
    } else {
        return engine::Assets::Get<T>(bundle.empty() ? path : bundle + ":" + path);
    }
}

}  // namespace core
