#include "social/UIRequestItem.h"

#include "account/FacebookActions.h"
#include "engine/base/Format.h"
#include "social/profile/ShowFace.h"
#include "ui/toolkit/IfThere.h"

namespace social {

using core::Language;

FIELDS(UIRequestItem, iconImage, NameTextElement, OperationTextElement, aboutText)
METHODS(UIRequestItem, OnButtonClick)

std::string UIRequestItem::NameOf(const game::Product& product) {
    const std::string key = Language::CurrentPf().GetPluralizedKey("Gift." + product.Source()->Id(),
                                                                   std::to_string(product.Count()));
    return engine::Format(Language::Get(key, "Match3"), product.Count());
}

void UIRequestItem::ShowSender(const GiftsResponseData& gift) {
    NameTextElement->SetText(NameOrSomebody(gift.name));
    ShowFace(*iconImage, gift.aid, gift.fbid);
    const auto* known = account::FacebookActions::GetUserDataById(gift.fbid);
    ui::SetTextIfThere(aboutText, known ? known->About : "");
    ui::SetActiveIfThere(aboutText ? &aboutText->Object() : nullptr,
                         known && !known->About.empty());
}

}  // namespace social
