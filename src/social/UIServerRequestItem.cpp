#include "account/ConnectionUtility.h"
#include "assets/text/TMPLocalize.h"
#include "engine/base/Format.h"
#include "engine/canvas/CanvasGroup.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "social/UIRequestItem.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIMainController.h"

namespace social {

// Another player gives or asks for something.
class UIServerRequestItem : public UIRequestItem {
    REFLECTED(UIRequestItem)
    static constexpr float NOT_INTERACTABLE_ALPHA = 0.5f;

    engine::Ref<engine::SceneObject> waitIcon;
    engine::Ref<engine::CanvasGroup> canvasGroup;
    engine::Ref<engine::SceneObject> giftIcon;  // for what isn't a life; a tap says what it is
    engine::Ref<assets::TMPLocalize> button;

    void OnOriginSet() override;
    void OnLanguageSwitch() override;
    void OnButtonClick() override;
    void ShowRewardTooltip();

private:
    const ServerRequestInfo& Info() const { return dynamic_cast<ServerRequestInfo&>(*Origin()); }
    void SetInteractable(bool interactable);
    void OnResponce(bool success);
};

FIELDS(UIServerRequestItem, waitIcon, canvasGroup, giftIcon, button)
METHODS(UIServerRequestItem, ShowRewardTooltip)

void UIServerRequestItem::OnOriginSet() {
    const bool isRequest = Info().gift.isReq;
    button->SetTextKey(isRequest ? "LivesInbox.ItemSendLabel" : "LivesInbox.ItemAcceptLabel",
                       "Facebook");
    button->UpdateLocalizedText();
    // Somebody with a newer game may ask for what this one doesn't know.
    ui::SetActiveIfThere(giftIcon, Info().Product && !Info().IsLife());
    SetInteractable(true);
    OnLanguageSwitch();
}

void UIServerRequestItem::OnLanguageSwitch() {
    if (!Origin()) {
        return;
    }
    const ServerRequestInfo& info = Info();
    const bool isOneLife = info.IsLife() && info.gift.amount == 1;
    ShowSender(info.gift);
    if (const auto* letter = dynamic_cast<const ServerLetterInfo*>(&info)) {
        OperationTextElement->SetText(letter->Text());  // they ask in their own words
        return;
    }
    OperationTextElement->SetText(
        engine::Format(core::Language::Get(info.gift.isReq ? "LivesInbox.Asks"
                                           : isOneLife     ? "LivesInbox.GivesLife"
                                                           : "LivesInbox.Gives",
                                           "Facebook"),
                       info.Product ? NameOf(*info.Product) : ""));
}

void UIServerRequestItem::OnButtonClick() {
    if (!canvasGroup->touchable) {
        return;  // it is being taken
    }
    const ServerRequestInfo& info = Info();
    if (!info.gift.isReq && !info.Product->CanBeUsed()) {
        info.Product->TellWhyNot();
        return;
    }
    SetInteractable(false);
    info.Accept([self = engine::Ref(this)](bool success) {
        if (self) {
            self->OnResponce(success);
        }
    });
}

void UIServerRequestItem::OnResponce(bool success) {
    if (!success) {
        SetInteractable(true);
        account::ConnectionUtility::TellOffline();
    }
}

void UIServerRequestItem::SetInteractable(bool interactable) {
    canvasGroup->touchable = interactable;
    canvasGroup->alpha = interactable ? 1 : NOT_INTERACTABLE_ALPHA;
    waitIcon->SetActive(!interactable);
}

void UIServerRequestItem::ShowRewardTooltip() {
    if (auto* tooltip = ui::Window<rewards::UIRewardTooltipPopup>()) {
        tooltip->SetData({*Info().Product}, *giftIcon);
        tooltip->OpenWindow();
    }
}

}  // namespace social
