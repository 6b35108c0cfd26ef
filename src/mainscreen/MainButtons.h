#pragma once

#include <map>
#include <vector>

#include "ui/badges/MainButton.h"

namespace mainscreen {

// Makes the buttons of the park's screen and gives each its place, also to the icons of live
// events. Where a place is full, the next one stands across from it, and then in the lower row,
// which has room for any number. They move up when one before them goes.
class MainButtons : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<ui::UINotificationAnchor> places;

    void WhenCreated() override;
    void EachLateStep() override { Arrange(); }
    void Arrange();

private:
    using Shown = std::map<const ui::UINotificationAnchor*, int>;

    ui::UINotificationAnchor* PlaceOf(ui::NotificationAnchor anchor) const;  // null: there is none
    ui::UINotificationAnchor* PlaceWithRoom(ui::NotificationAnchor wanted,
                                            const Shown& shown) const;
    std::vector<ui::MainButton*> InOrder() const;
};

}  // namespace mainscreen
