#pragma once

#include <string>

#include "assets/UISpriteAssetReference.h"
#include "ui/presets/RectTransformData.h"

namespace ui {

// Pictures with borders are sliced by themselves.
enum class ImageType { Simple, Sliced, Tiled, Filled };

// A picture of a window as settings hold it.
struct SpriteObjectData {
    REFLECTED()
    std::string id;  // the element's name
    assets::AssetBundleSprite spriteReference;
    engine::Colour color;
    ImageType imageType = ImageType::Simple;
    engine::FillMethod fillMethod = engine::FillMethod::Horizontal;
    bool preserveAspect = false;
    RectTransformData position;

    // All but the position. The picture itself shows once the reference is loaded.
    void CopySpriteReferenceFromData(assets::UISpriteAssetReference& reference) const;
    void CopyDataFromSpriteReference(assets::UISpriteAssetReference& reference);
    // With its position, and loaded.
    void Show(assets::UISpriteAssetReference& reference) const;
};

}  // namespace ui
