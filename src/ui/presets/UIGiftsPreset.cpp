#include <utility>

#include "engine/scene/World.h"
#include "ui/presets/UIPreset.h"

namespace ui {

using engine::Ref;
using engine::SceneObject;

// Gifts at their places.
class UIGiftsPreset : public UIPreset {
    REFLECTED(UIPreset)

    void Set(const PresetData& data) override;
    void Clear() override;
    bool IsReady() const override { return m_IsReady; }

private:
    std::vector<Ref<SceneObject>> gifts;
    bool m_IsReady = false;  // after the first Clear()
};

FIELDS(UIGiftsPreset)

void UIGiftsPreset::Set(const PresetData& data) {
    for (const GiftObjectData& item : dynamic_cast<const GiftsPresetData&>(data).giftItems) {
        if (const engine::Template* original = item.prefabReference.GetSource()) {
            SceneObject& gift = original->Make(root);
            gift.SetName(item.id);
            item.position.CopyRectTranformFromData(gift.Rect());
            gifts.emplace_back(&gift);
        }
    }
}

// Awaits UIAnimatedGiftList: this is a routine, which isn't ready and waits as long as one of them
// is opening.
void UIGiftsPreset::Clear() {
    for (SceneObject* gift : std::exchange(gifts, {})) {
        if (gift) {
            gift->DestroyNow();
        }
    }
    m_IsReady = true;
}

}  // namespace ui
