#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/draw/PictureName.h"

namespace settings {

// Another game by the same makers, and its page in each store. Where it has none it isn't shown.
struct ItemInfo {
    REFLECTED()
    std::string name;
    std::string urlAndroid;
    std::string urlIos;
    std::string urlSite;  // for all other stores
    engine::PictureName imageLink;
};

class MoreGamesDatabase : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "promo:MoreGamesDatabase";

    std::vector<ItemInfo> items;
};

}  // namespace settings
