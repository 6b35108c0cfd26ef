#pragma once

#include "engine/canvas/Label.h"
#include "ui/windows/UIPopupWindow.h"

namespace levelscreen {

// There are no more levels, or no more tasks, for now.
class UIMaxMatch3LevelPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "MaxMatch3LevelPopup";

    enum class BlockProgressType { Level, Quest };

    // Somebody has levels without end for whoever has won all others, and shows them.
    static inline engine::Event<> OnGoOn;

    engine::Ref<engine::Label> mainLabel;
    engine::Ref<engine::SceneObject> goOn;  // the way there, when there is one

    static void Show(BlockProgressType reason);

    using UIPopupWindow::OpenPopup;
    void OpenPopup(BlockProgressType reason, core::PopupCallback callback);
    void OpenWindow() override;
    void OpenWindow(const std::string& textKey);  // another text
    void OpenInfinityLevelsPopup();               // which is called InfinityLevels

private:
    BlockProgressType blockType = BlockProgressType::Level;
};

}  // namespace levelscreen
