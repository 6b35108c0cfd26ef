#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Json.h"
#include "game/save/SavePart.h"

namespace game {

class ProgressData;

// A whole save as JSON. It is long, so it is made once and shared.
using SaveText = std::shared_ptr<const std::string>;

// Everything that a player has and has done. Each part takes in the state of its feature before the
// save is written, and brings the feature back to it after it was read. Parts join by themselves:
// see SavePart.h.
//
// A part that fails costs the others nothing, and never its own past: what couldn't be read,
// applied or updated is written again as it was. So is what no class has registered.
class SaveUserData {
    struct Part {
        std::string key;
        const engine::Type* type = nullptr;  // null, like `data`, when no class has registered it
        std::unique_ptr<core::BaseData> data;
        std::string lastGood = "{}";
        bool isRead = true;
        bool isApplied = true;
        bool isUpdated = true;
    };
    std::vector<Part> parts;  // as in the file

public:
    ProgressData& progressData;  // the part that nearly everybody looks at

    SaveUserData();
    ~SaveUserData();
    SaveUserData(const SaveUserData&) = delete;  // parts may know each other

    // Of a player who begins.
    static std::shared_ptr<SaveUserData> MakeNew();
    // Null for a document that is no save.
    static std::shared_ptr<SaveUserData> Read(const engine::Json& json);
    std::string ToString();

    void Update();
    void Apply();

    template <std::derived_from<core::BaseData> T>
    T& Get() {
        return static_cast<T&>(Find(T::StaticType()));
    }
    core::BaseData& Find(const engine::Type& type);

private:
    std::vector<Part> MakeParts();
    static Part& PartOf(std::vector<Part>& parts, std::string_view key);
    static const std::string& Write(Part& part);
    std::vector<Part*> CalledParts();
};

}  // namespace game
