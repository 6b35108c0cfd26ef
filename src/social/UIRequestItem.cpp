#include "social/UIRequestItem.h"

#include "engine/base/Format.h"

namespace social {

using core::Language;

FIELDS(UIRequestItem, iconImage, NameTextElement, OperationTextElement)
METHODS(UIRequestItem, OnButtonClick)

std::string UIRequestItem::NameOf(const game::Product& product) {
    const std::string key = Language::CurrentPf().GetPluralizedKey("Gift." + product.Source()->Id(),
                                                                   std::to_string(product.Count()));
    return engine::Format(Language::Get(key, "Match3"), product.Count());
}

// Awaits ProfileAvatarsDatabase: UpdateAvatar(gift.aid, iconImage).
void UIRequestItem::ShowSender(const GiftsResponseData& gift) {
    NameTextElement->SetText(gift.name.empty() ? Language::Get("LivesInbox.Somebody", "Facebook")
                                               : gift.name);
}

}  // namespace social
