#pragma once

#include "engine/canvas/Label.h"
#include "ui/windows/UIPopupWindow.h"

namespace match3 {

// There are no more levels, or no more tasks, for now.
class UIMaxMatch3LevelPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "MaxMatch3LevelPopup";

    enum class BlockProgressType { Level, Quest };

    engine::Ref<engine::Label> mainLabel;

    static void Show(BlockProgressType reason);

    using UIPopupWindow::OpenPopup;
    void OpenPopup(BlockProgressType reason, core::PopupCallback callback);
    void OpenWindow() override;
    void OpenWindow(const std::string& textKey);  // another text
    void OpenInfinityLevelsPopup();

private:
    BlockProgressType blockType = BlockProgressType::Level;
};

}  // namespace match3
