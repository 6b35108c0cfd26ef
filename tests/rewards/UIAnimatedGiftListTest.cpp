#include "rewards/UIAnimatedGiftList.h"

#include "mainscreen/UIGameWindow.h"
#include "tests/levelscreen/hud/DrawnLevel.h"
#include "ui/windows/UIMainController.h"

namespace rewards {

class AnimatedGiftList : public levelscreen::DrawnLevel {
protected:
    AnimatedGiftList() {
        ui::Window<mainscreen::UIGameWindow>()->OpenWindow();
        for (int i = 0; i < 3; ++i) {
            gift.placements.emplace_back(&world.Create("place", &gift.Object()));
        }
        for (int i = 0; i < 5; ++i) {
            products.emplace_back(1, engine::Assets::Get<game::ProductSource>(
                                         i ? "products/Hammer" : "products/Coins"));
        }
    }
    void Fill() {
        std::vector<engine::Ref<game::Product>> all;
        for (game::Product& product : products) {
            all.emplace_back(&product);
        }
        gift.Init(all);
    }

    UIAnimatedGiftList& gift = world.Create("gift").Add<UIAnimatedGiftList>();
    std::deque<game::Product> products;
};

TEST_F(AnimatedGiftList, LaysWhatHasNoPlaceOfItsOwnToOthersButNeverToTheLast) {
    for (int time = 0; time < 2; ++time) {
        Fill();
        ASSERT_EQ(gift.Gifts().size(), 5u);
        world.Step();
        EXPECT_EQ(gift.placements[2]->Children().size(), 1u);
        EXPECT_EQ(gift.placements[0]->Children().size() + gift.placements[1]->Children().size(),
                  4u);
    }
}

TEST_F(AnimatedGiftList, FliesToItsCountersAndIsEmptyThen) {
    int changes = 0;
    gift.OnStateChange.Add(&gift, [&changes] { ++changes; });
    gift.Hide();
    gift.Show();
    Fill();
    gift.Hide();
    EXPECT_EQ(changes, 2);
    EXPECT_TRUE(gift.Object().IsOn());
    gift.OnGiftClick();
    Wait(0.5f);
    EXPECT_TRUE(gift.IsPlaying());
    EXPECT_EQ(gift.placements[0]->Children().size(), 0u);
    Wait(1);
    EXPECT_FALSE(gift.IsPlaying());
    EXPECT_TRUE(gift.Gifts().empty());
}

}  // namespace rewards
