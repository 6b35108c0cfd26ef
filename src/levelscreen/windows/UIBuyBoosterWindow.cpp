/*
 * Shows a booster with its name and price in coins and passes the player's answer to whoever
 * opened it. Offer finds the window, fills it through SetData with the price from the settings and
 * opens it with the callback. No coins are taken here.
 */
#include "levelscreen/windows/UIBuyBoosterWindow.h"

#include "core/localization/Language.h"
#include "engine/canvas/Control.h"
#include "engine/data/FieldText.h"
#include "game/Boosters.h"
#include "game/settings/BoostersSettings.h"
#include "shop/Bank.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

FIELDS(UIBuyBoosterWindow, BoosterContainer, CoinsCount, boosterName, boosters, buyButton)
METHODS(UIBuyBoosterWindow, ButtonBuyAction, ButtonCloseAction)

bool UIBuyBoosterWindow::Offer(core::BoosterType type, core::PopupCallback answered) {
    auto* offer = ui::Window<UIBuyBoosterWindow>();
    if (offer) {
        const game::BoostersSettings& boosters = *game::Boosters::Instance()->BoostersSettings;
        offer->SetData(type, boosters.GetBoosterPrice(type)).OpenPopup(std::move(answered));
    }
    return offer != nullptr;
}

UIBuyBoosterWindow& UIBuyBoosterWindow::SetData(core::BoosterType type, int coins) {
    // The window can be filled more than once, so the picture of the last kind goes before the new
    // one is made.
    if (_booster) {
        _booster->Destroy();
    }
    _booster = ShowBooster(boosters, type, *BoosterContainer);
    boosterName->SetText(NameOf(type));
    CoinsCount->SetText(std::to_string(coins));
    // Decided when the window is filled; a later change of the purse needs another SetData.
    buyButton->Need<engine::Control>().interactable = shop::Bank::MayPay(coins);
    return *this;
}

engine::SceneObject* UIBuyBoosterWindow::ShowBooster(const assets::GameObjectArraySO* pictures,
                                                     core::BoosterType type,
                                                     engine::SceneObject& parent) {
    engine::Ref<engine::Template> original =
        pictures ? pictures->GetByName(engine::NameOf(type)) : nullptr;
    return original ? &original->Make(&parent) : nullptr;
}

std::string UIBuyBoosterWindow::NameOf(core::BoosterType type) {
    // The text's key is built from the name of the kind, so a renamed kind needs renamed texts and
    // pictures too.
    return core::Language::Get("Gift." + engine::NameOf(type), "Match3");
}

}  // namespace levelscreen
