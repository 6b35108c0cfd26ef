#include <gtest/gtest.h>

#include "engine/scene/World.h"
#include "ui/badges/UINotification.h"

namespace ui {

using Names = UINotificationNames;

class NotificationTest : public testing::Test {
protected:
    UINotification& Badge(Names name, const std::string& id = "") {
        engine::SceneObject& object = world.Create("badge");
        object.SetActive(false);
        auto& badge = object.Add<UINotification>();
        badge.notifier = &world.Create("picture", &object);
        badge.number = &badge.notifier->Add<engine::Label>();
        badge.notificationName = name;
        badge.specialID = id;
        object.SetActive(true);
        return badge;
    }
    static std::string Says(const UINotification& badge) {
        return badge.notifier->IsOn() ? badge.number->text : "";
    }

    engine::World world;
    UINotificationController& counts = UINotificationController::CreateInstance(true);
};

TEST_F(NotificationTest, WhatLeadsToSomethingCountsItToo) {
    UINotification& ice = Badge(Names::BusinessNode, "ice");
    UINotification& stalls = Badge(Names::BusinessMenu);
    UINotification& journal = Badge(Names::MainJournal);
    UINotification& quests = Badge(Names::JournalMenu);
    EXPECT_EQ(Says(journal), "");

    counts.AddNotifier(Names::BusinessNode, 1, "ice");
    counts.AddNotifier(Names::BusinessNode, 1, "balloons");
    counts.AddNotifier(Names::JournalNode, 3);
    EXPECT_EQ(Says(ice), "!");
    EXPECT_EQ(Says(stalls), "2");
    EXPECT_EQ(Says(quests), "3");
    EXPECT_EQ(Says(journal), "5");

    counts.RemoveNotifier(Names::BusinessNode, "ice");
    EXPECT_EQ(Says(ice), "");
    EXPECT_EQ(Says(stalls), "!");
    EXPECT_EQ(Says(journal), "4");
    EXPECT_EQ(Says(Badge(Names::JournalNode)), "3");  // one that comes later knows it, too
}

}  // namespace ui
