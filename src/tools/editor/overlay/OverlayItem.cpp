#include "tools/editor/overlay/OverlayItem.h"

#include <algorithm>

#include "tools/editor/actions/CellCondition.h"

namespace tools {

using match3::CellData;

FIELDS(OverlayItem, view)
FIELDS(OverlayItemsArray, array)

// New pieces begin here. A special generator can be seen by itself.
class OverlayBirthItem : public OverlayItem {
    REFLECTED(OverlayItem)
    bool Need(CellData& cell) const override { return cell.birth && !cell.sG.enabled; }
};
FIELDS(OverlayBirthItem)

// An animal is hidden here, or may be.
class OverlayHAItem : public OverlayItem {
    REFLECTED(OverlayItem)
    bool Need(CellData& cell) const override {
        return cell.hA.animalId != -1 || cell.hA.animalInside;
    }
};
FIELDS(OverlayHAItem)

// What comes out of the cell first is fixed: once, or again and again.
class OverlayPresetItem : public OverlayItem {
    REFLECTED(OverlayItem)

    bool loop = false;

    bool Need(CellData& cell) const override {
        const match3::PresetChipItem& preset = cell.PresetChipSettings;
        return !preset.presetChips.empty() && preset.loop == loop;
    }
};
FIELDS(OverlayPresetItem, loop)

class OverlayValuesItem : public OverlayItem {
    REFLECTED(OverlayItem)

    std::vector<CellCondition> conditions;  // all of them

    bool Need(CellData& cell) const override {
        return std::ranges::all_of(conditions,
                                   [&](const CellCondition& one) { return one.Need(cell); });
    }
};
FIELDS(OverlayValuesItem, conditions)

}  // namespace tools
