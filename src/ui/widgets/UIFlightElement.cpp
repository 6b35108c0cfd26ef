#include "ui/widgets/UIFlightElement.h"

#include "core/util/InvokeHelper.h"
#include "core/util/Settings.h"
#include "engine/base/IfAlive.h"
#include "engine/input/HitTest.h"
#include "settings/CurrencySettings.h"
#include "ui/effects/Effect.h"
#include "ui/windows/UIMainController.h"

namespace ui {

using engine::SceneObject;

FIELDS(UIFlightElement, productsFlyHelper, endPointId, canvasGroup, softCurrencyType,
       IsNeedToDestroy)

static void DestroyAfter(SceneObject& object, float seconds) {
    core::InvokeHelper::Invoke(engine::IfAlive(&object, &SceneObject::Destroy), seconds);
}

// The board's own counters lie on a canvas that a camera sees, and what flies doesn't.
static engine::Vec3 SeenAt(const SceneObject& target) {
    return target.Rect() ? engine::PlaceOnScreen(*target.Rect()) : target.WorldPosition();
}

bool UIFlightElement::Send(const SceneObject* endPosition, std::function<void()> onComplete) {
    LeaveWindow();
    return Fly(endPosition, std::move(onComplete));
}

bool UIFlightElement::Send(std::function<void()> onComplete) {
    LeaveWindow();
    auto* manager = UIMainController::Instance();
    IAnchor* anchor = manager ? manager->anchorController.GetAnchor(endPointId) : nullptr;
    const SceneObject* target = anchor ? anchor->Position() : nullptr;
    if (target) {
        SendEffect(*target);
    }
    return Fly(target, std::move(onComplete));
}

void UIFlightElement::LeaveWindow() {
    if (auto* manager = UIMainController::Instance()) {
        Object().SetParent(&manager->Object());
    }
}

bool UIFlightElement::Fly(const SceneObject* target, std::function<void()> onComplete) {
    engine::Tween flight;
    if (target && productsFlyHelper) {
        flight = productsFlyHelper->Play(SEND_GIFTS,
                                         {.transform = &Object(), .canvasGroup = canvasGroup},
                                         Object().WorldPosition(), SeenAt(*target));
    }
    if (!flight.Exists()) {
        Vanish();
        return false;
    }
    flight.OnComplete(this, [this, onComplete = std::move(onComplete)] {
        if (onComplete) {
            onComplete();
        }
        Vanish();
    });
    return true;
}

void UIFlightElement::Vanish() const {
    if (IsNeedToDestroy) {
        DestroyAfter(Object(), 0.1f);
    }
}

void UIFlightElement::SendEffect(const SceneObject& target) const {
    auto* settings = core::Settings::Find<settings::CurrencySettings>();
    const engine::Template* original = settings ? settings->FindEffect(softCurrencyType) : nullptr;
    if (!original || !productsFlyHelper) {
        return;
    }
    SceneObject& effect = original->Make(Object().Parent());
    effect.SetWorldPosition(Object().WorldPosition());
    productsFlyHelper
        ->Play(SEND_GIFTS, {.transform = &effect}, effect.WorldPosition(), SeenAt(target))
        .OnComplete(&effect, [&effect] {
            if (auto* shown = effect.Get<Effect>()) {
                shown->Call<EffectPart>([](EffectPart& part) { part.Stop(0.2f); });
            }
            DestroyAfter(effect, 0.3f);
        });
}

}  // namespace ui
