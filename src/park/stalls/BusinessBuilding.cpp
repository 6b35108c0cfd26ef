#include "park/stalls/BusinessBuilding.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/SoundLibrary.h"
#include "park/Standing.h"
#include "park/stalls/BusinessBuildingSkin.h"
#include "park/touch/TouchBox.h"

namespace park {

FIELDS(BusinessBuilding, buildingSkins, incomeBtnOffset)

void BusinessBuilding::Disable() {
    state = State::Disable;
    for (BusinessBuildingSkin* skin : buildingSkins) {
        skin->Object().SetActive(false);
    }
}

void BusinessBuilding::Show(State shown) {
    state = shown;
    UpdateSkin();
}

void BusinessBuilding::UpdateSkin() {
    for (BusinessBuildingSkin* skin : buildingSkins) {
        skin->Object().SetActive(false);
        skin->SetReady(false);
    }
    if (item && !buildingSkins.empty() && state != State::Disable) {
        auto level = static_cast<std::size_t>(item->CurrentLevel);
        BusinessBuildingSkin* skin = buildingSkins[std::min(level, buildingSkins.size() - 1)];
        skin->Object().SetActive(true);
        skin->SetReady(item->Ready());
        skin->ChangeState(state);
    }
}

void BusinessBuilding::Settle() {
    if (state == State::Visible) {
        engine::Mixer::Play(engine::SoundLibrary::Find("shared:build"));
        engine::Tween::PunchScale(Object(), {0.08f, -0.1f, 0}, 0.5f, 3);
    }
}

// --- where it stands

void BusinessBuilding::SetBuildZone(BuildZone& zone) {
    ClearBuildZone();
    buildZone = &zone;
    zone.empty = false;
    MoveTo(zone.pos.Flat());
    item->BuildZoneID = zone.id;
}

void BusinessBuilding::ClearBuildZone() {
    if (buildZone) {
        buildZone->empty = true;
    }
    buildZone = nullptr;
}

void BusinessBuilding::MoveTo(engine::Vec2 place) {
    Object().SetWorldPosition(place);
    if (auto* standing = Object().Get<Standing>()) {
        standing->Sort();
    }
}

bool BusinessBuilding::IsAt(engine::Vec2 place) const {
    const auto* box = Object().Get<TouchBox>();
    return box && box->Touch({place}).object;
}

void BusinessBuilding::BeforeDestroyed() {
    ClearBuildZone();
    if (item) {
        item->SetActiveCloud(false);
    }
}

}  // namespace park
