/*
 * Lets pieces of one kind come onto the board by chance, within limits. Each subclass turns its
 * part of the level data into a Kind and calls Begin(). From then on EachStep() puts the kind into
 * the chip set when there is room, OnCreated() counts arrivals and takes it out again when there
 * is none, and OnDestroyed() makes room. A kind with Win::AfterLast keeps the level from being won
 * until all have come.
 */
#include "match3/levels/mechanics/PieceSpawner.h"

#include <algorithm>
#include <limits>

#include "match3/board/ChipType.h"
#include "match3/board/FieldAssistant.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/MushroomChip.h"

namespace match3 {

FIELDS(PieceSpawner)
FIELDS(JuiceMiniLogic)
FIELDS(NutsMiniLogic)
FIELDS(HazelnutMiniLogic)
FIELDS(ColoredUmbrellaMiniLogic)
FIELDS(CollectibleMiniLogic)

void PieceSpawner::WhenCreated() {
    LevelMiniLogic::WhenCreated();
    EventManager::AddHandler(this);
}

void PieceSpawner::Begin(const Kind& newKind, Win win) {
    // Must be set before the count below, because IsOne() compares with it.
    kind = newKind;
    _complete = win == Win::AnyTime;
    _waitForGeneration = false;
    // Pieces that the board starts with count as born too, so they use up part of the total.
    _bornCount = _onFieldCount = static_cast<int>(std::ranges::count_if(
        FieldAssistant::Main().allChips, [this](const Chip* chip) { return IsOne(*chip); }));
}

void PieceSpawner::ResetAll() {
    LevelMiniLogic::ResetAll();
    // After this there is no kind to spawn until Begin() is called again.
    kind = {};
    _bornCount = _onFieldCount = 0;
    _waitForGeneration = false;
}

void PieceSpawner::EachStep() {
    // The flag stays set until Withdraw(), so the chip set is asked once for each stretch with
    // room and not at every step.
    if (!_waitForGeneration && HasRoom()) {
        _waitForGeneration = true;
        if (!ChipSet::HasChip(kind.drawn)) {
            ChipSet::AddExtraChip(kind.drawn, kind.chance);
        }
    }
    // BecomeComplete() sets _complete, so the level is told only once. For Win::AnyTime it is set
    // from the start.
    if (!_complete && AllHaveCome()) {
        BecomeComplete();
    }
}

bool PieceSpawner::IsOne(const Chip& chip) const {
    return chip.id == kind.id;
}

void PieceSpawner::OnCreated(Chip& chip) {
    if (!IsOne(chip)) {
        return;
    }
    ++_bornCount;
    ++_onFieldCount;
    if (!HasRoom()) {
        Withdraw();
    }
}

void PieceSpawner::Withdraw() {
    // Without the flag this spawner has nothing in the chip set to take back.
    if (_waitForGeneration) {
        ChipSet::RemoveChip(kind.drawn);
        _waitForGeneration = false;
    }
}

void PieceSpawner::OnDestroyed(Chip& chip) {
    if (IsOne(chip)) {
        // Only the number on the board goes down. _bornCount stays, so a destroyed piece is not
        // replaced beyond the total.
        --_onFieldCount;
    }
}

// --- the kinds

constexpr int NumberOf(ChipType type) {
    return static_cast<int>(type);
}

static const KnownMechanic juice({.name = "Juice",
                                  .type = JuiceMiniLogic::StaticType,
                                  .isWanted =
                                      [](const FieldData& level) { return level.jam.total > 0; },
                                  .place = 3});

// Levels call a jug of juice a strawberry.
void JuiceMiniLogic::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    const Jam& jam = data.jam;
    // What is drawn and what is counted can differ: for a strawberry the chip set gets the
    // strawberry, while the pieces counted are those with the id of Jam. Other ids serve for both.
    const int id =
        jam.jamId == NumberOf(ChipType::Strawberry) ? NumberOf(ChipType::Jam) : jam.jamId;
    Begin({id, jam.jamId, jam.chance, jam.max, jam.total}, Win::AfterLast);
}

// A cap has the number of a jug.
bool JuiceMiniLogic::IsOne(const Chip& chip) const {
    // For the id of Jam the class decides as well, or caps would be counted as juice.
    return PieceSpawner::IsOne(chip) &&
           (chip.id != NumberOf(ChipType::Jam) || dynamic_cast<const MushroomChip*>(&chip));
}

bool JuiceMiniLogic::CanIGenerate() {
    const LevelLogic* level = SessionAssistant::Logic();
    const auto* juice = level ? level->GetMatch3MiniLogic<JuiceMiniLogic>() : nullptr;
    // Without a level, or in one without juice, nothing forbids it.
    return !juice || !juice->AllHaveCome();
}

static const KnownMechanic nuts({.name = "Nuts",
                                 .type = NutsMiniLogic::StaticType,
                                 .isWanted =
                                     [](const FieldData& level) { return level.nuts.max > 0; },
                                 .place = 4});

void NutsMiniLogic::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    const ChipType drawn = data.nuts.ice ? ChipType::IceChestnut : ChipType::Nut;
    constexpr int NoEnd = std::numeric_limits<int>::max();
    // Nuts in ice are drawn as IceChestnut but counted under the id of Nut. The total is the
    // largest int, so in practice only the limit on the board holds them back.
    Begin({NumberOf(ChipType::Nut), NumberOf(drawn), data.nuts.chance, data.nuts.max, NoEnd},
          Win::AnyTime);
}

static const KnownMechanic hazelnuts(
    {.name = "Hazelnuts",
     .type = HazelnutMiniLogic::StaticType,
     .isWanted = [](const FieldData& level) { return level.hazelnutSettings.maxAmount > 0; },
     .place = 10});

void HazelnutMiniLogic::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    const ChanceSettingsWithLevel& nuts = data.hazelnutSettings;
    constexpr int Id = NumberOf(ChipType::Hazelnut);
    Begin({Id, Id, nuts.chance, nuts.maxAmount, nuts.total}, Win::AnyTime);
}

static const KnownMechanic umbrellas(
    {.name = "ColoredUmbrellas",
     .type = ColoredUmbrellaMiniLogic::StaticType,
     .isWanted = [](const FieldData& level) { return level.coloredUmbrellaSettings.maxAmount > 0; },
     .place = 9});

void ColoredUmbrellaMiniLogic::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    const ColoredUmbrellaSettings& umbrellas = data.coloredUmbrellaSettings;
    constexpr int Id = NumberOf(ChipType::ColoredUmbrella);
    Begin({Id, Id, umbrellas.chance, umbrellas.maxAmount, umbrellas.total}, Win::AnyTime);
}

void CollectibleMiniLogic::Initialize(const CollectibleItem& item) {
    // The item itself says whether the win has to wait for the last one.
    Begin({item.id, item.id, item.chance, item.maxOnField, item.total},
          item.collectible ? Win::AfterLast : Win::AnyTime);
}

}  // namespace match3
