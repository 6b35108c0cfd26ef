#include "game/ads/AdvertisementManager.h"

#include "game/ads/AdvertisementSettings.h"
#include "tests/TemporaryFolder.h"
#include "tests/game/save/SavedGame.h"

namespace game {

// Says how a video has ended when the test does.
class SlowNetwork : public VideoNetwork {
public:
    static inline std::vector<std::function<void(End)>> ends;

    void Initialize(const std::string&, const std::string&) override {}
    bool IsReady(const std::string&) const override { return true; }
    void Cache(const std::string&) override {}
    void Show(const std::string& placement, Callback ended) override {
        ends.push_back([=](End end) { ended(placement, end); });
    }
};

TEST(AdvertisementManager, AVideoThatEndsLateIsPaidForItself) {
    TemporaryFolder folder;
    engine::Files::Write(folder / "content/settings/AdvertisementSettings.asset",
                         "AdvertisementSettings\n"
                         "  adsProviders\n    - MediationAds id any, prior 1\n"
                         "  adsUnits\n    - AdsUnit id any, placement Bench\n");
    SavedGame game(folder.path);
    auto usual = std::exchange(VideoNetwork::Make, [](const std::string&) {
        return std::unique_ptr<VideoNetwork>(std::make_unique<SlowNetwork>());
    });
    auto& videos = AdvertisementManager::CreateInstance(true);
    std::string watched;
    videos.Show("Bench", [&] { watched += "first "; });
    game.world.Steps(61 * 60);  // it is given up
    videos.Show("Bench", [&] { watched += "second "; });
    SlowNetwork::ends[0](VideoNetwork::End::Watched);
    videos.Show("Bench", [&] { watched += "third "; });  // the second one is still shown
    EXPECT_EQ(watched, "first ");
    SlowNetwork::ends[1](VideoNetwork::End::Watched);
    EXPECT_EQ(watched, "first second ");
    EXPECT_EQ(SlowNetwork::ends.size(), 2);
    VideoNetwork::Make = usual;
}

}  // namespace game
