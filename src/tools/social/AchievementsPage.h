#pragma once

#include "engine/base/Json.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "ui/toolkit/UIControlledGrid.h"

namespace tools {

// One achievement.
class Medal : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> picture;
    engine::Ref<engine::Label> title;
    engine::Ref<engine::Label> reason;
    engine::Ref<engine::CanvasGroup> all;

    void Show(const std::string& achievement, bool isReached);
};

// The page on which the games service of a phone lists what can be achieved.
class AchievementsPage : public engine::Component, public engine::TakesBackKey {
    REFLECTED(engine::Component)

    static void Open(const engine::Json& reached);  // their ids

    engine::Ref<engine::Template> medal;
    engine::Ref<ui::UIControlledGrid> list;

    void EachStep() override;
    void Close() { Object().Destroy(); }

    void WhenCreated() override { engine::Input::WantBackKey(*this); }
    bool WhenBackKeyPressed() override {
        Close();
        return true;
    }
};

}  // namespace tools
