#pragma once

#include "engine/data/DataAsset.h"
#include "engine/scene/SceneObject.h"

namespace core {

// Makes a component on a scene object of its own, which has the name of its type.
engine::Component& MakeAlone(const engine::Type& type);
// The same, and it outlives its scene.
engine::Component& MakeForAllScenes(const engine::Type& type);

// A component that exists once. The first of its type to wake is the one; a later one destroys its
// own scene object. T is the deriving class:
//
//     class StorageController : public MonoSingleton<StorageController> {
//         REFLECTED(MonoSingleton<StorageController>)
template <class T>
class MonoSingleton : public engine::Component {
public:
    // Never makes one: null when there is none.
    static T* Instance() { return instance; }
    static bool HasInstance() { return instance != nullptr; }

    // The one there is, else a new one on a scene object of its own.
    static T& CreateInstance(bool dontDestroyOnLoad);

    // Called once, when the component becomes the one.
    virtual void Init() {}

    void WhenCreated() override;
    void WhenQuitting() override { instance = nullptr; }

private:
    static inline engine::Ref<T> instance;
};

// Made by the first who asks for it; it goes with its scene.
template <class T>
class SimpleMonoSingleton : public engine::Component {
public:
    static T& Instance() {
        if (!instance) {
            instance = static_cast<T*>(&MakeAlone(T::StaticType()));
        }
        return *instance;
    }
    static bool HasInstance() { return instance != nullptr; }

private:
    static inline engine::Ref<T> instance;
};

// A settings asset that is handed over once and then reached from everywhere.
template <class T>
class ScriptableSingleton : public engine::DataAsset {
public:
    static T* Instance() { return instance; }
    static bool HasInstance() { return instance != nullptr; }

    // An asset that is registered already wins.
    static T& CreateInstance(T& asset) {
        if (!instance) {
            instance = &asset;
            asset.Init();
        }
        return *instance;
    }

    virtual void Init() {}

private:
    static inline engine::Ref<T> instance;
};

template <class T>
T& MonoSingleton<T>::CreateInstance(bool dontDestroyOnLoad) {
    if (!instance) {
        const engine::Type& type = T::StaticType();
        instance = static_cast<T*>(&(dontDestroyOnLoad ? MakeForAllScenes(type) : MakeAlone(type)));
    }
    return *instance;
}

template <class T>
void MonoSingleton<T>::WhenCreated() {
    if (instance && instance != this) {
        Object().Destroy();
        return;
    }
    instance = static_cast<T*>(this);
    Init();
}

}  // namespace core
