#include "park/stalls/CoinFlight.h"

#include <algorithm>

#include "engine/data/FieldText.h"
#include "engine/scene/World.h"
#include "ui/windows/UIMainController.h"

namespace park {

static constexpr int Most = 5;

static engine::SceneObject* FindCounter(core::SoftCurrencyType type) {
    ui::IAnchor* counter =
        ui::UIMainController::Instance()->anchorController.GetAnchor(engine::NameOf(type));
    return counter ? counter->Position() : nullptr;
}

static float Fly(const engine::Image& coin, int number, engine::Vec3 from, engine::Vec3 to,
                 const ui::TweenHelper& flights) {
    constexpr float SecondsBetween = 0.08f;
    engine::SceneObject& flying =
        engine::World::Current().Clone(coin.Object(), &ui::UIMainController::Instance()->Object());
    flying.SetWorldPosition(from);
    engine::Tween flight = flights.Play("SendGifts", {.transform = &flying}, from, to);
    flight.SetDelay(SecondsBetween * static_cast<float>(number)).OnComplete(&flying, [&flying] {
        flying.Destroy();
    });
    return flight.Duration();
}

void CoinFlight::Send(const engine::Image& coin, core::SoftCurrencyType type,
                      const ui::TweenHelper& flights) {
    engine::SceneObject* counter = FindCounter(type);
    for (int i = 0; counter && i < Most; ++i) {
        Fly(coin, i, coin.Object().WorldPosition(), counter->WorldPosition(), flights);
    }
}

float CoinFlight::Fetch(const engine::Image& coin, const settings::Price& price,
                        const ui::TweenHelper& flights) {
    engine::SceneObject* counter = FindCounter(price.currencyType);
    float seconds = 0;
    for (int i = 0; counter && i < std::min(price.value, Most); ++i) {
        seconds = Fly(coin, i, counter->WorldPosition(), coin.Object().WorldPosition(), flights);
    }
    return seconds;
}

}  // namespace park
