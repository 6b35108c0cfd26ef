/*
 * Plays random sequences of starts, moves, sign-ins, sign-outs and server failures, and compares
 * the game with a small model of what each player has earned. The model is the map of best levels,
 * which PlayOn, SignIn and SignOut keep in step with the deeds. During the random part a level may
 * only stay at or below the model, since failures can leave a device behind. At the end, with a
 * server running and no new failures ordered, each account must match its best level exactly on a
 * device not used before.
 */
#include <gmock/gmock.h>

#include <algorithm>
#include <map>

#include "account/GameServer.h"
#include "account/UISavesResolver.h"
#include "engine/base/Random.h"
#include "game/save/StorageController.h"
#include "sdk/account/KorvaneId.h"
#include "tests/flow/WholeGame.h"

namespace account {

// Two people play on two devices, sign in and out and lose their connection, while the servers fail
// in all their ways. Nobody ever gets more than they have played, and none of it is lost.
class RandomLives : public flow::WholeGame, public testing::WithParamInterface<int> {
protected:
    // The test parameter is the seed, so a parameter that fails can be run again with the same
    // random choices.
    RandomLives() : chance(static_cast<std::uint64_t>(GetParam())) { StartServer(); }

    void Note(const std::string& what) { story += "  " + what + "\n"; }

    // Gives the email of a registered account, or an empty string for a guest, and the callers
    // rely on that to tell the two apart.
    static std::string Player() {
        const sdk::AccountPtr account = sdk::KorvaneId::CurrentAccount();
        return account && account->IsRegistered() ? account->internalAccount->email : "";
    }
    // The highest level that whoever plays on this device has reached: guests are others on each.
    int& Best(const std::string& device) {
        // An existing entry is left alone, so 1 is only where a new key starts. The reference lets
        // callers raise the level in place.
        return best.try_emplace(Player().empty() ? device : Player(), 1).first->second;
    }

    // Whoever is asked which park is theirs takes the better one.
    static void Answer() {
        auto* window = ui::Window<UISavesResolver>();
        if (!window || !window->IsSeen()) {
            return;
        }
        const auto level = [](const engine::Label& label) {
            return std::stoi(std::string(label.text));
        };
        // A tie keeps the current game: 5 against 5 stays here, 5 against 6 takes the server's.
        if (level(*window->currentLevelText) >= level(*window->serverLevelText)) {
            window->SelectCurrentGame();
        } else {
            window->SelectServerSaves();
        }
        // Selecting only marks a side, and this click confirms it.
        window->askForSavesResolvePopup->selectButton->clicked();
    }
    static void Settle(Start& game) {
        const GameServer& server = GameServer::Instance();
        // Waits at least 25 rounds, then goes on while linking or saving lasts, and fails at round
        // 200. Answering in each round matters, as the question about the two parks can come up at
        // any time.
        for (int second = 0; second < 25 || server.IsLinking() || server.IsSaving(); ++second) {
            ASSERT_LT(second, 200);
            game.Wait(1);
            Answer();
        }
        ASSERT_TRUE(game.ReachesThePark(120));
    }

    // Needs a running server. An order reads, for example, {"command": "state.save", "status":
    // 503, "times": 2}.
    void FailSomewhere() {
        static const std::vector<std::string> commands{"v1/init",   "v1/auth",       "v1/code",
                                                       "v1/logout", "link.login_v2", "state.load",
                                                       "state.save"};
        static const std::vector<std::string> ways{R"("status": 503)", R"("lost": true)",
                                                   R"("cut": true)", R"("wait": 0.3)",
                                                   R"("body": "{}")"};
        std::string order = R"({"command": ")" + chance.Pick(commands) + R"(", )";
        order += chance.Pick(ways);
        order += R"(, "times": )" + std::to_string(chance.Range(1, 4)) + "}";
        server->Order(order);
        Note(order);
    }

