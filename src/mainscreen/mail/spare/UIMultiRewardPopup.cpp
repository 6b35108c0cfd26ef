#include "mainscreen/mail/spare/UIMultiRewardPopup.h"

#include <utility>

#include "engine/base/Log.h"
#include "engine/scene/World.h"

namespace mainscreen {

using engine::SceneObject;

FIELDS(UIRewardItem, textElement)
FIELDS(UIMultiRewardPopup, layourGroup, templates, plus)

void UIRewardItem::SetReward(const story::MailRewardBase& reward) {
    const std::string text = reward.GetUIText();
    textElement->Object().SetActive(!text.empty());
    textElement->SetText(text);
}

void UIMultiRewardPopup::SetMail(story::Mail& mail) {
    UIBaseMailPopup::SetMail(mail);
    for (SceneObject* old : std::exchange(shown, {})) {
        old->Destroy();
    }
    for (const auto& reward : mail.Rewards) {
        Add(*reward);
    }
}

void UIMultiRewardPopup::Add(const story::MailRewardBase& reward) {
    auto copy = [this](SceneObject& original) -> SceneObject& {
        SceneObject& made = engine::World::Current().Clone(original, layourGroup);
        made.SetActive(true);
        shown.push_back(&made);
        return made;
    };
    const std::string name = reward.GetUIPrefabName();
    for (UIRewardItem* item : templates) {
        if (item->Object().Name() == name) {
            if (!shown.Every().empty()) {
                copy(*plus);
            }
            return copy(item->Object()).Need<UIRewardItem>().SetReward(reward);
        }
    }
    engine::Log::Error("Nothing in {0} shows {1}", Object().Name(), name);
}

}  // namespace mainscreen
