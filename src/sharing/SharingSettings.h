#pragma once

#include <string>
#include <vector>

#include "core/localization/TextKey.h"
#include "engine/data/DataAsset.h"

namespace sharing {

// What is said with a thing that the player shares.
struct SharingItem {
    REFLECTED()
    std::string id;
    core::TextKey title;  // of the sheet; all are keys of Common
    core::TextKey subject;
    core::TextKey body;
    std::string imagePath;  // where its picture is kept, in the folder of the saves
};

class SharingSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:SharingSettings";

    std::vector<SharingItem> items;

    const SharingItem* GetItem(const std::string& id) const;  // null: there is none
};

}  // namespace sharing
