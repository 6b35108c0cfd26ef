#pragma once

#include <map>
#include <string>
#include <vector>

#include "assets/ArraySO.h"
#include "engine/draw/PictureName.h"
#include "ui/widgets/UISkinSO.h"

namespace flow {

// One of the views that are seen before a level, and how hints look on it.
class UIPreLevelLoaderSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    assets::AssetBundleGameObject Bundle;
    std::vector<std::string> AvailableGemColors;
    engine::Ref<ui::UISkinSO> Skin;
};

class UIPreLevelLoaderArraySO : public assets::ArraySO<engine::Ref<UIPreLevelLoaderSO>> {
    REFLECTED(engine::DataAsset)
};

// Pieces of the board by their colours.
class ColoredGemDatabaseSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    struct ColoredGem {
        REFLECTED()
        std::string ColorName;
        engine::PictureName Sprite;  // a picture
    };
    std::vector<ColoredGem> _array;

    std::string GetGemSprite(const std::string& colour) const;  // empty, and logged, without one
};

}  // namespace flow
