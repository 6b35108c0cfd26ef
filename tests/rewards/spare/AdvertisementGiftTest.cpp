#include "engine/canvas/Button.h"
#include "tests/engine/canvas/Easel.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace rewards {

class AdvertisementGift : public levelscreen::DrawnLevel {
protected:
    ui::UIPopupWindow& Open(const std::string& name) {
        const std::string file = folder.path / (name + ".scene");
        engine::Files::Write(file, name +
                                       ": UIPopupWindow\n"
                                       "  gift: Image white, size 100\n"
                                       "    + UIAdvertisementGift giftIcon picture\n"
                                       "    + Animator\n"
                                       "    + Button clicked OnGiftClick\n"
                                       "    picture: Image white, off\n"
                                       "      + CanvasGroup\n");
        engine::Content::AddBundle(folder.path);
        auto& popup = engine::Assets::Get<engine::Template>(name)
                          ->Make(&ui::UIMainController::Instance()->Object())
                          .Need<ui::UIPopupWindow>();
        popup.OpenWindow();
        return popup;
    }
    static void Tap(const ui::UIPopupWindow& popup) {
        popup.Object().Child("gift")->Need<engine::Button>().Click();
    }
};

TEST_F(AdvertisementGift, FliesAwayAndTakesItsPopupAlongOneAtATime) {
    ui::UIPopupWindow& one = Open("OneGift");
    ui::UIPopupWindow& other = Open("OtherGift");
    Wait(0.1f);
    Tap(one);
    Tap(other);
    Wait(1);
    EXPECT_FALSE(one.IsWindowVisible());
    EXPECT_TRUE(other.IsWindowVisible());
    Tap(other);
    Wait(1);
    EXPECT_FALSE(other.IsWindowVisible());
}

}  // namespace rewards
