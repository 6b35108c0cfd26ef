#pragma once

#include "events/parts/BuyIapEventPart.h"
#include "events/tournaments/windows/UITournamentResultPopup.h"
#include "events/windows/UIGiftPictures.h"
#include "events/windows/UISpecialEventPopup.h"

// The small windows around the dice board. Its event names their files.

namespace events {

// Before the first roll: what it is about, and the way to the board.
class DiceTournamentStartDialog : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    void ShowPopup() override;  // the board, in place of this one
};

// The table is cleared: where the player sat, and what that brings.
class DiceBoardRewardDialog : public UITournamentResultPopup {
    REFLECTED(UITournamentResultPopup)
};

// The same for a seat that brings nothing.
class DiceTournamentEndDescriptionDialog : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    void Describe(int place, int lastWithGift) const;
};

// Over the board: stamps for money. It plays no music of its own, so that of the board goes on.
class DiceOfferDialog : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Refs<UIGiftPictures> rewardRoots;  // what is sold

    engine::Event<> OnSuccesPurchase;  // whoever listens hears of one purchase

    void OpenWindow() override;
    void SuccessPurchase();

private:
    void OnBuyIap(shop::IAPProduct* product, shop::TXN_RESULT result);
};

}  // namespace events
