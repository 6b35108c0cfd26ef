/*
 * Turns the state of the current chip set into a change of one weight. Match only looks and
 * returns a command or null; nothing changes until Do is called on it.
 */
#include "match3/levels/chipsets/AnalyzingPatterns.h"

#include <algorithm>

#include "match3/levels/chipsets/ChipSet.h"

namespace match3 {

void CorrectBerryWeightCommand::Do() {
    // The factor applies to the present weight, so a second Do multiplies again.
    ChipSet::SetProbability(_berryId, ChipSet::GetProbability(_berryId) * _coef);
}

std::unique_ptr<ISolution> CorrectBerryWeightPattern::Match() const {
    // A copy goes out, so the pattern keeps its own and can match again.
    return ChipSet::HasChip(_targetId) ? _solution->Clone() : nullptr;
}

std::unique_ptr<ISolution> CorrectBerryMinWeightPattern::Match() const {
    constexpr float RareEnough = 0.05f, StillRarer = 0.75f;
    float sum = 0;
    const auto colours = ChipSet::GetChipset().GetColorWeightlist();
    for (const auto& [id, weight] : colours) {
        sum += weight;
    }
    auto rarest = std::ranges::min_element(colours, {}, &std::pair<int, float>::second);
    // The end has to be tested first, as an empty list has no rarest colour to read. With weights
    // 10, 45 and 45 the rarest has a share of 0.1 and gets the factor 0.75; at 4 of 100 it is left
    // alone.
    if (rarest == colours.end() || rarest->second / sum <= RareEnough) {
        return nullptr;
    }
    return std::make_unique<CorrectBerryWeightCommand>(rarest->first, StillRarer);
}

}  // namespace match3
