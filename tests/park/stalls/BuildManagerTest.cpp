#include "park/stalls/BuildManager.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/Purse.h"
#include "park/stalls/BusinessData.h"
#include "park/stalls/DailyBusinessItem.h"
#include "park/stalls/TimedCurrencyBusiness.h"
#include "tests/game/PlayedGame.h"

namespace park {

using State = BusinessItem::State;

constexpr int FourHours = 14400;

// A park with two small places and a large one.
static const game::StartStep makePlaces(game::GameStart::CreateLocations, [](game::Start) {
    if (!BuildManager::Settings()) {
        return;  // another test's game
    }
    engine::SceneObject& stalls = engine::World::Current().Create("stalls");
    for (int id : {1, 2, 3}) {
        engine::SceneObject& place = engine::World::Current().Create("place", &stalls);
        place.SetPosition({100.f * static_cast<float>(id), 0});
        auto& zone = place.Add<BuildZone>();
        zone.id = id;
        zone.type = id == 3 ? BusinessItem::BuildType::Big : BusinessItem::BuildType::Small;
    }
});

class BuildManagerTest : public game::PlayedGame {
protected:
    BuildManagerTest() {
        Write("BusinessSettings",
              "BusinessSettings\n  businessList Business/ice Business/lemonade Business/flowers "
              "Business/hearts Business/wheel\n");
        constexpr const char* Steps =
            "  upgrades\n"
            "    - cutsceneObjectName ice\n      upgrade\n        progress 2, match3Type Business, "
            "match3TypeKey ice\n"
            "    - cutsceneObjectName ice\n      upgrade\n        progress 3, match3Type Business, "
            "match3TypeKey ice\n";
        Write("Business/ice", std::string("TimedCurrencyBusiness\n  id ice, state AvailableFree, "
                                          "maxLvl 3, time 14400, income 20 30\n") +
                                  Steps);
        Write("Business/lemonade",
              "TimedCurrencyBusiness\n  id lemonade, state Available, price 250, time 14400, "
              "income 25\n");
        Write("Business/flowers", "TimedCurrencyBusiness\n  id flowers, state Gift, time 60\n");
        Write("Business/hearts",
              "LivesTimedActionBusiness\n  id hearts, state AvailableFree, time 60\n");
        Write("Business/wheel",
              "DailyCurrencyBusiness\n  id wheel, state Built, maxCount 2, income 3\n");
        StartAgain(Saved::Yes);
    }

