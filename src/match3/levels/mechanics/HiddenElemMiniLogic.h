#pragma once

#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

class Gnome;

// Parts of a photo lie under jelly: one is found once the last jelly on it is gone.
class HiddenElemMiniLogic : public LevelMiniLogic {
    REFLECTED(LevelMiniLogic)

    void Initialize(const FieldData& data) override;
    void ResetAll() override;
    bool IsComplete() const override;
    int NeedCollectCount() const { return _needCount; }  // there were at the beginning

    void EachStep() override;

private:
    static void CollectGnome(Gnome& gnome);

    int _prevJelliesCount = -1;  // when it last looked
    int _needCount = 0;
};

}  // namespace match3
