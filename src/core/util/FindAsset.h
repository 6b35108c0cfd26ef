#pragma once

#include <concepts>
#include <string>

#include "engine/data/Assets.h"
#include "engine/draw/Picture.h"
#include "engine/sound/SoundLibrary.h"

namespace core {

// What a path means depends on what is wanted: a picture and a sound have names of their own, all
// else is a data asset. Null when there is none. A bundle may show the pictures and play the sounds
// of others as its own files do; of data it has only its own.
template <class T>
auto FindAsset(const std::string& path, const std::string& bundle = "") {
    if constexpr (std::same_as<T, engine::Picture>) {
        return engine::Pictures::Find(path, bundle);
    } else if constexpr (std::same_as<T, engine::Sound>) {
        return engine::SoundLibrary::Find(path, bundle);
    } else {
        return engine::Assets::Get<T>(bundle.empty() ? path : bundle + ":" + path);
    }
}

template <class T>
bool HasAsset(const std::string& path, const std::string& bundle) {
    if constexpr (std::same_as<T, engine::Picture> || std::same_as<T, engine::Sound>) {
        return FindAsset<T>(path, bundle);
    } else {
        return engine::Assets::Has(bundle + ":" + path);
    }
}

}  // namespace core
