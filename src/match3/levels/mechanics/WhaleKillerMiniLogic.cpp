/*
 * Keeps as many whales up as the goal and the level's amount allow. SetAllWhaleKillers runs in the
 * spawners' turn and makes one pass over the cached whales, lowering each by a stage and noting
 * those below and the colours of those that dive. It then raises as many as are lacking, and
 * DrawColour hands the noted colours out again.
 */
#include "match3/levels/mechanics/WhaleKillerMiniLogic.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "match3/board/ChipType.h"
#include "match3/board/FieldAssistant.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/mechanics/BlacklistModule.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/ChipCreator.h"
#include "match3/pieces/WaterNomadChip.h"

namespace match3 {

FIELDS(WhaleKillerMiniLogic)

static bool HasWhale(const FieldData& level) {
    return level.AnyCell(
        [](const CellData& cell) { return cell.id == static_cast<int>(ChipType::WhaleKiller); });
}

static const KnownMechanic whales({.name = "WhaleKiller",
                                   .type = WhaleKillerMiniLogic::StaticType,
                                   .isWanted = HasWhale,
                                   .place = 2});

static const CollectingTask* GetGoal() {
    auto* level = dynamic_cast<const CollectLevelLogic*>(SessionAssistant::Logic());
    return level ? level->GetTask(static_cast<int>(ChipType::WhaleKiller)) : nullptr;
}

void WhaleKillerMiniLogic::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    amount = data.whaleKillerSettings.amount;
    AfterMove::Always(*this, Turn::Spawners, Moves::OnlyNewest,
                      &WhaleKillerMiniLogic::SetAllWhaleKillers);
}

bool WhaleKillerMiniLogic::IsComplete() const {
    const CollectingTask* goal = GetGoal();
    return !goal || goal->CompleteProcces();
}

int WhaleKillerMiniLogic::CountStillWanted() {
    const CollectingTask* goal = GetGoal();
    // Without a goal nothing is wanted, so no whale is raised.
    return goal ? goal->Need() - goal->CollectedWithoutFly() : 0;
}

// A whale that comes up wears the colour of one that has dived.
int WhaleKillerMiniLogic::DrawColour() {
    if (whaleKillerColor.empty()) {
        return ChipCreator::GetRandomColour();
    }
    const int index = engine::Random::Rules().Range(0, static_cast<int>(whaleKillerColor.size()));
    const int colour = whaleKillerColor[index];
    // Each noted colour is given out once; when they are used up, the next whale gets a random
    // one.
    whaleKillerColor.erase(whaleKillerColor.begin() + index);
    return colour;
}

engine::Routine WhaleKillerMiniLogic::SetAllWhaleKillers() {
    std::vector<WaterNomadChip*> below;
    int up = 0, aimedAt = 0;
    // Colours left over from the previous run must not come back.
    whaleKillerColor.clear();
    for (auto* whale : FieldAssistant::Main().GetCachedItems<WaterNomadChip>()) {
        // Such a whale keeps its stage and counts neither as up nor as below.
        if (whale->GetSlot() && AimedAt::Anybody(*whale->GetSlot())) {
            ++aimedAt;  // it is as good as collected
            continue;
        }
        // The stage and colour are read before the whale is lowered.
        const bool dives = whale->GetStage() == WaterNomadChip::Small;
        if (dives) {
            whaleKillerColor.push_back(whale->GetColor());
        }
        if (whale->GetStage() > 0) {
            whale->SetStage(whale->GetStage() - 1);
        }
        if (whale->GetStage() > 0) {
            ++up;
        } else {
            below.push_back(whale);
        }
    }
    // With 5 still wanted, 1 aimed at, an amount of 3 and 1 up, min(4, 3) - 1 = 2 come up. A
    // result of zero or less leaves the loop below without a turn.
    const int wanted = std::min(CountStillWanted() - aimedAt, amount) - up;
    // Shuffling makes the choice random. Whales that dived in this very pass are among them and
    // may rise again at once.
    engine::Random::Rules().Shuffle(below);
    for (int i = 0; i < std::min(wanted, static_cast<int>(below.size())); ++i) {
        below[i]->SetStartSettings(WaterNomadChip::Big, DrawColour());
    }
    co_return;
}

}  // namespace match3
