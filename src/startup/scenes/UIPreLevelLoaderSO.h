#pragma once

#include <map>
#include <string>
#include <vector>

#include "startup/assets/ArraySO.h"
#include "ui/widgets/UISkinSO.h"

namespace startup {

// One of the views that are seen before a level, and how hints look on it.
class UIPreLevelLoaderSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    AssetBundleGameObject Bundle;
    std::vector<std::string> AvailableGemColors;
    engine::Ref<ui::UISkinSO> Skin;
};

class UIPreLevelLoaderArraySO : public ArraySO<engine::Ref<UIPreLevelLoaderSO>> {
    REFLECTED(engine::DataAsset)
};

// Pieces of the board by their colours.
class ColoredGemDatabaseSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    struct ColoredGem {
        REFLECTED()
        std::string ColorName;
        std::string Sprite;  // a picture
    };
    std::vector<ColoredGem> _array;

    std::string GetGemSprite(const std::string& colour) const;  // empty, and logged, without one
};

}  // namespace startup
