#include <gmock/gmock.h>

#include "engine/base/Format.h"
#include "sdk/account/KorvaneId.h"
#include "sdk/overlay/OverlayController.h"
#include "tests/flow/WholeGame.h"

namespace account {

// The windows of the maker's account, as players go through them.
class SignInWindows : public flow::WholeGame {
protected:
    SignInWindows() { StartServer(); }

    static constexpr const char* ToTheAddress =
        "open Settings\n"
        "see Settings\n"
        "press profile/account\n"
        "wait for AccountWays\n"
        "wait 0.5\n"
        "press sheet/email\n"
        "wait for AccountSignIn\n"
        "wait 0.5\n";
    static constexpr const char* ToTheCode =
        "type Mila@Example.org\n"
        "press send\n"
        "wait for AccountCode\n"
        "wait 0.5\n";
    static constexpr const char* ToTheAccount =
        "type-code\n"
        "press submit\n"
        "wait for AccountWelcome\n"
        "wait 0.5\n"
        "press accept\n"
        "wait for AccountHome\n"
        "wait 0.5\n"
        "expect account mila@example.org\n";
};

// Whatever the server does, one press leads on from there.
TEST_F(SignInWindows, LeadOnFromEveryMishap) {
    Start phone(*this, "phone");
    ASSERT_TRUE(phone.ReachesThePark());
    Do(ToTheAddress);
    Do("type mila@example.org");
    for (const auto& [answer, window] :
         {std::pair("status 503", "AccountOffline"), std::pair("cut true", "AccountOffline"),
          std::pair("lost true", "AccountOffline"), std::pair("code 1", "AccountRefusal"),
          std::pair("code 77", "AccountRefusal")}) {
        Do(
            engine::Format("server v1/auth {0}\n"
                           "press send\n"
                           "wait for {1}\n"
                           "wait 0.5\n"
                           "key Escape\n"
                           "wait without {1}\n",
                           answer, window));
    }
    Do("press send\n"
       "wait for AccountCode\n"
       "wait 0.5\n"
       "server v1/code code 3\n"
       "type 000000\n"
       "press submit\n"
       "wait for AccountRefusal\n"
       "wait 0.5\n"
       "press AccountRefusal/sheet/close\n"
       "wait without AccountRefusal\n");
    Do(ToTheAccount);
}

// A code that has expired leads back to the address, which is there already.
TEST_F(SignInWindows, RememberTheCodeOverTheGamesEndAndForgetAnOldOne) {
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        Do(ToTheAddress);
        Do(ToTheCode);
    }
    Start phone(*this, "phone");
    ASSERT_TRUE(phone.ReachesThePark());
    Do("open Settings\n"
       "see Settings\n"
       "press profile/account\n"
       "wait for AccountCode\n"
       "wait 0.5\n"
       "server v1/code code 4\n"
       "type-code\n"
       "key Return\n"
       "wait for AccountRefusal\n"
       "wait 0.5\n"
       "key Escape\n"
       "wait for AccountSignIn\n"
       "wait 0.5\n"
       "press send\n"
       "wait for AccountCode\n"
       "wait 0.5\n");
    Do(ToTheAccount);
}

TEST_F(SignInWindows, LinkAServiceThatOpensTheAccountOnAnotherDevice) {
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        Do(ToTheAddress);
        Do(ToTheCode);
        Do(ToTheAccount);
        Do("press here/ways\n"
           "wait for AccountServices\n"
           "wait 0.5\n"
           "press buttons/add\n"
           "wait for WhoAreYou\n"
           "wait 0.5\n"
           "press clara\n"
           "wait for buttons/remove\n");
    }
    Start tablet(*this, "tablet");
    ASSERT_TRUE(tablet.ReachesThePark());
    Do("open Settings\n"
       "see Settings\n"
       "press profile/account\n"
       "wait for AccountWays\n"
       "wait 0.5\n"
       "press services/play\n"
       "wait for WhoAreYou\n"
       "wait 0.5\n"
       "press clara\n"
       "wait for AccountHome\n"
       "expect account mila@example.org\n");
}

// A game that says what was reached has the player asked before anything changes.
TEST_F(SignInWindows, AskBeforeTheyChangeTheAccountIfTheGameWantsThat) {
    struct Game : sdk::IKorvaneIdOverlayListener, sdk::ITwoStepRegistrationListener {
        void OnOverlayClosed(bool) override {}
        void OnOverlayError(const std::string&) override {}
        void OnUserProgressRequired(
            const std::string&, std::shared_ptr<sdk::ICustomUserProgressCallback> answer) override {
            answer->SendProgress({"Mila", false, {{"Level", "12"}}});
        }
    };
    Start phone(*this, "phone");
    ASSERT_TRUE(phone.ReachesThePark());
    const auto game = std::make_shared<Game>();
    sdk::KorvaneId::Service().Show(game, game.get());
    Do("wait for AccountWays\nwait 0.5\npress sheet/email\nwait for AccountSignIn\nwait 0.5\n");
    Do(ToTheCode);
    Do("type-code\n"
       "press submit\n"
       "wait for AccountApproval\n"
       "wait 0.5\n"
       "expect first.text \"Level: 12\"\n"
       "expect account guest\n"
       "press approve\n"
       "wait for AccountWelcome\n"
       "expect account mila@example.org\n");
}

}  // namespace account
