#pragma once

#include "engine/scene/SceneObject.h"
#include "match3/levels/files/LevelData.h"

namespace tools {

class OverlayItem;

// How a mark looks on one cell.
class UIOverlayItem : public engine::Component {
    REFLECTED(engine::Component)

    virtual void Show(const OverlayItem&, match3::CellData&) { Object().SetActive(true); }
    virtual void Hide() { Object().SetActive(false); }
};

}  // namespace tools
