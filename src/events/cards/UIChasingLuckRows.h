#pragma once

#include "events/cards/ChasingLuckPart.h"
#include "events/windows/UIGiftPictures.h"

namespace events {

// What the player has won, or may lose: one place for each kind of thing.
class UIChasingLuckRewardsContainer : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<UIGiftPictures> places;

    void UpdateContainer(ChasingLuckPart::Products rewards);
    // Where something like this lies, or will lie.
    engine::SceneObject& GetRewardTransform(const game::Product& reward) const;

private:
    ChasingLuckPart::Products shown;
};

// One of the stages, as it looks at the moment.
class UIChasingLuckStageElement : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> ahead;
    engine::Ref<engine::SceneObject> current;
    engine::Ref<engine::SceneObject> passed;
    engine::Ref<engine::SceneObject> kept;  // passed, and what it has brought is certain

    void Show(int place, int progress, bool sheriff) const;
};

class UIChasingLuckStagesContainer : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<UIChasingLuckStageElement> stages;  // the first one first

    void UpdateContainer(ChasingLuckPart& game) const;
};

}  // namespace events
