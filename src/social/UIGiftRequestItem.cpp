#include "rewards/ProductViews.h"
#include "social/UIRequestItem.h"

namespace social {

// A present that the game has put there.
class UIGiftRequestItem : public UIRequestItem {
    REFLECTED(UIRequestItem)

    float Isize = 2.5f;  // the present is shown so much smaller than in a popup
    engine::Ref<engine::SceneObject> giftIcon;

    void OnOriginSet() override;
    void OnLanguageSwitch() override;
    void OnButtonClick() override;
};

FIELDS(UIGiftRequestItem, Isize, giftIcon)

void UIGiftRequestItem::OnOriginSet() {
    if (game::UIBaseProduct* view = rewards::ProductViews::Make(*Origin()->Product, *giftIcon)) {
        view->text->Object().SetActive(false);
        view->Object().SetScale({1 / Isize, 1 / Isize, 1});
    }
    OnLanguageSwitch();
}

void UIGiftRequestItem::OnLanguageSwitch() {
    if (Origin()) {
        NameTextElement->SetText(NameOf(*Origin()->Product));
    }
}

// Lives may not have room. Then the player is told so.
void UIGiftRequestItem::OnButtonClick() {
    if (!Origin()->Product->CanBeUsed()) {
        Origin()->Product->TellWhyNot();
        return;
    }
    dynamic_cast<PackRequestInfo&>(*Origin()).Take();
}

}  // namespace social
