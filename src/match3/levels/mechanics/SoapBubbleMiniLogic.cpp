/*
 * Puts some of the newly generated pieces into bubbles, within a limit for the board and one for
 * the level. Initialize copies the settings and listens to the slot generator, which hands each
 * new chip to ChipGenerationHandler. That checks both limits, lets CheckId draw the chance, and
 * counts the bubble in _bornCount.
 */
#include "match3/levels/mechanics/SoapBubbleMiniLogic.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "match3/board/ChipType.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/SlotGenerator.h"
#include "match3/covers/SoapBubbleAbility.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(SoapBubbleMiniLogic)

static const KnownMechanic bubbles(
    {.name = "SoapBubbles",
     .type = SoapBubbleMiniLogic::StaticType,
     .isWanted = [](const FieldData& level) { return level.soapBubbleSettings.maxAmount > 0; },
     .place = 11});

int SoapBubbleMiniLogic::GetCachedSoapBubblesCount() {
    return static_cast<int>(FieldAssistant::Main().GetCachedItems<SoapBubbleAbility>().size());
}

void SoapBubbleMiniLogic::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    settings = data.soapBubbleSettings;
    // Bubbles laid out with the level use up the total: with 3 of them and a total of 10, 7 more
    // can come.
    _bornCount = GetCachedSoapBubblesCount();
    SlotGenerator::OnChipGenerated.Add(this, &SoapBubbleMiniLogic::ChipGenerationHandler);
}

void SoapBubbleMiniLogic::ChipGenerationHandler(Chip& chip) {
    // The limits are checked first, so no random number is drawn when there is no room.
    if (_bornCount < settings.total && GetCachedSoapBubblesCount() < settings.maxAmount &&
        CheckId(chip)) {
        ++_bornCount;
        SoapBubbleAbility::Enclose(chip);
    }
}

// A kind that is listed twice has two chances.
bool SoapBubbleMiniLogic::CheckId(const Chip& chip) const {
    return std::ranges::any_of(settings.chanceArray, [&](const ChanceStruct& one) {
        // Only entries with this chip's id draw a number, and the first success ends the search.
        return one.id == chip.id && one.chance >= engine::Random::Rules().Range(0, 100);
    });
}

bool SoapBubbleMiniLogic::IsComplete() const {
    auto* level = dynamic_cast<const CollectLevelLogic*>(SessionAssistant::Logic());
    const CollectingTask* goal =
        level ? level->GetTask(static_cast<int>(ChipType::SoapBubble)) : nullptr;
    return !goal || goal->CompleteProcces();
}

}  // namespace match3
