#include "events/dice/DiceChangeTicketsPopup.h"

#include "engine/motion/Tween.h"

namespace events {

FIELDS(DiceChangeTicketsPopup, _ticketsText)

void DiceChangeTicketsPopup::OpenWindow() {
    constexpr float ToRead = 1;
    constexpr float Seconds = 1.5f;
    UIRewardPopupNew::OpenWindow();
    auto show = [this](int count) { _ticketsText->SetText(std::to_string(count)); };
    show(tickets);
    engine::Tween::Value(this, tickets, 0, Seconds, show).SetDelay(ToRead);
}

}  // namespace events
