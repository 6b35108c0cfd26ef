#include "core/localization/Language.h"
#include "shop/offers/popups/UISpecialPack.h"
#include "ui/toolkit/IfThere.h"
#include "ui/widgets/UITextTooltip.h"
#include "ui/windows/UIMainController.h"

namespace shop {

// A pack in the bank that pays each day of a month. Its look is a MonthlySpecialOfferSO.
class UIMonthlySpecialOfferPack : public UISpecialPack {
    REFLECTED(UISpecialPack)

    engine::Ref<engine::Label> totalCoins;
    engine::Ref<engine::Label> dailyCoins;
    ui::WindowName tooltipPopupId;  // a UITextTooltip
    core::KeySheetPair titleText;

    void ShowTooltip(engine::Ref<engine::SceneObject> anchor) {
        auto* tooltip = ui::UIMainController::FindWindow<ui::UITextTooltip>(tooltipPopupId);
        if (tooltip) {
            tooltip->SetData(titleText.ToString(), anchor->WorldPosition());
            tooltip->OpenPopup();
        }
    }

protected:
    void Show(ISpecialOffer& offer) override {
        UISpecialPack::Show(offer);
        const auto& look = dynamic_cast<const MonthlySpecialOfferSO&>(Look());
        ui::SetTextIfThere(totalCoins, std::to_string(look.totalCoins));
        ui::SetTextIfThere(dailyCoins, std::to_string(look.dailyCoins));
    }
};

FIELDS(UIMonthlySpecialOfferPack, totalCoins, dailyCoins, tooltipPopupId, titleText)
METHODS(UIMonthlySpecialOfferPack, ShowTooltip)

}  // namespace shop
