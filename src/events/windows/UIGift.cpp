#include "events/windows/UIGift.h"

#include "events/parts/RewardPart.h"

namespace events {

FIELDS(UIGift, gameObject, level, received)

static void ShowObject(engine::SceneObject* object, bool shown) {
    if (object) {
        object->SetActive(shown);
    }
}

void UIGift::Show(const std::vector<UIGift>& gifts, const RewardPart* rewards) {
    for (int i = 0; i < std::ssize(gifts); ++i) {
        const bool isThere = rewards && i < std::ssize(rewards->rewards);
        const bool isReceived = isThere && rewards->IsReceived(i);
        ShowObject(gifts[i].gameObject, isThere && !isReceived);
        ShowObject(gifts[i].received, isReceived);
        if (gifts[i].level && isThere) {
            gifts[i].level->SetText(std::to_string(rewards->rewards[i].level));
        }
    }
}

}  // namespace events
