/*
 * Shows purchases one at a time from a queue, rewardsList. ShowTransactionResult adds to its end,
 * OpenWindow fills the popup from its front, and CloseWindow sends the views flying and drops the
 * front. Once the popup is closed, SwitchState sees to it that the next one opens.
 */
#include "shop/purchases/UIThanksForPurchasePopup.h"

#include <algorithm>

#include "core/util/InvokeHelper.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "game/products/RewardsList.h"
#include "ui/widgets/UIFlightElement.h"
#include "ui/windows/UIMainController.h"

namespace shop {

FIELDS(UIThanksForPurchasePopup, _rewardsLayourGroup, rewardPrefabNameTemplate, scales)

// Copies: by the time of their turn the pack may be gone.
void UIThanksForPurchasePopup::ShowTransactionResult(game::ProductsPack& pack) {
    std::vector<game::Product> products;
    for (const game::Product& product : pack.Products()) {
        products.emplace_back(product.Count(), product.Source());
    }
    rewardsList.push_back(std::move(products));
    // Only the first in the list opens the window; later ones wait until SwitchState finds them.
    if (rewardsList.size() == 1) {
        OpenWindow();
    }
}

void UIThanksForPurchasePopup::OpenWindow() {
    // Opening again would build the views of the purchase on show a second time.
    if (IsWindowVisible()) {
        return;
    }
    UIPopupWindow::OpenWindow();
    if (rewardsList.empty()) {
        return;  // opened by its name alone
    }
    Fill(rewardsList.front());
    // Without a single view there is nothing to show. CloseWindow comes first, as it takes this
    // purchase off the list while the window still counts as visible.
    if (_rewardsLayourGroup->Count() == 0) {
        CloseWindow();
        HideWindowImmediately();
    }
}

void UIThanksForPurchasePopup::Fill(std::vector<game::Product>& products) {
    _rewardsLayourGroup->ClearAndDestroyChilds();
    for (game::Product& product : products) {
        const std::string view =
            engine::Format(rewardPrefabNameTemplate, product.Source()->ProductName());
        if (auto* made = game::RewardsList::InstantiatePrefab(product, view,
                                                              _rewardsLayourGroup->Object())) {
            made->Object().SetActive(true);
            _rewardsLayourGroup->AddChild(*made->Object().Rect());
        }
    }
    _rewardsLayourGroup->CalculateLayout();
    Scale();
}

void UIThanksForPurchasePopup::Scale() {
    const int things = static_cast<int>(_rewardsLayourGroup->Count());
    if (!scales.empty() && things > 0) {
        // The last scale serves for all larger numbers. With scales 1, 0.8 and 0.6, two things get
        // 0.8, and five get min(5, 3) - 1 = 2, so 0.6.
        const float scale = scales[std::min(things, static_cast<int>(scales.size())) - 1];
        _rewardsLayourGroup->Object().SetScale({scale, scale, 1});
    }
}

void UIThanksForPurchasePopup::CloseWindow() {
    // Closing a window that isn't visible must not drop a purchase that nobody has seen.
    if (IsWindowVisible()) {
        for (const auto& view : _rewardsLayourGroup->rectChildren) {
            if (auto* flight = view->Object().Get<ui::UIFlightElement>()) {
                flight->Send(nullptr);
            }
        }
        // Comes after the flights have started, since the loop reaches the views through this
        // list.
        _rewardsLayourGroup->Clear();
        if (!rewardsList.empty()) {
            rewardsList.pop_front();
        }
    }
    UIPopupWindow::CloseWindow();
}

// The next purchase has its turn when this one has left the screen.
void UIThanksForPurchasePopup::SwitchState(ui::WindowState state) {
    // Asked before the base class changes the state. Only the step into Closed counts, so a
    // repeated Closed doesn't call for the next purchase again.
    bool closes = state == ui::WindowState::Closed && !IsWindowCompletelyClosed();
    UIPopupWindow::SwitchState(state);
    if (closes && !rewardsList.empty()) {
        core::InvokeHelper::Invoke(engine::IfAlive(this, &UIThanksForPurchasePopup::OpenNext), 0);
    }
}

void UIThanksForPurchasePopup::OpenNext() {
    // A popup that already waits in the queue isn't put there twice.
    if (!ui::UIMainController::Instance()->IsInQueue(*this)) {
        OpenWindowInQueue();
    }
}

}  // namespace shop
