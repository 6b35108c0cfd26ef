#include "match3/pieces/SoapBubblesBottle.h"

#include <algorithm>

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/SoapBubbleAbility.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/mechanics/BlacklistModule.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(SoapBubblesBottle, soapBubbleSpawnCount, _flySpeed, _interval, fillings)

static const KnownPiece soapBottle({.name = "SoapBubblesBottle",
                                    .inCells = {ChipType::SoapBubblesBottle},
                                    .staysForEver = true});
static const PieceLetter bottleLetter("Sb", "SoapBubblesBottle",
                                      "bottle that closes fruit into soap bubbles",
                                      [](CellData& cell) {
                                          cell.id = static_cast<int>(ChipType::SoapBubblesBottle);
                                          cell.SoapBubbleSpawnCount = 3;
                                      });

void SoapBubblesBottle::Initialize(const CellData* cell) {
    soapBubbleSpawnCount = cell ? cell->SoapBubbleSpawnCount : soapBubbleSpawnCount;
    ShowCharge(0);
}

void SoapBubblesBottle::ShowCharge(int hits) {
    BoardArt::ShowLevel(*this, fillings, hits + 1);
}

bool SoapBubblesBottle::DoMatch(Interact::MatchInfo) {
    if (!Has(Matching)) {
        Set(Matching);
        Interact();
    }
    return true;
}

bool SoapBubblesBottle::TakesBubble(const Slot& slot) {
    return IsReplaceable(slot) && slot.GetChip()->bonus == BonusType::None &&
           !slot.Get(Layer::Portal) && !slot.GetChip()->GetAbility<SoapBubbleAbility>();
}

engine::Routine SoapBubblesBottle::ShotRoutine() {
    std::vector<engine::RoutineHandle> bubbles;
    for (int i = 0; i < soapBubbleSpawnCount; ++i) {
        Slot* target =
            FieldAssistant::Main().GetRandomSlot([](Slot&) { return true; }, &TakesBubble);
        if (!target) {
            break;
        }
        bubbles.push_back(SpawnBubble(target, _interval * static_cast<float>(i)).Start());
    }
    ShowCharge(0);
    co_await engine::While(
        [&] { return std::ranges::any_of(bubbles, &engine::RoutineHandle::IsRunning); });
}

engine::Routine SoapBubblesBottle::SpawnBubble(engine::Ref<Slot> target, float delay) {
    AimedAt aimed(*target);
    co_await engine::Seconds(delay);
    Show::Sound("Soap_Bubble_Fly");
    Show::Fly(Constants::SOAP_BUBBLE_FLY_EFFECT, Object().WorldPosition(),
              target->Object().WorldPosition(), _flySpeed);
    co_await engine::Seconds(_flySpeed);
    if (Chip* chip = target->GetChip()) {
        SoapBubbleAbility::Enclose(*chip);
    }
}

}  // namespace match3
