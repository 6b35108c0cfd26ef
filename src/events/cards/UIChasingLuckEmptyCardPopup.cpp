#include "events/cards/UIChasingLuckEmptyCardPopup.h"

#include "engine/base/IfAlive.h"

namespace events {

FIELDS(UIChasingLuckEmptyCardPopup, price, _continuePriceText, free, whatIsLost, whatIsKept,
       _loseRewardsContainer, _sheriffRewardsContainer, source)
METHODS(UIChasingLuckEmptyCardPopup, OnContinueClick)
FIELDS(UIChasingLuckQuitPopup, _grandPrizeText, rewards)

void UIChasingLuckEmptyCardPopup::Ask(ChasingLuckPart& game, core::PopupCallback callback) {
    m_Game = &game;
    _continuePriceText->SetText(std::to_string(game.ContinuePrice()));
    SetFreeView(game.HasNewspaper());
    whatIsLost->SetActive(!game.GetLoseRewards().empty());
    whatIsKept->SetActive(!game.SheriffRewards().empty());
    _loseRewardsContainer->UpdateContainer(game.GetLoseRewards());
    _sheriffRewardsContainer->UpdateContainer(game.SheriffRewards());
    OpenPopup(std::move(callback));
}

void UIChasingLuckEmptyCardPopup::SetFreeView(bool isFree) const {
    price->SetActive(!isFree);
    free->SetActive(isFree);
}

void UIChasingLuckEmptyCardPopup::OnContinueClick() {
    if (!IsWindowVisible()) {
        return;  // a second tap
    }
    if (m_Game->TryContinue()) {
        ClosePopupAccepted();
    } else {
        shop::Bank::Visit(source, std::to_string(m_Game->Progress() + 1), [] {});
    }
}

void UIChasingLuckQuitPopup::Ask(ChasingLuckPart& game, core::PopupCallback callback) {
    _grandPrizeText->SetText(std::to_string(game.GrandPrizeValue()));
    rewards->UpdateContainer(game.KeptRewards());
    OpenPopup(std::move(callback));
}

}  // namespace events
