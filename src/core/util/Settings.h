#pragma once

#include <memory>
#include <string>

#include "engine/base/Log.h"
#include "engine/data/Assets.h"

namespace core {

// The one way to settings. Their class says where their file lies:
//
//     class TrainingSettings : public engine::DataAsset {
//         REFLECTED(engine::DataAsset)
//         static constexpr const char* File = "settings:TrainingSettings";
//
//     if (auto* trainings = core::Settings::Find<TrainingSettings>()) ...
//
// A class with several files, and what data chooses, is found by name: engine::Assets::Get.
struct Settings {
    // Null until its bundle is loaded, and when that has no such file.
    template <class T>
    static T* Find() {
        return engine::Assets::Has(T::File) ? engine::Assets::Get<T>(T::File) : nullptr;
    }

    // For what the game can't do without: where there is no file, all is as the class has it.
    template <class T>
    static T& Get() {
        if (T* settings = Find<T>()) {
            return *settings;
        }
        engine::Log::Warning("There are no {0}: the usual values are used", T::File);
        return static_cast<T&>(engine::Assets::Add(T::File, std::make_unique<T>()));
    }
};

}  // namespace core
