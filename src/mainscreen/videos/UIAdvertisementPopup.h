#pragma once

#include "game/products/BaseProductsPack.h"
#include "rewards/chests/UIAnimatedSendingChest.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// What a video has brought lies in several hampers, and one of them may be opened. All hold the
// same, and it is the player's already.
class UIAdvertisementPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::SceneObject> productsRoot;
    engine::Refs<rewards::UIAnimatedSendingChest> gifts;
    engine::Ref<engine::SceneObject> choose;  // what is said before one is opened
    engine::Ref<engine::SceneObject> opened;  // ... and once it is

    using UIPopupWindow::OpenPopup;
    void OpenPopup(game::BaseProductsPack& pack);
    void OpenWindow() override;

    void OnTap();  // anywhere: the player has seen enough

protected:
    void CreateWindow() override;

private:
    std::vector<engine::Ref<game::Product>> GetProducts() const;
    void OnClickGift(rewards::UIChest& gift);
    void OnOpenGift(rewards::UIChest& gift);
    void OnCloseGift(rewards::UIChest& gift);

    engine::Ref<game::BaseProductsPack> shown;
    std::vector<engine::Vec3> places;  // of the gifts
};

}  // namespace mainscreen
