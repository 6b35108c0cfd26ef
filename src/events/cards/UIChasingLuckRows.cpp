#include "events/cards/UIChasingLuckRows.h"

#include <algorithm>

namespace events {

FIELDS(UIChasingLuckRewardsContainer, places)
FIELDS(UIChasingLuckStageElement, ahead, current, passed, kept)
FIELDS(UIChasingLuckStagesContainer, stages)

void UIChasingLuckRewardsContainer::UpdateContainer(ChasingLuckPart::Products rewards) {
    shown = std::move(rewards);
    for (std::size_t i = 0; i < places.size(); ++i) {
        places[i]->Object().SetActive(i < shown.size());
        if (i < shown.size()) {
            places[i]->Show({shown[i]});
        }
    }
}

engine::SceneObject& UIChasingLuckRewardsContainer::GetRewardTransform(
    const game::Product& reward) const {
    const auto same = std::ranges::find(shown, reward.Source(), &game::Product::Source);
    const auto place = static_cast<std::size_t>(same - shown.begin());
    return places[std::min(place, places.size() - 1)]->Object();
}

void UIChasingLuckStageElement::Show(int place, int progress, bool sheriff) const {
    const bool isPassed = place < progress;
    ahead->SetActive(place > progress);
    current->SetActive(place == progress);
    passed->SetActive(isPassed && !sheriff);
    kept->SetActive(isPassed && sheriff);
}

void UIChasingLuckStagesContainer::UpdateContainer(ChasingLuckPart& game) const {
    const auto& data = game.CurrentLapRewardData().rewardData;
    for (std::size_t i = 0; i < stages.size(); ++i) {
        const bool isThere = i < data.size();
        stages[i]->Object().SetActive(isThere);
        if (isThere) {
            stages[i]->Show(static_cast<int>(i), game.Progress(), data[i].sheriff);
        }
    }
}

}  // namespace events
