#include "match3/pieces/CoinContent.h"

#include "engine/base/Format.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(CoinContent)

void CoinContent::WhenCreated() {
    FieldAssistant::Main().CacheItem(*this);
}

void CoinContent::WhenDestroyed() {
    FieldAssistant::Main().RemoveCachedItem(*this);
}

void CoinContent::Initialize(int coins) {
    _power = coins;
    SetCoin();
}

void CoinContent::SetCoin() {
    constexpr int Seen = 3;
    for (int i = 0; i < Seen; ++i) {
        BoardArt::SetVisible(*this, i < _power, engine::Format("art/coin{0}", i));
    }
}

GroundComposite* CoinContent::GetParent() const {
    return Object().Parent()->Get<GroundComposite>();
}

void CoinContent::Attack() {
    Show::Sound(Constants::COIN_CRUSH);
    SessionAssistant::Collect(ChipType::Coin, *this, Constants::GROUND_COIN_COLLECT_EFFECT);
    --_power;
    SetCoin();
}

}  // namespace match3
