#include "account/GameServer.h"
#include "game/Lives.h"
#include "game/products/ProductsPackStorage.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "game/save/TakenAlong.h"
#include "social/MessagesManager.h"
#include "social/RequestsManager.h"
#include "social/RequestsSettings.h"
#include "tests/flow/WholeGame.h"

namespace social {

using game::Lives;
using Records = std::vector<RequestData::SRequest>;

class InboxTest : public flow::WholeGame {
protected:
    InboxTest() { StartServer(); }

    // With room for two more lives.
    void Begin(Start& game) {
        ASSERT_TRUE(game.ReachesThePark());
        ASSERT_TRUE(StepUntil([] { return account::GameServer::Instance().IsOnline(); }));
        while (Lives::Instance()->GetHearts() > Lives::Instance()->MaxHearts() - 2) {
            Lives::Instance()->RemoveOneHeart();
        }
        Save();
    }
    static void Save() {
        // Not while a scene is on.
        EXPECT_TRUE(StepUntil([] {
            return game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
        }));
        EXPECT_TRUE(StepUntil([] { return !account::GameServer::Instance().IsSaving(); }));
    }

    static RequestsManager::Requests& Waiting() { return RequestsManager::Instance()->requests; }
    static bool ComesTo(std::size_t count) {
        return StepUntil([count] { return Waiting().size() == count; }, 60);
    }
    static int Hearts() { return Lives::Instance()->GetHearts(); }

    // Since it was last asked.
    std::string GiftCommands() {
        std::string commands;
        const engine::Json requests = server->TakeRequests();
        for (const engine::Json& request : requests.GetItems()) {
            const std::string command = request["command"].Text();
            commands += command.starts_with("gifts") ? command + " " : "";
        }
        return commands;
    }

    static bool Accept() {
        std::optional<bool> answer;
        dynamic_cast<ServerRequestInfo&>(*Waiting().at(0)).Accept([&](bool success) {
            answer = success;
        });
        EXPECT_TRUE(StepUntil([&] { return answer.has_value(); }));
        return *answer;
    }

    static void SignIn(Start& game) {
        Do("sign-in anna@example.org");
        game.Wait(2);
        ASSERT_TRUE(StepUntil([] { return !account::GameServer::Instance().IsLinking(); }));
        ASSERT_TRUE(game.ReachesThePark());
    }
    void BeginAsAnna();

