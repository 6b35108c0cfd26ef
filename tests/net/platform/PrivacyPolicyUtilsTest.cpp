/*
 * Runs the shipped consent dialog and checks that the game goes on only after acceptance, and that
 * a later call goes on at once. The dialog is looked up by name each time, so a null shows that it
 * has closed.
 */
#include "net/platform/PrivacyPolicyUtils.h"

#include <gmock/gmock.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/localization/Language.h"
#include "engine/base/Device.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/scene/World.h"
#include "flow/loading/AssetBundleLanguageLoader.h"

namespace net {

using testing::HasSubstr;

// With the game's own dialog and words.
class PrivacyPolicyUtilsTest : public testing::Test {
protected:
    PrivacyPolicyUtilsTest() {
        // The bundles come first, since the language loader takes its words from them.
        assets::AssetBundlesLoader::LoadShippedBundles();
        core::Language::Init(std::make_unique<flow::AssetBundleLanguageLoader>());
    }

    engine::SceneObject* Dialog() { return world.Find("NativeDialog"); }
    std::string Text(const char* name) {
        return Dialog()->FindByName(name)->Find<engine::Label>()->text;
    }
    // Needs an open dialog, as Text() does. The step lets the click take effect, such as the
    // dialog's removal.
    void Press(const char* name) {
        Dialog()->FindByName(name)->Get<engine::Button>()->Click();
        world.Step();
    }

    engine::World world;
};

TEST_F(PrivacyPolicyUtilsTest, AsksUntilThePolicyIsAcceptedAndNeverAgain) {
    std::string opened;
    engine::Device::SetLinkOpener([&](auto& link) { opened = link; });
    int goneOn = 0;
    PrivacyPolicyUtils::TryShowPrivacyPolicy([&] { ++goneOn; }, true);
    EXPECT_EQ(Text("title"), "Welcome!");
    EXPECT_THAT(Text("body"), HasSubstr("our <color=#2a7fb8>privacy policy</color> and"));

    Press("second");  // to read it isn't to accept it
    EXPECT_THAT(opened, HasSubstr("privacy"));
    EXPECT_EQ(goneOn, 0);
    EXPECT_EQ(Text("title"), "Welcome!");

    Press("first");
    EXPECT_EQ(goneOn, 1);
    EXPECT_EQ(Dialog(), nullptr);
    // Nothing is pressed and no step is made: the callback runs within the call and takes goneOn
    // from 1 to 2.
    PrivacyPolicyUtils::TryShowPrivacyPolicy([&] { ++goneOn; }, true);
    EXPECT_EQ(goneOn, 2);
    EXPECT_EQ(Dialog(), nullptr);
}

}  // namespace net
