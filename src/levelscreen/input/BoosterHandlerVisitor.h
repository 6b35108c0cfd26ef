#pragma once

#include "core/types/BoosterType.h"
#include "levelscreen/input/ControlAssistant.h"

namespace match3 {
class RainbowChip;
}  // namespace match3

namespace levelscreen {

// A booster was chosen: the next touch that it can use spends it, and normal play returns.
class BoosterHandlerVisitor : public engine::Component, public match3::IHandlerVisitor {
    REFLECTED(engine::Component)

    // For the boosters that are used in a level: hammer, glove and cross rocket.
    static match3::IHandlerVisitor& For(core::BoosterType type);

    engine::Event<> boosterApplay;  // somebody tries to use it

    void OnSwap(engine::Component&, match3::Side) override {}

protected:
    virtual core::BoosterType Kind() const = 0;

    // Some things take no notice of a booster that touches them.
    bool IsSpared(const engine::Component& item) const;

    // Tells of the attempt, and whether something can come of it now.
    bool MayApply(const match3::Slot& slot);

    // From here on it can't be chosen again at once, and the goals are back in place of its
    // explanation.
    void Begin();
    void Spend(match3::Slot* slot) const;
    void ReturnToNormalPlay() const;
    void RefreshButton() const;

    // It takes the colour of which there is most.
    static void RainbowAttack(match3::RainbowChip& rainbow);

private:
    double coolDownEnd = 0;  // in real time
};

}  // namespace levelscreen
