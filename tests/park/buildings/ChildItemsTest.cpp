#include <gtest/gtest.h>

#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "park/buildings/skins/BuildingSkinComponent.h"
#include "tests/GameBundles.h"

namespace park {

using engine::Vec3;

// The things of which a look is made come one after another.
class ChildItemsTest : public testing::Test, protected GameBundles {
protected:
    BuildingSkinComponent& Make(const std::string& component) {
        Write("park/scenes/Look.scene", "look: at 0 0, off\n" + component +
                                            "  first: SpriteRenderer white\n"
                                            "  second: SpriteRenderer white\n");
        LoadBundles();
        look = &engine::Assets::Get<engine::Template>("park:scenes/Look")->Make();
        return look->Need<BuildingSkinComponent>();
    }
    engine::SceneObject& Child(const char* name) { return *look->Child(name); }
    void Seconds(double seconds) { world.Steps(engine::Time::StepsFor(seconds)); }

    engine::Ref<engine::SceneObject> look;
};

TEST_F(ChildItemsTest, MoveToTheirPlacesOneAfterAnother) {
    BuildingSkinComponent& skin = Make(R"(  + BuildingSkinMoveChildItem duration 1
    childItems
      - first, duration 0.4, startPosition -100 0 0, endPosition 0 0 0
      - second, duration 0.4, delayDuration 0.4, startPosition 200 0 0, endPosition 50 0 0
)");
    skin.SetSkin(true, BuildingTransitionType::Progress);
    Seconds(0.2);
    EXPECT_NEAR(Child("first").Position().x, -50, 12);
    EXPECT_EQ(Child("second").Position(), Vec3(200, 0, 0));
    Seconds(0.4);
    EXPECT_NEAR(Child("first").Position().x, 0, 0.1);
    EXPECT_NEAR(Child("second").Position().x, 125, 20);
    Seconds(0.6);
    EXPECT_EQ(Child("second").Position(), Vec3(50, 0, 0));
}

TEST_F(ChildItemsTest, GrowAndAreGoneAtOnce) {
    BuildingSkinComponent& skin = Make(R"(  + BuildingSkinScaleChildItem duration 0.6
    childItems
      - first, duration 0.4
      - second, duration 0.4, delayDuration 0.2
)");
    skin.SetSkin(true, BuildingTransitionType::Progress);
    Seconds(0.2);
    EXPECT_NEAR(Child("first").Scale().x, 0.5, 0.15);
    Seconds(0.6);
    EXPECT_EQ(Child("second").Scale(), Vec3(1, 1, 1));
    skin.SetSkin(false, BuildingTransitionType::Progress);
    EXPECT_FALSE(Child("first").IsOn() || Child("second").IsOn());
    skin.ForceSetSkin(true);  // as after a restart
    EXPECT_TRUE(look->IsOn() && Child("first").IsOn());
    EXPECT_EQ(Child("first").Scale(), Vec3(1, 1, 1));
}

TEST_F(ChildItemsTest, FadeInAndOut) {
    BuildingSkinComponent& skin =
        Make("  + BuildingSkinHideChildItem dependentWithState, duration 0.5, delayDuration 0.5\n");
    auto alpha = [&] { return Child("second").Need<engine::SpriteRenderer>().colour.a; };
    skin.SetSkin(true, BuildingTransitionType::Progress);
    EXPECT_EQ(alpha(), 0);
    Seconds(0.75);
    EXPECT_NEAR(alpha(), 0.5, 0.1);
    Seconds(0.5);
    EXPECT_EQ(alpha(), 1);
    skin.SetSkin(false, BuildingTransitionType::Progress);
    Seconds(1.1);
    EXPECT_FALSE(look->IsOn());
    skin.ForceSetSkin(true);  // as with another device's save
    EXPECT_TRUE(look->IsOn());
    EXPECT_EQ(alpha(), 1);
}

}  // namespace park
