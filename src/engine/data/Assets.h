#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/data/Outline.h"

namespace engine {

// All data assets by name: "match3:settings/Fireworks" is the file settings/Fireworks.asset of that
// bundle; without one see Meaning. Its first line is the asset's type, the others are its fields:
//
//     SpriteListResource
//       sprites firework-orange firework-apple
class Assets {
public:
    // Loaded on first use and shared from then on. Null, and said in the log, when it is missing or
    // of another type.
    template <class T>
    static T* Get(std::string_view name) {
        DataAsset* asset = Load(name);
        T* fitting = dynamic_cast<T*>(asset);
        if (asset && !fitting) {
            ReportWrongType(name, asset->GetType(), T::StaticType());
        }
        return fitting;
    }

    static DataAsset* Load(std::string_view name);
    static bool Has(std::string_view name);  // without loading it
    static Meaning Find(std::string_view name, std::string_view saidBy);
    static std::vector<std::string> List(std::string_view bundle);

    // Files of another ending that hold assets too, with their own reader. Null when it can't be
    // read.
    using Reader = std::unique_ptr<DataAsset> (*)(const Outline& outline);
    struct KnownKind {
        KnownKind(std::string_view ending, Reader reader);
    };

    // What would come of a file with this text. Null when that is nothing.
    static std::unique_ptr<DataAsset> ReadText(std::string_view text, const std::string& file);

    // One made in code, under a name.
    static DataAsset& Add(const std::string& name, std::unique_ptr<DataAsset> asset);

    // References to it read as null from now on; the next Get() reads the file again.
    static void Unload(std::string_view name);
    static void UnloadBundle(const std::string& bundle);
    static void UnloadAll();
    // Its files are others now: the next Get() reads them. Whoever holds an asset keeps the old
    // one.
    static void Renew(const std::string& bundle);

private:
    static DataAsset* Read(const std::string& fullName);
    static DataAsset& Keep(const std::string& name, std::unique_ptr<DataAsset> asset);
    static void ReportWrongType(std::string_view name, const Type& type, const Type& wanted);
};

}  // namespace engine
