#include <ctime>
#include <set>

#include "account/FacebookActions.h"
#include "account/friends/FacebookAvatars.h"
#include "account/friends/UIFacebookBackGround.h"
#include "account/friends/UIFacebookloginPopUp.h"
#include "engine/base/Clock.h"
#include "engine/base/Crypto.h"
#include "engine/draw/Picture.h"
#include "game/Lives.h"
#include "social/RequestsManager.h"
#include "social/friends/UIFriendsPopup.h"
#include "social/profile/UIAvatarMask.h"
#include "tests/flow/WholeGame.h"
#include "tools/social/LocalPeople.h"
#include "ui/windows/UIHintPopup.h"

namespace social {

using account::FacebookActions;
using account::FacebookAvatars;

class FriendsTest : public flow::WholeGame {
protected:
    FriendsTest() { StartServer(); }

    void Begin(Start& game) {
        ASSERT_TRUE(game.ReachesThePark());
        ASSERT_TRUE(StepUntil([] { return account::GameServer::Instance().IsOnline(); }));
    }

    // The network's own window.
    static tools::LocalPeople* WhoAreYou() {
        engine::SceneObject* window = engine::World::Current().Find("WhoAreYou");
        return window ? window->Get<tools::LocalPeople>() : nullptr;
    }
    static bool Asks() {
        return StepUntil([] { return WhoAreYou() != nullptr; });
    }

    template <class T>
    static bool Opens() {
        return StepUntil([] {
            auto* window = ui::MadeWindow<T>();
            return window && window->IsSeen();
        });
    }
    static UIFriendsPopup* AskPopup() {
        auto* popup = ui::UIMainController::FindMadeWindow<UIFriendsPopup>("AskLivesPopup");
        return popup && popup->IsWindowVisible() ? popup : nullptr;
    }
    // Signs in as somebody, and all of the faces have come.
    static bool OpensAskLives(const char* name) {
        FacebookActions::TryOpenAskLives();
        if (!FacebookActions::IsFacebookLoggedIn()) {
            if (!Opens<account::UIFacebookloginPopUp>()) {
                return false;
            }
            ui::Window<account::UIFacebookloginPopUp>()->FbLoginButtonAction();
            if (!Asks()) {
                return false;
            }
            WhoAreYou()->Choose(name);
        }
        return StepUntil([] { return AskPopup() && Selected() == 20; }, 60);
    }
    static int Selected() {
        int selected = 0;
        AskPopup()->FriendsContainer->Foreach(
            [&selected](UIFriend& row) { selected += row.IsSelected() ? 1 : 0; });
        return selected;
    }

