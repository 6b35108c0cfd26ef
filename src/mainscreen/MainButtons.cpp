#include "mainscreen/MainButtons.h"

#include <algorithm>

#include "engine/base/FindIn.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/scene/Template.h"

namespace mainscreen {

using ui::MainButton;
using ui::NotificationAnchor;
using ui::UINotificationAnchor;

FIELDS(MainButtons, places)

void MainButtons::WhenCreated() {
    for (const std::string& bundle : engine::Content::Bundles()) {
        for (const std::string& file : engine::Assets::List(bundle)) {
            auto* look = file.starts_with("buttons/")
                             ? engine::Assets::Get<engine::Template>(bundle + ":" + file)
                             : nullptr;
            const auto* button = look ? look->Root().Get<MainButton>() : nullptr;
            if (UINotificationAnchor* place = button ? PlaceOf(button->place) : nullptr) {
                look->Make(place->root);
            }
        }
    }
    Arrange();
}

UINotificationAnchor* MainButtons::PlaceOf(NotificationAnchor anchor) const {
    auto* place = engine::FindIn(places, anchor, &UINotificationAnchor::anchor);
    return place ? place->Get() : nullptr;
}

static NotificationAnchor AcrossFrom(NotificationAnchor anchor) {
    switch (anchor) {
        case NotificationAnchor::LeftBottom:
            return NotificationAnchor::RightBottom;
        case NotificationAnchor::LeftMiddle:
            return NotificationAnchor::RightMiddle;
        case NotificationAnchor::RightBottom:
            return NotificationAnchor::LeftBottom;
        case NotificationAnchor::RightMiddle:
            return NotificationAnchor::LeftMiddle;
        default:
            return anchor;
    }
}

UINotificationAnchor* MainButtons::PlaceWithRoom(NotificationAnchor wanted,
                                                 const Shown& shown) const {
    for (NotificationAnchor anchor : {wanted, AcrossFrom(wanted), NotificationAnchor::LeftBottom}) {
        UINotificationAnchor* place = PlaceOf(anchor);
        auto there = shown.find(place);
        if (place && (place->most == 0 || there == shown.end() || there->second < place->most)) {
            return place;
        }
    }
    return PlaceOf(wanted);
}

std::vector<MainButton*> MainButtons::InOrder() const {
    std::vector<MainButton*> buttons;
    for (const UINotificationAnchor* place : places) {
        for (const auto& child : place->root->Children()) {
            auto* button = child->IsOn() && !child->Gone() ? child->Get<MainButton>() : nullptr;
            if (button) {
                buttons.push_back(button);
            }
        }
    }
    std::ranges::stable_sort(buttons, {}, &MainButton::order);
    return buttons;
}

// Runs each step: it only touches those that stand elsewhere.
void MainButtons::Arrange() {
    Shown shown;
    std::map<const UINotificationAnchor*, int> last;
    for (const MainButton* button : InOrder()) {
        engine::SceneObject& object = button->Object();
        UINotificationAnchor* place = PlaceWithRoom(button->place, shown);
        if (object.Parent() != place->root) {
            object.SetParent(place->root, engine::Keep::LocalPlace);
        }
        if (shown[place]++ > 0 && object.SiblingIndex() < last[place]) {
            object.SetSiblingIndex(last[place]);
        }
        last[place] = object.SiblingIndex();
    }
}

}  // namespace mainscreen
