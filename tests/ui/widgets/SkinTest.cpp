#include <gmock/gmock.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "tests/engine/canvas/Easel.h"
#include "ui/widgets/UISkinReferencesController.h"

namespace ui {

using engine::SceneObject;

class SkinTest : public testing::Test, protected engine::Easel {};

TEST_F(SkinTest, DressesTheImagesThatAreMarked) {
    assets::AssetBundlesLoader::LoadShippedBundles();
    auto writeSkin = [&](const char* name, const std::string& pictures) {
        engine::Files::Write(folder.path / (std::string(name) + ".asset"),
                             "UISkinSO\n  _skinElements\n" + pictures);
        return engine::Assets::Get<UISkinSO>(name);
    };
    UISkinSO* summer = writeSkin("Summer",
                                 "    - Key back\n      Asset coin shared ui/coin\n"
                                 "    - Key top\n      Asset crown shared ui/crown\n"
                                 "    - Key top\n      Asset heart shared ui/heart\n");
    UISkinSO* winter = writeSkin("Winter", "    - Key top\n      Asset lock shared ui/lock\n");
    SceneObject& window = Make(
        "window:\n"
        "  + UISkinReferencesController\n"
        "  back: Image ui/star\n"
        "    + UISkinReference back, Reference back\n"
        "  top: Image ui/star, off\n"
        "    + UISkinReference top, Reference top\n");
    auto shown = [&] {
        std::string pictures;
        for (auto& part : window.Children()) {
            const engine::Picture* picture = part->Get<engine::Image>()->Shown();
            pictures += (picture ? picture->name : "nothing") + " ";
        }
        return pictures;
    };
    auto& controller = *window.Get<ISkinReferencesController>();
    controller.SetSkin(summer);
    EXPECT_EQ(shown(), "shared:ui/coin shared:ui/crown ");
    controller.SetSkin(winter);
    EXPECT_EQ(shown(), "nothing shared:ui/lock ");
    window.Child("top")->Get<engine::Image>()->picture = "star";
    window.SetActive(false);
    window.SetActive(true);
    EXPECT_EQ(shown(), "nothing shared:ui/lock ");
    controller.SetSkin(nullptr);
    EXPECT_EQ(shown(), "nothing nothing ");
}

}  // namespace ui
