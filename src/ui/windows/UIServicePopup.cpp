/*
 * Fills a popup with the given texts and, in the download popup, keeps a bar up to date. OpenPopup
 * opens the window first and then sets its content; picture and buttons are hidden when their
 * value is empty. The bar has its own path: SetProgress stores a function that EachStep asks until
 * CloseWindow drops it.
 */
#include "ui/windows/UIServicePopup.h"

namespace ui {

FIELDS(UIServicePopup, titleTextElement, mainTextElement, picture, buttonAcceptedTextElement,
       buttonDeniedTextElement, buttonDenied, buttonAccepted)
METHODS(UIServicePopup, OnAcceptButtonClick, OnDeniedButtonClick)
FIELDS(UIServiceDownloadPopup, progress, progressSlider, progressText)

void UIServicePopup::OpenPopup(core::PopupCallback callback, const std::string& titleText,
                               const std::string& buttonAcceptedText,
                               const std::string& buttonDeniedText, const std::string& mainText,
                               const std::string& pictureName) {
    OpenPopup(std::move(callback));
    titleTextElement->SetText(titleText);
    if (mainTextElement) {
        mainTextElement->Object().SetActive(false);  // it still has the text of the last time
    }
    ShowMainText(mainText);
    if (picture) {
        picture->picture = pictureName;
        picture->Object().SetActive(!pictureName.empty());
    }
    ShowAcceptButton(buttonAcceptedText);
    ShowDeniedButton(buttonDeniedText);
}

void UIServicePopup::ShowMainText(const std::string& text) {
    if (mainTextElement && !text.empty()) {
        mainTextElement->SetText(text);
        mainTextElement->Object().SetActive(true);
    }
}

void UIServicePopup::ShowAcceptButton(const std::string& text) {
    // The loading popup passes an empty text here and so shows only Cancel.
    buttonAccepted->SetActive(!text.empty());
    buttonAcceptedTextElement->SetText(text);
}

void UIServicePopup::ShowDeniedButton(const std::string& text) {
    buttonDenied->SetActive(!text.empty());
    buttonDeniedTextElement->SetText(text);
}

// --- with a bar

void UIServiceDownloadPopup::SetProgress(std::function<float()> getProgress) {
    progress->SetActive(true);
    GetProgressAction = std::move(getProgress);
}

void UIServiceDownloadPopup::CloseWindow() {
    // StepAside also closes through this override, so an answered popup stops asking too, even if
    // it is still on its way out.
    GetProgressAction = nullptr;
    UIServicePopup::CloseWindow();
}

void UIServiceDownloadPopup::EachStep() {
    if (GetProgressAction) {
        const float value = GetProgressAction();
        // Cut off, not rounded: 0.427 shows as 42.
        progressText->SetText(std::to_string(static_cast<int>(value * 100)));
        progressSlider->SetValue(value);
    }
}

}  // namespace ui
