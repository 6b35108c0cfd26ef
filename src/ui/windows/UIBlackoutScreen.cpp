#include "ui/windows/UIBlackoutScreen.h"

#include "audio/AudioManager.h"
#include "core/localization/Language.h"
#include "core/util/Constants.h"

namespace ui {

using engine::RectTransform;
using engine::Tween;
using engine::Vec2;

FIELDS(UIBlackoutScreen, textElement, bottomBlind, topBlind, animDuration)
METHODS(UIBlackoutScreen, Show, Hide)

void UIBlackoutScreen::Show(const std::string& textKey) {
    Object().SetActive(true);
    textElement->Object().SetActive(false);
    textElement->SetText(
        textKey.empty()
            ? ""
            : core::Language::Get(textKey, core::Constants::LOCALIZATION_SHEET_DIALOGUES));
    if (isDark) {
        return ShowText();  // the next words of the same night
    }
    topBlind->Rect()->SetAnchors({0, 1}, {1, 1});
    bottomBlind->Rect()->SetAnchors({0, 0}, {1, 0});
    MoveBlinds(0.45f, 0.55f, &UIBlackoutScreen::ShowText);
}

void UIBlackoutScreen::Hide() {
    isDark = false;
    textElement->Object().SetActive(false);
    MoveBlinds(1, 0, &UIBlackoutScreen::SwitchOff);
}

// The last call counts: one that is still under way must not switch off what was shown again.
void UIBlackoutScreen::MoveBlinds(float topEnd, float bottomEnd, void (UIBlackoutScreen::*done)()) {
    _topTweener.Kill();
    bottomTweener.Kill();
    RectTransform* top = topBlind->Rect();
    RectTransform* bottom = bottomBlind->Rect();
    _topTweener = Tween::Change(
        top, [top] { return top->AnchorMin().y; },
        [top](float end) { top->SetAnchors({0, end}, {1, 1}); }, topEnd, animDuration);
    bottomTweener = Tween::Change(
        bottom, [bottom] { return bottom->AnchorMax().y; },
        [bottom](float end) { bottom->SetAnchors({0, 0}, {1, end}); }, bottomEnd, animDuration);
    bottomTweener.OnComplete(this, done);
}

void UIBlackoutScreen::Hush(bool isDark) {
    constexpr float Seconds = 1;
    if (audio::AudioManager* audio = audio::AudioManager::Instance()) {
        audio->gameMusic->FadeTo(isDark ? 0.3f : 1, Seconds);
        isDark ? audio->ambientPlayers->StopAmbient() : audio->ambientPlayers->PlayAmbient();
    }
}

void UIBlackoutScreen::ShowText() {
    isDark = true;
    textElement->Object().SetActive(!textElement->text.empty());
}

}  // namespace ui
