#include "levelscreen/input/BoosterHandlerVisitor.h"

#include "engine/scene/Time.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "levelscreen/hud/BoosterButton.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/input/CrossRocketBoosterHandlerVisitor.h"
#include "levelscreen/input/GloveBoosterHandlerVisitor.h"
#include "levelscreen/input/HammerBoosterHandlerVisitor.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/levels/BoosterUse.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/RainbowChip.h"

namespace levelscreen {

using game::GameController;

FIELDS(BoosterHandlerVisitor)

match3::IHandlerVisitor& BoosterHandlerVisitor::For(core::BoosterType type) {
    switch (type) {
        case core::BoosterType::Glove:
            return ControlAssistant::Shared<GloveBoosterHandlerVisitor>();
        case core::BoosterType::CrossRocket:
            return ControlAssistant::Shared<CrossRocketBoosterHandlerVisitor>();
        default:
            return ControlAssistant::Shared<HammerBoosterHandlerVisitor>();
    }
}

bool BoosterHandlerVisitor::MayApply(const match3::Slot& slot) {
    boosterApplay();
    return engine::Time::RealNow() > coolDownEnd && match3::Touched::TakesBooster(slot) &&
           match3::SessionAssistant::CanIWait();
}

static BoosterButton* ButtonOf(core::BoosterType type) {
    HUDController* hud = HUDController::Instance();
    if (!hud) {
        return nullptr;
    }
    return type == core::BoosterType::Glove         ? hud->gloveButton
           : type == core::BoosterType::CrossRocket ? hud->crossRocketButton
                                                    : hud->hammerButton;
}

void BoosterHandlerVisitor::Begin() {
    constexpr double CoolDown = 1.4;
    coolDownEnd = engine::Time::RealNow() + CoolDown;
    game::Boosters* boosters = game::Boosters::Instance();
    BoosterButton* button = ButtonOf(Kind());
    if (button && boosters && boosters->IsBoosterSelected(Kind())) {
        button->SwitchTaskPanel();
    }
}

void BoosterHandlerVisitor::Spend(match3::Slot* slot) const {
    if (GameController::HasInstance()) {
        match3::UseBooster(Kind(), slot);
    }
    match3::SessionAssistant::Logic()->ProcessFirstMove();
}

void BoosterHandlerVisitor::ReturnToNormalPlay() const {
    if (game::Boosters* boosters = game::Boosters::Instance()) {
        boosters->DeselectBooster(Kind());
    }
    ControlAssistant::Main().BeginNormalPlay();
}

void BoosterHandlerVisitor::RefreshButton() const {
    if (BoosterButton* button = ButtonOf(Kind())) {
        button->Refresh();
    }
}

void BoosterHandlerVisitor::RainbowAttack(match3::RainbowChip& rainbow) {
    rainbow.Collect(match3::FieldAssistant::Main().GetMaxCountId(), nullptr);
}

}  // namespace levelscreen
