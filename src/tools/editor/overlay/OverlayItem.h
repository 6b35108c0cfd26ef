#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Template.h"
#include "match3/levels/files/LevelData.h"

namespace tools {

class UIOverlayItem;

// A mark on the cells of the level editor, for something that the board doesn't draw.
class OverlayItem : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    engine::Ref<engine::Template> view;  // a UIOverlayItem

    virtual bool Need(match3::CellData& cell) const = 0;
};

// All marks that a cell may have; the first one lies below the others.
class OverlayItemsArray : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    std::vector<std::unique_ptr<OverlayItem>> array;
};

}  // namespace tools
