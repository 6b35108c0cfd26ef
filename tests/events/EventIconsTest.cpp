#include <gtest/gtest.h>

#include "engine/data/Assets.h"
#include "events/SpecialEventItem.h"
#include "events/icons/UIEventNotificationController.h"
#include "tests/GameBundles.h"

namespace events {

class EventIconsTest : public testing::Test, protected GameBundles {
protected:
    ui::UINotificationAnchor& AddPlace(ui::NotificationAnchor anchor) {
        engine::SceneObject& object = world.Create("place");
        auto& place = object.Add<ui::UINotificationAnchor>();
        place.anchor = anchor;
        place.root = &object;
        icons.placements.push_back(&place);
        return place;
    }
    void Add(const std::string& id) {
        SpecialEventItem& event = *events.emplace_back(std::make_unique<SpecialEventItem>());
        event.id = id;
        event.anchor = ui::NotificationAnchor::RightMiddle;
        event.notificationObject = engine::Assets::Get<engine::Template>("settings:icon");
        event.SetEndDate(EventItem::Never);
        icons.CreateNotification(event);
    }

    UIEventNotificationController& icons =
        world.Create("icons").Add<UIEventNotificationController>();
    std::vector<std::unique_ptr<SpecialEventItem>> events;
};

TEST_F(EventIconsTest, FillOneSideBeforeTheOther) {
    Write("settings/icon.scene", "icon\n  + UIEventNotification\n");
    LoadBundles();
    auto& left = AddPlace(ui::NotificationAnchor::LeftMiddle);
    auto& right = AddPlace(ui::NotificationAnchor::RightMiddle);
    for (const char* id : {"one", "two", "three", "four", "five"}) {
        Add(id);
    }
    EXPECT_EQ(right.root->Children().size(), 3u);
    EXPECT_EQ(left.root->Children().size(), 2u);
    icons.RemoveNotification(*events[0]);
    Add("six");
    EXPECT_EQ(icons.GetNotification(*events.back())->Object().Parent(), right.root);
}

}  // namespace events
