#include "core/localization/Language.h"
#include "core/util/DateTimeUtils.h"
#include "engine/base/Format.h"
#include "engine/canvas/Label.h"
#include "game/Lives.h"
#include "ui/windows/UIPopupWindow.h"
#include "ui/windows/UIUpdater.h"

namespace shop {

// The player has all lives, or needs none for a while.
class UILivesPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    static constexpr const char* LIVES_FULL = "Hearts.TextFull";
    static constexpr const char* LIVES_INFINITY = "Hearts.TextInfinity";

    engine::Ref<engine::Label> mainText;
    engine::Ref<engine::SceneObject> infinityIcon;
    engine::Ref<engine::SceneObject> plusIcon;
    engine::Ref<ui::UIUpdater> timerUpdater;

    void OpenWindow() override {
        UIPopupWindow::OpenWindow();
        if (game::Lives* lives = game::Lives::Instance()) {
            lives->OnIsInfiniteLivesChange.Remove(this, &UILivesPopup::OnInfinityLivesChanged);
            lives->OnIsInfiniteLivesChange.Add(this, &UILivesPopup::OnInfinityLivesChanged);
            OnInfinityLivesChanged(lives->IsInfiniteLives());
        }
    }

    using UIPopupWindow::CloseWindow;
    void CloseWindow() override {
        if (game::Lives* lives = game::Lives::Instance()) {
            lives->OnIsInfiniteLivesChange.Remove(this, &UILivesPopup::OnInfinityLivesChanged);
        }
        UIPopupWindow::CloseWindow();
    }

private:
    void OnInfinityLivesChanged(bool infinite) {
        infinityIcon->SetActive(infinite);
        plusIcon->SetActive(!infinite);
        timerUpdater->StopUpdater();
        if (!infinite) {
            return mainText->SetText(core::Language::Get(LIVES_FULL));
        }
        timerUpdater->StartUpdater(
            [this] {
                mainText->SetText(
                    engine::Format(core::Language::Get(LIVES_INFINITY),
                                   core::DateTimeUtils::GetClockText(
                                       game::Lives::Instance()->GetInfinityLivesTimeLeft())));
            },
            1);
    }
};

FIELDS(UILivesPopup, mainText, infinityIcon, plusIcon, timerUpdater)

}  // namespace shop
