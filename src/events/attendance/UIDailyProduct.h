#pragma once

#include "events/windows/UIGiftPictures.h"
#include "game/products/WeightedProductsPack.h"
#include "rewards/UIAnimatedProduct.h"

namespace events {

// A day of Attendance on its card: what it will bring, today's parcel, or a sticker for who was
// there.
class UIDailyProduct : public rewards::UIAnimatedProduct {
    REFLECTED(rewards::UIAnimatedProduct)

    engine::Ref<UIGiftPictures> ahead;
    engine::Ref<engine::SceneObject> secret;  // in its place, where it isn't drawn before its day
    engine::Ref<engine::SceneObject> parcel;
    engine::Ref<engine::SceneObject> sticker;

    void ShowAhead(game::WeightedProductsPack& pack);
    void ShowToday(game::Product& product);
    void ShowReceived();

    // The parcel goes, and what was in it comes out and stays there.
    engine::Routine OpenGift() override;
    engine::Routine SendGiftStart() override;

private:
    void Show(const engine::SceneObject& shown);
};

}  // namespace events
