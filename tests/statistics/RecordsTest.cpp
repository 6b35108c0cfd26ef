/*
 * Plays the whole game without a connection, reports levels, quests, tournaments, purchases and
 * tutorials, and compares the exact JSON that ends up in the packs. Play starts the game and
 * clears the back office's folder; a test then reports through AnalyticsController, and In
 * collects the records and deletes their files. Own and Common split an event at "event_name", so
 * that a test can check its special members apart from those that all events share. Ids and times
 * that differ from run to run are read from the records themselves and put into the expected text.
 */
#include "analytics/AnalyticsController.h"
#include "analytics/DTOBuyIap.h"
#include "analytics/DTOLevel.h"
#include "analytics/DTOQuest.h"
#include "analytics/DTOTournament.h"
#include "engine/base/Clock.h"
#include "events/EventController.h"
#include "events/tournaments/TournamentEventItem.h"
#include "game/Place.h"
#include "game/products/DTOProduct.h"
#include "game/save/FUEData.h"
#include "game/save/SavePart.h"
#include "game/save/TrackerData.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "net/platform/AppUtils.h"
#include "shop/purchases/IapController.h"
#include "tests/flow/WholeGame.h"
#include "tools/social/KitNotes.h"

namespace statistics {

using analytics::AnalyticsController;
using core::BoosterType;
using engine::Json;

// What is told of a player without a connection, who is at level 1 and has 300 coins.
class Records : public flow::WholeGame {
protected:
    // The clock has to be set before Play starts the game, since expected times and the
    // transaction id are built on this number of seconds.
    Records() { engine::Clock::UseVirtual(1'800'000'000); }

    // All that lies in the packs of a folder, once the player has left the game for a moment.
    Json::Items In(const std::string& name) {
        // Pausing makes the game write out what it still holds; without it the newest records
        // would be missing from the files.
        start->world.SetPaused(true);
        start->world.SetPaused(false);
        Json::Items all;
        for (const auto& pack : engine::Files::List(folder / "phone" / name, ".json")) {
            const Json records = Json::Parse(*engine::Files::Read(pack)).value_or(Json());
            all.insert(all.end(), records.GetItems().begin(), records.GetItems().end());
            // Each pack is read once, so a later call gives only what came since. Tests also call
            // this just to throw away what was reported before the part they check.
            std::filesystem::remove(pack);
        }
        return all;
    }

    // Slots without a name say nothing. The last members are the same in all events.
    static std::string Own(const Json& event) {
        // Goes by the order of the members: whatever stands before "event_name" belongs to the
        // event, and the rest is left to Common.
        Json own = Json::Object();
        bool isEmptySlot = false;
        for (const auto& [name, value] : event.GetMembers()) {
            if (name == "event_name") {
                break;
            }
            const bool isName = name.find("_name") != name.npos || name.ends_with("_id");
            const bool isSlot = name.find("resource") == 0 || name.find("attribute") != name.npos;
            // A slot is a name followed by its value, and the value takes over the verdict on the
            // name before it. With "attribute_name4":"" and "attribute_value4":0 the first sets
            // the flag and the second keeps it, so both are dropped. A member outside the slots
            // clears the flag, which is why an empty "category_id" or "offer_id" stays in the
            // text.
            isEmptySlot = isSlot && (isName ? value == Json("") : isEmptySlot);
            if (!isEmptySlot) {
                own.Set(name, value);
            }
        }
        return own.Write();
    }

    // The other members, but for what is another one in each run.
    static std::string Common(const Json& event) {
        Json common = Json::Object();
        for (const auto& [name, value] : event.GetMembers()) {
            // Nothing is taken until "event_name" has been set; from then on the object isn't
            // empty, and that alone lets the following members in.
            const bool isRest = name == "event_name" || !common.GetMembers().empty();
            if (isRest && name != "session_id" && !name.ends_with("_ts")) {
                common.Set(name, value);
            }
        }
        return common.Write();
    }

    // What the player has: coins, stars, lives, nothing of an event; and the boosters.
    const std::string Currencies =
        R"("resource1_id":"1","resource_amount_1":300,"resource2_id":"4","resource_amount_2":0,)"
        R"("resource3_id":"2","resource_amount_3":5,"resource4_id":"-1","resource_amount_4":-1)";
    const std::string Owned =
        Currencies +
        R"(,"resource6_id":"11","resource_amount_6":0,"resource7_id":"7","resource_amount_7":0,)"
        R"("resource8_id":"8","resource_amount_8":0,"resource9_id":"9","resource_amount_9":0,)"
        R"("resource10_id":"10","resource_amount_10":0)";

    // The operation is a pointer to a member function of a handler interface, so it picks both the
    // interface and the kind of event, and the record must fit that function's parameter.
    void Report(auto operation, const auto& record) {
        AnalyticsController::Call(operation, record);
    }

    // Returns nothing because ASSERT_TRUE leaves the function with a bare return. It must come
    // first in a test, as the helpers use the started game.
    void Play() {
        start.emplace(*this, "phone");
        ASSERT_TRUE(start->ReachesThePark());
        // Starting the game reports events too; they are dropped here so that a test can count
        // from its own first event.
        In("backofficeOstrel");
        game::Place::SetLevel({.number = 1});
        // The balance of level 1 is loaded after the level is set; the 20 moves and the 20 of
        // Orange and Apple in the first event aren't in any record that the test makes.
        match3::LevelLoadController::LoadLevelBalance();
    }

    // Empty until Play, so the game starts after the constructor has set the clock. As a member of
    // this class it is also destroyed before the base with its folder.
    std::optional<Start> start;
};

TEST_F(Records, TellTheBackOfficeOfLevelsQuestsAndProducts) {
    Play();
    // The numbers differ where they can, so that a mixed-up member shows. On completion 0.5
    // becomes "50.00%", the 12 moves become the value of "Moves", the two hammers
    // "resource_amount_11" and the 90 coins "resource_amount_13". The fill factor is 30 of 50,
    // thus 60. In tilesRatio key 0 gives fruit1 its 100 and key 5 gives fruit6 its 40, while
    // fruit10 has the 8 of key 10 and the 7 of key 9 isn't told.
    analytics::DTOLevel level{.levelVersion = 3,
                              .levelId = 1,
                              .levelAttemptsCount = 2,
                              .finishRate = 0.5f,
                              .movesSpent = 12,
                              .stepPurchases = 1,
                              .coinsSpent = 90,
                              .currencyReceived = {{0, 1}, {1, 34}},
                              .boosterUsed = {{BoosterType::Hammer, 2}},
                              .tilesRatio = {{0, 100}, {5, 40}, {9, 7}, {10, 8}},
                              .x_booster_speed = 50,
                              .x_booster_fill_count = 30,
                              .streakStep = 2};
    Report(&analytics::ILevelHandler::LevelOpened, level);
    Report(&analytics::ILevelHandler::LevelComplete, level);
    Report(&analytics::IQuestHandler::QuestComplete,
           analytics::DTOQuest{.taskId = "t01",
                               .taskType = "Main",
                               .currencySpent = {{core::SoftCurrencyType::Stars, 2}}});
    game::DTOProduct::Coins(90).At(5, "Location").For("moves", "match3").Report(game::Moved::Spent);

    const Json::Items events = In("backofficeOstrel");
    ASSERT_EQ(events.size(), 4u);
    // The id of the attempt is made anew in each run, so only its length can be fixed: 36, as in
    // the text form of a UUID. The value is then expected again in the completed level.
    const std::string attempt = events[0]["keyid"].Text();
    EXPECT_EQ(attempt.size(), 36u);
    EXPECT_EQ(Own(events[0]),
              R"({"category_id":"Default_","category_type":"Match3","is_time_depended":0,)"
              R"("keyid":")" +
                  attempt +
                  R"(","keyname":"1","main_level":1,"progress_type":"2",)"
                  R"("quest_order_id":1,"secondary_level":0,)"
                  R"("attribute_name1":"Moves","attribute_value1":20,)"
                  R"("attribute_name2":"Orange","attribute_value2":20,)"
                  R"("attribute_name3":"Apple","attribute_value3":20,)"
                  R"("attribute_name5":"bundle_ver","attribute_value5":12,)"
                  R"("attribute_name7":"Tickets","attribute_value7":0,)"
                  R"("attribute_name8":"LevelVersion","attribute_value8":3,)"
                  R"("attribute_name9":")" +
                  attempt +
                  R"(","attribute_value9":0,)"
                  R"("event_attribute12_name":"CrownLevel","event_attribute12_value":2,)" +
                  Owned + "}");
    // The same attempt and level as in the opening, but now with results: "Moves" holds the 12
    // spent instead of the 20 given, and the received currencies {1, 34} and {0, 1} fill slots 6
    // and 7, the larger key first.
    EXPECT_EQ(Own(events[1]),
              R"({"category_id":"Default_","category_type":"Match3","finish_rate":"50.00%",)"
              R"("is_time_depended":0,"keyid":")" +
                  attempt +
                  R"(","keyname":"1","main_level":1,)"
                  R"("state":2,"progress_type":"4","quest_order_id":1,"secondary_level":0,)"
                  R"("attribute_name1":"Moves","attribute_value1":12,)"
                  R"("attribute_name2":"Orange","attribute_value2":0,)"
                  R"("attribute_name3":"Apple","attribute_value3":0,)"
                  R"("attribute_name5":"bundle_ver","attribute_value5":12,)"
                  R"("attribute_name6":"1","attribute_value6":"34",)"
                  R"("attribute_name7":"0","attribute_value7":1,)"
                  R"("attribute_name8":"LevelVersion","attribute_value8":3,)"
                  R"("attribute_name9":"LevelAttemptsCount","attribute_value9":2,)"
                  R"("event_attribute11_name":"tournaments_scores","event_attribute11_value":0,)"
                  R"("event_attribute12_name":"CrownLevel","event_attribute12_value":2,)" +
                  Owned +
                  R"(,"resource11_id":"BoosterHammer","resource_amount_11":2,)"
                  R"("resource12_id":"5","resource_amount_12":1,)"
                  R"("resource13_id":"1","resource_amount_13":90,"bonus_fill_factor":60,)"
                  R"("fruit1_probabilty":100,"fruit2_probabilty":0,"fruit3_probabilty":0,)"
                  R"("fruit4_probabilty":0,"fruit5_probabilty":0,"fruit6_probabilty":40,)"
                  R"("fruit10_probabilty":8})");
    // The key joins the type and the id of the quest, "Main" and "t01". The two Stars spent are
    // told under the name "Keys". Members that describe a level's tiles are still there, as zeros.
    EXPECT_EQ(Own(events[2]),
              R"({"category_id":"Main","category_type":"Quest","finish_rate":"100%",)"
              R"("is_time_depended":0,"keyid":"Quest_Main_t01","keyname":"t01","main_level":1,)"
              R"("state":1,"progress_type":"4","quest_order_id":1,"secondary_level":0,)"
              R"("attribute_name5":"bundle_ver","attribute_value5":12,)"
              R"("attribute_name6":"1","attribute_value6":"0",)"
              R"("attribute_name7":"Keys","attribute_value7":2,)" +
                  Owned +
                  R"(,"bonus_fill_factor":0,"fruit1_probabilty":0,"fruit2_probabilty":0,)"
                  R"("fruit3_probabilty":0,"fruit4_probabilty":0,"fruit5_probabilty":0,)"
                  R"("fruit6_probabilty":0,"fruit10_probabilty":0})");
    const std::string next = events[3]["keyid"].Text();  // the one that was lost is over
    EXPECT_NE(next, attempt);
    // Coins were spent after the level had ended, so the movement carries the new id, both as
    // "keyid" and in slot 9. The 90 is told twice, as the count of the product and as the payment.
    EXPECT_EQ(
        Own(events[3]),
        R"({"main_level":1,"movement_source_id":"Location","movement_source_type_id":5,)"
        R"("product_action_id":16,"product_count":90,"product_id":"1","product_name":"Coins",)"
        R"("offer_id":"","keyid":")" +
            next +
            R"(","quest_order_id":1,"secondary_level":0,)"
            R"("attribute_name1":"bonus","attribute_value1":0,)"
            R"("attribute_name9":")" +
            next + R"(","attribute_value9":0,)" + Owned +
            R"(,"payment_amount_1":90,"payment_product_id_1":"1","payment_product_name_1":"Coins"})");
    // This is the fourth event of the test but has order 9: the count goes on from the events of
    // the start that Play threw away. The session id and the time are left out by Common, and the
    // time is checked below.
    EXPECT_EQ(Common(events[3]),
              R"({"event_name":"PRODUCT_MOVEMENTS","cluster_id":"0702_02_10_0_0","player_id":"",)"
              R"("event_order":9,"network_id":8,"is_offline_action":true,"log_source_id":"1",)"
              R"("game_version":"1.0.0"})");
    // Milliseconds on the left and seconds on the right are both cut down to minutes, here
    // 30'000'000. The clock starts exactly on a minute, so the game may run for up to 60 seconds
    // before the two differ.
    EXPECT_EQ(events[3]["event_ts"].Whole() / 60'000, 1'800'000'000 / 60);
}

