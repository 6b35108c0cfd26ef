#pragma once

#include "match3/board/Ability.h"
#include "match3/board/ChipType.h"
#include "match3/events/Handlers.h"

namespace match3 {

// An animal that hides in a stump. Once that is open it is seen, and after the next move it runs
// through other stumps to a closed one, if it can. It is found when its own is broken.
class HiddenAnimalAbility : public Ability, public IHiddenAnimalBlockChipHandler {
    REFLECTED(Ability)

    float speed = 3.5f;  // units of the world in a second
    int step = 3;        // cells of a run, with the one where it begins

    // It comes to the board, or into another stump.
    void Appear();
    // It is found.
    void Collect();

    bool OnClick(IHandlerVisitor& visitor) override;  // it waves, and the stump is tapped too
    void OnAttack(HiddenAnimalBlockChip& block) override;
    void OnRemove(HiddenAnimalBlockChip& block) override;

    void WhenCreated() override;

protected:
    // The goal that it counts for, and what flies there.
    struct Goal {
        ChipType id;
        std::string_view flight;
    };
    virtual Goal GetGoal() const = 0;

private:
    HiddenAnimalBlockChip* Block() const;
    engine::Routine Run();
    void MoveTo(HiddenAnimalBlockChip& block);
};

class HiddenAnimalFoxAbility : public HiddenAnimalAbility {
    REFLECTED(HiddenAnimalAbility)

protected:
    Goal GetGoal() const override;
};

class HiddenAnimalNYFoxAbility : public HiddenAnimalAbility {
    REFLECTED(HiddenAnimalAbility)

protected:
    Goal GetGoal() const override;
};

class HiddenAnimalRacoonAbility : public HiddenAnimalAbility {
    REFLECTED(HiddenAnimalAbility)

protected:
    Goal GetGoal() const override;
};

}  // namespace match3
