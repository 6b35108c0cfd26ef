#include <algorithm>

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/covers/Jelly.h"
#include "match3/covers/LockAbility.h"
#include "match3/covers/SoapBubbleAbility.h"
#include "match3/covers/SteelPlate.h"
#include "match3/pieces/ChargedChip.h"
#include "match3/pieces/CoinContent.h"
#include "match3/pieces/CollectibleChip.h"
#include "match3/pieces/GroundComposite.h"
#include "match3/pieces/Pumpkin.h"
#include "match3/pieces/SoapBubblesBottle.h"
#include "tools/autoplayer/Bot.h"

// Goals that no match collects by itself: something else has to go first.

namespace tools {

using match3::ChipType;
using match3::Slot;

namespace {

template <class Cover>
bool HasOnPiece(const Slot& slot) {
    return slot.GetChip() && slot.GetChip()->GetAbility<Cover>();
}

template <class Layer>
bool HasBelow(const Slot& slot) {
    return slot.Get<Layer>() != nullptr;
}

bool IsGround(const Slot& slot) {
    return dynamic_cast<const match3::GroundComposite*>(slot.GetChip()) != nullptr;
}

bool HasCoins(const Slot& slot) {
    auto* ground = dynamic_cast<const match3::GroundComposite*>(slot.GetChip());
    return ground && ground->Coins();
}

bool Never(const Slot&) {
    return false;
}

// Above this cell hangs something that has to come down to a basket.
bool IsBelowFalling(const Slot& slot) {
    const Slot* above = &slot;
    while ((above = above->GetNearSlot(match3::Side::Top)) != nullptr) {
        if (dynamic_cast<const match3::CollectibleChip*>(above->GetChip())) {
            return true;
        }
    }
    return false;
}

bool IsHelper(const Slot& slot) {
    match3::Chip* chip = slot.GetChip();
    return chip &&
           (chip->GetAbility<match3::Pumpkin>() || (engine::As<match3::ChargedChip>(*chip) &&
                                                    !engine::As<match3::SoapBubblesBottle>(*chip)));
}

}  // namespace

void Bot::CalcMovesPotencialForHidden(Moves& candidates, int goal, int cost) {
    auto valueBelow = [&](const SlotTest& test) {
        CalcMovesPotencialForBlockDestroy(candidates, test, Never, test, cost);
    };
    switch (static_cast<ChipType>(goal)) {
        case ChipType::Grass:
        case ChipType::PhotoPart:
            return valueBelow(HasBelow<match3::Jelly>);
        case ChipType::OneLevelLock:
        case ChipType::TwoLevelLock:
            return valueBelow(HasOnPiece<match3::LockAbility>);
        case ChipType::SoapBubble:
            return valueBelow(HasOnPiece<match3::SoapBubbleAbility>);
        case ChipType::Jam:
        case ChipType::SantaHat:
        case ChipType::HeartDrop:
        case ChipType::IceMushroom:
            return valueBelow(IsBelowFalling);
        case ChipType::SteelPlate:
            return CalcMovesPotencialForBlockDestroy(candidates, Never, Never,
                                                     HasBelow<match3::SteelPlate>, cost);
        case ChipType::Coin:
            CalcMovesPotencialForBlockDestroy(candidates, Never, IsGround, IsGround, cost);
            return CalcMovesPotencialForBlockDestroy(candidates, Never, HasCoins, HasCoins, cost);
        default:
            return;
    }
}

void Bot::CalcMovesPotencialForHelpers(Moves& candidates, int cost) {
    const auto& slots = match3::FieldAssistant::Main().allSlots;
    if (std::ranges::any_of(slots, [](const Slot* slot) { return IsHelper(*slot); })) {
        CalcMovesPotencialForBlockDestroy(candidates, Never, IsHelper, IsHelper, cost);
    }
}

}  // namespace tools
