#pragma once

#include <string>
#include <vector>

#include "core/localization/LanguageCode.h"
#include "engine/data/DataAsset.h"
#include "engine/draw/PictureName.h"

namespace assets {

// A picture for each language that the player can choose.
class LanguageIconSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    struct LanguageIcon {
        REFLECTED()
        core::LanguageCode code = core::LanguageCode::N;
        engine::PictureName icon;
    };
    std::vector<LanguageIcon> icons;
};

}  // namespace assets
