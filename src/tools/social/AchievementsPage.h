#pragma once

#include "engine/base/Json.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/scene/Template.h"
#include "tools/social/ServicePage.h"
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
class AchievementsPage : public ServicePage {
    REFLECTED(ServicePage)

    static void Open(const engine::Json& reached);  // their ids

    engine::Ref<engine::Template> medal;
    engine::Ref<ui::UIControlledGrid> list;
};

}  // namespace tools
