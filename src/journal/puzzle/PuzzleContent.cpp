#include "journal/puzzle/PuzzleSystem.h"

namespace journal {

// The picture of the day, or another photograph where there is none to be uncovered.
class PuzzleContent : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> _photo;
    engine::Ref<engine::SceneObject> _puzzle;

    void WhenEnabled() override {
        PuzzleSystem* puzzle = PuzzleSystem::Instance();
        const bool hasPicture = puzzle && puzzle->GetCurrentDayData();
        _photo->SetActive(!hasPicture);
        _puzzle->SetActive(hasPicture);
    }
};

FIELDS(PuzzleContent, _photo, _puzzle)

}  // namespace journal
