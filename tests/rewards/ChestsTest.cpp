#include "mainscreen/UIGameWindow.h"
#include "rewards/chests/UIAnimatedSendingChest.h"
#include "tests/levelscreen/hud/DrawnLevel.h"
#include "ui/windows/UIMainController.h"

namespace rewards {

class Chests : public levelscreen::DrawnLevel {
protected:
    Chests() { ui::Window<mainscreen::UIGameWindow>()->OpenWindow(); }

    void Listen(UISendingChest& chest) {
        auto note = [this](UISendingChest::ChestEvent& event, const char* name) {
            event.Add(&Game(), [this, name](UIChest&) { heard += name; });
        };
        note(chest.OnOpen, "open ");
        note(chest.OnSendStart, "start ");
        note(chest.OnSendComplete, "sent ");
        note(chest.OnClose, "closed ");
    }

    std::vector<engine::Ref<game::Product>> Products(int count) {
        std::vector<engine::Ref<game::Product>> all;
        for (int i = 0; i < count; ++i) {
            all.emplace_back(&products.emplace_back(
                1, engine::Assets::Get<game::ProductSource>("products/Coins")));
        }
        return all;
    }

    std::deque<game::Product> products;
    std::string heard;
};

TEST_F(Chests, AHamperIsOpenedOnceAndShowsWhatIsInItUntilATap) {
    auto& hamper = engine::Assets::Get<engine::Template>("shared:parts/Hamper")
                       ->Make(&ui::Window<mainscreen::UIGameWindow>()->Object())
                       .Need<UIAnimatedSendingChest>();
    Listen(hamper);
    hamper.Init(Products(2));
    Wait(0.1f);
    hamper.Open();
    hamper.Open();
    Wait(1);
    EXPECT_EQ(heard, "open ");

    hamper.SendRewards();
    hamper.SendRewards();
    hamper.Close();  // not now
    Wait(1);
    EXPECT_EQ(hamper.UIProducts().size(), 2u);
    EXPECT_EQ(heard, "open ");
    hamper.isForceCompleteSend = true;
    Wait(1);
    EXPECT_TRUE(hamper.UIProducts().empty());
    EXPECT_EQ(heard, "open sent closed ");
}

TEST_F(Chests, WhatFliesFromAPlainOneArrivesBeforeItCloses) {
    auto& chest = world.Create("chest").Add<UISendingChest>();
    chest.m_ProductsRoot = chest.m_SpawnPosition = &chest.Object();
    Listen(chest);
    for (int count : {3, 0}) {
        heard.clear();
        chest.Init(Products(count));
        chest.SendRewards();
        Wait(0.5f);
        EXPECT_EQ(chest.UIProducts().size(), static_cast<std::size_t>(count));
        EXPECT_EQ(heard, count ? "start " : "start sent closed ");
        Wait(1.5f);
        EXPECT_EQ(heard, "start sent closed ");
        EXPECT_TRUE(chest.Object().Children().empty());
    }
}

}  // namespace rewards
