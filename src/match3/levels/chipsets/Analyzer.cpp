/*
 * Changes the weights of the chip set at the start of a level that has been lost often enough for
 * its difficulty. StartLevel tries the goals in order and stops at the first whose pattern offers
 * a solution; if none does, it falls back to the rule that needs no goal.
 */
#include "match3/levels/chipsets/Analyzer.h"

#include <algorithm>

#include "match3/board/ChipType.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/choice/LevelLosses.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(Analyzer)

int Analyzer::Expected(int difficulty) {
    struct Range {
        int from, fails;
    };
    // The ranges must run from high to low, as the first whose start is reached counts. So 78
    // gives 3 fails, 60 gives 2, and 70 gives 0, which means never.
    for (Range range : {Range{80, 8}, Range{75, 3}, Range{66, 0}, Range{51, 2}, Range{1, 1}}) {
        if (difficulty >= range.from) {
            return range.fails;
        }
    }
    return 0;
}

bool Analyzer::UnnormalizeLevel() {
    const settings::LevelBalance* balance = SessionAssistant::Level().Balance();
    // A level without balance data gives 0 and is never made easier.
    const int expected = balance ? Expected(balance->d) : 0;
    // Without the first test, an expected 0 would be met before a single loss.
    return expected > 0 && LevelLosses::Count() >= expected;
}

void Analyzer::StartLevel() {
    auto* logic = dynamic_cast<CollectLevelLogic*>(SessionAssistant::Logic());
    if (!logic || !UnnormalizeLevel()) {
        return;
    }
    bool isEased = std::ranges::any_of(logic->GetMainTaskList(),
                                       [this](const auto& task) { return Try(task->TargetId); });
    if (!isEased) {
        Try(_defaultTarget);
    }
}

bool Analyzer::Try(int targetId) {
    // Patterns are kept by target, null ones too, so a target without a rule isn't worked out
    // again. Match still runs each time, because the chip set may have changed.
    auto known = _cachedPaternlist.find(targetId);
    if (known == _cachedPaternlist.end()) {
        known = _cachedPaternlist.emplace(targetId, MakePattern(targetId)).first;
    }
    std::unique_ptr<ISolution> solution = known->second ? known->second->Match() : nullptr;
    if (solution) {
        solution->Do();
    }
    return solution != nullptr;
}

std::unique_ptr<IPattern> Analyzer::MakePattern(int targetId) {
    constexpr float MoreOften = 1.5f;
    bool isColour =
        (targetId >= 0 && targetId < FruitCount) || targetId == static_cast<int>(ChipType::Water);
    bool isBomb = targetId >= static_cast<int>(ChipType::Bomb_R0) &&
                  targetId <= static_cast<int>(ChipType::Bomb_R3);
    if (isColour) {
        return std::make_unique<CorrectBerryWeightPattern>(
            targetId, std::make_unique<CorrectBerryWeightCommand>(targetId, MoreOften));
    }
    if (isBomb) {
        // This pattern only has another name than the one for the rarest colour, so a bomb as goal
        // leads to the same change as no goal at all.
        return std::make_unique<CorrectBombWeightPattern>();
    }
    return targetId == _defaultTarget ? std::make_unique<CorrectBerryMinWeightPattern>() : nullptr;
}

}  // namespace match3
