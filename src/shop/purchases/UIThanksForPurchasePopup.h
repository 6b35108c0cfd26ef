#pragma once

#include <deque>
#include <vector>

#include "game/products/ProductsPack.h"
#include "ui/toolkit/UIControlledLayout.h"
#include "ui/windows/UIPopupWindow.h"

namespace shop {

// Shows what was bought, one purchase after the other. The player has it already: what flies to the
// counters is only to be seen.
class UIThanksForPurchasePopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "ThanksForPurchasePopup";

    engine::Ref<ui::UIControlledLayout> _rewardsLayourGroup;
    std::string rewardPrefabNameTemplate = "{0}";  // the view of a product, by its name
    std::vector<float> scales;                     // by how many things were bought

    void ShowTransactionResult(game::ProductsPack& pack);

    void OpenWindow() override;
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;
    void SwitchState(ui::WindowState state) override;

private:
    void Fill(std::vector<game::Product>& products);
    void Scale();
    void OpenNext();

    std::deque<std::vector<game::Product>> rewardsList;  // the first one is shown
};

}  // namespace shop
