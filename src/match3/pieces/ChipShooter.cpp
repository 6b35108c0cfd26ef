#include "match3/pieces/ChipShooter.h"

#include <algorithm>
#include <stdexcept>

#include "core/util/RandFuncs.h"
#include "engine/base/Maths.h"
#include "engine/scene/Time.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/mechanics/BlacklistModule.h"
#include "match3/pieces/ChipCreator.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(ChipShooter, rotateSpeed, gunPosition, _flySpeed, lights)

static const KnownPiece shooter({.name = "ChipShooter",
                                 .inCells = {ChipType::ChipShooter},
                                 .staysForEver = true});
static const PieceLetter shooterLetter("Sh", "ChipShooter", "cannon that makes bombs of fruit",
                                       [](CellData& cell) {
                                           cell.id = static_cast<int>(ChipType::ChipShooter);
                                           cell.riddleBoxItems = {
                                               {static_cast<int>(ChipType::Bomb_R0), 1}};
                                       });

void ChipShooter::Initialize(const CellData* cell) {
    if (!cell || cell->riddleBoxItems.empty()) {
        Object().Destroy();
        throw std::invalid_argument("[ChipShooter]::: Not have spawn items!!!");
    }
    for (const RiddleBoxItems& item : cell->riddleBoxItems) {
        AddItem(item.itemId, item.weight);
    }
    ShowCharge(0);
}

void ChipShooter::AddItem(int kind, float weight) {
    if (std::ranges::count(_chipSet, kind, &RiddleBoxItems::itemId) == 0) {
        _chipSet.push_back({kind, weight});
    }
}

void ChipShooter::ShowCharge(int hits) {
    BoardArt::ShowLevel(*this, lights, hits, "art/lights");
}

// --- a shot

Slot* ChipShooter::GetTargetSlot() {
    return FieldAssistant::Main().GetRandomSlotToReplaceChip(Pieces::PlainOnly, &IsReplaceable);
}

// A kind that can't come now gives way to another.
Chip* ChipShooter::DrawChip(engine::Vec3 place) const {
    std::vector<RiddleBoxItems> left = _chipSet;
    while (!left.empty()) {
        std::vector<float> weights;
        std::ranges::transform(left, std::back_inserter(weights), &RiddleBoxItems::weight);
        const int index = core::RandFuncs::Sample(engine::Random::Rules(), weights);
        if (Chip* chip = ChipCreator::GetChip(static_cast<ChipType>(left[index].itemId), place)) {
            return chip;
        }
        left.erase(left.begin() + index);
    }
    return nullptr;
}

engine::Routine ChipShooter::RotateRoutine(float angle) {
    while (gunAngle != angle) {
        const float step = rotateSpeed * engine::Time::Delta();
        gunAngle = std::clamp(angle, gunAngle - step, gunAngle + step);
        BoardArt::Turn(*this, gunAngle, "art/barrel");
        co_await engine::NextStep();
    }
}

// Upwards it shoots straight, at all else in an arc.
engine::Routine ChipShooter::ShotRoutine() {
    const engine::Ref<Slot> target = GetTargetSlot();
    const engine::Ref<Chip> chip = target ? DrawChip(target->Object().Position()) : nullptr;
    if (!chip) {
        co_return;
    }
    chip->SetCarrier(this);
    chip->Object().SetActive(false);
    AimedAt aimed(*target);

    const engine::Vec3 place = target->Object().WorldPosition();
    const engine::Vec3 way = place - Object().WorldPosition();
    const bool isStraight = way.y >= 0;
    co_await RotateRoutine(isStraight ? engine::Atan2(-way.x, way.y) * engine::DegreesInRadian : 0);

    const engine::Vec3 muzzle =
        Object().WorldPosition() + Utils::Rotate2DVec({0, gunPosition}, gunAngle);
    Show::Effect(Constants::CHIPSHOOTER_SHOOT_EFFECT, muzzle, gunAngle);
    Show::Sound(Constants::CANNON_SHOT);
    Show::Fly(isStraight ? Constants::FIREBALL_FLY_EFFECT : "FireballArcEffect", muzzle, place,
              _flySpeed);
    co_await engine::Seconds(_flySpeed);

    if (Chip* before = target->GetChip()) {
        before->HideChip();
    }
    chip->Object().SetActive(true);
    target->SetChip(chip);
    chip->SettleAtOnce();
    Show::Clip(*chip, Constants::CHIP_BORN_ANIM);
}

}  // namespace match3
