#include "tools/social/AchievementsPage.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/canvas/Canvas.h"
#include "engine/draw/Display.h"
#include "game/achievements/AchievementsData.h"

namespace tools {

using core::Language;
using engine::Json;

FIELDS(Medal, picture, title, reason, all)
FIELDS(AchievementsPage, medal, list)
METHODS(AchievementsPage, Close)

void Medal::Show(const std::string& achievement, bool isReached) {
    picture->picture = "ui_main:achievements/" + achievement;
    title->SetText(Language::Get(achievement, "Achievements"));
    reason->SetText(Language::Get(achievement + ".For", "Achievements"));
    if (isReached) {
        all->alpha = 1;
    }
}

void AchievementsPage::Open(const Json& reached) {
    auto* file = engine::Assets::Get<engine::Template>("tools:scenes/Achievements");
    if (!file) {
        return;
    }
    auto& page = file->Make().Need<AchievementsPage>();
    for (const auto& one : core::Settings::Get<game::AchievementsData>().achievements) {
        const bool isReached = std::ranges::count(reached.GetItems(), Json(one.GplayId)) > 0;
        page.medal->Make(&page.list->Object()).Need<Medal>().Show(one.GplayId, isReached);
    }
    page.list->GetChilds();
    page.list->CalculateLayout();
}

// As wide as the screen, or as high, also when that is turned: its cross must not lie outside.
void AchievementsPage::EachStep() {
    const engine::Vec2 screen = engine::Display::Size();
    Object().Need<engine::Canvas>().match = screen.x * 9 < screen.y * 16 ? 0 : 1;
}

}  // namespace tools
