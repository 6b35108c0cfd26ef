#include "core/util/Settings.h"
#include "engine/base/Files.h"
#include "sdk/support/CacheUtility.h"
#include "sdk/support/FaqCache.h"
#include "sdk/support/PreBuildSettings.h"
#include "sdk/support/Support.h"
#include "sdk/support/SupportConstants.h"
#include "sdk/support/SupportMetaData.h"
#include "server/support/TeamDesk.h"
#include "tests/sdk/AccountGame.h"

namespace sdk {

using engine::Json;

// The support desk without its windows, with its real server.
class SupportTest : public AccountGame {
protected:
    using Topics = std::vector<Topic>;

    static ISupportServer& Desk() { return *Support::Service().Server(); }

    static Topics LoadTopics(Start& start) {
        const auto loaded = FaqCache().Load(Desk(), start.Ask(Desk().Init()).data);
        EXPECT_TRUE(StepUntil([&] { return !loaded.IsPlaying(); }));
        return loaded.Result().data;
    }

    // How often the questions themselves were fetched.
    long Downloads() const {
        long count = 0;
        const Json requests = server->TakeRequests();
        for (const Json& request : requests.GetItems()) {
            count += request["command"].Text() == "api/v2/faq.read";
        }
        return count;
    }

    std::string Team(const std::vector<std::string>& words) const {
        engine::Database book(folder / "server/accounts.db");
        const std::string shown = server::TeamDesk(book).Answer(words);
        book.Commit();
        return shown;
    }

