#pragma once

#include <concepts>
#include <memory>
#include <string_view>

#include "core/types/BaseData.h"
#include "engine/base/Registry.h"

namespace game {

class SaveUserData;

// What a save knows of one of its parts before there is a save.
struct KnownSavePart {
    const engine::Type& (*type)();
    std::unique_ptr<core::BaseData> (*make)(SaveUserData& save);

    static engine::Registered Add(std::string_view key, const KnownSavePart& part,
                                  const engine::Claim& claim);
};

// Makes a class a part of the save, in the .cpp of that class:
//
//     static const SavePart<TrainingData> trainingData("trainingData");
//
// The key is its name in the file, for good. Where it stands there and when it is called tell the
// lists in SaveUserData.cpp; one that they don't name is the last. A part that looks at others of
// its save takes that in its constructor.
template <std::derived_from<core::BaseData> T>
struct SavePart {
    explicit SavePart(std::string_view key, const engine::Claim& claim = {})
        : known(KnownSavePart::Add(key, {&T::StaticType, &Make}, claim)) {}

private:
    static std::unique_ptr<core::BaseData> Make(SaveUserData& save) {
        if constexpr (std::constructible_from<T, SaveUserData&>) {
            return std::make_unique<T>(save);
        } else {
            return std::make_unique<T>();
        }
    }

    engine::Registered known;
};

// The part of the save that is played: Saved<TrainingData>().level = 3. Throws before a save was
// read.
core::BaseData& FindSaved(const engine::Type& type);
template <std::derived_from<core::BaseData> T>
T& Saved() {
    return static_cast<T&>(FindSaved(T::StaticType()));
}

}  // namespace game
