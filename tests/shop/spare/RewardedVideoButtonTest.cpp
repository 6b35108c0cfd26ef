#include "shop/spare/UIRewardedVideoButton.h"

#include "tests/levelscreen/hud/DrawnLevel.h"

namespace shop {

class RewardedVideoButton : public levelscreen::DrawnLevel {};

TEST_F(RewardedVideoButton, PassesOnWhatBecomesOfVideosWhileItIsThere) {
    auto& button = world.Create("watch").Add<engine::Button>();
    button.Object().SetActive(false);
    auto& video = button.Object().Add<UIRewardedVideoButton>();
    std::string heard;
    video.OnClickButtonEvent.Add(&Game(), [&heard] { heard += "click "; });
    video.OnCompleteVideoEvent.Add(&Game(), [&heard](std::string name) { heard += name + " "; });
    video._button = &button;
    video.SetActive(true);
    game::AdvertisementManager& videos = *game::AdvertisementManager::Instance();
    videos.OnVideoCompleted("Journal");
    videos.OnVideoSkipped("Cinema");
    button.Click();
    EXPECT_EQ(heard, "Journal click ");
    video.SetActive(false);
    videos.OnVideoCompleted("Journal");
    EXPECT_EQ(heard, "Journal click ");
}

}  // namespace shop
