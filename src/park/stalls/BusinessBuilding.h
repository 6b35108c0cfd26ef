#pragma once

#include "park/stalls/BuildZone.h"
#include "park/stalls/BusinessItem.h"

namespace park {

class BusinessBuildingSkin;

// A business as it stands in the park: one look for each of its levels.
class BusinessBuilding : public engine::Component {
    REFLECTED(engine::Component)

    enum class State { Disable, Transperent, Visible };  // Transperent: it is being placed

    engine::Refs<BusinessBuildingSkin> buildingSkins;
    engine::Vec3 incomeBtnOffset;  // from its feet to its cloud

    engine::Ref<BuildZone> buildZone;  // on which it stands
    engine::Ref<BusinessItem> item;
    State state = State::Disable;

    void Disable();
    void SetTransperent() { Show(State::Transperent); }
    void SetVisible() { Show(State::Visible); }
    void UpdateSkin();
    void Settle();  // it was put down, or is new: seen and heard

    void SetBuildZone(BuildZone& zone);
    void ClearBuildZone();
    void MoveTo(engine::Vec2 place);      // while it is carried
    bool IsAt(engine::Vec2 place) const;  // it is drawn there

    void BeforeDestroyed() override;

private:
    void Show(State shown);
};

}  // namespace park
