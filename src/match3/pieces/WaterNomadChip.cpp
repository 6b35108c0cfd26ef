/*
 * Lets whales come up in their ponds, counts them when they are hit and sends them down again.
 * _stage says whether a whale is up and how big it is; together with _myColor it selects the
 * picture. SetStartSettings brings one up, from its cell or from WakeWhales, and every hit ends in
 * Attack, which collects and then dives through SetStage. The piece stays in its cell all the
 * while.
 */
#include "match3/pieces/WaterNomadChip.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/ChipCreator.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/pieces/SpriteResources.h"

namespace match3 {

FIELDS(WaterNomadChip)

static const KnownPiece whale({.name = "Nomad_WhaleKiller",
                               .inCells = {ChipType::WhaleKiller},
                               .staysForEver = true});
static const PieceLetter whaleLetter(
    "Wh", "Nomad_WhaleKiller", "whale in a pond, +2 is a big one; with {hp 0} it waits below",
    [](CellData& cell, int colour) {
        cell.id = static_cast<int>(ChipType::WhaleKiller);
        // A negative colour makes Initialize draw a random one.
        cell.fruit = colour;
        cell.water = true;
    },
    [](const Chip& chip) {
        const auto& one = static_cast<const WaterNomadChip&>(chip);
        // A whale that is down reports -1 instead of the colour that it still keeps.
        return one.GetStage() > 0 ? one.GetColor() : -1;
    });

// Some levels have whales come up in any of their ponds.
static void WakeWhales() {
    const WhaleKiller& settings = FieldAssistant::Main().fieldData.whaleKillerSettings;
    if (!settings.isRandom) {
        return;
    }
    std::vector<WaterNomadChip*> asleep;
    // Whales that are up already count towards the amount: with an amount of 3, one up and four
    // asleep, two are woken. If more are up than wanted, this falls below 0 and the loop wakes
    // none.
    int missing = settings.amount;
    for (auto* one : FieldAssistant::Main().GetCachedItems<WaterNomadChip>()) {
        if (one->GetStage() > 0) {
            --missing;
        } else {
            asleep.push_back(one);
        }
    }
    // Shuffled so that the first ones taken below are a random choice of the ponds.
    engine::Random::Rules().Shuffle(asleep);
    for (int i = 0; i < std::min(missing, static_cast<int>(asleep.size())); ++i) {
        asleep[i]->SetStartSettings(WaterNomadChip::Big, ChipCreator::GetRandomColour());
    }
}
static const CreationStep wakeWhales(Creation::GenerateRandomWhaleKillers, WakeWhales);

void WaterNomadChip::Initialize(const CellData* cell) {
    SetStartSettings(cell ? cell->hp : Big,
                     cell && cell->fruit >= 0 ? cell->fruit : ChipCreator::GetRandomColour());
}

// --- up and down

void WaterNomadChip::SetStartSettings(int stage, int colour) {
    // Both values are forced into range, so a stage of 5 becomes Big; stage 0 places the whale
    // under water without a clip.
    _stage = std::clamp(stage, static_cast<int>(Dived), static_cast<int>(Big));
    _myColor = std::clamp(colour, 0, FruitCount - 1);
    ShowBody();
    if (_stage > 0) {
        Show::Clip(*this, "Emerge");
    }
}

void WaterNomadChip::ShowBody() {
    // The stage is part of the file name: a small whale reads "Whales1", a big one "Whales2", each
    // indexed by colour. Below water an empty name is shown instead.
    const std::string size = engine::Format("Whales{0}", static_cast<int>(_stage));
    BoardArt::Show(*this, _stage > 0 ? SpriteListResource::Get(size, _myColor) : "", "art/body");
}

void WaterNomadChip::SetStage(int stage) {
    constexpr float SecondsToWater = 0.25f;
    // Worked out before _stage is overwritten, since only a whale that was up can dive.
    const bool dives = stage == Dived && _stage > 0;
    _stage = stage;
    if (dives) {
        Show::Sound(Constants::WATER_NOMAD_MOVE_SOUND);
        Show::Sound(Constants::WATER_NOMAD_JUMP_SOUND, SecondsToWater);
        // The body isn't redrawn here: ShowBody would blank the picture at stage 0 while the clip
        // still needs it.
        Show::Clip(*this, "Dive");
    } else {
        ShowBody();
        Show::Clip(*this, "ChipChange");
    }
}

// --- hits

bool WaterNomadChip::Attack() {
    // This keeps a whale from being counted again until it has come up once more.
    if (_stage == Dived) {
        return false;
    }
    SessionAssistant::Collect(id, *this, engine::Format("WhaleCollectEffect_{0}", _myColor));
    Show::Effect("WhaleSplash", Object().WorldPosition());
    SetStage(Dived);
    return true;
}

bool WaterNomadChip::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    // True also when the whale is down or was hit already in this move; DoMatch, in contrast,
    // passes on Attack's own answer.
    return true;
}

bool WaterNomadChip::DoMatchNear(int nearId) {
    // Another colour beside it does nothing, but is still answered with true.
    if (nearId == _myColor) {
        Attack();
    }
    return true;
}

bool WaterNomadChip::DoClick(IHandlerVisitor& visitor) {
    TellClick(visitor);
    // A click that strikes gets no splash, and neither does an empty pond.
    if (_stage > 0 && !visitor.Strikes()) {
        constexpr float SecondsToAnswer = 0.15f;
        Show::Clip(*this, "Splash");
        Show::Effect("WhaleSplash", Object().WorldPosition());
        Show::Sound(Constants::WATER_NOMAD_CLICK_SOUND, SecondsToAnswer);
    }
    return true;
}

}  // namespace match3
