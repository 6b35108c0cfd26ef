#include "events/cards/UIChasingLuckCardElement.h"

#include "engine/motion/Tween.h"

namespace events {

using engine::Tween;

FIELDS(UIChasingLuckCardElement, back, front, _emptyView, gift)

constexpr float HalfATurn = 0.12f;

void UIChasingLuckCardElement::Show(const engine::SceneObject& side) const {
    for (const auto& one : {back, front, _emptyView}) {
        one->SetActive(one == &side);
    }
}

void UIChasingLuckCardElement::Put(float delay) {
    Show(*back);
    gift->Object().SetPosition(placeOfGift);
    Tween::Scale(this, 1, 0.25f).From(0.f).SetDelay(delay).SetEase(engine::Ease::OutBack);
}

engine::Routine UIChasingLuckCardElement::OpenFront(ChasingLuckCardElement card, float delay) {
    co_await Tween::Scale(this, {0, 1, 1}, HalfATurn).SetDelay(delay);
    if (card.IsEmpty()) {
        Show(*_emptyView);
    } else {
        Show(*front);
        gift->Show({*card.product});
    }
    co_await Tween::Scale(this, 1, HalfATurn);
}

}  // namespace events
