#include "engine/base/Device.h"
#include "net/platform/PushMessaging.h"
#include "sdk/modules/PushNotificationsManager.h"
#include "sdk/modules/RefferalsManager.h"
#include "sdk/modules/SmartShareManager.h"
#include "tests/account/OnlineGame.h"

namespace sdk {

using engine::Json;
using Reply = CoreServer::Reply;

class Modules : public account::OnlineGame {
protected:
    using Ask = std::function<void(CoreServer::Callback)>;
    static Reply Answer(const Ask& ask) {
        std::optional<Reply> answer;
        ask([&](const Reply& reply) { answer = reply; });
        EXPECT_TRUE(StepUntil([&] { return answer.has_value(); }));
        return answer.value_or(Reply());
    }
    static Json Invited() { return Answer(&RefferalsManager::ReferralList).data; }

    // Who has invited this player, once they are logged in.
    static std::string Begin(const std::string& id) {
        std::optional<std::string> referrer;
        RefferalsManager::Init(id, [&](const std::string& found) { referrer = found; });
        EXPECT_TRUE(StepUntil([&] { return referrer.has_value(); }));
        Answer([](auto heard) { CoreServer::Instance().SaveUser(User::Changes(), heard); });
        return referrer.value_or("");
    }
    static std::string Link() {
        std::optional<std::string> link;
        SmartShareManager::GetShortLink({.title = "Come"}, [&](auto& made) { link = made; });
        EXPECT_TRUE(StepUntil([&] { return link.has_value(); }));
        return link.value_or("");
    }
    static void Become(const std::string& friendOf) {
        Answer([&](auto heard) { RefferalsManager::MakeMyselfReferralTo(friendOf, heard); });
    }
};

// The friend's first evening has no connection: neither the link nor their levels are lost.
TEST_F(Modules, AFriendWhoComesByTheLinkIsCountedForWhoSentIt) {
    std::string link;
    {
        Start game(*this, "anna's phone");
        EXPECT_EQ(Begin("1"), "");
        link = Link();
        EXPECT_THAT(link, testing::HasSubstr("smart-share?shl="));
    }
    {
        Start game(*this, "ben's phone");
        server->Order(R"({"status": 503, "times": 1})");
        engine::Device::SetLaunchLink(link);
        RefferalsManager::CountWonLevel(1);  // nobody knows yet who plays
        RefferalsManager::Init("2", [](const std::string&) {});
        RefferalsManager::CountWonLevel(2);
        game.World().SetPaused(true);
    }
    {
        Start game(*this, "ben's phone");
        engine::Device::SetLaunchLink("");
        EXPECT_EQ(Begin("2"), "1");
        Become("1");
        RefferalsManager::CountWonLevel(3);
        const Reply saved =
            Answer([](auto heard) { CoreServer::Instance().SaveUser(User::Changes(), heard); });
        EXPECT_TRUE(saved.IsStatusOK());
    }
    Start game(*this, "anna's phone");
    Begin("1");
    EXPECT_EQ(Invited()[std::size_t{0}]["id"].Text(), "2");
    EXPECT_EQ(Invited()[std::size_t{0}]["ref_score"].Whole(), 3);
}

TEST_F(Modules, NobodyInvitesThemselvesOrTheFriendOfSomebodyElse) {
    Start game(*this, "phone");
    Begin("1");
    Become("1");
    Begin("2");
    Become("1");
    Begin("3");
    Answer([](auto heard) { CoreServer::Instance().FindUser({"2"}, heard); });
    Begin("2");
    Become("3");
    Begin("3");
    EXPECT_TRUE(Invited().GetItems().empty());
}

// It comes before anybody is logged in, and another player on this phone has it too.
TEST_F(Modules, TheServerHearsWherePushMessagesGo) {
    std::function<void(const std::string&)> received;
    net::PushMessaging::Register = [&](const auto& listener) { received = listener; };
    Start game(*this, "phone");
    auto& push = PushNotificationsManager::CreateInstance(true);
    const auto isKnown = [](const std::string& token) {
        const auto ask = [](auto heard) { CoreServer::Instance().Request("user.my", {}, heard); };
        int patience = 20;
        while (Answer(ask).data["fcm"].Text() != token && --patience > 0) {
        }
        return patience > 0;
    };
    push.Init("1");
    received("first");
    EXPECT_TRUE(isKnown("first"));
    engine::Http::WaitForAnswers(10);  // each login has saved him: the older one may come last
    received("second");
    EXPECT_TRUE(isKnown("second"));
    push.Init("2");
    EXPECT_TRUE(isKnown("second"));
    net::PushMessaging::Register = nullptr;
}

TEST_F(Modules, ARequestWithoutAnAnswerSaysSo) {
    Start game(*this, "phone");
    EXPECT_EQ(Answer(&RefferalsManager::ReferralList).status, "Error init");
    server.reset();
    CoreServer::Instance().Init("1");
    EXPECT_EQ(Answer(&RefferalsManager::ReferralList).status, "Error user connect");
}

}  // namespace sdk
