#include "rewards/UIAnimatedProduct.h"

#include "core/util/InstantiateExtension.h"
#include "rewards/SceneObjectExtensions.h"
#include "ui/windows/UIMainController.h"

namespace rewards {

using engine::Ref;
using engine::Routine;
using engine::Sequence;
using engine::Tween;

FIELDS(UIAnimatedProduct, animController, showPosition, spawnPosition)
METHODS(UIAnimatedProduct, OnGiftClick)

void UIAnimatedProduct::OnGiftClick() {
    if (!m_IsPlaying) {
        PlayAnimation().Start();
    }
}

Routine UIAnimatedProduct::PlayAnimation() {
    m_IsPlaying = true;
    co_await OpenGift();
    co_await SendGiftStart();
    SendGiftEnd().Start();
    if (callback) {
        callback(*this);
    }
    co_await sequence;
    m_IsPlaying = false;
}

Routine UIAnimatedProduct::OpenGift() {
    if (animController) {
        co_await engine::Seconds(2 * animController->Enter(OPEN_GIFT_ANIMATION));
    }
}

void UIAnimatedProduct::CloseGift() {
    if (animController) {
        animController->Enter(CLOSE_GIFT_ANIMATION);
    }
}

void UIAnimatedProduct::Spawn() {
    game::UIBaseProduct* original = gift || !Origin ? nullptr : Origin->Source()->GetUI();
    if (original) {
        gift = &core::InstantiateExtension::InstantiateClone(
            *original, *spawnPosition, core::Sibling::SetAsLastSibling, core::CopyIs::On);
        gift->SetOrigin(Origin);
        gift->Object().SetScale({1, 1, 1});
        gift->Object().SetAngles({1, 1, 1});
    }
}

Routine UIAnimatedProduct::SendGiftStart() {
    Spawn();
    if (!gift) {
        co_return;
    }
    gift->Object().SetScale({0.5f, 0.5f, 1});
    sequence = Sequence();
    sequence.Append(Tween::MoveInWorld(gift, showPosition->WorldPosition(), START_TWEEN_DURATION));
    sequence.Join(Tween::Scale(gift, engine::Vec3(1, 1, 1), START_TWEEN_DURATION));
    co_await sequence;
}

Routine UIAnimatedProduct::SendGiftEnd() {
    engine::SceneObject* counter =
        Origin ? SceneObjectExtensions::GetItemOnGameUIByProductSource(Origin->Source()) : nullptr;
    if (gift && counter) {
        gift->Object().SetParent(&ui::UIMainController::Instance()->Object());
        sequence = Sequence();
        sequence.Append(SceneObjectExtensions::FlyToPoint(gift->Object(), *showPosition, *counter,
                                                          FLY_TO_POINT_DURATION,
                                                          engine::PathKind::CatmullRom)
                            .SetDelay(FLY_TO_POINT_DELAY));
        co_await sequence;
    }
    Clear();
}

void UIAnimatedProduct::Clear() {
    if (gift) {
        gift->Object().Destroy();
        gift = nullptr;
    }
}

}  // namespace rewards