    static std::size_t Waiting(bool asks) {
        return std::ranges::count_if(RequestsManager::Instance()->requests, [asks](auto& one) {
            auto* request = dynamic_cast<ServerRequestInfo*>(one.get());
            return request && request->gift.typeId == MessagesManager::LIVES_PRODUCT_ID &&
                   request->gift.isReq == asks;
        });
    }
    void Later(int seconds) { server->Order(R"({"later": )" + std::to_string(seconds) + "}"); }
};

TEST_F(FriendsTest, PeopleOfTheTownGiveThreeLivesWithinTheHourAndAskForOneADay) {
    Start phone(*this, "phone");
    Begin(phone);
    using engine::Clock::Day;
    const std::int64_t start = std::time(nullptr);
    const std::int64_t untilNoon =  // at night nearly all of them sleep
        (Day + Day / 2 - (start + engine::Clock::ZoneOffset(start)) % Day) % Day;
    Later(static_cast<int>(untilNoon));
    ASSERT_TRUE(OpensAskLives("Anna"));
    AskPopup()->SendLives();
    ASSERT_TRUE(StepUntil([] { return !AskPopup(); }));
    EXPECT_EQ(Waiting(false), 0);
    Later(3600);
    EXPECT_TRUE(StepUntil([] { return Waiting(false) == 3; }, 60));
    EXPECT_TRUE(std::ranges::any_of(RequestsManager::Instance()->requests, [](auto& one) {
        return dynamic_cast<ServerLetterInfo*>(one.get()) != nullptr;
    }));  // a note with the third
    const std::int64_t now = std::time(nullptr) + untilNoon + 3600;
    const std::int64_t midnight = Day - (now + engine::Clock::ZoneOffset(now)) % Day;
    Later(static_cast<int>(midnight - 300));
    for (int day = 0; day < 3; ++day) {
        Later(day == 0 ? 1 : Day);
        phone.Wait(45);
        EXPECT_EQ(Waiting(true), 1);
    }
    EXPECT_EQ(Waiting(false), 3);
}

TEST_F(FriendsTest, ALoginThatComesToNothingEndsWhereItBeganAndTheNextOneWorks) {
    Start phone(*this, "phone");
    Begin(phone);
    const auto begin = [] {
        FacebookActions::TryOpenAskLives();
        EXPECT_TRUE(Opens<account::UIFacebookloginPopUp>());
        ui::Window<account::UIFacebookloginPopUp>()->FbLoginButtonAction();
        EXPECT_TRUE(Asks());
    };
    const auto isOver = [] {
        return StepUntil([] {
            auto* behind = ui::MadeWindow<account::UIFacebookBackGround>();
            return behind && behind->IsWindowCompletelyClosed();
        });
    };
    FacebookActions::TryOpenAskLives();
    ASSERT_TRUE(Opens<account::UIFacebookloginPopUp>());
    ui::Window<account::UIFacebookloginPopUp>()->ClickCloseButton();

    begin();
    WhoAreYou()->Cancel();
    EXPECT_TRUE(isOver());

    server->Order(R"({"command": "social/login", "status": 503})");
    begin();
    WhoAreYou()->Choose("Anna");
    EXPECT_TRUE(isOver());

    server->Order(R"({"command": "social/login", "wait": 5})");
    begin();
    WhoAreYou()->Choose("Anna");
    phone.Wait(1);
    ui::Window<account::UIFacebookBackGround>()->GiveUp();
    EXPECT_TRUE(isOver());
    EXPECT_TRUE(StepUntil([] { return FacebookActions::IsFacebookLoggedIn(); }));  // it comes late
    phone.Wait(2);
    EXPECT_FALSE(AskPopup());  // and nobody waits for it any more

    FacebookActions::FacebookLogout();
    FacebookActions::TryOpenAskLives();  // who was there once isn't invited again
    ASSERT_TRUE(Asks());
    WhoAreYou()->Choose("Ben");
    EXPECT_TRUE(StepUntil([] { return AskPopup() != nullptr; }));
}

TEST_F(FriendsTest, AFaceThatComesLateShowsWhereItIsNamedAndNowhereElse) {
    Start phone(*this, "phone");
    Begin(phone);
    server->Order(R"({"command": "social/picture", "status": 503, "times": 3})");
    server->Order(R"({"command": "social/picture", "wait": 3, "times": 7})");
    ASSERT_TRUE(OpensAskLives("Anna"));
    std::set<std::string> faces;
    AskPopup()->FriendsContainer->Foreach([&faces](UIFriend& row) {
        EXPECT_EQ(row.icon->picture, "friends:" + row.Origin()->Key);
        const engine::Picture* face = engine::Pictures::Find(row.icon->picture);
        EXPECT_THAT(face->file, testing::HasSubstr(
                                    engine::Crypto::Hex(engine::Crypto::Md5(row.Origin()->Key))));
        faces.insert(face->file);
        EXPECT_TRUE(row.icon->Object().Get<UIAvatarMask>());
    });
    EXPECT_EQ(faces.size(), 20);
}

TEST_F(FriendsTest, ARequestThatNeverArrivedCanBeSentAgain) {
    Start phone(*this, "phone");
    Begin(phone);
    ASSERT_TRUE(OpensAskLives("Anna"));
    phone.Wait(1);
    AskPopup()->CheckAll();
    phone.Wait(1);
    EXPECT_FALSE(AskPopup()->ButtonObject->interactable);
    AskPopup()->CheckAll();
    server->Order(R"({"command": "gifts_v2.send", "status": 503})");
    AskPopup()->SendLives();
    AskPopup()->SendLives();
    EXPECT_TRUE(StepUntil([] {
        auto* hint = ui::MadeWindow<ui::UIHintPopup>();
        return hint && hint->IsWindowVisible();
    }));
    ASSERT_TRUE(AskPopup());
    EXPECT_EQ(Selected(), 20);
    AskPopup()->SendLives();
    EXPECT_TRUE(StepUntil([] { return !AskPopup(); }));
}

}  // namespace social
