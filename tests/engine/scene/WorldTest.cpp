#include "engine/scene/World.h"

#include <gmock/gmock.h>

#include "engine/scene/RectTransform.h"
#include "engine/scene/Time.h"
#include "tests/engine/scene/Probe.h"

namespace engine {

using testing::ElementsAre;
using testing::IsEmpty;

class WorldTest : public testing::Test {
protected:
    WorldTest() { Probe::Taken(); }

    Probe& AddProbe(SceneObject& object, std::string label) {
        Probe& probe = object.Add<Probe>();
        probe.label = std::move(label);
        return probe;
    }

    World world;
};

TEST_F(WorldTest, CreatesInsideTheCallAndStartsBeforeTheFirstStep) {
    SceneObject& object = world.Create("one");
    AddProbe(object, "a");
    EXPECT_THAT(Probe::Taken(), ElementsAre("probe created", "probe enabled"));
    world.Step();
    EXPECT_THAT(Probe::Taken(), ElementsAre("a started", "a step", "a late"));
    world.Step();
    EXPECT_THAT(Probe::Taken(), ElementsAre("a step", "a late"));
}

TEST_F(WorldTest, AnObjectThatIsOffWakesWhenItIsFirstActive) {
    SceneObject& parent = world.Create("parent");
    parent.SetActive(false);
    AddProbe(world.Create("child", &parent), "a");
    world.Step();
    EXPECT_THAT(Probe::Taken(), IsEmpty());
    parent.SetActive(true);
    EXPECT_THAT(Probe::Taken(), ElementsAre("a created", "a enabled"));
    parent.SetActive(false);
    parent.SetActive(true);
    world.Step();
    EXPECT_THAT(Probe::Taken(),
                ElementsAre("a disabled", "a enabled", "a started", "a step", "a late"));
}

TEST_F(WorldTest, StepsInTheOrderOfCreationWhateverWasSwitched) {
    SceneObject& first = world.Create("first");
    AddProbe(first, "a");
    AddProbe(world.Create("second"), "b");
    world.Step();
    first.SetActive(false);
    first.SetActive(true);
    Probe::Taken();
    world.Step();
    EXPECT_THAT(Probe::Taken(), ElementsAre("a step", "b step", "a late", "b late"));
}

TEST_F(WorldTest, ADestroyedObjectReadsAsNullAtOnceAndEndsWithTheStep) {
    SceneObject& object = world.Create("one");
    Ref<Probe> probe = &AddProbe(object, "a");
    Ref<SceneObject> below = &world.Create("below", &object);
    world.Step();
    Probe::Taken();
    Probe* running = probe.Get();
    object.Destroy();
    EXPECT_EQ(probe, nullptr);
    EXPECT_EQ(below, nullptr);
    EXPECT_TRUE(probe.Lost());
    EXPECT_EQ(running->Object().Name(), "one");  // code that is running can finish
    EXPECT_THROW(probe->Poke(), GoneError);
    world.Step();
    EXPECT_THAT(Probe::Taken(), ElementsAre("a disabled", "a destroyed"));
    EXPECT_EQ(world.Find("one"), nullptr);
}

TEST_F(WorldTest, AChildDestroyedBeforeItsParentIsFreedOnce) {
    SceneObject& parent = world.Create("parent");
    SceneObject& child = world.Create("child", &parent);
    AddProbe(child, "a");
    child.Destroy();
    parent.Destroy();
    SceneObject& other = world.Create("other");
    SceneObject& moved = world.Create("moved", &other);
    moved.DestroyNow();
    other.Destroy();
    world.Step();
    EXPECT_EQ(world.ActiveScene().Children().size(), 0u);
}

// Code that runs on something destroyed in this step may still go on building.
TEST_F(WorldTest, WhatIsPutBelowADestroyedObjectGoesWithIt) {
    SceneObject& object = world.Create("one");
    object.Destroy();
    Ref<Probe> late = &AddProbe(world.Create("late", &object), "late");
    world.Steps(2);
    EXPECT_EQ(late, nullptr);
    EXPECT_TRUE(world.All<Probe>().empty());
}

TEST_F(WorldTest, ACopyKeepsReferencesAmongItsOwn) {
    SceneObject& original = world.Create("original");
    SceneObject& inner = world.Create("inner", &original);
    SceneObject& outside = world.Create("outside");
    Probe& a = AddProbe(original, "a");
    Probe& b = AddProbe(inner, "b");
    a.friendProbe = &b;
    a.friendObject = &outside;
    std::ptrdiff_t offset = 0;
    a.poked.wired.push_back({&b, b.GetType().FindMethod("Say", offset), offset, std::string("hi")});
    inner.SetPosition({3, 4});

    SceneObject& copy = world.Clone(original);
    Probe* copied = copy.Get<Probe>();
    ASSERT_NE(copied->friendProbe, nullptr);
    EXPECT_EQ(&copied->friendProbe->Object(), copy.Child("inner"));
    EXPECT_EQ(copied->friendObject, &outside);
    EXPECT_EQ(copy.Child("inner")->Position(), Vec3(3, 4));

    copied->friendProbe->label = "copy of b";
    Probe::Taken();
    copied->poked();
    EXPECT_THAT(Probe::Taken(), ElementsAre("copy of b hi"));
}

// A list's template with the list in it: forty rows would be a million million objects.
TEST_F(WorldTest, ACopyDoesntLieInItsOriginal) {
    SceneObject& original = world.Create("original");
    SceneObject& inner = world.Create("inner", &original);
    EXPECT_THROW(world.Clone(original, &inner), std::invalid_argument);
    EXPECT_TRUE(inner.Children().empty());
}

TEST_F(WorldTest, AnExceptionEndsOnlyItsOwnCall) {
    Probe& a = AddProbe(world.Create("a"), "a");
    Probe& b = AddProbe(world.Create("b"), "b");
    world.Step();
    Probe::Taken();
    testing::internal::CaptureStderr();
    Guard(a, "Fail", [&] { a.Fail(); });
    b.Poke();
    EXPECT_THAT(testing::internal::GetCapturedStderr(),
                testing::HasSubstr("scene/a: Probe::Fail: as told"));
    EXPECT_THAT(Probe::Taken(), ElementsAre("b poked"));
}

TEST_F(WorldTest, MovingToAnotherParentCanKeepThePlaceInTheWorld) {
    SceneObject& parent = world.Create("parent");
    parent.SetPosition({10, 20});
    parent.SetScale({2, 2, 1});
    parent.SetAngles({0, 0, 90});
    SceneObject& child = world.Create("child");
    child.SetPosition({1, 2});
    child.SetParent(&parent, Keep::WorldPlace);
    EXPECT_NEAR(child.WorldPosition().x, 1, 1e-4);
    EXPECT_NEAR(child.WorldPosition().y, 2, 1e-4);
    EXPECT_NEAR(child.WorldAngles().z, 0, 1e-3);
    EXPECT_NEAR(child.Scale().x, 0.5, 1e-4);
    EXPECT_THROW(parent.SetParent(&child), std::invalid_argument);
}

TEST_F(WorldTest, GameTimeMovesInWholeStepsAtAnyScale) {
    world.Steps(6);
    EXPECT_DOUBLE_EQ(Time::Now(), 0.1);
    Time::SetScale(0);
    world.Steps(10);
    EXPECT_DOUBLE_EQ(Time::Now(), 0.1);
    EXPECT_EQ(Time::Delta(), 0);
    Time::SetScale(0.25f);
    world.Steps(24);
    EXPECT_EQ(Time::GameStep(), 12);
    EXPECT_EQ(Time::Step(), 40);
    Time::SetScale(0.9f);
    world.Steps(100);
    EXPECT_NEAR(Time::GameStep(), 12 + 90, 1);
}

TEST(TimeTest, TurnsSecondsIntoSteps) {
    struct Case {
        double seconds;
        int lasts, beyond;
    };
    for (Case c : {Case{0, 0, 1}, {0.1, 6, 7}, {0.21, 13, 13}, {0.5, 30, 31}, {1.0 / 3, 20, 21}}) {
        EXPECT_EQ(Time::StepsFor(c.seconds), c.lasts) << c.seconds;
        EXPECT_EQ(Time::StepsBeyond(c.seconds), c.beyond) << c.seconds;
    }
}

TEST_F(WorldTest, RectanglesFollowTheirAnchors) {
    SceneObject& screen = world.Create("screen");
    auto& whole = screen.Add<RectTransform>();
    whole.SetSize({1000, 600});
    SceneObject& corner = world.Create("corner", &screen);
    auto& rect = corner.Add<RectTransform>();
    rect.SetPivot({1, 1});
    rect.SetAnchors({1, 1}, {1, 1});
    rect.SetSize({100, 50});
    rect.SetAnchoredPosition({-20, -10});
    EXPECT_EQ(corner.Position(), Vec3(480, 290));

    SceneObject& inner = world.Create("inner", &corner);
    auto& stretched = inner.Add<RectTransform>();
    stretched.Stretch(10, 5, 10, 5);
    EXPECT_EQ(stretched.Size(), Vec2(80, 40));
    whole.SetSize({2000, 600});
    EXPECT_EQ(inner.WorldPosition(), Vec3(930, 265));
    rect.SetSize({200, 50});
    EXPECT_EQ(stretched.Size(), Vec2(180, 40));

    inner.SetWorldPosition({0, 0});  // whoever moves the object moves the rectangle
    EXPECT_EQ(inner.WorldPosition(), Vec3(0, 0));

    rect.Pin(Edge::Left, 30, 100);
    EXPECT_FLOAT_EQ(rect.WorldCorners()[0].x, -1000 + 30);
    rect.Pin(Edge::Top, 30, 100);
    EXPECT_FLOAT_EQ(rect.WorldCorners()[2].y, 300 - 30);
}

}  // namespace engine
