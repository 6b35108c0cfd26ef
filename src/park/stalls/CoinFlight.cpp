#include "park/stalls/CoinFlight.h"

#include "engine/data/FieldText.h"
#include "engine/scene/World.h"
#include "ui/windows/UIMainController.h"

namespace park {

void CoinFlight::Send(const engine::Image& coin, core::SoftCurrencyType type,
                      const ui::TweenHelper& flights) {
    constexpr int Coins = 5;
    constexpr float SecondsBetween = 0.08f;
    ui::UIMainController& screen = *ui::UIMainController::Instance();
    ui::IAnchor* counter = screen.anchorController.GetAnchor(engine::NameOf(type));
    for (int i = 0; counter && i < Coins; ++i) {
        const engine::Vec3 from = coin.Object().WorldPosition();
        engine::SceneObject& flying =
            engine::World::Current().Clone(coin.Object(), &screen.Object());
        flying.SetWorldPosition(from);
        flights
            .Play("SendGifts", {.transform = &flying}, from, counter->Position()->WorldPosition())
            .SetDelay(SecondsBetween * static_cast<float>(i))
            .OnComplete(&flying, [&flying] { flying.Destroy(); });
    }
}

}  // namespace park
