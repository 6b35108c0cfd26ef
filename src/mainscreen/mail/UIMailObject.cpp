#include "mainscreen/mail/UIMailObject.h"

#include <utility>

#include "core/localization/Language.h"
#include "core/util/InstantiateExtension.h"
#include "game/products/Present.h"
#include "game/save/StorageController.h"
#include "mainscreen/mail/UIMailPopup.h"
#include "rewards/ProductViews.h"
#include "story/mail/MailManager.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

FIELDS(UIMailObject, letterText, senderText, senderImage)
METHODS(UIMailObject, OnActionButtonClick, CloseWindow)
FIELDS(UIMailWithText, mainText)
FIELDS(UIMailWithPhoto, mainImage)
FIELDS(UIMailWithRewards, layout, plus)

static std::string MailText(const std::string& key) {
    return core::Language::Get(key, "Mails");
}

void UIMailObject::SetOrigin(story::MailInfo& mail) {
    origin = &mail;
    letterText->SetText(MailText(mail.key + ".LetterText"));
    senderText->SetText(MailText(mail.key + ".Sender"));
    senderImage->picture = mail.senderIconPath;
}

void UIMailObject::CloseWindow() const {
    if (auto* window = ui::MadeWindow<UIMailPopup>()) {
        window->CloseWindow();
    }
}

void UIMailWithText::SetOrigin(story::MailInfo& mail) {
    UIMailObject::SetOrigin(mail);
    const std::string& key = dynamic_cast<story::MailWithText&>(mail).Text;
    mainText->SetText(key.empty() ? "" : MailText(key));
}

void UIMailWithPhoto::SetOrigin(story::MailInfo& mail) {
    UIMailObject::SetOrigin(mail);
    mainImage->picture = dynamic_cast<story::MailWithPhoto&>(mail).photoPath;
}

// --- the gift

void UIMailWithRewards::SetOrigin(story::MailInfo& mail) {
    UIMailObject::SetOrigin(mail);
    products = game::Present::Of(dynamic_cast<story::MailWithRewards&>(mail).giftsPack.Products());
    for (game::Product& product : products) {
        Add(product);
    }
}

void UIMailWithRewards::Add(game::Product& product) {
    if (!gifts.empty()) {
        core::InstantiateExtension::InstantiateClone(
            *plus, *layout, core::Sibling::SetAsLastSibling, core::CopyIs::On);
    }
    game::UIBaseProduct* original = product.Source()->GetUI();
    gifts.emplace_back(
        original ? &core::InstantiateExtension::InstantiateClone(
                       *original, *layout, core::Sibling::SetAsLastSibling, core::CopyIs::On)
                 : nullptr);
    if (gifts.back()) {
        gifts.back()->SetOrigin(&product);
    }
}

// Given and taken off the list in one step: no save has one without the other.
void UIMailWithRewards::OnActionButtonClick() {
    std::vector<engine::Ref<game::UIBaseProduct>> flying = std::exchange(gifts, {});
    for (std::size_t i = 0; i < flying.size(); ++i) {
        rewards::ProductViews::Give(products[i], flying[i]);
    }
    if (!flying.empty()) {
        story::MailManager::Instance()->RemoveMail(GetOrigin()->key);
        game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    }
    CloseWindow();
}

}  // namespace mainscreen
