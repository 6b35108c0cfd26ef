#include "ui/windows/UIHintPopup.h"

namespace ui {

FIELDS(UIHintPopup, mainTextElement)

void UIHintPopup::Say(const std::string& text) {
    constexpr float SecondsShown = 2;
    if (auto* hint = Window<UIHintPopup>()) {
        hint->OpenPopup({}, text, SecondsShown);
    }
}

void UIHintPopup::OpenPopup(core::PopupCallback callback, const std::string& text, float seconds) {
    OpenPopup(std::move(callback));
    mainTextElement->SetText(text);
    closing.Stop();
    closing = WaitAndClose(seconds).Start();
}

engine::Routine UIHintPopup::WaitAndClose(float seconds) {
    co_await engine::Seconds(seconds);
    CloseWindow();
}

}  // namespace ui
