#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace events {

// Shows one of some pictures after the other, again and again: knees that tremble.
class UIInTurn : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<engine::SceneObject> pictures;
    float seconds = 0.2f;  // for each

    void EachStep() override {
        const std::int64_t turn = engine::Time::GameStep() / engine::Time::StepsFor(seconds);
        std::int64_t i = 0;
        for (engine::SceneObject* picture : pictures) {
            picture->SetActive(turn % std::ssize(pictures) == i++);
        }
    }
};

FIELDS(UIInTurn, pictures, seconds)

}  // namespace events
