#include <gmock/gmock.h>

#include <thread>

#include "engine/base/Crypto.h"
#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/base/Json.h"
#include "engine/net/Http.h"
#include "tests/TemporaryFolder.h"
#include "tools/LocalServer.h"

namespace server {

using engine::HttpCall;
using engine::Json;

// The program itself, asked by hand.
class ServerProgramTest : public testing::Test {
protected:
    ServerProgramTest() {
        engine::Files::Write(folder / "content/shared/DeploymentSettings.asset",
                             "DeploymentSettings\n  savePassPhrase x, serverKey key\n");
        Start();
    }

    void Start() {
        server.reset();
        server.emplace(folder / "accounts.db",
                       std::vector<std::string>{"--content", folder / "content", "--bundles",
                                                folder / "bundles"});
        address = server->Address();
    }

    // Signed with the right key unless `signature` says otherwise.
    HttpCall Ask(const std::string& path, const std::string& body = "",
                 std::vector<std::string> headers = {}, std::string signature = "") const {
        using namespace engine::Crypto;
        signature = signature.empty() ? ToBase64(HmacSha1(body, "key")) : signature;
        headers.push_back("X-Signature: " + signature);
        HttpCall call =
            engine::Http::Send({body.empty() ? "GET" : "POST", address + path, headers, body});
        while (call.IsPlaying()) {
            std::this_thread::yield();
        }
        return call;
    }

    static Json Read(const HttpCall& call) {
        std::string error = call.Failure();
        return Json::Parse(call.Body(), error).value_or(error);
    }

    std::string Login() const {
        return "Authorization: Session " +
               Read(Ask("v2/link.login_v2", R"({"device": "phone"})"))["data"]["session"].Text();
    }

