#include "ui/presets/PresetSettings.h"

namespace ui {

FIELDS(PresetData, id)
FIELDS(BackPresetData, back, decorItems)
FIELDS(ButtonPresetData, data)
FIELDS(TitlePresetData, decorItems)
FIELDS(LinePrimitivePresetData, keyColor, lineThikness, bezierSegmentPerCurve, lineCaps, bezierMode,
       positions, stageElementData, primitiveReference)
FIELDS(GiftObjectData, id, prefabReference, position)
FIELDS(GiftsPresetData, giftItems)
FIELDS(Preset, data)
FIELDS(PresetSettings, presets)

}  // namespace ui
