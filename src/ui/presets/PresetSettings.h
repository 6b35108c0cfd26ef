#pragma once

#include <memory>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/motion/Path.h"
#include "ui/presets/SpriteObjectData.h"

namespace ui {

// How one group of a window's elements looks.
struct PresetData {
    static const engine::Type& StaticType();
    virtual const engine::Type& GetType() const { return StaticType(); }
    virtual ~PresetData() = default;

    int id = 0;  // that of the UIPreset components which take it
};

struct BackPresetData : PresetData {
    REFLECTED(PresetData)
    SpriteObjectData back;
    std::vector<SpriteObjectData> decorItems;
};

struct ButtonPresetData : PresetData {
    REFLECTED(PresetData)
    SpriteObjectData data;
};

struct TitlePresetData : PresetData {
    REFLECTED(PresetData)
    std::vector<SpriteObjectData> decorItems;
};

struct LinePrimitivePresetData : PresetData {
    REFLECTED(PresetData)
    engine::Colour keyColor;
    float lineThikness = 40;
    int bezierSegmentPerCurve = 24;
    bool lineCaps = true;
    engine::PathKind bezierMode = engine::PathKind::CatmullRom;
    std::vector<engine::Vec2> positions;
    SpriteObjectData stageElementData;
    assets::AssetBundleSprite primitiveReference;  // drawn along the line
};

struct GiftObjectData {
    REFLECTED()
    std::string id;
    assets::AssetBundleGameObject prefabReference;
    RectTransformData position;
};

struct GiftsPresetData : PresetData {
    REFLECTED(PresetData)
    std::vector<GiftObjectData> giftItems;
};

// One look of a window:
//
//     PresetSettings
//       presets
//         - data
//             - ButtonPresetData id 2, data play shared:ui/play
struct Preset {
    REFLECTED()
    std::vector<std::unique_ptr<PresetData>> data;
};

class PresetSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<Preset> presets;
};

}  // namespace ui
