#include "match3/covers/SpecialSlotGenerationAbility.h"

#include "core/util/Settings.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/SlotGenerator.h"
#include "match3/goals/TaskDataBase.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "match3/pieces/ChipCreator.h"

namespace match3 {

FIELDS(SpecialSlotGenerationAbility)

static const LayerSign generatorSign(
    '`', "special generator: each piece of that number which comes in here is a bomb",
    [](CellData& cell, int level) {
        constexpr int Bomb = static_cast<int>(ChipType::Bomb_R0);
        cell.sG = {.enabled = true, .charges = level - 1, .items = {{Bomb, 1}}};
    },
    [](const CellData& cell) {
        return cell.sG.enabled && !cell.sG.items.empty() ? cell.sG.charges + 1 : 0;
    },
    [](const Slot& slot) {
        auto* generator = slot.GetAbility<SpecialSlotGenerationAbility>();
        return generator ? generator->Charges() + 1 : 0;
    });

static void PlaceSpecialGenerator(Slot& slot, const CellData& cell) {
    auto* generator = cell.sG.enabled ? ContentAssistant::GetItem<SpecialSlotGenerationAbility>(
                                            Constants::SPECIAL_SLOT_GENERATION_ABILITY)
                                      : nullptr;
    if (generator) {
        slot.AddAbility(*generator);
        generator->Initialize(cell.sG);
    }
}
static const CreationStep generateSpecialGenerators(Creation::GenerateSpecialSlotGenerators,
                                                    PlaceSpecialGenerator);

void SpecialSlotGenerationAbility::Initialize(const SpeciaSlotGeneratorItem& item) {
    charges = item.charges;
    for (const WeightedChipItem& chip : item.items) {
        chipset.AddChip(chip.id, chip.weight);
    }
    ShowIcons(item);
}

constexpr float IconWidth = 0.7f;  // of one that fills a cell

// A row of what it makes, the smaller the more there is.
void SpecialSlotGenerationAbility::ShowIcons(const SpeciaSlotGeneratorItem& item) const {
    engine::SceneObject* icon = Object().Child("art/icon");
    const auto* goals = core::Settings::Find<TaskDataBase>();
    if (!icon || !goals) {
        return;
    }
    auto count = static_cast<float>(item.items.size());
    float size = icon->Scale().x * (1 - count / 10);
    engine::Vec3 place = icon->Position();
    place.x = size * IconWidth * (1 - count) / 2;
    for (const WeightedChipItem& chip : item.items) {
        engine::SceneObject& copy = engine::World::Current().Clone(*icon, icon->Parent());
        copy.Need<engine::SpriteRenderer>().picture = goals->GetIconByID(chip.id);
        copy.SetScale({size, size, 1});
        copy.SetPosition(place);
        copy.SetActive(true);
        place.x += size * IconWidth;
    }
}

void SpecialSlotGenerationAbility::EachStep() {
    static const std::int64_t StepsBetweenLooks = engine::Time::StepsBeyond(0.1);
    if (engine::Time::GameStep() < lastLook + StepsBetweenLooks) {
        return;
    }
    lastLook = engine::Time::GameStep();
    const LevelLogic* logic = SessionAssistant::Logic();
    if (logic && !logic->IsFinished() && SessionAssistant::CanIGravity() && GetSlot() &&
        !GetSlot()->GetChip()) {
        Attack();
    }
}

void SpecialSlotGenerationAbility::Attack() {
    if (GetSlot()->Get(Layer::Block)) {
        return;
    }
    if (currentCharges < charges || chipset.GetColorWeightlist().empty()) {
        GenerateUncharged();
        ++currentCharges;
    } else {
        GenerateCharged();
        currentCharges = 0;
    }
}

// New pieces come from a little above.
static engine::Vec3 PlaceAbove(const Slot& slot) {
    return slot.Object().Position() + engine::Vec3(0, 0.2f);
}

void SpecialSlotGenerationAbility::GenerateUncharged() {
    Slot& slot = *GetSlot();
    Chip* chip = FieldAssistant::Main().GetNewRandomChip({slot, PlaceAbove(slot)});
    if (chip) {
        SlotGenerator::OnChipGenerated(*chip);
    }
}

void SpecialSlotGenerationAbility::GenerateCharged() {
    Slot& slot = *GetSlot();
    auto type = static_cast<ChipType>(chipset.GetRandomChipId());
    if (Chip* chip = ChipCreator::GetChip(type, PlaceAbove(slot))) {
        Show::Clip(*this, "attack");
        Show::Effect(Constants::BOMB_APPEAR_EFFECT, Object().WorldPosition());
        Show::Sound(Constants::GENERATOR_TILES_SOUND);
        slot.SetChip(chip);
    }
}

}  // namespace match3
