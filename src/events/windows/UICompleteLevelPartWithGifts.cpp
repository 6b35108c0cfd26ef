#include "engine/motion/Tween.h"
#include "engine/scene/World.h"
#include "events/kinds/CollectEventItem.h"
#include "events/parts/RewardPart.h"
#include "events/windows/UITasksForLevelPartWithGifts.h"

namespace events {

using engine::Tween;

// Beside what a won level has brought. A chest that was reached flies into the middle, and what
// lies in it is the player's. The last one opens in the park, where the event's window says
// goodbye, and so does any whose player was gone too soon.
class UICompleteLevelPartWithGifts : public UITasksForLevelPartWithGifts {
    REFLECTED(UITasksForLevelPartWithGifts)

    engine::Ref<engine::SceneObject> flying;   // what flies is below it
    engine::Ref<engine::SceneObject> curtain;  // before all else, so that nobody leaves meanwhile
    float delay = 1.1f;                        // until the way to the chest has grown
    float duration = 0.5f;                     // of its flight
    float size = 3.5f;                         // to which it grows

    void OpenWindow() override {
        UITasksForLevelPartWithGifts::OpenWindow();
        const int due = IsWindowVisible() ? m_RewardPart->FindDue(m_CollectItem->Progress()) : -1;
        if (due >= 0 && due + 1 < std::ssize(m_RewardPart->rewards)) {
            BringChest(due);
        }
    }

    void CloseWindow() override {
        flight.Kill();
        Land();
        UITasksForLevelPartWithGifts::CloseWindow();
    }

    void Hurry() { flight.Complete(); }  // the player has seen it before

private:
    void BringChest(int due) {
        Hold(true);
        goals[due].gameObject->SetActive(false);
        chest = &engine::World::Current().Clone(*goals[due].gameObject, flying);
        chest->SetWorldPosition(goals[due].gameObject->WorldPosition());
        chest->SetActive(true);
        Tween::Scale(chest, size, duration).SetDelay(delay).SetEase(engine::Ease::InOutQuad);
        flight = Tween::MoveInWorld(chest, ParentWindow->Object().WorldPosition(), duration);
        flight.SetDelay(delay).SetEase(engine::Ease::InOutQuad).OnComplete(this, [this, due] {
            Land();
            m_RewardPart->ShowReward(due, nullptr, Queue::No, m_CollectItem->rewardPopupName);
        });
    }
    void Land() {
        Hold(false);
        if (chest) {
            chest->Destroy();
        }
    }
    void Hold(bool player) {
        curtain->SetActive(player);
        ParentWindow->PreventWindowEscape(player);
    }

    Tween flight;
    engine::Ref<engine::SceneObject> chest;
};

FIELDS(UICompleteLevelPartWithGifts, flying, curtain, delay, duration, size)
METHODS(UICompleteLevelPartWithGifts, Hurry)

}  // namespace events
