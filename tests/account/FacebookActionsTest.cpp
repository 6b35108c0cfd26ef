#include "account/FacebookActions.h"

#include "tests/flow/WholeGame.h"
#include "tools/social/LocalPeople.h"

namespace account {

class FacebookActionsTest : public flow::WholeGame {
protected:
    FacebookActionsTest() { StartServer(); }

    // The network's own window opens; null answers nothing.
    static tools::LocalPeople* Window() {
        engine::SceneObject* window = engine::World::Current().Find("WhoAreYou");
        return window ? window->Get<tools::LocalPeople>() : nullptr;
    }
    static bool LogIn(const char* name) {
        std::optional<bool> result;
        engine::Referable listener;
        FacebookActions::OnFbLogin.Add(&listener, [&](bool isLoggedIn) { result = isLoggedIn; });
        FacebookActions::LoginToFbWithInternetChecking(FbLoginRewardedType::None);
        EXPECT_TRUE(StepUntil([] { return Window() != nullptr; }));
        if (name) {
            Window()->Choose(name);
        } else {
            Window()->Cancel();
        }
        EXPECT_TRUE(StepUntil([&] { return result.has_value(); }));
        return result.value_or(false);
    }
};

TEST_F(FacebookActionsTest, RemembersWhoHasLoggedInUntilTheyLogOut) {
    {
        Start game(*this, "phone");
        ASSERT_TRUE(game.ReachesThePark());
        EXPECT_FALSE(LogIn(nullptr));
        EXPECT_FALSE(FacebookActions::IsFacebookLoggedIn());
        EXPECT_TRUE(LogIn("Anna"));
        EXPECT_TRUE(StepUntil([] { return FacebookActions::User().has_value(); }));
        EXPECT_EQ(FacebookActions::User()->FirstName, "Anna");
        EXPECT_TRUE(game.Progress().EverLoginToFacebook);
    }
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    EXPECT_TRUE(FacebookActions::IsFacebookLoggedIn());
    EXPECT_FALSE(FacebookActions::GetUserId().empty());
    FacebookActions::FacebookLogout();
    EXPECT_EQ(FacebookActions::GetAccessToken(), "");
}

}  // namespace account
