#include "core/util/Settings.h"
#include "events/referrals/ReferralsController.h"
#include "events/referrals/ReferralsData.h"
#include "game/save/SavePart.h"
#include "tests/flow/WholeGame.h"

namespace events {

class Referrals : public flow::WholeGame {};

TEST_F(Referrals, GiftsComeInTheirOrder) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    auto& referrals = core::Settings::Get<ReferralsController>();
    struct Case {
        int won, taken;
        std::string gifts;  // received, available, or locked
    };
    for (const Case& each : std::vector<Case>{{9, 0, "lll"},
                                              {10, 0, "all"},
                                              {30, 0, "all"},
                                              {30, 10, "ral"},
                                              {60, 25, "rra"},
                                              {60, 50, "rrr"}}) {
        sdk::User user;
        user.ref_score = each.won;
        user.taken_score = each.taken;
        std::string gifts;
        for (int i = 0; i < 3; ++i) {
            gifts += referrals.IsRewardReceived(user, i)      ? 'r'
                     : referrals.IsAvalableGetReward(user, i) ? 'a'
                                                              : 'l';
        }
        EXPECT_EQ(gifts, each.gifts) << each.won << " won, " << each.taken << " taken";
    }
}

// The server doesn't hear of it; the save knows it all the same.
TEST_F(Referrals, AGiftIsTakenOnceWhateverTheServerKnows) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    auto& referrals = core::Settings::Get<ReferralsController>();
    sdk::User user;
    user.id = "2";
    user.ref_score = 12;
    referrals.TakeReward(user, 0);
    EXPECT_TRUE(referrals.IsRewardReceived(user, 0));
    EXPECT_EQ(game::Saved<ReferralsData>().Of("2").taken, 10);
}

}  // namespace events
