#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Routine.h"
#include "game/products/ProductsPack.h"

namespace events {

// A letterbox of the dice board, which lies in the same picture as all others. Its place is that of
// its foot. A tap tells what is in it.
class DiceTournamentStageView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> box;
    engine::Ref<engine::Label> _spendPointsView;  // rises from it as somebody comes by

    void SetData(game::ProductsPack contents) { inside = std::move(contents); }
    void SpendPassRewards(int points) const;
    void ShowTooltip();

private:
    game::ProductsPack inside;  // empty: nothing but post
};

// Who walks round the board.
class DicePlayerView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> stands;
    engine::Ref<engine::Image> hops;
    engine::Vec2 before{0, -28};  // where he stands, seen from the foot of a letterbox
    float height = 46;            // of a hop

    void Put(const DiceTournamentStageView& stage);
    engine::Routine Move(engine::Ref<DiceTournamentStageView> stage, float seconds);

private:
    void Show(bool hopping) const;
    engine::Vec2 PlaceAt(const DiceTournamentStageView& stage) const;
};

class DiceView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> die;
    std::vector<engine::PictureName> faces;  // from 1 on

    engine::Routine PlayRoll(int face);
};

}  // namespace events
