#include "journal/quests/MeantTap.h"

#include "engine/base/Overlap.h"
#include "engine/input/HitTest.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace journal {

FIELDS(MeantTap)

void MeantTap::Cover(engine::SceneObject& moving) {
    if (Object().IsOn()) {
        return;  // another row leaves: nobody has seen yet where the others will lie
    }
    rows = &moving;
    seen = ButtonsNow();
    Object().SetActive(true);
}

std::vector<MeantTap::Seen> MeantTap::ButtonsNow() const {
    std::vector<Seen> buttons;
    const engine::Matrix toCover = Object().ToWorld().Inverse();
    for (engine::Button* button : rows->FindAll<engine::Button>()) {
        const engine::Matrix place = toCover * button->Object().ToWorld();
        const engine::Rect area = button->Object().Rect()->LocalRect();
        buttons.push_back({button, engine::RectBetween(place.Point(area.Min()).Flat(),
                                                       place.Point(area.Max()).Flat())});
    }
    return buttons;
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
    engine::Button* button = ButtonAt(place, seen);
    if (!button && rows) {
        button = ButtonAt(place, ButtonsNow());
    }
    if (button) {
        meant = button;
    }
}

// The last one lies on top.
engine::Button* MeantTap::ButtonAt(engine::Vec2 place, const std::vector<Seen>& buttons) {
    engine::Button* found = nullptr;
    for (const Seen& each : buttons) {
        if (each.button && each.place.Contains(place)) {
            found = each.button;
        }
    }
    return found;
}

}  // namespace journal
