#include "levelscreen/windows/UIMaxMatch3LevelPopup.h"

#include "core/localization/Language.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

FIELDS(UIMaxMatch3LevelPopup, mainLabel, goOn)
METHODS(UIMaxMatch3LevelPopup, OpenInfinityLevelsPopup)

void UIMaxMatch3LevelPopup::Show(BlockProgressType reason) {
    if (auto* popup = ui::Window<UIMaxMatch3LevelPopup>()) {
        popup->OpenPopup(reason, nullptr);
    }
}

void UIMaxMatch3LevelPopup::OpenPopup(BlockProgressType reason, core::PopupCallback callback) {
    blockType = reason;
    OpenPopup(std::move(callback));
}

void UIMaxMatch3LevelPopup::OpenWindow() {
    OpenWindow(blockType == BlockProgressType::Level ? "MaxMatch3LevelPopup.Text"
                                                     : "MaxMatch3QuestPopup.Text");
}

void UIMaxMatch3LevelPopup::OpenWindow(const std::string& textKey) {
    mainLabel->SetText(core::Language::Get(textKey, "Common"));
    ui::SetActiveIfThere(goOn, blockType == BlockProgressType::Level && !OnGoOn.Empty());
    UIPopupWindow::OpenWindow();
}

void UIMaxMatch3LevelPopup::OpenInfinityLevelsPopup() {
    TryCloseWindowByEscapeButton();
    OnGoOn();
}

}  // namespace levelscreen
