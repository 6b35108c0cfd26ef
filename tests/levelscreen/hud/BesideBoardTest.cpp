#include "engine/draw/Display.h"
#include "levelscreen/view/FieldCamera.h"
#include "match3/board/FieldAssistant.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace levelscreen {

using engine::Vec2;

class BesideBoardTest : public DrawnLevel {};

// A window on a desk can have any shape.
TEST_F(BesideBoardTest, NoBoosterLiesOnItAndAllOfItIsSeenAtAnyShape) {
    const match3::Board& field = match3::FieldAssistant::Main();
    const Vec2 corner =
        Vec2(static_cast<float>(field.Width()), static_cast<float>(field.Height())) *
        (match3::Board::slotOffset / 2);
    for (Vec2 screen : {Vec2(600, 1800), Vec2(1080, 1920), Vec2(1000, 1000), Vec2(1440, 1080),
                        Vec2(1920, 1080), Vec2(3840, 1080)}) {
        SCOPED_TRACE(engine::Format("{0} x {1}", screen.x, screen.y));
        engine::Display::Set(screen);
        Wait(0.5f);
        const engine::Rect all(0, 0, screen.x, screen.y);
        const engine::Camera& camera = FieldCamera::Instance()->Camera();
        auto booster = HUDController::Instance()->hammerButton->Object().Rect()->WorldCorners();
        EXPECT_TRUE(all.Contains(camera.ToScreen(corner)));
        EXPECT_TRUE(all.Contains(camera.ToScreen(-corner)));
        EXPECT_TRUE(all.Contains(camera.ToScreen(booster[2])));
        EXPECT_GT(booster[0].x, corner.x);
    }
}

TEST_F(BesideBoardTest, NothingOfTheHudIsSeenOnAnyScreenWhileItIsHidden) {
    HUDController::HideHUD();
    Wait(1);
    for (Vec2 screen : {Vec2(1920, 1080), Vec2(3440, 1080), Vec2(5760, 1080), Vec2(1080, 1920)}) {
        engine::Display::Set(screen);
        Wait(0.1f);
        for (const engine::Image* image : world.All<engine::Image>()) {
            if (!image->TakesPart() || !image->Object().IsBelow(&Hud().Object())) {
                continue;
            }
            const auto corners = image->Object().Rect()->WorldCorners();
            const bool inWorld = image->Object().FindAbove<engine::Canvas>()->Root().camera;
            const engine::Camera& camera = FieldCamera::Instance()->Camera();
            const Vec2 low = inWorld ? camera.ToScreen(corners[0]) : corners[0].Flat();
            const Vec2 high = inWorld ? camera.ToScreen(corners[2]) : corners[2].Flat();
            EXPECT_TRUE(high.x <= 0 || high.y <= 0 || low.x >= screen.x || low.y >= screen.y)
                << image->Object().Path() << " on " << screen.x << " x " << screen.y;
        }
    }
}

}  // namespace levelscreen
