#include "journal/quests/MeantTap.h"

#include "engine/base/Overlap.h"
#include "engine/input/HitTest.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace journal {

FIELDS(MeantTap)

void MeantTap::Cover(engine::SceneObject& rows) {
    if (Object().IsOn()) {
        return;  // another row leaves: nobody has seen yet where the others will lie
    }
    seen.clear();
    const engine::Matrix toCover = Object().ToWorld().Inverse();
    for (engine::Button* button : rows.FindAll<engine::Button>()) {
        const engine::Matrix place = toCover * button->Object().ToWorld();
        const engine::Rect area = button->Object().Rect()->LocalRect();
        seen.push_back({button, engine::RectBetween(place.Point(area.Min()).Flat(),
                                                    place.Point(area.Max()).Flat())});
    }
    Object().SetActive(true);
}

void MeantTap::Uncover() {
    engine::Ref<engine::Button> button = std::exchange(meant, nullptr);
    Object().SetActive(false);
    if (button && button->Object().IsActive() && button->CanBeUsed()) {
        button->Click();
    }
}

void MeantTap::WhenClicked(const engine::Pointer& pointer) {
    const engine::Vec2 place = engine::PlaceOn(*Object().Rect(), pointer.place);
    for (const Seen& each : seen) {
        if (each.place.Contains(place)) {
            meant = each.button;
        }
    }
}

}  // namespace journal
