#include "engine/base/Clock.h"
#include "engine/base/Database.h"
#include "sdk/requests/ErrorCodes.h"
#include "tests/sdk/AccountGame.h"

namespace sdk {

using engine::Json;

TEST_F(AccountGame, EachDeviceIsAGuestUntilItSignsIn) {
    std::int64_t phone;
    {
        Start start(*this, "phone");
        ASSERT_TRUE(start.Init());
        phone = start.Me().InternalUserId();
        EXPECT_FALSE(start.Me().IsRegistered());
        start.SignIn("Anna@Example.org ");
        EXPECT_TRUE(start.Me().IsRegistered());
        EXPECT_EQ(start.Me().InternalUserId(), phone);  // the guest has become somebody
    }
    Start start(*this, "tablet");
    ASSERT_TRUE(start.Init());
    EXPECT_NE(start.Me().InternalUserId(), phone);
    start.SignIn("anna@example.org");
    EXPECT_EQ(start.Me().InternalUserId(), phone);
}

TEST_F(AccountGame, TheDeviceRemembersWithoutAServer) {
    {
        Start start(*this, "phone");
        start.Init();
        start.SignIn("anna@example.org");
        EXPECT_FALSE(start.Service().ShouldForceAccountRequest());
    }
    {
        Start start(*this, "phone");
        int changes = 0;
        ASSERT_TRUE(start.Init());  // the server only says that nothing is new
        start.Service().AccountChanged.AddLasting([&] { ++changes; });
        EXPECT_EQ(start.Me().internalAccount->email, "anna@example.org");
    }
    server->Order(R"({"command": "v1/init", "body": "{\"message\": \"back soon\"}"})");
    {
        Start start(*this, "phone");
        ASSERT_TRUE(start.Init());
        EXPECT_EQ(start.Me().internalAccount->email, "anna@example.org");
    }
    server.reset();
    {
        Start start(*this, "phone");
        ASSERT_TRUE(start.Init());
        EXPECT_EQ(start.Me().internalAccount->email, "anna@example.org");
    }
    Start start(*this, "tablet");
    EXPECT_FALSE(start.Init());
    EXPECT_FALSE(CoreSDK::IsInitialized());
    StartServer();
    server->BeTheGameServer();
    EXPECT_TRUE(start.Init());  // it may be tried again
}

TEST_F(AccountGame, WhoSignsOutIsANewGuestAndCanComeBackWithoutACode) {
    Start start(*this, "phone");
    start.Init();
    start.SignIn("anna@example.org");
    const std::int64_t anna = start.Me().InternalUserId();
    const std::string old = start.Me().Token();
    const std::string back = start.SignOut();
    EXPECT_FALSE(start.Me().IsRegistered());
    EXPECT_NE(start.Me().InternalUserId(), anna);
    EXPECT_TRUE(start.Ask(start.Service().Server().GetMyUser(old, true)).IsTokenExpiredError());
    EXPECT_EQ(start.Ask(start.Service().Server().GetMyUser(back, true)).data.internalUserId, anna);
}

TEST_F(AccountGame, AnotherAddressIsSomebodyElse) {
    Start start(*this, "phone");
    start.Init();
    start.SignIn("anna@example.org");
    const std::int64_t anna = start.Me().InternalUserId();
    start.SignIn("ben@example.org");
    EXPECT_NE(start.Me().InternalUserId(), anna);
    start.SignIn("anna@example.org");
    EXPECT_EQ(start.Me().InternalUserId(), anna);
}

// Until the game has put her park away, which may take it several starts.
TEST_F(AccountGame, WhoFollowsSomebodyIsKnownByThatAlsoAfterTheNextStart) {
    {
        Start start(*this, "phone");
        start.Init();
        start.SignIn("anna@example.org");
        start.Ask(start.Service().Server().LogOut(false));  // the device doesn't hear of it
    }
    for (const char* which : {"first", "second"}) {
        Start start(*this, "phone");
        ASSERT_TRUE(start.Init());
        EXPECT_FALSE(start.Me().IsRegistered());
        EXPECT_TRUE(start.Me().internalAccount->followsSignOut) << which;
    }
}

TEST_F(AccountGame, EachRefusalSaysWhatIsWrong) {
    Start start(*this, "phone");
    start.Init();
    KorvaneIdServer& accounts = start.Service().Server();
    auto codeOf = [&](auto request) { return start.Ask(request).internalClientError.code; };
    EXPECT_EQ(codeOf(accounts.Auth("no address", "", "")), ErrorCodes::ERROR_INVALID_INPUT);
    const std::string request = start.Ask(accounts.Auth("a@b.org", "", "")).data.requestId;
    EXPECT_EQ(codeOf(accounts.ResendCode(request)), ErrorCodes::ERROR_TOO_EARLY);
    EXPECT_EQ(codeOf(accounts.SubmitCode("nonsense", 1, false)), ErrorCodes::ERROR_REQUEST_EXPIRED);
    for (int i = 0; i < 5; ++i) {
        EXPECT_EQ(codeOf(accounts.SubmitCode(request, 1, false)), ErrorCodes::ERROR_CODE_NOT_VALID);
    }
    // Nobody guesses a million codes.
    EXPECT_EQ(codeOf(accounts.SubmitCode(request, tools::NewestCode(), false)),
              ErrorCodes::ERROR_CODE_EXPIRED);
    // Nor does an old letter open anything.
    const std::string old = start.Ask(accounts.Auth("a@b.org", "", "")).data.requestId;
    server->Order(R"({"later": 901})");
    EXPECT_EQ(codeOf(accounts.SubmitCode(old, tools::NewestCode(), false)),
              ErrorCodes::ERROR_CODE_EXPIRED);

    server->Order(R"({"command": "v1/me", "status": 200, "body": "{\"id\": "})");
    EXPECT_EQ(start.Ask(accounts.GetMyUser("", true)).errorType,
              ServerResponseErrorType::ParseError);
    // Whoever believed this would be nobody.
    server->Order(R"({"command": "v1/me", "body": "{}"})");
    EXPECT_EQ(start.Ask(accounts.GetMyUser(start.Me().Token(), true)).errorType,
              ServerResponseErrorType::ParseError);
    server->Order(R"({"command": "v1/me", "status": 503})");
    EXPECT_EQ(start.Ask(accounts.GetMyUser("", true)).httpStatusCode, 503);
}

// Under the token of whoever it was, also while they sign in.
TEST_F(AccountGame, WhatThePlayerDoesArrivesUnderTheirName) {
    std::int64_t guest, anna;
    {
        Start other(*this, "tablet");
        other.Init();
        other.SignIn("anna@example.org");
        anna = other.Me().InternalUserId();
    }
    Start start(*this, "phone");
    start.Init();
    guest = start.Me().InternalUserId();
    CustomParams params;
    params.PutInt("Trees", 3);
    CoreSDK::SendEvent("Planted", params);
    params.PutString("Env", "x");
    CoreSDK::SendEvent("Forbidden", params);
    CoreSDK::SendEvent("purchase", CustomParams());
    start.SignIn("anna@example.org");
    CoreSDK::SendEvent("Watered", CustomParams());

    auto events = [&] {
        engine::Database book(folder / "server/accounts.db");
        std::vector<std::pair<std::string, std::int64_t>> all;
        for (const Json& row : book.Ask("SELECT name, user FROM events WHERE name LIKE '%ed'")) {
            all.emplace_back(row["name"].Text(), row["user"].Whole());
        }
        return all;
    };
    using testing::ElementsAre, testing::Pair;
    EXPECT_TRUE(StepUntil([&] { return events().size() >= 6; }));
    EXPECT_THAT(events(), testing::IsSupersetOf({Pair("Planted", guest), Pair("Watered", anna),
                                                 Pair("SessionStarted", anna)}));
    EXPECT_THAT(events(), testing::Not(testing::Contains(Pair("Forbidden", guest))));
}

}  // namespace sdk
