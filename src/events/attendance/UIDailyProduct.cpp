#include "events/attendance/UIDailyProduct.h"

namespace events {

using engine::Tween;

FIELDS(UIDailyProduct, ahead, secret, parcel, sticker)

void UIDailyProduct::Show(const engine::SceneObject& shown) {
    for (engine::SceneObject* look :
         {&ahead->Object(), secret.Get(), parcel.Get(), sticker.Get()}) {
        look->SetActive(look == &shown);
    }
}

// Of several things only one will come.
void UIDailyProduct::ShowAhead(game::WeightedProductsPack& pack) {
    Show(pack.Products().size() > 1 ? *secret : ahead->Object());
    ahead->ShowPack(pack);
}

void UIDailyProduct::ShowToday(game::Product& product) {
    Clear();
    Origin = &product;
    Show(*parcel);
}

void UIDailyProduct::ShowReceived() {
    Show(*sticker);
}

engine::Routine UIDailyProduct::OpenGift() {
    co_await Tween::Scale(parcel, 1.25f, 0.12f);
    co_await Tween::Scale(parcel, 0.f, 0.12f);
    parcel->SetActive(false);
    parcel->SetScale({1, 1, 1});
}

engine::Routine UIDailyProduct::SendGiftStart() {
    Spawn();
    if (Gift()) {
        co_await Tween::Scale(Gift(), 1.f, 0.3f).From(0.3f).SetEase(engine::Ease::OutBack);
    }
}

}  // namespace events
