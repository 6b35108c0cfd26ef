/*
 * A level button that works only for a player who owns enough of a currency. When enabled it
 * writes the owned and the needed amount into its text; a click counts again and either goes on to
 * the base button or shows a hint, with an event for each outcome.
 */
#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "game/Purse.h"
#include "levelscreen/windows/UIAdditionalMatch3Button.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIHintPopup.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

// Starts a level for who has so much of a currency. It stays his.
class UICurrencyMatch3Button : public UIAdditionalMatch3Button {
    REFLECTED(UIAdditionalMatch3Button)

    core::SoftCurrencyType currencyType = core::SoftCurrencyType::Stars;
    int needCurrency = 0;
    engine::Ref<engine::Label> currencyText;
    std::string textFormat = "{0}/{1}";
    engine::Event<> OnSuccessfulClick;
    engine::Event<> OnFailClick;

    void WhenEnabled() override;
    void OnClickButton() override;

private:
    int Owned() const {
        game::Purse* purse = game::Purse::Instance();
        // Without a purse the player owns 0, so only a need of 0 or less lets him through.
        return purse ? purse->GetCurrency(currencyType) : 0;
    }
};

FIELDS(UICurrencyMatch3Button, currencyType, needCurrency, currencyText, textFormat,
       OnSuccessfulClick, OnFailClick)

void UICurrencyMatch3Button::WhenEnabled() {
    UIAdditionalMatch3Button::WhenEnabled();
    // Written only here: 3 of 5 reads "3/5" until the button is next enabled, even if the purse
    // changes meanwhile.
    ui::SetTextIfThere(currencyText, engine::Format(textFormat, Owned(), needCurrency));
}

void UICurrencyMatch3Button::OnClickButton() {
    if (Owned() >= needCurrency) {
        // Listeners hear of the success before the base button acts on the click.
        OnSuccessfulClick();
        UIAdditionalMatch3Button::OnClickButton();
        return;
    }
    ui::UIHintPopup::Say(core::Language::Get("UnlockMaterialMatch3", "Common"));
    OnFailClick();
}

}  // namespace levelscreen
