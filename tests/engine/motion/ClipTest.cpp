/*
 * Plays clips written as text on a player with a lamp below it and checks what they change and
 * call. SetUp reads the clips once for each test; Places then steps the world and collects the
 * player's x. A step is 1/60 of a second, so a clip of 0.1 seconds takes six of them, and "open"
 * moves the player by 1 in each. Play shows the clip's beginning at once, before any step, while
 * the calls in a clip wait for the step that reaches them.
 */
#include <gmock/gmock.h>

#include "engine/base/Format.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/ClipReader.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace engine {

using testing::ElementsAre;
using testing::FloatEq;

// Something with fields that a clip can change and methods that it can call.
class ClipLamp : public Component {
    REFLECTED(Component)

    Colour light{0, 0, 0, 1};
    std::string bulb = "old";
    std::vector<std::string> notes;

    void Click() { notes.push_back(Format("{0} click", Time::Step())); }
    void Say(const std::string& word) { notes.push_back(Format("{0} {1}", Time::Step(), word)); }
    // The Ref is taken by value, so the waiting routine has its own copy of it.
    Routine ClickAfter(Ref<ClipPlayer> player) {
        co_await *player;
        Click();
    }
};

// Clips reach just what is listed: notes is left out, and a track for it counts as a mistake in
// the last test.
FIELDS(ClipLamp, light, bulb)
METHODS(ClipLamp, Click, Say)

class ClipTest : public testing::Test {
protected:
    void SetUp() override {
        // The clip "open" names its tracks for "lamp" as something below the player, so the lamp
        // must hang there.
        lamp.Object().SetParent(&player.Object());
        Outline outline = ParseOutline(R"(
open:
  position: 0 0 at 0, 6 0 at 0.1 Linear
  call: Say "half way" at 0.05
  lamp
    ClipLamp.light.r: 0 at 0, 1 at 0.1 Linear
    ClipLamp.bulb: old at 0, new at 0.05
    active: no at 0, yes at 0.05
    call: Click at 0, Say "3" at 0.1
swing: loop
  turn: 0 at 0, 20 at 0.05 Linear
grow: length 0.1
  scale: 2 at 0
vanish:
  active: yes at 0, no at 0.05
  scale: 1 at 0, 3 at 0.05
  call: Click at 0.05
)",
                                       "test.clips");
        asset = ClipReader(outline).Read();
        player.clips = {asset.get()};
        // A second lamp on the player itself. Calls at the top level of a clip land here, those
        // under "lamp" at the other one.
        player.Object().Add<ClipLamp>();
    }

    std::vector<float> Places(int steps) {
        std::vector<float> places;
        for (int i = 0; i < steps; ++i) {
            world.Step();
            places.push_back(player.Object().Position().x);
        }
        return places;
    }

    // The world comes before player and lamp, because members are built in this order and those
    // two are created in it.
    World world;
    std::unique_ptr<Clips> asset;
    ClipPlayer& player = world.Create("player").Add<ClipPlayer>();
    ClipLamp& lamp = world.Create("lamp").Add<ClipLamp>();
};

TEST_F(ClipTest, MovesWhatItsFileSays) {
    EXPECT_FLOAT_EQ(player.Play("open"), 0.1f);
    // The key "no at 0" already counts, though no step was made.
    EXPECT_FALSE(lamp.Object().IsOn());
    EXPECT_THAT(Places(3), ElementsAre(1, 2, 3));
    EXPECT_TRUE(lamp.Object().IsOn());
    EXPECT_EQ(lamp.bulb, "new");
    EXPECT_THAT(lamp.light, (Colour{0.5f, 0, 0, 1}));
    EXPECT_THAT(Places(4), ElementsAre(4, 5, 6, 6));
    EXPECT_FALSE(player.IsPlaying());
    // Click came in step 1 although the lamp was still switched off then. Say "3" stands at the
    // very end and is called in step 6.
    EXPECT_THAT(lamp.notes, ElementsAre("1 click", "6 3"));
    EXPECT_THAT(player.Object().Get<ClipLamp>()->notes, ElementsAre("3 half way"));
}

TEST_F(ClipTest, PlaysOneAfterTheOther) {
    player.Play("swing");
    EXPECT_FLOAT_EQ(player.Queue("open"), 0.1f);
    world.Steps(2);
    EXPECT_EQ(player.PlayingClip(), "swing");
    EXPECT_FLOAT_EQ(player.Object().Angles().z, 40 / 3.f);
    // Swing takes three steps a round and two are done. The third ends the round and shows the
    // beginning of open, so x is 0 and then grows by 1.
    EXPECT_THAT(Places(3), ElementsAre(0, 1, 2));  // the loop has ended its round
    player.Play("swing");
    EXPECT_THAT(Places(4), ElementsAre(2, 2, 2, 2));
    // Four steps are one round of three and one step more: a third of 20 degrees.
    EXPECT_FLOAT_EQ(player.Object().Angles().z, 20 / 3.f);
    player.Play("swing");  // goes on
    world.Step();
    EXPECT_FLOAT_EQ(player.Object().Angles().z, 40 / 3.f);
    player.Stop();
    world.Step();
    EXPECT_FLOAT_EQ(player.Object().Angles().z, 40 / 3.f);
}