TEST_F(Records, TellTheBackOfficeWhereThePlayerSits) {
    Play();
    // Comes back as "main_level" in the tournament's event.
    start->Progress().Match3Level = 22;
    events::EventController& events = *events::EventController::Instance();
    events.StartLocally("Tournaments", 3600, 1);
    auto* tournaments = dynamic_cast<events::TournamentEventItem*>(events.GetByKey("Tournaments"));
    ASSERT_TRUE(tournaments);
    events::TournamentPart* week =
        tournaments->GetTournamentPartByType(events::TournamentType::week);
    ASSERT_TRUE(week);
    // Only the week is filled in. The day and the month keep their defaults, so the expected texts
    // show 0 scores and position 100 for them beside 120 and 3 for the week, and a swap of the
    // parts would be seen.
    week->Id = "w7";
    week->Position = 3;
    week->Scores = 120;
    // Drops whatever starting the tournament has reported, so that exactly the two events below
    // are counted.
    In("backofficeOstrel");
    Report(&analytics::ITournamentsHandler::TournamentEnd, analytics::DTOTournamentEnd());
    AnalyticsController::Call(&analytics::IEnterHandler::UserProfile, "", 1);
    const Json::Items told = In("backofficeOstrel");
    ASSERT_EQ(told.size(), 2u);
    // Slots 16 to 18 hold day, week and month in this order, twice: positions as the names of the
    // event attributes, scores as the amounts of the resources.
    EXPECT_EQ(Own(told[0]),
              R"({"category_id":"","category_type":"Match3","finish_rate":"","is_time_depended":0,)"
              R"("keyid":"","keyname":"","main_level":22,"state":0,"progress_type":"7",)"
              R"("quest_order_id":0,"secondary_level":0,)"
              R"("attribute_name6":"1","attribute_value6":"0",)"
              R"("event_attribute14_name":"w7","event_attribute14_value":0,)"
              R"("event_attribute16_name":"100","event_attribute16_value":0,)"
              R"("event_attribute17_name":"3","event_attribute17_value":0,)"
              R"("event_attribute18_name":"100","event_attribute18_value":0,)" +
                  Owned +
                  R"(,"resource16_id":"day_scores","resource_amount_16":0,)"
                  R"("resource17_id":"week_scores","resource_amount_17":120,)"
                  R"("resource18_id":"month_scores","resource_amount_18":0,"bonus_fill_factor":0,)"
                  R"("fruit1_probabilty":0,"fruit2_probabilty":0,"fruit3_probabilty":0,)"
                  R"("fruit4_probabilty":0,"fruit5_probabilty":0,"fruit6_probabilty":0,)"
                  R"("fruit10_probabilty":0})");
    // The written JSON is compared, so the type of a value matters too: the month's position is
    // the text "100", while the day's is the number 100.
    EXPECT_EQ(Own(told[1]), R"({"user_game_id":"","social_id":"","social_type_id":1,)"
                            R"("attribute_name1":"day_scores","attribute_value1":0,)"
                            R"("attribute_name2":"week_scores","attribute_value2":120,)"
                            R"("attribute_name3":"month_scores","attribute_value3":0,)"
                            R"("attribute_name4":"day_position","attribute_value4":100,)"
                            R"("attribute_name5":"week_position","attribute_value5":3,)"
                            R"("attribute_name6":"month_position","attribute_value6":"100",)"
                            R"("attribute_name8":"w7","attribute_value8":0})");
}

