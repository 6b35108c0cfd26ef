#include "match3/covers/SoapBubbleAbility.h"

#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/CreationStep.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(SoapBubbleAbility)

static int HasBubble(const Slot& slot) {
    return slot.GetChip() && slot.GetChip()->GetAbility<SoapBubbleAbility>();
}
static const LayerSign bubble('(', "soap bubble around the piece", &CellData::SoapBubble,
                              HasBubble);

// A level that goes on may want more of them on cells that it has built already.
static void PlaceSoapBubble(Slot& slot, const CellData& cell) {
    if (cell.SoapBubble && slot.GetChip() && !HasBubble(slot)) {
        SoapBubbleAbility::Enclose(*slot.GetChip());
    }
}
static const CreationStep place(Creation::GenerateSoapBubbles, PlaceSoapBubble,
                                CreationStep::Cells::All);

void SoapBubbleAbility::Enclose(Chip& chip) {
    if (auto* made = ContentAssistant::GetItem<SoapBubbleAbility>(Constants::SOAP_BUBBLE_ABILITY)) {
        chip.AddAbility(*made);
    }
}

void SoapBubbleAbility::AttackSoapBubble(bool notify) {
    Chip* chip = GetChip();
    if (!SessionAssistant::IsPlaying() || !chip) {
        return;
    }
    engine::Vec3 place = Object().WorldPosition();
    chip->RemoveAbility(*this);
    chip->DestroyChip(notify ? Chip::Notify::Yes : Chip::Notify::No);
    if (SessionAssistant::Collect(ChipType::SoapBubble, *this)) {
        Show::Sound(Constants::ICE_CRUSH_SOUND);
    }
    Show::Effect(Constants::SOAP_BUBBLE_EFFECT, place);
    Vanish();
}

bool SoapBubbleAbility::OnMatch(Interact::MatchInfo match) {
    AttackSoapBubble(match.notify);
    return true;
}

bool SoapBubbleAbility::OnExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        AttackSoapBubble(true);
    }
    return true;
}

}  // namespace match3
