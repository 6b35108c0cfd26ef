#include "mainscreen/mail/spare/UIBaseMailPopup.h"

#include <utility>

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "game/TextUtils.h"
#include "ui/toolkit/IfThere.h"

namespace mainscreen {

using core::Language;

FIELDS(UIBaseMailPopup, mailImage, titleTextElement, textElements, buttonTextElement, goCost,
       costTextElement)

void UIBaseMailPopup::OpenMailPopup(story::Mail& mail, core::PopupCallback callback) {
    SetMail(mail);
    OpenPopup(std::move(callback));
}

void UIBaseMailPopup::SetMail(story::Mail& mail) {
    _mail = &mail;
    if (mailImage) {
        mailImage->picture = mail.UISpriteName;
    }
    ui::SetTextIfThere(titleTextElement, Language::Get(mail.TitleTextKey, "Mails"));
    int number = 0;
    for (engine::Label* text : textElements) {
        const std::string key = engine::Format("{0}.{1}", mail.MailTextKey, number++);
        text->SetText(Language::Has(key, "Mails") ? game::TextUtils::ReplaceDialogueTextByUserInput(
                                                        Language::Get(key, "Mails"))
                                                  : "");
    }
    ui::SetTextIfThere(buttonTextElement, Language::Get(mail.ButtonTextKey, "Mails"));
    if (goCost) {
        ShowCost(mail);
    }
}

void UIBaseMailPopup::ShowCost(const story::Mail& mail) const {
    const story::CoinsMailReward* coins = nullptr;
    for (const auto& reward : mail.Rewards) {
        coins = coins ? coins : dynamic_cast<const story::CoinsMailReward*>(reward.get());
    }
    goCost->SetActive(coins != nullptr);
    if (costTextElement) {
        costTextElement->Object().SetActive(coins != nullptr);
        costTextElement->SetText(coins ? coins->GetUIText() : "");
    }
}

void UIBaseMailPopup::CloseWindow() {
    if (std::exchange(_mail, nullptr)) {
        return ClosePopupAccepted();  // which comes here again
    }
    UIPopupWindow::CloseWindow();
}

}  // namespace mainscreen