TEST_F(ClipTest, CanBeWaitedFor) {
    ClipLamp& waiting = world.Create("waiting").Add<ClipLamp>();
    player.Play("grow");
    waiting.ClickAfter(&player).Start();
    world.Steps(8);
    // Swing loops and has no end to wait for. The routine goes on in step 17 because the player is
    // destroyed.
    player.Play("swing");
    waiting.ClickAfter(&player).Start();
    world.Steps(8);
    player.Object().Destroy();
    world.Step();
    EXPECT_THAT(waiting.notes, ElementsAre("6 click", "17 click"));
}

TEST_F(ClipTest, FadesFromWhatIsThere) {
    player.Object().SetPosition({12, 0});
    player.FadeTo("open", 0.1f);
    // A mix of the old place and the moving clip. After one of six steps it is 12 * 5/6 + 1 * 1/6
    // = 61/6, after three 12 * 1/2 + 3 * 1/2 = 7.5.
    EXPECT_THAT(Places(6), ElementsAre(FloatEq(61 / 6.f), FloatEq(26 / 3.f), FloatEq(7.5f),
                                       FloatEq(20 / 3.f), FloatEq(37 / 6.f), FloatEq(6)));
}

TEST_F(ClipTest, AMissingClipTakesNoTimeAndChangesNothing) {
    player.Play("open");
    EXPECT_EQ(player.Play("nothing"), 0);
    EXPECT_EQ(player.Queue("nothing"), 0);
    EXPECT_EQ(player.Length("nothing"), 0);
    EXPECT_EQ(player.PlayingClip(), "open");
    player.Replace("nothing", asset->Find("grow"));
    EXPECT_FLOAT_EQ(player.Play("nothing"), 0.1f);
    // Play now finds grow under the missing name. Its one number scales x and y and leaves z at 1.
    EXPECT_EQ(player.Object().Scale(), Vec3(2, 2, 1));
}

TEST_F(ClipTest, GoesOnByHandAndStopsWithItsObject) {
    player.SetEnabled(false);
    player.Play("open");
    EXPECT_THAT(Places(2), ElementsAre(0, 0));
    player.speed = 2;
    // At speed 2 one step's time counts double, so x is 2. Show takes a time within the clip
    // instead, where 0.05 is x 3.
    player.Advance(1 / 60.f);
    EXPECT_EQ(player.Object().Position().x, 2);
    player.Show("open", 0.05f);
    EXPECT_EQ(player.Object().Position().x, 3);
    EXPECT_FALSE(player.IsPlaying());

    player.SetEnabled(true);
    player.startClip = "swing";
    player.Play("open");
    player.Object().SetActive(false);
    EXPECT_FALSE(player.IsPlaying());
    player.Object().SetActive(true);
    EXPECT_TRUE(player.IsPlaying("swing"));
}

TEST_F(ClipTest, MayEndBySwitchingItsOwnObjectOff) {
    player.Play("vanish");
    // Switching the object off stops the player, yet the scale and the call of that same moment
    // must still arrive, though they stand further down in the file.
    world.Steps(4);
    EXPECT_FALSE(player.Object().IsOn());
    EXPECT_FALSE(player.IsPlaying());
    EXPECT_EQ(player.Object().Scale(), Vec3(3, 3, 1));
    EXPECT_THAT(player.Object().Get<ClipLamp>()->notes, ElementsAre("3 click"));
    player.Show("vanish", 0.05f);
    EXPECT_FALSE(player.Object().IsOn());
}

TEST_F(ClipTest, SaysWhatIsWrongInAFile) {
    for (const char* text : {"open", "open: fast", "open:\n  colour: 1 at 0", "open:\n  scale: 1",
                             "open:\n  scale: x at 0", "open:\n  scale: 1 at 0 Slowly",
                             "open:\n  scale: 1 at 1, 1 at 0", "open:\n  ClipLamp.notes: 1 at 0",
                             "open:\n  call: Click", "open:\n  a b"}) {
        int before = CountDataProblems();
        Outline outline = ParseOutline(text, "test.clips");
        ClipReader(outline).Read();
        // Exactly one more: a mistake may neither pass in silence nor be told twice. The count
        // runs on, so it is taken anew for each text.
        EXPECT_EQ(CountDataProblems(), before + 1) << text;
    }
}

}  // namespace engine
