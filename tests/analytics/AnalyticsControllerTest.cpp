#include "analytics/AnalyticsController.h"

#include <gmock/gmock.h>

#include "analytics/AnalyticsConstants.h"
#include "analytics/DTOLevel.h"
#include "core/util/Settings.h"
#include "settings/AnalyticsSettings.h"
#include "settings/GeneralSettings.h"
#include "tests/GameBundles.h"

namespace analytics {

using testing::ElementsAre;

static std::vector<std::string> heard;

class Listener : public engine::Referable, public IBaseAnalyticsHandler, public ILevelHandler {
public:
    explicit Listener(std::string name) : name(std::move(name)) {}
    void OnStart() override { heard.push_back(name + " starts"); }
    void LevelAbort() override {
        heard.push_back(name);
        whenCalled();
    }

    std::string name;
    std::function<void()> whenCalled = [] {};
};

class Buyer : public engine::Referable, public IProductHandler {
public:
    int coins = 7;
};

class AnalyticsControllerTest : public testing::Test, protected GameBundles {
protected:
    AnalyticsControllerTest() { heard.clear(); }

    static std::vector<std::string> WhoHears() {
        heard.clear();
        AnalyticsController::Call(&ILevelHandler::LevelAbort);
        return heard;
    }

    Listener first{"first"};
    Listener second{"second"};
};

TEST_F(AnalyticsControllerTest, ReportsToEachHandlerOnceInTheirOrder) {
    LoadBundles();
    EXPECT_THAT(WhoHears(), ElementsAre());
    Buyer buyer;
    for (IAnalyticsHandler* handler :
         std::initializer_list<IAnalyticsHandler*>{&first, &buyer, &second, &first}) {
        AnalyticsController::AddHandler(handler);
    }
    world.Step();
    EXPECT_THAT(heard, ElementsAre("first starts", "second starts"));
    EXPECT_THAT(WhoHears(), ElementsAre("first", "second"));
    int coins = 0;
    AnalyticsController::Call<Buyer>([&coins](Buyer& handler) { coins = handler.coins; });
    EXPECT_EQ(coins, 7);
    AnalyticsController::isSilent = [] { return true; };
    EXPECT_THAT(WhoHears(), ElementsAre());
    AnalyticsController::isSilent = [] { return false; };
}

TEST_F(AnalyticsControllerTest, HandlersComeAndGoWhileTheyAreCalled) {
    LoadBundles();
    Listener third("third");
    AnalyticsController::AddHandler(&first);
    AnalyticsController::AddHandler(&second);
    first.whenCalled = [&] {
        AnalyticsController::RemoveHandler(&first);
        AnalyticsController::AddHandler(&third);
    };
    EXPECT_THAT(WhoHears(), ElementsAre("first", "second", "third"));
    EXPECT_THAT(WhoHears(), ElementsAre("second", "third"));
}

TEST_F(AnalyticsControllerTest, IsSilentWhenSwitchedOffButNotInProduction) {
    Write("settings/AnalyticsSettings.asset", "AnalyticsSettings\n  disable\n");
    LoadBundles();
    EXPECT_TRUE(core::Settings::Get<settings::AnalyticsSettings>().Disable());
    AnalyticsController::AddHandler(&first);
    EXPECT_THAT(WhoHears(), ElementsAre());
    core::Settings::Get<settings::GeneralSettings>().environment = core::Environment::Production;
    EXPECT_FALSE(core::Settings::Get<settings::AnalyticsSettings>().Disable());
}

TEST_F(AnalyticsControllerTest, KeepsTheBackOfficesEventsSecretInPlayersBuilds) {
    Write(
        "settings/AnalyticsSettings.asset",
        "AnalyticsSettings\n  ostrelSettings\n    logEnable yes, urlTest test, urlProd players\n");
    LoadBundles();
    auto& build = core::Settings::Get<settings::GeneralSettings>();
    const auto& office = core::Settings::Get<settings::AnalyticsSettings>().ostrelSettings;
    EXPECT_EQ(office.url(), "test");
    EXPECT_TRUE(office.LogEnable() && !office.EncryptData());
    build.environment = core::Environment::Production;
    EXPECT_EQ(office.url(), "players");
    EXPECT_TRUE(!office.LogEnable() && office.EncryptData());
    build.serverTestMode = true;
    EXPECT_TRUE(office.LogEnable() && !office.EncryptData());
}

TEST(AnalyticsConstants, KnowWhatOthersCallThings) {
    using core::BoosterType;
    using core::Match3Type;
    using Constants = AnalyticsConstants;
    EXPECT_EQ(Constants::GetProductByBooster(BoosterType::Glove),
              Constants::Product(20, "BoosterGlove"));
    EXPECT_EQ(Constants::GetProductByBooster(BoosterType::Bomb), Constants::Product(0, ""));
    EXPECT_EQ(Constants::GetBoosterId(BoosterType::Hammer), 4);
    EXPECT_EQ(Constants::GetMovementSourceId(Match3Type::Event), 1);
    EXPECT_EQ(Constants::GetLevelTypeId(Match3Type::Training), 10);
    EXPECT_EQ(Constants::GetSourceIDInt("out_of_moves"), 10);
    EXPECT_EQ(Constants::GetSourceIDInt("Shop"), -1);
    EXPECT_EQ(Constants::GetBusinessName("HotDogBus"), "FoodCart");
}

TEST(DTOLevel, TellsHowTheLevelEnded) {
    DTOLevel level;
    EXPECT_EQ(level.GetLevelCompletedType(), 3);
    level.exit = true;
    EXPECT_EQ(level.GetLevelCompletedType(), 4);
    level.completed = true;
    level.streakStep = 0;
    level.boosterUsed[core::BoosterType::Hammer] = 0;
    EXPECT_EQ(level.GetLevelCompletedType(), 2);
    level.boosterUsed[core::BoosterType::Hammer] = 1;
    EXPECT_EQ(level.GetLevelCompletedType(), 1);
}

}  // namespace analytics
