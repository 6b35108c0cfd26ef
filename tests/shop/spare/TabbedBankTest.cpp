#include <gmock/gmock.h>

#include "shop/spare/UIOfferBankPopup.h"
#include "tests/engine/canvas/Easel.h"

namespace shop {

using engine::SceneObject;

class TabbedBankTest : public testing::Test, protected engine::Easel {};

// Two offers and the coins, without packs of boosters.
TEST_F(TabbedBankTest, LightsTheTabOfWhatIsSeen) {
    SceneObject& canvas = Make(
        "canvas: Canvas\n"
        "  bank: fill\n"
        "    + UIOfferBankPopup scrollRect pages, packsContainer packs, offersTabButton offersTab\n"
        "      packsTabButton packsTab, coinsTabButton coinsTab\n"
        "  offersTab: Image white\n"
        "  packsTab: Image white\n"
        "  coinsTab: Image white\n"
        "  pages: size 400 300\n"
        "    + UIScrollRectBank bank bank, content pages, emptyPage first\n"
        "      tabs coinsTab packsTab offersTab, pages first second packs coins\n"
        "    first: size 400 300\n"
        "    second: size 400 300\n"
        "    packs: size 400 300, off\n"
        "      + UIPacksContainer elementsRoot packs\n"
        "    coins: size 400 300\n");
    auto& pages = *canvas.Child("pages")->Get<UIScrollRectBank>();
    auto lights = [&](int page) {
        pages.SetCurrent(page);
        world.Steps(400);
        return std::pair(canvas.Child("offersTab")->Get<engine::Image>()->colour.a,
                         canvas.Child("coinsTab")->Get<engine::Image>()->colour.a);
    };
    EXPECT_EQ(lights(0), std::pair(1.f, 0.f));
    EXPECT_FALSE(canvas.Child("packsTab")->IsOn());
    EXPECT_EQ(lights(1), std::pair(1.f, 0.f));
    EXPECT_EQ(lights(2), std::pair(0.f, 1.f));
    canvas.Child("pages")->Child("first")->SetActive(false);
    canvas.Child("pages")->Child("second")->SetActive(false);
    pages.Init();
    EXPECT_FALSE(canvas.Child("coinsTab")->IsOn());
}

}  // namespace shop
