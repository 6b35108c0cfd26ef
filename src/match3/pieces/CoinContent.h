#pragma once

#include "match3/board/BoardChanges.h"
#include "match3/pieces/GroundComposite.h"

namespace match3 {

// Coins in the ground. Once they lie bare each hit brings one.
class CoinContent : public engine::Component {
    REFLECTED(engine::Component)

    void Initialize(int coins);
    int Coins() const { return _power; }  // more than can be seen, if there are many
    GroundComposite* GetParent() const;

    void Attack();

    void WhenCreated() override;
    void WhenDestroyed() override;

private:
    void SetCoin();

    int _power = 0;
};

}  // namespace match3
