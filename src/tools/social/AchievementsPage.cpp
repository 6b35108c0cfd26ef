#include "tools/social/AchievementsPage.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "game/achievements/AchievementsData.h"

namespace tools {

using core::Language;
using engine::Json;

FIELDS(Medal, picture, title, reason, all)
FIELDS(AchievementsPage, medal, list)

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

}  // namespace tools
