#pragma once

#include <vector>

#include "levelscreen/hud/UIBonusBomb.h"

namespace levelscreen {

// The boosters that were chosen for a level, as long as they wait for their place on the board.
class UIBoughtBoosterPanel : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<UIBonusBomb> boosters;
    engine::Ref<UIBonusBomb> templateBonusBomb;
    engine::Ref<engine::SceneObject> layout;

    bool IsReady() const;  // some are chosen, and the level lets them wait

    void Add(core::BoosterType type);
    void Remove(core::BoosterType type);

private:
    void OnBoosterRemoved(UIBonusBomb& element);
};

}  // namespace levelscreen