    static ServerResponse<Ticket> Write(Start& start, const std::string& message) {
        return start.Ask(Desk().CreateTicket("Mila", TicketType::Purchases, message, "not-arrived",
                                             "mila@example.org", "The basket of coins"));
    }
};

TEST_F(SupportTest, FetchesQuestionsOnlyWhenTheyAreNewer) {
    {
        Start start(*this, "phone");
        Support::InitFaq();  // there is nobody yet
        start.Init();
        Support::InitFaq();
        EXPECT_TRUE(StepUntil([] { return FaqCache().FaqVersion() > 0; }));
        EXPECT_EQ(Downloads(), 1);
    }
    Start start(*this, "phone");
    start.Init();
    const Topics topics = LoadTopics(start);
    ASSERT_EQ(topics.size(), 6);
    ASSERT_EQ(topics[0].questions.size(), 5);
    EXPECT_EQ(topics[0].questions[0].id, "lives-back");
    EXPECT_EQ(topics[0].questions[0].article[1].listType, ListType::Number);
    EXPECT_EQ(Downloads(), 0);

    CacheUtility::SaveDataToCache("[{\"title\": ", FaqCache().FaqFileName());
    EXPECT_EQ(LoadTopics(start).size(), 6);
    EXPECT_EQ(Downloads(), 1);

    engine::Preferences::SetWhole(FaqCache().FaqName(), 1);  // there are newer ones
    EXPECT_EQ(LoadTopics(start).size(), 6);
    EXPECT_EQ(Downloads(), 1);

    // Newer ones don't come: those of the last time are better than none.
    engine::Preferences::SetWhole(FaqCache().FaqName(), 1);
    server->Order(R"({"command": "api/v2/faq.read", "status": 503})");
    EXPECT_EQ(LoadTopics(start).size(), 6);
    EXPECT_EQ(FaqCache().FaqVersion(), 1);
}

TEST_F(SupportTest, LettersAreAnsweredAndFoundOnTheNextDevice) {
    std::string letter = "Nothing came 🧺 [here](x) <b>\"{0}\"</b>\n\x1b[31m";
    letter.append(5000, 'a');
    {
        Start phone(*this, "phone");
        phone.Init();
        phone.SignIn("mila@example.org");
        const Ticket ticket = Write(phone, letter).data;
        EXPECT_EQ(ticket.lastMessage, letter);
        EXPECT_EQ(ticket.status, TicketStatus::New);
        EXPECT_EQ(Write(phone, letter).data.id, ticket.id);  // the first answer was lost
        EXPECT_THAT(Team({"letters"}), testing::HasSubstr("Mila: The basket of coins"));
        const std::string shown = Team({"letters", ticket.id});
        EXPECT_THAT(shown, testing::AllOf(testing::HasSubstr("didn't help: not-arrived"),
                                          testing::HasSubstr("appName: Velmora"),
                                          testing::Not(testing::HasSubstr("\x1b"))));
        Team({"letters", ticket.id, "reply", "Dear Mila, it took the long way."});
    }
    Start tablet(*this, "tablet");
    tablet.Init();
    tablet.SignIn("mila@example.org");
    const Faq faq = tablet.Ask(Desk().Init()).data;
    EXPECT_EQ(faq.tickets, 1);
    EXPECT_EQ(faq.messagesUnread, 1);
    Ticket ticket = tablet.Ask(Desk().GetTickets()).data.at(0);
    EXPECT_EQ(ticket.unread, 1);
    const std::vector<Message> thread = tablet.Ask(Desk().GetMessages(ticket.id)).data;
    ASSERT_EQ(thread.size(), 2);
    EXPECT_EQ(thread[0].text, letter);
    EXPECT_EQ(thread[1].name, "Emil");
    EXPECT_EQ(thread[1].role, MessageRole::Suppport);
    const auto photo = Desk().LoadImage(thread[1].agentPhoto).Send();
    EXPECT_TRUE(StepUntil([&] { return !photo.IsPlaying(); }));
    EXPECT_EQ(photo.State(), PromiseState::Resolved);

    tablet.Ask(Desk().ReadTicket(ticket.id));
    EXPECT_EQ(tablet.Ask(Desk().Init()).data.messagesUnread, 0);

    // Written while the team was closing it.
    Team({"letters", ticket.id, "close"});
    EXPECT_THAT(Team({"letters"}), testing::HasSubstr("Nobody waits"));
    for (int times = 0; times < 2; ++times) {  // the first answer was lost
        tablet.Ask(Desk().SendMessage(ticket.id, "Thank you!", MessageType::Message));
    }
    EXPECT_EQ(tablet.Ask(Desk().GetMessages(ticket.id)).data.size(), 3);
    EXPECT_THAT(Team({"letters"}), testing::HasSubstr("open"));

    Team({"letters", ticket.id, "close"});
    tablet.Ask(Desk().RateTicket(ticket.id, 4));
    ticket = tablet.Ask(Desk().GetTickets()).data.at(0);
    EXPECT_EQ(ticket.status, TicketStatus::Closed);
    EXPECT_EQ(ticket.rating, 4);
    EXPECT_EQ(ticket.lastMessage, "Thank you!");
    EXPECT_EQ(tablet.Ask(Desk().GetMessages(ticket.id)).data.back().text, R"({"rating":4})");
}

TEST_F(SupportTest, NobodyReadsTheLettersOfOthers) {
    std::string ticket;
    {
        Start phone(*this, "phone");
        phone.Init();
        ticket = Write(phone, "My park is gone.").data.id;
    }
    Start other(*this, "tablet");
    other.Init();
    EXPECT_TRUE(other.Ask(Desk().GetTickets()).data.empty());
    EXPECT_TRUE(other.Ask(Desk().GetMessages(ticket)).HasServerRecord());
    EXPECT_TRUE(other.Ask(Desk().SendMessage(ticket, "Ha!", MessageType::Message)).IsError());
    EXPECT_TRUE(Write(other, " \n").HasServerRecord());
}

TEST_F(SupportTest, CountsWhatPlayersThinkOfAnswers) {
    Start start(*this, "phone");
    start.Init();
    start.Ask(Desk().ViewQuestion("stuck"));
    start.Ask(Desk().DislikeQuestion("stuck"));
    start.Ask(Desk().LikeQuestion("stuck"));  // has thought better of it
    EXPECT_THAT(Team({"letters", "questions"}),
                testing::HasSubstr("stuck: read 1 times, helped 1, didn't help 0"));
}

// Asks for the letters as whoever plays now, also after the account has changed.
TEST_F(SupportTest, FollowsTheAccount) {
    Start start(*this, "phone");
    start.Init();
    Write(start, "Hello");
    start.SignIn("anna@example.org");
    EXPECT_EQ(start.Ask(Desk().GetTickets()).data.size(), 1);  // the guest has become her
    start.SignOut();
    EXPECT_EQ(start.Ask(Desk().GetTickets()).data.size(), 0);
}

TEST_F(SupportTest, NamesOfKeptPicturesStayInTheirFolder) {
    const std::pair<const char*, const char*> cases[] = {
        {"http://a/b/duck.png?x=1", "duck.png?x=1"},
        {"http://a/b/", ""},
        {"duck.png", ""},
        {"", ""},
        {"http://a/..", ""},
    };
    for (const auto& [url, name] : cases) {
        EXPECT_EQ(CacheUtility::ConvertUrlToPath(url), name) << url;
    }
    Start start(*this, "phone");
    const auto file = SupportConstants::SupportImageCacheFolder() / "emil.png";
    EXPECT_FALSE(CacheUtility::LoadSpriteFromCache(file));
    const std::string picture =
        engine::Files::Read("content/tools/support/pictures/emil-at-the-desk.png").value();
    CacheUtility::SaveDataToCache(picture, file);
    const auto sprite = CacheUtility::LoadSpriteFromCache(file);
    ASSERT_TRUE(sprite);
    EXPECT_EQ(engine::ImageTable::Get(*sprite).size, engine::Vec2(128, 128));
    CacheUtility::SaveDataToCache("<html>", file);
    EXPECT_FALSE(CacheUtility::LoadSpriteFromCache(file));
}

TEST_F(SupportTest, TellsTheDeviceAsTheServerWantsIt) {
    EXPECT_EQ(SupportMetaData::ReadMegabytes("12,345MB"), 12345);
    EXPECT_EQ(SupportMetaData::ReadMegabytes(""), 0);
    Start start(*this, "phone");
    start.Init();
    const Json facts = SupportMetaData::Collect().ConverToJson();
    EXPECT_EQ(facts.GetMembers().size(), 31);
    EXPECT_GT(facts["spaceTotal"].Whole(), 0);
    for (const char* unknown : {"appVersionCode", "idfa", "gaid", "macaddress"}) {
        EXPECT_TRUE(facts.Has(unknown) && facts[unknown].IsNull()) << unknown;
    }
    auto& build = core::Settings::Get<PreBuildSettings>();
    build.iosBuildNumber = "17b";
    build.androidBundleVersionCode = 42;
    EXPECT_EQ(SupportMetaData::GetBuildVersion(SupportServer::Platform::Android), 42);
    EXPECT_EQ(SupportMetaData::GetBuildVersion(SupportServer::Platform::IOS), 0);
    EXPECT_EQ(SupportMetaData::GetBuildVersion(SupportServer::Platform::PC), 0);
}

}  // namespace sdk
