#include "game/achievements/Achievements.h"

#include "core/localization/Language.h"
#include "game/Lives.h"
#include "game/achievements/GplayServices.h"
#include "match3/levels/LevelFlow.h"
#include "tests/game/PlayedGame.h"

namespace game {

using core::BoosterType;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

// A games service that answers at once, or not at all.
struct GamesDouble : ISocialServicePlatform {
    static inline bool isReached = true;
    static inline bool isKnown = false;  // who was there the last time
    static inline std::vector<std::string> told;

    bool isIn = false;

    bool IsAuthenticated() const override { return isIn; }
    void Authenticate(ByHand isManually, Done done) override {
        isIn = isKnown = isKnown || isManually == ByHand::Yes;
        done(isIn);
    }
    void SignOut() override { isIn = isKnown = false; }
    std::string GetLocalUserId() const override { return "anna"; }
    void ReportScore(std::int64_t, const std::string&, Done done) override { done(isReached); }
    void ReportProgress(const AchievementsData::AchievementData& achievement, Done done) override {
        if (isReached) {
            told.push_back(achievement.GplayId);
        }
        done(isReached);
    }
    void ShowAchievements() override {}
};

class AchievementsTest : public PlayedGame {
protected:
    AchievementsTest() {
        GamesDouble::told.clear();
        GamesDouble::isReached = true;
        GamesDouble::isKnown = false;
        ISocialServicePlatform::Make = [] { return std::make_unique<GamesDouble>(); };
        const std::filesystem::path file = "shared/achievementsData.asset";
        std::filesystem::create_directories(folder.path / "content/shared");
        std::filesystem::copy(engine::Content::DefaultRoot() / file,
                              folder.path / "content" / file);
        StartAgain(Saved::Yes);
    }
    ~AchievementsTest() { ISocialServicePlatform::Make = before; }

    static void Win(int levels) {
        for (int i = 0; i < levels; ++i) {
            match3::AddMatch3Level();
        }
    }
    static void SignIn() { GplayServices::InitAndConnect(ByHand::Yes, nullptr); }
    static std::vector<std::string> Told() { return std::exchange(GamesDouble::told, {}); }

    std::function<std::unique_ptr<ISocialServicePlatform>()> before = ISocialServicePlatform::Make;
};

TEST_F(AchievementsTest, WaitForWhoSignsInLaterAndComeOnce) {
    Win(3);
    StartAgain(Saved::Yes);
    EXPECT_THAT(Told(), IsEmpty());
    SignIn();
    EXPECT_THAT(Told(), UnorderedElementsAre("nothing-spilled", "one-knock-low-down"));
    Win(2);
    EXPECT_THAT(Told(), ElementsAre("still-nothing-spilled"));
    StartAgain(Saved::Yes);
    Lives::Instance()->RemoveOneHeart();
    Win(5);
    EXPECT_THAT(Told(), IsEmpty()) << "each is there already";
    Win(5);
    EXPECT_THAT(Told(), ElementsAre("nine-or-eleven"));
}

TEST_F(AchievementsTest, AreToldAgainWhenTheServiceWasOutOfReach) {
    SignIn();
    GamesDouble::isReached = false;
    Win(3);
    GamesDouble::isReached = true;
    Win(1);
    EXPECT_THAT(Told(), UnorderedElementsAre("nothing-spilled"));
}

TEST_F(AchievementsTest, ALostLifeEndsTheRow) {
    SignIn();
    Win(2);
    Lives::Instance()->RemoveOneHeart();
    Win(2);
    EXPECT_THAT(Told(), IsEmpty());
    Win(1);
    EXPECT_THAT(Told(), ElementsAre("nothing-spilled"));
}

TEST_F(AchievementsTest, CountWhatOlderSavesTell) {
    Progress().Match3Level = 25;
    Progress().WinningStreak = 6;
    StartAgain(Saved::Yes);
    SignIn();
    EXPECT_THAT(Told(), UnorderedElementsAre("good-hands-good-taste", "nothing-spilled",
                                             "still-nothing-spilled", "one-knock-low-down"));
}

TEST_F(AchievementsTest, TheFirstUseOfABoosterIsTheTutorials) {
    SignIn();
    Achievements::Instance()->TrackUseBooster(BoosterType::Hammer);
    Achievements::Instance()->TrackUseBooster(BoosterType::Glove);
    EXPECT_THAT(Told(), IsEmpty());
    Achievements::Instance()->TrackUseBooster(BoosterType::Hammer);
    Achievements::Instance()->TrackUseBooster(BoosterType::Hammer);
    EXPECT_THAT(Told(), ElementsAre("without-being-asked"));
}

}  // namespace game
