#pragma once

#include <string>

#include "startup/assets/UISpriteAssetReference.h"
#include "ui/presets/RectTransformData.h"

namespace ui {

// Pictures with borders are sliced by themselves.
enum class ImageType { Simple, Sliced, Tiled, Filled };

// A picture of a window as settings hold it.
struct SpriteObjectData {
    REFLECTED()
    std::string id;  // the element's name
    startup::AssetBundleSprite spriteReference;
    engine::Colour color;
    ImageType imageType = ImageType::Simple;
    engine::FillMethod fillMethod = engine::FillMethod::Horizontal;
    bool preserveAspect = false;
    RectTransformData position;

    // All but the position. The picture itself shows once the reference is loaded.
    void CopySpriteReferenceFromData(startup::UISpriteAssetReference& reference) const;
    void CopyDataFromSpriteReference(startup::UISpriteAssetReference& reference);
    // With its position, and loaded.
    void Show(startup::UISpriteAssetReference& reference) const;
};

}  // namespace ui