    BuildManager& Manager() { return *BuildManager::Instance(); }
    BusinessItem& Item(const char* id) { return *Manager().GetItemById(id); }
    int Coins() { return game::Purse::Instance()->GetCoins(); }
    void SetCoins(int coins) {
        game::Purse::Instance()->SetCurrency(coins, core::SoftCurrencyType::Coins);
    }
    // "ice 1, lemonade 2": what stands where. Each place knows of it, too.
    std::string Standing() {
        std::string text;
        for (auto& item : Manager().items) {
            const BusinessBuilding* building = item->BusinessBuilding;
            if (building && building->buildZone) {
                EXPECT_FALSE(building->buildZone->empty);
                text += engine::Format("{0}{1} {2}", text.empty() ? "" : ", ", item->id,
                                       building->buildZone->id);
            }
        }
        return text;
    }
};

TEST_F(BuildManagerTest, PlacesAStallWhereThePlayerSays) {
    Manager().StartBuild(Item("ice"));
    EXPECT_TRUE(Manager().buildMode);
    EXPECT_EQ(Standing(), "ice 1");
    Manager().SelectZone(*Manager().FindBuildZoneByID(3));  // too large
    EXPECT_EQ(Standing(), "ice 1");
    Manager().SelectZone(*Manager().FindBuildZoneByID(2));
    Manager().ConfirmBuild();
    Manager().ConfirmBuild();
    EXPECT_EQ(Standing(), "ice 2");
    EXPECT_EQ(Item("ice").CurrentState, State::Built);
    EXPECT_FALSE(Manager().buildMode);
    EXPECT_FALSE(Item("ice").Ready());
    StartAgain(Saved::No);
    EXPECT_EQ(Standing(), "ice 2");
}

TEST_F(BuildManagerTest, TakesThePriceOnceAndOnlyForWhatStands) {
    SetCoins(600);
    Manager().StartBuild(Item("lemonade"));
    Manager().Cancel();
    EXPECT_EQ(Coins(), 600);
    EXPECT_EQ(Standing(), "");
    Manager().StartBuild(Item("lemonade"));
    Manager().StartBuild(Item("lemonade"));
    Manager().ConfirmBuild();
    Manager().ConfirmBuild();
    EXPECT_EQ(Coins(), 350);
    StartAgain(Saved::No);
    EXPECT_EQ(Coins(), 350);
    EXPECT_EQ(Standing(), "lemonade 1");
}

TEST_F(BuildManagerTest, DoesNotGiveWhatCannotBePaid) {
    SetCoins(100);
    Manager().ForceBuild("lemonade", 1);
    EXPECT_EQ(Item("lemonade").CurrentState, State::Available);
    EXPECT_EQ(Standing(), "");
    EXPECT_TRUE(Manager().FindBuildZoneByID(1)->empty);
}

TEST_F(BuildManagerTest, NeverLetsTwoStandOnOnePlace) {
    SetCoins(250);
    Manager().StartBuild(Item("lemonade"));  // on 1, which it remembers
    Manager().Cancel();
    Manager().ForceBuild("ice", 1);
    Manager().StartBuild(Item("lemonade"));
    EXPECT_EQ(Standing(), "ice 1, lemonade 2");
    Manager().ConfirmBuild();

    Manager().StartMove(Item("ice"));  // no place is left for it: back to the store
    EXPECT_EQ(Item("ice").CurrentState, State::AvailableFree);
    EXPECT_EQ(Standing(), "lemonade 2");

    Manager().StartMove(Item("lemonade"));
    Manager().SelectZone(*Manager().FindBuildZoneByID(1));
    Manager().ForceBuild("ice", 2);  // a scene comes in between: it stays where it was, and goes
    EXPECT_EQ(Standing(), "ice 2");
    EXPECT_EQ(Item("lemonade").CurrentState, State::AvailableFree);
}

TEST_F(BuildManagerTest, LeavesAMovedStallWhereItWasUntilThePlayerHasSaidYes) {
    Manager().ForceBuild("ice", 1);
    Manager().StartMove(Item("ice"));
    Manager().SelectZone(*Manager().FindBuildZoneByID(2));
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    StartAgain(Saved::No);
    EXPECT_EQ(Standing(), "ice 1");
    Manager().StartMove(Item("ice"));
    Manager().SelectZone(*Manager().FindBuildZoneByID(2));
    Manager().Cancel();
    EXPECT_EQ(Standing(), "ice 1");
    EXPECT_EQ(Item("ice").BusinessBuilding->state, BusinessBuilding::State::Visible);
}

// --- what they bring

TEST_F(BuildManagerTest, BringsCoinsEveryFourHoursWhateverTheClockDoes) {
    Manager().ForceBuild("ice", 1);
    const int before = Coins();
    Item("ice").CloudAction();
    EXPECT_EQ(Coins(), before);
    StartAgain(Saved::No, FourHours + 5);
    Item("ice").CloudAction();
    Item("ice").CloudAction();
    EXPECT_EQ(Coins(), before + 20);
    StartAgain(Saved::No);  // killed right after it
    EXPECT_EQ(Coins(), before + 20);
    EXPECT_FALSE(Item("ice").Ready());

    StartAgain(Saved::Yes, -30 * engine::Clock::Day);  // a clock that was put back
    auto& ice = dynamic_cast<TimedBusinessItem&>(Item("ice"));
    EXPECT_FALSE(ice.Ready());
    EXPECT_EQ(ice.GetLeftTime(), FourHours);
    Wait(FourHours + 1);
    EXPECT_TRUE(ice.Ready());
}

TEST_F(BuildManagerTest, NeverShowsLessThanNothingWhenAnIncomeIsSpentAtOnce) {
    Manager().ForceBuild("ice", 1);
    SetCoins(0);
    Wait(FourHours + 1);
    Item("ice").CloudAction();
    std::vector<int> shown;
    game::Purse::Instance()->OnCurrencyChanged.Add(
        &recorder, [&](core::SoftCurrencyType, const auto& change) {
            shown.insert(shown.end(), {change.Old, change.New});
        });
    game::Purse::Instance()->TrySpendCoins(15);
    session->world.Steps(3 * 60);
    EXPECT_GT(shown.size(), 10u);
    EXPECT_EQ(std::ranges::min(shown), 0);
    EXPECT_EQ(shown.back(), 5);
}

TEST_F(BuildManagerTest, GivesWhatWasEarnedBeforeAStallIsMovedOrTakenAway) {
    Manager().ForceBuild("ice", 1);
    const int before = Coins();
    Wait(FourHours + 1);
    Manager().ForceBuild("ice", 2);
    EXPECT_EQ(Coins(), before + 20);
    Wait(FourHours + 1);
    Item("ice").Remove();
    EXPECT_EQ(Coins(), before + 40);
}

TEST_F(BuildManagerTest, GivesALifeOnlyWhenItIsReady) {
    Manager().ForceBuild("hearts", 1);
    game::Lives::Instance()->RemoveOneHeart();
    game::Lives::Instance()->RemoveOneHeart();
    const int before = game::Lives::Instance()->GetHearts();
    Item("hearts").Action();
    EXPECT_EQ(game::Lives::Instance()->GetHearts(), before);
    Wait(61);
    Item("hearts").Action();
    Item("hearts").Action();
    EXPECT_EQ(game::Lives::Instance()->GetHearts(), before + 1);
}

TEST_F(BuildManagerTest, CountsTheUsesOfADay) {
    const int before = Coins();
    for (int i = 0; i < 3; ++i) {
        Item("wheel").Action();
    }
    EXPECT_EQ(Coins(), before + 6);
    Wait(engine::Clock::Day);
    Item("wheel").Action();
    EXPECT_EQ(Coins(), before + 9);
}

// --- better ones

TEST_F(BuildManagerTest, RisesByTheLevelsOfItsOwnLine) {
    using core::Match3Type;
    Manager().ForceBuild("ice", 1);
    UpgradableItem* step = &Item("ice").GetCurrentUpgradeItem()->upgrade;
    Manager().currentBusinessItem = &Item("ice");
    Manager().TryIncreaseCurrentBusinessItemProgress(Match3Type::Business, "balloons");
    Manager().TryIncreaseCurrentBusinessItemProgress(Match3Type::Default, "ice");
    EXPECT_EQ(step->currentProgress, 0);
    for (int i = 0; i < 3; ++i) {
        Manager().TryIncreaseCurrentBusinessItemProgress(Match3Type::Business, "ice");
    }
    EXPECT_EQ(step->currentProgress, 2);

    // The line itself tells it after a start. What the first level took doesn't count twice.
    game::LevelLines::Instance()->GetMatch3Data("ice", Match3Type::Business).level = 4;
    Item("ice").SetLevel(1);
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    StartAgain(Saved::No);
    EXPECT_EQ(Item("ice").CurrentLevel, 1);
    EXPECT_EQ(Item("ice").GetCurrentUpgradeItem()->upgrade.currentProgress, 1);
}

TEST_F(BuildManagerTest, KeepsPresentsOutOfTheSaveUntilTheyAreGiven) {
    auto names = [] {
        std::string all;
        for (const auto& saved : game::Saved<BusinessData>().business) {
            all += saved.name + " ";
        }
        return all;
    };
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    EXPECT_EQ(names(), "ice lemonade hearts wheel ");
    Item("flowers").GiveForFree();
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    StartAgain(Saved::No);
    EXPECT_EQ(Item("flowers").CurrentState, State::AvailableFree);
    Manager().ForceBuild("flowers", 2);
    Item("flowers").GiveForFree();  // a second one of the same
    EXPECT_EQ(Standing(), "flowers 2");
    EXPECT_EQ(Item("flowers").CurrentState, State::Built);
}

}  // namespace park