    TemporaryFolder folder;
    std::optional<tools::LocalServer> server;
    std::string address;
};

TEST_F(ServerProgramTest, RefusesWhoeverCantSayWhoTheyAre) {
    std::string session = Login();
    std::string body = R"({"isMobile": "true"})";
    EXPECT_EQ(Read(Ask("v2/state.check_v2", body, {session}))["status"].Text(), "ok");
    EXPECT_EQ(Read(Ask("v2/state.check_v2", body, {session}, "wrong"))["code"].Whole(), 4);
    EXPECT_EQ(Ask("v2/state.check_v2", body).Status(), 401);
    EXPECT_EQ(Ask("v2/state.load", "{}", {"Authorization: Session "}).Status(), 401);
    EXPECT_EQ(Read(Ask("v2/link.login_v2", "{}", {}, "none"))["code"].Whole(), 4);
    EXPECT_EQ(Ask("v2/no.such.command", "{}", {session}).Status(), 404);
    EXPECT_EQ(Ask("test", R"({"status": 500})").Status(), 404);  // orders only from tests
    // This content has no key of crashes, so nobody can have it.
    EXPECT_EQ(Ask("api/crashes", "[]").Status(), 401);
}

// Any program of this machine can say anything to it.
TEST_F(ServerProgramTest, OutlivesWhatIsNoRequest) {
    std::string port = address.substr(address.rfind(':') + 1);
    port.pop_back();  // the slash
    for (const char* text : {"GET  HTTP/1.1", "GET x HTTP/1.1", "GET"}) {
        std::system(engine::Format("bash -c 'exec 3<>/dev/tcp/127.0.0.1/{0}; "
                                   "printf \"{1}\\r\\n\\r\\n\" >&3; cat <&3'",
                                   port, text)
                        .c_str());
        EXPECT_EQ(Ask("v2/no.such.command", "{}").Status(), 404) << text;
    }
}

// It reads the file anew for each request, and leaves out alone what it can't read.
TEST_F(ServerProgramTest, ListsTheOffersOfItsFile) {
    auto offers = [this](const std::string& text) {
        engine::Files::Write(folder / "content/tools/SpecialOffers.txt", text);
        return Read(Ask("v2/offers.list", "{}"))["data"];
    };
    EXPECT_TRUE(offers("nonsense\n")["list"].GetItems().empty());
    Json data = offers(
        "segments\n"
        "  - 1\n"
        "offers\n"
        "  - wrong, until Friday\n"
        "  - right, until \"2030-01-01 00:00\", price 4.5, colour red, at Game Nowhere, segments "
        "1\n"
        "  - many\n"
        "    packs\n"
        "      - coins 20\n");
    EXPECT_GT(data["segments"][0]["regmax"].Whole(), 9999);
    ASSERT_EQ(data["list"].GetItems().size(), 2);
    EXPECT_EQ(data["list"][0]["end"].Text(), "1893456000000");
    EXPECT_EQ(data["list"][0]["location"].Text(), "Game");
    EXPECT_EQ(data["list"][0]["productKey"]["$android"].Text(), "4.50");
    EXPECT_EQ(data["list"][1]["group"][0]["amount"].Whole(), 20);
}

TEST_F(ServerProgramTest, ListsTheGamesBundlesAndGivesOutNewerOnes) {
    engine::Files::Write(folder / "bundles/v2/park.bundle", "old");
    engine::Files::Write(folder / "bundles/v10/park.bundle", "new");
    engine::Files::Write(folder / "bundles/park.bundle", "of no version");
    engine::Files::Write(folder / "secret.bundle", "secret");
    Json bundles = Read(Ask("v2/bundles_v3/android/12"))["data"]["main"];
    EXPECT_EQ(bundles["shared"].Write(), R"({"v":1,"fs":0,"crc":"","isExist":true})");
    EXPECT_EQ(bundles["park"]["v"].Whole(), 10);
    EXPECT_EQ(bundles["park"]["crc"].Text(), engine::Crypto::Hex(engine::Crypto::Md5("new")));

    EXPECT_EQ(Ask("v2-bundles/android/gv12/v10/park.bundle").Body(), "new");
    EXPECT_EQ(Ask("v2-bundles/android/gv12/v10/shared.bundle").Status(), 404);
    EXPECT_EQ(Ask("v2-bundles/android/gv12/v10/..%2F..%2Fsecret.bundle").Status(), 404);
}

// The answer to the first was lost, and the player tries again.
TEST_F(ServerProgramTest, GivesAFriendOneLifeForEachRequestThoughItIsSentTwice) {
    struct Friend {
        std::string id, session;
    };
    auto login = [this](const std::string& device) {
        const Json body = Json::Object({{"device", device}});
        const Json player = Read(Ask("v2/link.login_v2", body.Write()))["data"];
        return Friend{player["id"].Text(), "Authorization: Session " + player["session"].Text()};
    };
    auto does = [this](const Friend& who, const std::string& command, const Friend& whom,
                       bool isRequest) {
        const char* people = command == "send" ? "to" : "from";
        const Json body = Json::Object({{people, Json::List({whom.id})},
                                        {"typeId", 2},
                                        {"amount", 1},
                                        {"requests", isRequest}});
        const Json answer = Read(Ask("v2/gifts_v2." + command, body.Write(), {who.session}));
        return answer["status"].Text() == "ok";
    };

    const Friend anna = login("phone");
    for (const char* device : {"tablet", "laptop"}) {
        const Friend ben = login(device);
        EXPECT_TRUE(does(ben, "send", anna, true));
        EXPECT_TRUE(does(anna, "send", ben, false));
        EXPECT_TRUE(does(anna, "send", ben, false));
        EXPECT_TRUE(does(anna, "accept", ben, true));
        EXPECT_TRUE(does(ben, "accept", anna, false));
        EXPECT_FALSE(does(ben, "accept", anna, false));
    }
}

TEST_F(ServerProgramTest, KeepsTheLogsOfWhoeverReportsAProblem) {
    auto send = [this](const std::string& name) {
        HttpCall call = engine::Http::Send({"PUT", address + "v2/send/log/" + name, {}, "what is"});
        while (call.IsPlaying()) {
            std::this_thread::yield();
        }
        return call.Status();
    };
    EXPECT_EQ(send("42_log0.txt"), 200);
    EXPECT_EQ(engine::Files::Read(folder / "logs/42_log0.txt"), "what is");
    EXPECT_EQ(send("../accounts.db"), 404);
    EXPECT_EQ(send("..%2F42_log0.txt"), 404);
}

TEST_F(ServerProgramTest, BeginsANewFileOfAccountsWhenThatIsDamagedAndKeepsTheOldOne) {
    for (const char* damaged : {"", "{\"accounts\": [{", "[]"}) {
        engine::Files::Write(folder / "accounts.db", damaged);
        std::string body = R"({"isMobile": "true"})";
        EXPECT_EQ(Read(Ask("v2/state.check_v2", body, {Login()}))["status"].Text(), "ok");
    }
    int kept = 0;
    for (const auto& file : std::filesystem::directory_iterator(folder.path)) {
        kept += file.path().native().find("accounts.db.damaged") != std::string::npos;
    }
    EXPECT_GT(kept, 0);
}

// A server before this one has begun with the old file and was killed.
TEST_F(ServerProgramTest, TakesOverPlayersWhoseFileWasOnlyRenamed) {
    server.reset();
    std::filesystem::remove(folder / "accounts.db");
    engine::Files::Write(folder / "accounts.db.old",
                         R"({"accounts": [{"id": 7, "token": "t", "state": "{}", "date": 1}]})");
    Start();
    const Json login = Read(Ask("v2/link.login_v2", R"({"device": "phone", "token": "t"})"));
    EXPECT_EQ(login["data"]["id"].Text(), "7");
}

TEST_F(ServerProgramTest, FloodsNobodysMail) {
    auto refusal = [this](const char* body) { return Read(Ask("v1/auth", body))["code"].Whole(); };
    for (int letter = 0; letter < 12; ++letter) {
        EXPECT_EQ(refusal(R"({"email": "mila@example.org"})"), 0);
    }
    EXPECT_EQ(refusal(R"({"email": "Mila@example.org"})"), 31);
    EXPECT_EQ(refusal(R"({"email": "anna@example.org"})"), 0);
}

TEST_F(ServerProgramTest, WritesNoLetterOverAnotherWhenOldOnesAreThrownAway) {
    const auto ask = [this] { Ask("v1/auth", R"({"email": "mila@example.org"})"); };
    ask();
    ask();
    std::filesystem::remove(folder / "mail/00001.txt");
    const auto second = engine::Files::Read(folder / "mail/00002.txt");
    ask();
    EXPECT_EQ(engine::Files::Read(folder / "mail/00002.txt"), second);
    EXPECT_TRUE(std::filesystem::exists(folder / "mail/00003.txt"));
}

TEST_F(ServerProgramTest, TellsABrokenSaveFromOneThatAnotherDeviceHasOvertaken) {
    std::string session = Login();
    auto codeOf = [&](const char* body) {
        return Read(Ask("v2/state.save", body, {session}))["code"].Whole();
    };
    EXPECT_EQ(codeOf(R"({"state": {"level": 2}, "previous": 0})"), 0);
    EXPECT_EQ(codeOf(R"({"state": {"level": 3}, "previous": 0})"), 100);
    EXPECT_EQ(codeOf(R"({"state": {"level": 3}, "prev)"), 1);
    EXPECT_EQ(codeOf(R"({"state": 7, "previous": 0})"), 1);
}

// Killed at any moment, it still has every save that it has confirmed.
TEST_F(ServerProgramTest, LosesNothingWhenItIsKilled) {
    std::string session = Login();
    std::int64_t date = 0, confirmed = 0;
    for (int round = 0; round < 10; ++round) {
        std::thread killer;
        for (std::int64_t level = confirmed + 1;; ++level) {
            Json save =
                Json::Object({{"state", Json::Object({{"level", level}})}, {"previous", date}});
            Json reply = Read(Ask("v2/state.save", save.Write(), {session}));
            if (reply["status"].Text() != "ok") {
                break;  // it is dead
            }
            date = reply["data"]["date"].Whole();
            confirmed = level;
            if (!killer.joinable()) {  // however slow the machine is, something was saved
                killer = std::thread([this, round] {
                    std::this_thread::sleep_for(std::chrono::milliseconds(7 * round));
                    server.reset();
                });
            }
        }
        ASSERT_TRUE(killer.joinable());
        killer.join();
        Start();
        Json kept = Read(Ask("v2/state.load", "{}", {session}))["data"];
        std::int64_t level = kept["state"]["level"].Whole();
        EXPECT_TRUE(level == confirmed || level == confirmed + 1) << level << ", " << confirmed;
        date = kept["date"].Whole();
        confirmed = level;
    }
    EXPECT_GT(confirmed, 0);
}

}  // namespace server
