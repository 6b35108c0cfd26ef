#include "engine/motion/Tween.h"
#include "events/kinds/ItemShopEventItem.h"
#include "events/windows/UICollectEventWindow.h"

namespace events {

using engine::Ease;
using engine::Tween;
using engine::Vec3;

// The window of a collection. What was found last flies onto its place and waves.
class UIItemShopPopup : public UICollectEventWindow {
    REFLECTED(UICollectEventWindow)

    engine::Refs<engine::SceneObject> toys;  // in the order of their numbers; not there until found
    float delay = 0.6f;
    float duration = 0.7f;  // of the flight
    float height = 600;     // from so far below

    void OpenWindow() override {
        const int seen = m_CollectItem ? m_CollectItem->LastProgress() : 0;
        UICollectEventWindow::OpenWindow();
        if (auto* collection = dynamic_cast<ItemShopEventPart*>(m_RewardPart.Get())) {
            ShowToys(*collection, seen);
            ShowSets(*collection);
            Item()->OnUpdateEvent();  // its icon needn't call any more
        }
    }

private:
    void ShowToys(const ItemShopEventPart& collection, int seen) {
        for (int toy = 0; toy < std::ssize(toys); ++toy) {
            toys[toy]->SetActive(collection.IsReceivedToy(toy));
        }
        const std::vector<int>& found = collection.ReceivedToys();
        for (int i = seen; i < std::ssize(found); ++i) {
            Arrive(*toys.at(found[i]));
        }
    }
    void Arrive(engine::SceneObject& toy) const {
        const Vec3 place = toy.Position();
        Tween::Move(toy, place, duration)
            .From(place - Vec3{0, height})
            .SetDelay(delay)
            .SetEase(Ease::OutBack);
        Tween::Turn(toy, {0, 0, 16}, 0.18f)
            .SetDelay(delay + duration)
            .SetLoops(6, engine::Loop::BackAndForth)
            .SetEase(Ease::InOutSine);
    }
    void ShowSets(const ItemShopEventPart& collection) const {
        for (int gift = 0; gift < std::ssize(collection.rewards); ++gift) {
            goals.at(gift).level->SetText(
                engine::Format("{0}/{1}", collection.CountOfSet(gift), collection.SizeOfSet(gift)));
        }
    }
};

FIELDS(UIItemShopPopup, toys, delay, duration, height)

}  // namespace events
