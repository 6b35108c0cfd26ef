/*
 * Lets particles and a trail live through steps of a world and looks at how many there are and
 * where they are painted. Count steps the world and gives the number alive; Painted draws one
 * visual into a list of its own, without a camera. A step is 1/60 of a second, which turns rates
 * and lifetimes into countable numbers. Particles may also be put into the list by hand, where
 * they are aged and painted like emitted ones.
 */
#include "engine/motion/Particles.h"

#include <gmock/gmock.h>

#include "engine/base/Random.h"
#include "engine/motion/Trail.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace engine {

class ParticlesTest : public testing::Test {
protected:
    int Count(int steps) {
        world.Steps(steps);
        return static_cast<int>(particles.all.size());
    }

    DrawList Painted(const Visual& visual) {
        DrawList list;
        visual.Paint({.list = list, .toScreen = visual.Object().ToWorld()});
        return list;
    }

    World world;
    Particles& particles = world.Create("sparks").Add<Particles>();
};

TEST_F(ParticlesTest, ComeAndGoInTheirTime) {
    particles.rate = 20;
    particles.burst = 5;
    particles.seconds = 0.5f;
    particles.life = {0.25f, 0};
    EXPECT_EQ(Count(1), 5);
    // After 0.2 seconds the rate of 20 has added 4 to the burst of 5. At step 30 the burst is gone
    // and the 5 of the last quarter second remain, which still counts as playing.
    EXPECT_EQ(Count(11), 9);
    EXPECT_EQ(Count(18), 5);  // the last ones
    EXPECT_TRUE(particles.IsPlaying());
    EXPECT_EQ(Count(15), 0);
    EXPECT_FALSE(particles.IsPlaying());
}

TEST_F(ParticlesTest, PlayAndStopWithThoseBelow) {
    particles.playAtOnce = false;
    particles.Stop();
    Particles& below = world.Create("smoke", &particles.Object()).Add<Particles>();
    // Stopped by itself, because it would otherwise begin to play on its own.
    below.Stop();
    world.Steps(10);
    EXPECT_FALSE(particles.IsPlaying());
    particles.Play();
    world.Steps(10);
    EXPECT_FALSE(below.all.empty());
    particles.Stop();
    std::size_t left = below.all.size();
    world.Steps(10);
    // Stop ends the emitting but lets the living ones finish, so the number stays and the parent
    // still plays.
    EXPECT_EQ(below.all.size(), left);
    EXPECT_TRUE(particles.IsPlaying());
    // Goes downwards only: the parent above is not started and runs empty.
    below.Restart();
    world.Steps(70);
    EXPECT_TRUE(particles.all.empty());
    EXPECT_FALSE(below.all.empty());
}

TEST_F(ParticlesTest, AreEmittedAndWrittenByHand) {
    particles.Stop();
    particles.Emit(3);
    particles.EmitAt({5, 6}, {1, 0, 0, 1}).speed = {};
    EXPECT_EQ(particles.all.back().place, Vec3(5, 6));
    particles.all.clear();
    particles.all.push_back({.place = {10, 0}, .size = {4, 2}, .angle = 90, .life = 1e9f});
    Quad quad = Painted(particles).Quads().at(0);
    // The corner (-2, -1) of the 4 by 2 particle, turned by 90 degrees, is (1, -2); with the place
    // (10, 0) added it is (11, -2).
    EXPECT_NEAR(quad.corners[0].x, 11, 1e-4);
    EXPECT_NEAR(quad.corners[0].y, -2, 1e-4);
    EXPECT_EQ(Count(100), 1);
}

TEST_F(ParticlesTest, MoveWithTheirObjectOrStayBehind) {
    for (bool leftBehind : {false, true}) {
        particles.Stop();
        particles.all.clear();
        particles.leftBehind = leftBehind;
        particles.Object().SetPosition({100, 0});
        particles.EmitAt({0, 0}, {}).speed = {};
        particles.Object().SetPosition({200, 0});
        world.Step();
        Quad quad = Painted(particles).Quads().at(0);
        // The middle between two opposite corners is the particle's place, whatever its size and
        // angle.
        EXPECT_NEAR(Mix(quad.corners[0].x, quad.corners[2].x, 0.5f), leftBehind ? 100 : 200, 1e-3);
    }
}

TEST_F(ParticlesTest, DontTouchTheRulesRandomNumbers) {
    std::uint64_t rules = Random::Rules().state;
    std::uint64_t flights = Random::Flights().state;
    Count(30);
    // The particles fly at random, yet both of these generators must stay as they were.
    EXPECT_EQ(Random::Rules().state, rules);
    EXPECT_EQ(Random::Flights().state, flights);
}

TEST_F(ParticlesTest, ATrailFollowsAndIsForgotten) {
    Trail& trail = world.Create("rocket").Add<Trail>();
    trail.seconds = 0.1f;
    trail.width = 10;
    for (int i = 0; i < 20; ++i) {
        trail.Object().SetPosition({i * 10.f, 0});
        world.Step();
    }
    DrawList list = Painted(trail);
    // The trail keeps 0.1 seconds, six steps of 10 each: from 190 back to 130, with half the width
    // on either side.
    ASSERT_EQ(list.Quads().size(), 6u);
    EXPECT_EQ(list.Quads()[0].corners[1], Vec2(190, -5));
    EXPECT_NEAR(list.Quads()[5].corners[0].x, 130, 1e-3);
    trail.SetEnabled(false);
    trail.SetEnabled(true);
    // Switching off forgets the old points, and the single new one makes no quad.
    world.Step();
    EXPECT_TRUE(Painted(trail).Quads().empty());
}

}  // namespace engine
