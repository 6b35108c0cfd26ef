#include <algorithm>
#include <utility>

#include "engine/scene/World.h"
#include "rewards/UIAnimatedGiftList.h"
#include "ui/spare/UIPreset.h"

namespace rewards {

using engine::Ref;
using engine::SceneObject;

// Gifts at their places.
class UIGiftsPreset : public ui::UIPreset {
    REFLECTED(ui::UIPreset)

    void Set(const ui::PresetData& data) override;
    void Clear() override;
    bool IsReady() const override { return m_IsReady; }

private:
    bool IsAnyOpening() const;
    engine::Routine TakeAway();

    std::vector<Ref<SceneObject>> gifts;
    bool m_IsReady = false;  // after the first Clear()
};

FIELDS(UIGiftsPreset)

void UIGiftsPreset::Set(const ui::PresetData& data) {
    for (const ui::GiftObjectData& item :
         dynamic_cast<const ui::GiftsPresetData&>(data).giftItems) {
        if (const engine::Template* original = item.prefabReference.GetSource()) {
            SceneObject& gift = original->Make(root);
            gift.SetName(item.id);
            item.position.CopyRectTranformFromData(gift.Rect());
            gifts.emplace_back(&gift);
        }
    }
}

void UIGiftsPreset::Clear() {
    m_IsReady = false;
    TakeAway().Start();
}

bool UIGiftsPreset::IsAnyOpening() const {
    return std::ranges::any_of(gifts, [](SceneObject* gift) {
        auto* opening = gift ? gift->Get<UIAnimatedGiftList>() : nullptr;
        return opening && opening->IsPlaying();
    });
}

// What a gift holds still has to fly.
engine::Routine UIGiftsPreset::TakeAway() {
    if (IsAnyOpening()) {
        co_await engine::Until([this] { return !IsAnyOpening(); });
    }
    for (SceneObject* gift : std::exchange(gifts, {})) {
        if (gift) {
            gift->DestroyNow();
        }
    }
    m_IsReady = true;
}

}  // namespace rewards