    static game::Product& OneLife() {
        return *MessagesManager::GetRequestProductById(MessagesManager::LIVES_PRODUCT_ID);
    }
};

// --- from other players

TEST_F(InboxTest, AFriendsLifeComesOnceWhateverTheServerSays) {
    Start phone(*this, "phone");
    Begin(phone);
    for (const char* trouble : {R"("status": 503)", R"("lost": true)", R"("body": "{bro")"}) {
        const int hearts = Hearts();
        for (int life = 0; life < 2; ++life) {  // each friend gives one an hour
            Do("server clock later 3600\nfriend Pavel gives");
        }
        ASSERT_TRUE(ComesTo(1));  // one after the other
        server->Order(std::string(R"({"command": "gifts_v2.accept", )") + trouble + "}");
        EXPECT_FALSE(Accept()) << trouble;
        for (int signsOfLife = 0; signsOfLife < 4; ++signsOfLife) {
            if (!Waiting().empty()) {
                Accept();
            }
            phone.Wait(25);
        }
        EXPECT_EQ(Hearts(), hearts + 2) << trouble;
        Lives::Instance()->RemoveOneHeart();
        Lives::Instance()->RemoveOneHeart();
    }
}

TEST_F(InboxTest, AFriendsLifeOutlivesAGameThatEndsBeforeItHearsOfIt) {
    int hearts = 0;
    {
        Start phone(*this, "phone");
        Begin(phone);
        hearts = Hearts();
        Do("friend Pavel gives");
        ASSERT_TRUE(ComesTo(1));
        server->Order(R"({"command": "gifts_v2.accept", "lost": true})");
        dynamic_cast<ServerRequestInfo&>(*Waiting().at(0)).Accept([](bool) {});
        const auto isTaken = [this] { return GiftCommands().find("accept") != std::string::npos; };
        ASSERT_TRUE(StepUntil(isTaken));
    }
    for (int start = 0; start < 2; ++start) {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        phone.Wait(50);
        EXPECT_EQ(Hearts(), hearts + 1);
        EXPECT_TRUE(Waiting().empty());
        Save();
    }
}

TEST_F(InboxTest, AGiftThatWasTakenIsGoneAlsoFromAListThatWasOnItsWay) {
    Start phone(*this, "phone");
    Begin(phone);
    Do("friend Pavel gives");
    ASSERT_TRUE(ComesTo(1));
    GiftCommands();
    server->Order(R"({"command": "gifts_v2.all", "wait": 1})");
    bool hasCome = false;
    MessagesManager::Instance().GetGifts([&](bool) { hasCome = true; });
    ASSERT_TRUE(StepUntil([&] { return GiftCommands() == "gifts_v2.all "; }));
    EXPECT_TRUE(Accept());
    EXPECT_FALSE(hasCome);
    EXPECT_TRUE(StepUntil([&] { return hasCome; }));
    EXPECT_TRUE(Waiting().empty());
}

TEST_F(InboxTest, WhoAsksIsGivenOneLifeHoweverOftenItMustBeTried) {
    Start phone(*this, "phone");
    Begin(phone);
    const int hearts = Hearts();
    Do("friend Noor asks");
    ASSERT_TRUE(ComesTo(1));
    server->Order(R"({"command": "gifts_v2.send", "status": 503})");
    EXPECT_FALSE(Accept());
    server->Order(R"({"command": "gifts_v2.accept", "status": 503})");
    server->TakeRequests();
    EXPECT_FALSE(Accept());
    EXPECT_TRUE(Accept());
    EXPECT_EQ(GiftCommands(), "gifts_v2.send gifts_v2.accept gifts_v2.all ");
    EXPECT_TRUE(ComesTo(0));
    EXPECT_EQ(Hearts(), hearts);
}

// --- from the game

TEST_F(InboxTest, KeptLivesOutliveTheGameAndAreTakenOnce) {
    {
        Start phone(*this, "phone");
        Begin(phone);
        EXPECT_TRUE(RequestsManager::Keep(OneLife()));
        EXPECT_TRUE(RequestsManager::Keep(*OneLife().Clone(2)));
        Save();
    }
    int hearts = 0;
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        EXPECT_EQ(Waiting().size(), 3u);
        hearts = Hearts();
        dynamic_cast<PackRequestInfo&>(*Waiting().front()).Take();
        Save();
    }
    Start phone(*this, "phone");
    ASSERT_TRUE(phone.ReachesThePark());
    EXPECT_EQ(Waiting().size(), 2u);
    EXPECT_EQ(Hearts(), hearts + 1);
}

TEST_F(InboxTest, ALifeWithoutRoomWaits) {
    Start phone(*this, "phone");
    Begin(phone);
    OneLife().Clone(3)->Use();
    EXPECT_EQ(Hearts(), Lives::Instance()->MaxHearts());
    EXPECT_EQ(Waiting().size(), 1u);
}

// --- another park

// Someone with an account, which has one life in the inbox and room for two.
void InboxTest::BeginAsAnna() {
    Start phone(*this, "phone");
    Begin(phone);
    phone.Progress().Match3Level = 12;
    RequestsManager::Keep(OneLife());
    Save();
    SignIn(phone);
    Save();
}

TEST_F(InboxTest, WhatWaitsForAGuestComesAlongToAnAccount) {
    BeginAsAnna();
    Start tablet(*this, "tablet");
    Begin(tablet);
    RequestsManager::Keep(*OneLife().Clone(3));
    Do("friend Pavel gives");
    ASSERT_TRUE(ComesTo(4));
    Save();
    SignIn(tablet);
    EXPECT_TRUE(StepUntil([&] { return tablet.Progress().Match3Level == 12; }));
    EXPECT_EQ(game::Saved<RequestData>().requests.size(), 4u);
    EXPECT_TRUE(ComesTo(5));
}

TEST_F(InboxTest, ALifeThatIsBeingTakenWhileAnotherParkComesIsNotLost) {
    BeginAsAnna();
    Start tablet(*this, "tablet");
    Begin(tablet);
    Do("friend Pavel gives");
    ASSERT_TRUE(ComesTo(1));
    server->Order(R"({"command": "gifts_v2.accept", "lost": true})");
    EXPECT_FALSE(Accept());
    SignIn(tablet);
    EXPECT_TRUE(StepUntil([&] { return tablet.Progress().Match3Level == 12; }));
    tablet.Wait(50);
    EXPECT_EQ(Hearts(), Lives::Instance()->MaxHearts() - 1);
    EXPECT_EQ(Waiting().size(), 1u);
}

TEST(RequestDataTest, BringsWhatIsBeingTakenOnlyOnce) {
    const GiftsResponseData taken{.user = 1, .date = 1}, open{.user = 1, .date = 2};
    game::SaveUserData left, next;
    left.Get<RequestData>().requests = {{0, "pack", "lives"}};
    left.Get<RequestData>().taken = {{taken, false, true}, {open}};
    for (int times = 0; times < 2; ++times) {
        game::TakenAlong::PutAll(left, next, game::TakenAlong::Left::Own);
    }
    const RequestData& inbox = next.Get<RequestData>();
    ASSERT_EQ(inbox.taken.size(), 1u);
    EXPECT_TRUE(inbox.taken[0].gift.IsSame(open));
    EXPECT_TRUE(inbox.requests.empty());
}

TEST_F(InboxTest, ReadsWhatOldSavesSayOfAProduct) {
    Start phone(*this, "phone");
    Begin(phone);
    const std::string pack = core::Settings::Get<RequestsSettings>().DefaultPack().Key();
    Records saved = {
        {1, pack, ""}, {7, pack, "lives"}, {9, pack, ""}, {0, pack, "gone"}, {0, "gone", "lives"}};
    RequestsManager::Instance()->FillRequests(saved);
    EXPECT_EQ(saved, Records({{0, pack, "coins"}, {0, pack, "lives"}}));
    ASSERT_EQ(Waiting().size(), 2u);
    EXPECT_TRUE(Waiting()[0]->IsLife());
}

}  // namespace social
