#include "mainscreen/videos/UIAdvertisementPopup.h"

#include "engine/canvas/CanvasGroup.h"

namespace mainscreen {

using engine::Tween;
using rewards::UIAnimatedSendingChest;
using rewards::UIChest;

FIELDS(UIAdvertisementPopup, productsRoot, gifts, choose, opened)
METHODS(UIAdvertisementPopup, OnTap)

// --- opening

void UIAdvertisementPopup::CreateWindow() {
    UIPopupWindow::CreateWindow();
    for (UIAnimatedSendingChest* gift : gifts) {
        places.push_back(gift->Object().Position());
        gift->m_ProductsRoot = productsRoot;
        gift->OnClick.Add(this, &UIAdvertisementPopup::OnClickGift);
        gift->OnOpen.Add(this, &UIAdvertisementPopup::OnOpenGift);
        gift->OnClose.Add(this, &UIAdvertisementPopup::OnCloseGift);
    }
}

void UIAdvertisementPopup::OpenPopup(game::BaseProductsPack& pack) {
    shown = &pack;
    OpenPopup();
}

void UIAdvertisementPopup::OpenWindow() {
    for (std::size_t i = 0; i < gifts.size(); ++i) {
        gifts[i]->Init(GetProducts());
        gifts[i]->SetInteractable(true);
        gifts[i]->Object().SetPosition(places[i]);
        gifts[i]->Object().SetScale({1, 1, 1});
        gifts[i]->Object().Need<engine::CanvasGroup>().alpha = 1;
    }
    choose->SetActive(true);
    opened->SetActive(false);
    UIPopupWindow::OpenWindow();
}

std::vector<engine::Ref<game::Product>> UIAdvertisementPopup::GetProducts() const {
    std::vector<engine::Ref<game::Product>> products;
    for (game::BaseProduct* base :
         shown ? shown->GetBaseProducts() : std::vector<game::BaseProduct*>()) {
        if (auto* product = dynamic_cast<game::Product*>(base)) {
            products.emplace_back(product);
        }
    }
    return products;
}

// --- one of them is opened

// It comes into the middle, and the others go.
void UIAdvertisementPopup::OnClickGift(UIChest& chosen) {
    constexpr float Seconds = 0.4f;
    constexpr float Large = 1.25f;
    chosen.Open();
    choose->SetActive(false);
    for (UIAnimatedSendingChest* gift : gifts) {
        gift->SetInteractable(false);
        if (gift != &chosen) {
            Tween::Fade(gift->Object().Get<engine::CanvasGroup>(), 0, Seconds);
        }
    }
    Tween::MoveX(chosen, 0, Seconds).SetEase(engine::Ease::InOutQuad);
    Tween::Scale(chosen, Large, Seconds).SetEase(engine::Ease::InOutQuad);
}

void UIAdvertisementPopup::OnOpenGift(UIChest& gift) {
    opened->SetActive(true);
    dynamic_cast<UIAnimatedSendingChest&>(gift).SendRewards();
}

void UIAdvertisementPopup::OnTap() {
    for (UIAnimatedSendingChest* gift : gifts) {
        gift->isForceCompleteSend = !gift->UIProducts().empty();
    }
}

void UIAdvertisementPopup::OnCloseGift(UIChest&) {
    ClosePopupAccepted();
}

}  // namespace mainscreen
