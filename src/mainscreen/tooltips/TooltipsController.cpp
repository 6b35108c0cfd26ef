#include "mainscreen/tooltips/TooltipsController.h"

#include <algorithm>
#include <functional>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Random.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "match3/levels/LevelFlow.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UnaskedWindows.h"

namespace mainscreen {

using game::GameController;

// What the player hasn't seen yet, by its kind and level.
struct TooltipsSave : core::BaseData {
    REFLECTED(core::BaseData)
    std::vector<std::string> due;
};

FIELDS(TooltipsSave, due)
FIELDS(TooltipDatabase, tooltips)
FIELDS(TooltipsController)
METHODS(TooltipsController, ShowTooltip, ShowRandomTooltip)

static const game::SavePart<TooltipsSave> tooltipsSave("tooltipsData");

static const game::StartStep createTooltips(game::GameStart::CreateTooltips, [](game::Start) {
    TooltipsController::CreateInstance(true);
});

static std::vector<std::string>& Due() {
    return game::Saved<TooltipsSave>().due;
}

static std::string NameOf(const TooltipData& tooltip) {
    return engine::Format("{0} {1}", tooltip.GetType().shortName, tooltip.levelInfo.match3Level);
}

template <class Fits>
static TooltipData* FindFirst(Fits fits) {
    if (auto* database = core::Settings::Find<TooltipDatabase>()) {
        for (auto& tooltip : database->tooltips) {
            if (std::invoke(fits, *tooltip)) {
                return tooltip.get();
            }
        }
    }
    return nullptr;
}

// Whoever has won and closed the game before he was in the park is there now.
static const game::ParkShownStep tellAtStart(game::ParkShown::UpdateEvents, [] {
    if (!GameController::Instance()->InitLoad) {
        const bool hasWon = game::LevelLines::Instance()->GetWinningStreakValue() > 0;
        TooltipsController::Instance()->WhenBackInPark(hasWon);
    }
});

static const game::StartStep allowPush(game::GameStart::AllowPush, [](game::Start why) {
    auto* setting = TooltipsController::GetTooltip<TooltipPushEnable>();
    const bool isAsked = GameController::HasPush() || !Due().empty();  // or will be
    if (why != game::Start::First || !setting || isAsked) {
        return;
    }
    const match3::LevelCondition& line = setting->levelInfo;
    if (game::LevelLines::Instance()->GetMatch3Level(line.match3TypeKey, line.match3Type) >
        line.match3Level) {
        GameController::SetPushEnabled(true);
    }
});

void TooltipsController::Init() {
    match3::OnLevelWon.Add(this, &TooltipsController::RememberWhatIsDue);
    GameController::Instance()->OnMatch3Completed.Add(this, &TooltipsController::WhenBackInPark);
}

// In the same save as the level, so that nobody can close the game in between.
void TooltipsController::RememberWhatIsDue() {
    const TooltipData* ready = FindFirst(&TooltipData::IsReady);
    if (ready && !std::ranges::count(Due(), NameOf(*ready))) {
        Due().push_back(NameOf(*ready));
    }
}

// Who has lost has other worries, and a scene comes first.
void TooltipsController::WhenBackInPark(bool isWon) {
    if (isWon) {
        story::ActionManager::Afterwards(engine::IfAlive(this, &TooltipsController::ShowTooltip));
    }
}

// By now the player may have done already what it asks for.
static void ShowFirstDue() {
    TooltipData* wanted = nullptr;
    while (!wanted && !Due().empty()) {
        wanted = FindFirst(
            [](const TooltipData& one) { return NameOf(one) == Due().front() && one.IsWanted(); });
        Due().erase(Due().begin());
    }
    if (wanted) {
        wanted->Show();
        // Else whoever closes the game here is asked again.
        game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    }
}

void TooltipsController::ShowTooltip() {
    if (!Due().empty()) {
        ui::UnaskedWindows::Add(&ShowFirstDue);
    }
}

void TooltipsController::ShowRandomTooltip() {
    auto* database = core::Settings::Find<TooltipDatabase>();
    if (database && !database->tooltips.empty()) {
        const int choice = std::max(static_cast<int>(database->tooltips.size()) - 1, 1);
        database->tooltips[engine::Random::Decoration().Range(0, choice)]->Show();
    }
}

TooltipData* TooltipsController::Find(const engine::Type& kind) {
    return FindFirst([&kind](const TooltipData& one) { return &one.GetType() == &kind; });
}

}  // namespace mainscreen