TEST_F(Records, TellTheBackOfficeOfPurchases) {
    Play();
    shop::IapController& shop = *shop::IapController::Instance();
    const std::vector<shop::IAPProduct*> sold = shop.ProductsStorage.GetBankProducts();
    ASSERT_FALSE(sold.empty());
    const shop::IAPProduct& product = *sold[0];
    Report(&analytics::IIAPHandler::SendTransaction, product);
    // The price differs on purpose from the product's 0.99, so that each record shows which of the
    // two it was made from.
    const analytics::DTOBuyIap bought{
        .iapProduct = &product, .price = 1.99f, .transactionId = "order-7"};
    for (const bool test : {true, false}) {
        AnalyticsController::Call(&analytics::IIAPHandler::ResultTransaction, bought,
                                  shop::TXN_RESULT::Authorized, product.Key, "order-7", test);
    }
    const Json::Items events = In("backofficeOstrel");
    // One from SendTransaction and two from the pair of ResultTransaction calls.
    ASSERT_EQ(events.size(), 3u);
    const std::string transaction = events[0]["internal_transaction_id"].Text();
    // The id holds the offer and the start of the clock's time. Only the first eight digits are
    // compared, because the later ones move on while the game runs.
    EXPECT_TRUE(transaction.starts_with("gp.coins_1..18000000"));
    EXPECT_EQ(Own(events[0]),
              R"({"deposit_amount":0.99,"deposit_currency":"USD","internal_transaction_id":")" +
                  transaction +
                  R"(","offer_id":"coins_1","package_id":"","offer_segment_id":"",)"
                  R"("receive_amount_1":300,"bonus_amount_1":0,)"
                  R"("attribute_name8":"price_usd","attribute_value8":0.99,)" +
                  Currencies +
                  R"(,"transaction_source_id":0,"original_offer_amount":0,"payment_method_id":9,)"
                  R"("main_level":1})");
    // Nothing else in the test knows this id, so it is taken from the event and only its place is
    // checked.
    const std::string attempt = events[1]["attribute_name9"].Text();
    // Bears the internal id of the first event beside the store's "order-7", which ties the result
    // to the transaction that was begun. The amount is still the product's 0.99.
    EXPECT_EQ(Own(events[1]),
              R"({"external_transaction_id":"order-7","internal_transaction_id":")" + transaction +
                  R"(","transaction_status_id":1,"receive_amount_1":300,"bonus_amount_1":0,)"
                  R"("main_level":1,"deposit_amount":0.99,"deposit_currency":"USD",)"
                  R"("offer_id":"coins_1","offer_segment_id":"",)"
                  R"("attribute_name8":"price_usd","attribute_value8":0.99,)"
                  R"("attribute_name9":")" +
                  attempt + R"(","attribute_value9":0,)" + Currencies + "}");
    // Here the amount is the 1.99 of the purchase, and "order-7" stands as the internal id.
    EXPECT_EQ(Own(events[2]), R"({"deposit_amount":1.99,"offer_id":"coins_1",)"
                              R"("internal_transaction_id":"order-7","deposit_currency":"USD"})");
}

