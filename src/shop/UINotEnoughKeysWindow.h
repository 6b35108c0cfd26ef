#pragma once

#include "core/types/SoftCurrencyType.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "ui/windows/UIPopupWindow.h"

namespace shop {

// The player can't pay a quest, and is led to the level that brings what is missing.
class UINotEnoughKeysWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "NotEnoughKeys";

    core::SoftCurrencyType currencyType = core::SoftCurrencyType::Stars;  // before it is opened
    int missing = 0;                                                      // how many
    engine::Ref<engine::Label> title;
    engine::Ref<engine::Label> description;
    engine::Ref<engine::Image> icon;
    engine::Ref<engine::Label> count;

    void OpenWindow() override;
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;
    void ButtonContinueAction();

    // Some currencies have levels of their own, all others come with those of the main line.
    static void StartLevelThatBrings(core::SoftCurrencyType currency);
};

}  // namespace shop
