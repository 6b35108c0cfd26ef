#pragma once

#include <string>
#include <vector>

#include "core/localization/Language.h"
#include "engine/data/DataAsset.h"
#include "engine/draw/PictureName.h"
#include "game/products/ProductsPack.h"

namespace social {

// The cups of the profile, in the order in which they stand on the shelf.
class CupSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:CupSettings";
    static constexpr int MAX_RANK = 3;  // of every cup

    struct CupRank {
        REFLECTED()
        int requiredPoints = 1;  // from the rank before it on
        engine::Ref<game::ProductsPack> pack;
    };
    struct CupItem {
        REFLECTED()
        std::string id;
        engine::PictureName defaultSprite;
        engine::PictureName shadowSprite;   // its place, as long as there are no points
        core::KeySheetPair tooltipTextKey;  // what it is, and what brings points
        std::vector<CupRank> ranks;
    };
    std::vector<CupItem> items;

    void WhenRead() override;
};

}  // namespace social
