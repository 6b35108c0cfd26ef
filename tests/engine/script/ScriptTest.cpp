#include "engine/script/Script.h"

#include <gtest/gtest.h>

#include "engine/draw/Display.h"
#include "engine/scene/World.h"
#include "tests/engine/input/Hand.h"

namespace engine {

static std::string apples;
static const ScriptValue applesNow("apples", [] { return apples; });

static bool Plays(Script& script, const std::string& text) {
    script.progress.nextLine = 0;
    return script.Play(ParseOutline(text, "script"));
}

TEST(Script, ComparesWhatItHasRemembered) {
    World world;
    Script script({});
    apples = "20";
    ASSERT_TRUE(Plays(script, "remember had apples"));
    apples = "+3";
    ASSERT_TRUE(Plays(script, "remember won apples"));
    apples = "22";
    struct Case {
        std::string line;
        bool holds;
    };
    for (const Case& c : std::initializer_list<Case>{{"compare apples with had + won - 1", true},
                                                     {"compare apples with had + won", false},
                                                     {"compare apples with had", false},
                                                     {"compare had with had", true},
                                                     {"compare apples with had + pears", false},
                                                     {"remember apples had", false}}) {
        EXPECT_EQ(Plays(script, c.line), c.holds) << c.line;
    }
}

TEST(Script, GoesOnBehindTheLineThatKilledTheGame) {
    World world;
    Script killed({});
    killed.host.handOver = [] { throw ScriptError("killed"); };
    apples = "1";
    const Outline steps =
        ParseOutline("remember had apples\nkill\ncompare apples with had\n", "script");
    EXPECT_FALSE(killed.Play(steps));
    Script next({});
    next.progress = killed.progress;
    EXPECT_TRUE(next.Play(steps));
    apples = "2";
    next.progress = killed.progress;
    EXPECT_FALSE(next.Play(steps));
}

TEST(Script, PressesOnlyWhatAFingerReaches) {
    Hand hand;
    hand.Area("free", {0, 0, 100, 100});
    hand.Area("hidden", {200, 0, 100, 100});
    hand.Area("cover", {200, 0, 100, 100});
    hand.Area("outside", {Display::Size().x + 10, 0, 100, 100});
    Script script({});
    EXPECT_TRUE(Plays(script, "press free"));
    EXPECT_FALSE(Plays(script, "press hidden"));
    EXPECT_FALSE(Plays(script, "press outside"));
}

}  // namespace engine
