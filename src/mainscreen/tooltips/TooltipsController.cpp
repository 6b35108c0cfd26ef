#include "mainscreen/tooltips/TooltipsController.h"

#include <algorithm>

#include "core/util/Settings.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Random.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UnaskedWindows.h"

namespace mainscreen {

using game::GameController;

FIELDS(TooltipDatabase, tooltips)
FIELDS(TooltipsController)
METHODS(TooltipsController, ShowTooltip, ShowRandomTooltip)

static const game::StartStep createTooltips(game::GameStart::CreateTooltips, [](game::Start) {
    TooltipsController::CreateInstance(true);
});

static const game::StartStep allowPush(game::GameStart::AllowPush, [](game::Start why) {
    auto* setting = TooltipsController::GetTooltip<TooltipPushEnable>();
    if (why != game::Start::First || !setting || GameController::HasPush()) {
        return;
    }
    const match3::LevelCondition& line = setting->levelInfo;
    if (game::LevelLines::Instance()->GetMatch3Level(line.match3TypeKey, line.match3Type) >
        line.match3Level) {
        GameController::SetPushEnabled(true);
    }
});

void TooltipsController::Init() {
    GameController::Instance()->OnMatch3Completed.Add(this, &TooltipsController::WhenBackInPark);
}

// Who has lost has other worries, and a scene comes first.
void TooltipsController::WhenBackInPark(bool isWon) {
    if (isWon) {
        story::ActionManager::Afterwards(engine::IfAlive(this, &TooltipsController::ShowTooltip));
    }
}

// By then the player may have done already what it asks for.
static void ShowWhenWelcome(TooltipData& tooltip) {
    ui::UnaskedWindows::Add([tooltip = engine::Ref(&tooltip)] {
        if (tooltip && tooltip->IsWanted()) {
            tooltip->Show();
        }
    });
}

void TooltipsController::ShowTooltip() {
    if (auto* database = core::Settings::Find<TooltipDatabase>()) {
        for (auto& tooltip : database->tooltips) {
            if (tooltip->IsReady()) {
                return ShowWhenWelcome(*tooltip);
            }
        }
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
    if (auto* database = core::Settings::Find<TooltipDatabase>()) {
        for (auto& tooltip : database->tooltips) {
            if (&tooltip->GetType() == &kind) {
                return tooltip.get();
            }
        }
    }
    return nullptr;
}

}  // namespace mainscreen
