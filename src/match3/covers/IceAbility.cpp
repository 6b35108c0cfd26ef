/*
 * Keeps the layers of ice around a piece and takes one off for each hit that counts. Matches,
 * explosions and matches nearby all end in AttackIce, which lowers the power through SetPower, so
 * that count and picture change together. The last layer gives the piece its full size back and
 * removes the ice.
 */
#include "match3/covers/IceAbility.h"

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(IceAbility, powerSprites, contentScale)

static int IceOn(const Slot& slot) {
    auto* ice = slot.GetChip() ? slot.GetChip()->GetAbility<IceAbility>() : nullptr;
    return ice ? ice->Power() : 0;
}
static const LayerSign iceSign('*', "ice around the piece, in layers", &CellData::ice, IceOn);

// The ice is on no piece yet when it is returned, and the caller has to add it. Null if the item
// couldn't be had.
IceAbility* IceAbility::Frost() {
    constexpr int Layers = 2;
    auto* ice = ContentAssistant::GetItem<IceAbility>(Constants::ICE_ABILITY);
    if (ice) {
        ice->SetPower(Layers);
        Show::Clip(*ice, "Freezes");
    }
    return ice;
}

void IceAbility::SetPower(int layers) {
    power = layers;
    BoardArt::ShowLevel(*this, powerSprites, power);
}

void IceAbility::SetLayer(int) {
    if (Chip* chip = GetChip()) {
        constexpr int AbovePiece = 2;
        Ability::SetLayer(chip->GetInstanceLayer() + AbovePiece);
        BoardArt::SetScale(*chip, contentScale);
    }
}

void IceAbility::AttackIce() {
    if (!SessionAssistant::IsPlaying()) {
        return;
    }
    SetPower(power - 1);
    Show::Sound(Constants::ICE_CRUSH_SOUND);
    Show::Effect(Constants::ICE_CRUSH_EFFECT, Object().WorldPosition());
    if (power < 1) {
        if (Chip* chip = GetChip()) {
            // Undoes the shrinking from SetLayer, and must come before Vanish, while the ice still
            // has its piece.
            BoardArt::SetScale(*chip, 1);
        }
        Vanish();
    }
}

bool IceAbility::OnMatch(Interact::MatchInfo) {
    AttackIce();
    return true;
}

bool IceAbility::OnExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        AttackIce();
    }
    return true;
}

bool IceAbility::OnMatchNear(int) {
    // A match beside it breaks ice only around a friable piece.
    if (GetChip() && GetChip()->friable) {
        AttackIce();
    }
    return true;
}

}  // namespace match3