    void PlayOn(Start& game, const std::string& device) {
        game.Progress().Match3Level += chance.Range(1, 4);
        // The model rises before the save is forced, so the level counts as earned even if the
        // upload fails. From level 3 with 2 more, a best of 4 becomes 5.
        Best(device) = std::max(Best(device), game.Progress().Match3Level);
        Note("plays to " + std::to_string(game.Progress().Match3Level));
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
        game.Wait(2);
    }
    void SignIn(const std::string& email, const std::string& device) {
        // Read before signing in, because afterwards Player() is the account and Best would look
        // under its email. Someone already signed in brings 1, so one account's level is not
        // credited to another.
        const int asGuest = Player().empty() ? Best(device) : 1;
        if (Player() != email && Try("sign-in " + email)) {
            Note("is " + email);
            // Best now means the account's entry. A guest at 5 who joins an account at 3 makes it
            // 5.
            Best(device) = std::max(Best(device), asGuest);  // a guest's park comes along
            // The guest's park now belongs to the account, so the next guest on this device counts
            // from 1 again.
            best.erase(device);
        }
    }
    void SignOut(const std::string& device) {
        if (!Player().empty() && Try("sign-out")) {
            Note("is a guest");
            // The account keeps its entry under its email, and only the guest's entry for this
            // device starts over.
            best.erase(device);
        }
    }

    void Live(const std::string& device) {
        Start game(*this, device);
        Note(device + (server ? "" : ", offline"));
        Settle(game);
        for (int deeds = chance.Range(1, 5); deeds > 0 && !HasFailure(); --deeds) {
            if (server && chance.Chance(0.3f)) {
                FailSomewhere();
            }
            // Half of the deeds are play. Of the other half, 0.6 are sign-ins and the rest
            // sign-outs, so 0.3 and 0.2 of all.
            if (chance.Chance(0.5f)) {
                PlayOn(game, device);
            } else if (chance.Chance(0.6f)) {
                SignIn(chance.Pick(people), device);
            } else {
                SignOut(device);
            }
            Settle(game);
            // Only an upper bound, because a device that missed an answer may lag behind the best
            // level for a while.
            EXPECT_LE(game.Progress().Match3Level, Best(device)) << "It is somebody else's.";
        }
    }

    const std::vector<std::string> people{"anna@example.org", "ben@example.org"};
    const std::vector<std::string> devices{"phone", "tablet"};
    engine::Random chance;
    // Keyed by email for a signed-in player and by device name for a guest.
    std::map<std::string, int> best;
    std::string story;
};

TEST_P(RandomLives, CostNobodyAPark) {
    for (int start = 0; start < 6 && !HasFailure(); ++start) {
        // A stopped server stays away until a later round draws otherwise and starts it again.
        if (chance.Chance(0.3f)) {
            server.reset();
        } else if (!server) {
            StartServer();
        }
        Live(chance.Pick(devices));
    }
    // In the end all have a connection, and everybody gets a new device.
    server.reset();
    StartServer();
    // The phone comes twice so that it also meets what the tablet sent in its own turn.
    for (const char* device : {"phone", "tablet", "phone"}) {
        Start game(*this, device);
        Settle(game);
    }
    for (const std::string& email : people) {
        // An account that nobody signed in to has no entry, so the lookup gives 0 and the maximum
        // makes it the starting level 1.
        const int reached = std::max(best[email], 1);
        // A new device name has no local progress, so the level has to come from the server.
        Start game(*this, "new device of " + email);
        Settle(game);
        Do("sign-in " + email);
        Settle(game);
        // A lower level means progress was lost, a higher one that it came from someone else.
        EXPECT_EQ(game.Progress().Match3Level, reached) << email;
    }
    // Repeats an earlier failure on purpose, to print the story of deeds that led to it.
    EXPECT_FALSE(HasFailure()) << story;
}

// The end of the range is left out, so the seeds are 1, 2, 3 and 4.
INSTANTIATE_TEST_SUITE_P(Some, RandomLives, testing::Range(1, 5));

}  // namespace account
