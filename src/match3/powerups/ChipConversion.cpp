/*
 * Turns plain pieces of the board into one colour by flying new ones in from given places. The two
 * convert calls differ in which pieces may turn and how long the rest is; they start the flight
 * and return, while ThrowPieces locks its cells and waits for the end. DrawCells picks distinct
 * cells, and ChipConvertRoutine pairs cell, birthplace and new piece by index, so there must not
 * be more cells than birthplaces.
 */
#include <algorithm>
#include <numbers>

#include "engine/base/Maths.h"
#include "engine/base/Random.h"
#include "engine/draw/SpriteRenderer.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/covers/Flowerbed.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/mechanics/FruitBoxMiniLogic.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "match3/powerups/BoostManager.h"

// Pieces that change their colour: new ones fly in and take the places of the old.

namespace match3 {

using engine::Ref;

bool BoostManager::NonCollectionItem(const Chip& chip) {
    return !SessionAssistant::Logic()->CollectionItem(chip.id);
}

void BoostManager::ApplyChipConvert(const BirthPlaces& pos, int centerX, int centerY, int chipId,
                                    int pointsCount) {
    constexpr float SecondsOfRest = 0.1f;
    Convert(pos, {centerX, centerY}, chipId, pointsCount, SecondsOfRest, [](const Chip& chip) {
        return chip.powerup == Chip::PowerupType::None &&
               SessionAssistant::Logic()->CanReplaceItem(chip.id) && NonCollectionItem(chip);
    });
}

void BoostManager::ApplyChipConvertWell(const BirthPlaces& pos, int centerX, int centerY,
                                        int chipId, int pointsCount) {
    constexpr float SecondsOfRest = 0.5f;
    // Asks about colours alone; that a piece is plain is already asked by DrawCells. Pieces that
    // have chipId are left, so no throw is spent on them.
    Convert(pos, {centerX, centerY}, chipId, pointsCount, SecondsOfRest,
            [chipId](const Chip& chip) { return chip.id != chipId && !Well::HaveColour(chip.id); });
}

void BoostManager::Convert(const BirthPlaces& pos, Cell centre, int chipId, int pointsCount,
                           float secondsOfRest, const std::function<bool(const Chip&)>& mayTurn) {
    if (!main || !FieldAssistant::Main().GetSlot(centre)) {
        return;
    }
    // Asked for 5 with 3 birthplaces, it draws 3 cells.
    const int count = std::min(pointsCount, static_cast<int>(pos.size()));
    const std::vector<Ref<Slot>> usedSlots = DrawCells(count, mayTurn);
    if (!usedSlots.empty()) {
        // The routine takes its vectors by value, as it runs on after this call, when the caller's
        // may be gone.
        main->ChipConvertRoutine(pos, usedSlots, chipId, secondsOfRest).Start();
    }
}

engine::Routine BoostManager::ThrowPieces(BirthPlaces pos, int chipId,
                                          std::function<bool(const Chip&)> mayTurn) {
    constexpr float SecondsOfRest = 0.1f;
    const std::vector<Ref<Slot>> usedSlots = DrawCells(static_cast<int>(pos.size()), mayTurn);
    // Held across the wait below, so the cells come free only when the pieces have landed and
    // rested.
    std::vector<HeldLocks> taken;  // nobody else throws there
    for (const Ref<Slot>& slot : usedSlots) {
        taken.emplace_back(*slot, LockReplace);
    }
    if (main && !usedSlots.empty()) {
        co_await main->ChipConvertRoutine(pos, usedSlots, chipId, SecondsOfRest);
    }
}

std::vector<Ref<Slot>> BoostManager::DrawCells(int count,
                                               const std::function<bool(const Chip&)>& mayTurn) {
    std::vector<Ref<Slot>> usedSlots;
    // Sees the cells chosen so far, by reference. Without the count one cell could be drawn twice,
    // and the second piece would push out the first.
    auto isFree = [&](Slot& slot) {
        return !std::ranges::count(usedSlots, &slot, &Ref<Slot>::Get) && mayTurn(*slot.GetChip());
    };
    while (static_cast<int>(usedSlots.size()) < count) {
        Slot* slot = FieldAssistant::Main().GetRandomSlotToReplaceChip(Pieces::PlainOnly, isFree);
        // Too few cells fit: the answer is shorter than count, perhaps empty.
        if (!slot) {
            break;
        }
        usedSlots.emplace_back(slot);
    }
    return usedSlots;
}

// Added for the flight and taken off again on landing; both must use the same number.
constexpr int OrdersAboveBoard = 50;

static Chip* MakeFlyingChip(engine::Vec3 birthPlace, int chipId) {
    Chip* chip = FieldAssistant::Main().GetNewSimpleChip(engine::Vec3(), chipId);
    if (chip) {
        chip->Object().SetWorldPosition(birthPlace);
        BoardArt::Raise(*chip, OrdersAboveBoard);
    }
    return chip;
}

// Answers how long it takes.
static float FlyToCell(Chip& chip, const Slot& slot) {
    constexpr float Push = 0.5f;
    // Degrees into radians. The push is 0.5 long and turned left from straight up: 90 gives (-0.5,
    // 0). It draws from Decoration, not from Rules, which RainbowChip uses to choose its cells.
    float angle = static_cast<float>(engine::Random::Decoration().Range(0, 360)) *
                  std::numbers::pi_v<float> / 180;
    return AnimationAssistant::Main()
        .CollectElemFlyTo(chip.Object(), slot.Object().WorldPosition(),
                          {.punch = {-Push * engine::Sin(angle), Push * engine::Cos(angle), 0},
                           .rotate = 0.00001f,
                           .startScale = 0.5f,
                           .upScale = 0.9f,
                           .endScale = 0.7f})
        .Duration();
}

static void FadeAway(const Chip& chip, float seconds) {
    if (auto* picture = chip.Object().Find<engine::SpriteRenderer>()) {
        engine::Tween::Tint(picture, engine::Colour{0, 0, 0, 0}, seconds);
    }
}

engine::Routine BoostManager::ChipConvertRoutine(BirthPlaces pos, std::vector<Ref<Slot>> usedSlots,
                                                 int chipId, float secondsOfRest) {
    constexpr float SecondsOfFade = 0.4f, FadeBeforeArrival = 0.2f, SecondsToReplace = 0.3f;
    BusyHold matching = SessionAssistant::matching.Take("pieces that change colour");
    std::vector<Ref<Chip>> chips;
    std::vector<Ref<engine::SceneObject>> particles;
    // Starts at 0.2 so that the wait below can't be negative, however short the flights.
    float longest = FadeBeforeArrival;
    for (std::size_t i = 0; i < usedSlots.size(); ++i) {
        Chip* chip = MakeFlyingChip(pos[i]->WorldPosition(), chipId);
        if (!chip) {
            co_return;  // there is no such colour
        }
        chips.emplace_back(chip);
        if (auto* thrown = SessionAssistant::Logic()->GetMatch3MiniLogic<FruitBoxMiniLogic>()) {
            thrown->AddChip(*chip);
        }
        particles.emplace_back(
            ContentAssistant::GetItem(Constants::FLY_PARTICLES_EFFECT, {}, &chip->Object()));
        longest = std::max(longest, FlyToCell(*chip, *usedSlots[i]));
    }
    // With a longest flight of 0.8 the old pieces begin to fade at 0.6 and are replaced at 0.9,
    // before their fade would end at 1.0.
    co_await engine::Seconds(longest - FadeBeforeArrival);

    for (Ref<Slot>& slot : usedSlots) {
        // Cells may be gone or empty after the wait; then there is nothing to fade.
        if (Chip* old = slot ? slot->GetChip() : nullptr) {
            FadeAway(*old, SecondsOfFade);
        }
    }
    co_await engine::Seconds(SecondsToReplace);

    for (Ref<engine::SceneObject>& trail : particles) {
        if (trail) {
            trail->Destroy();
        }
    }
    for (std::size_t i = 0; i < usedSlots.size(); ++i) {
        if (!usedSlots[i] || !chips[i]) {
            co_return;  // another board has taken their place
        }
        // Read again: another piece may lie here than the one that faded.
        if (Chip* old = usedSlots[i]->GetChip()) {
            old->HideChip();
        }
        usedSlots[i]->SetChip(chips[i]);
        BoardArt::Raise(*chips[i], -OrdersAboveBoard);
    }
    // Matching stays held during this rest, and so do the locks of ThrowPieces.
    co_await engine::Seconds(secondsOfRest);
}

}  // namespace match3