TEST_F(Records, TellTheTrackerOnceOfEachStep) {
    Play();
    const auto buy = [](shop::TXN_RESULT result) {
        const auto sold = shop::IapController::Instance()->ProductsStorage.GetBankProducts();
        AnalyticsController::Call(&analytics::IIAPHandler::ResultTransaction,
                                  {.iapProduct = sold.at(0)}, result, "", "", false);
    };
    In("trackerOstrel");
    // The step is saved and the purchase counted before they are reported, so the handlers find
    // the player's data already changed.
    game::Saved<game::FUEData>().SaveFue("FirstSwap");
    Report(&analytics::ITutorialHandler::TutorialComplete, std::string("FirstSwap"));
    game::Saved<game::TrackerData>().AddPurchase();
    buy(shop::TXN_RESULT::Refused);
    buy(shop::TXN_RESULT::Authorized);
    // Lets the game go on between the two, so that the repeat isn't left out merely for coming at
    // the same moment.
    start->Wait(1);
    buy(shop::TXN_RESULT::Authorized);
    Report(&analytics::ITutorialHandler::TutorialComplete, std::string("FirstSwap"));

    const Json::Items steps = In("trackerOstrel");
    // Five calls, two for the tutorial and three for purchases, leave a single record: neither the
    // refusal nor a repeat adds another.
    ASSERT_EQ(steps.size(), 1u);
    // System and model depend on the machine that runs the test, so they are asked for in the same
    // way. The piece is expected twice, under "ci" and under "pci".
    const std::string device = R"("v":")" + net::AppUtils::GetMobileOSVersion() + R"(","n":")" +
                               net::AppUtils::GetDeviceModel() + R"(","a":"","ua":""})";
    // The time can't be known beforehand; what is checked is that "v" and "ot" agree. "r" is
    // fixed, being the virtual clock's start in milliseconds.
    const std::string now = std::to_string(steps[0]["ot"].Whole());
    EXPECT_EQ(steps[0].Write(),
              R"({"u":{"u":"","a":121,"n":30,"t":0,"d":0,"s":"","j":"","b":false,)"
              R"("r":1800000000000,"v":)" +
                  now +
                  R"(,"v2":-1,"ip":"","ae":false,"f":"","l":1,)"
                  R"("w":0,"c":0,"o":"en","m":"","gm":300,"ar":[],"x":"","tpi":"","de":[],"bn":"",)"
                  R"("bv":"","os":"android","ci":{"i":3,)" +
                  device + R"(,"pci":{"i":3,)" + device + R"(},"d":[],"r":4,"ot":)" + now + "}");
    // The kit's notes must begin with the tutorial; what follows that line is left open.
    EXPECT_TRUE(
        tools::KitNotes::Read("facebook").starts_with("TutorialCompleted {\"fb_level\":1}\n"));
}

}  // namespace statistics
