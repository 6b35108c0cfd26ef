#pragma once

#include <functional>

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "ui/windows/UIPopupWindow.h"

namespace ui {

// A message with a title, a text and up to two buttons. Whoever opens it brings the texts; a button
// without one isn't shown.
class UIServicePopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "ServicePopup";

    engine::Ref<engine::Label> titleTextElement;
    engine::Ref<engine::Label> mainTextElement;  // may be missing
    engine::Ref<engine::Image> picture;          // of what it is about, may be missing
    engine::Ref<engine::Label> buttonAcceptedTextElement;
    engine::Ref<engine::Label> buttonDeniedTextElement;
    engine::Ref<engine::SceneObject> buttonDenied;
    engine::Ref<engine::SceneObject> buttonAccepted;

    using UIPopupWindow::OpenPopup;
    void OpenPopup(core::PopupCallback callback, const std::string& titleText,
                   const std::string& buttonAcceptedText = "",
                   const std::string& buttonDeniedText = "", const std::string& mainText = "",
                   const std::string& pictureName = "");
    void ShowMainText(const std::string& text);
    void ShowAcceptButton(const std::string& text);
    void ShowDeniedButton(const std::string& text);

    void OnAcceptButtonClick() { ClosePopupAccepted(); }
    void OnDeniedButtonClick() { ClosePopupDenied(); }
};

// With a bar that tells how far something is.
class UIServiceDownloadPopup : public UIServicePopup {
    REFLECTED(UIServicePopup)
    static constexpr const char* File = "ServiceDownloadPopup";

    engine::Ref<engine::SceneObject> progress;
    engine::Ref<engine::Slider> progressSlider;
    engine::Ref<engine::Label> progressText;

    // Asked in each step, for a value from 0 to 1, until the popup closes.
    void SetProgress(std::function<float()> getProgress);

    void CloseWindow() override;
    void EachStep() override;

private:
    std::function<float()> GetProgressAction;
};

}  // namespace ui
