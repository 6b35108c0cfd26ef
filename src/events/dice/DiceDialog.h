#pragma once

#include "events/dice/DiceEventPart.h"
#include "events/dice/DiceViews.h"
#include "events/tournaments/TournamentPart.h"
#include "events/tournaments/leaderboard/UITournamentUsersContainer.h"
#include "events/windows/UIGiftPictures.h"
#include "events/windows/UISpecialEventPopup.h"
#include "shop/Bank.h"
#include "ui/toolkit/TapSeries.h"
#include "ui/windows/WindowName.h"

namespace events {

// The dice board. It shows rolls that have happened already: whenever it goes, nothing is lost.
class DiceDialog : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Refs<DiceTournamentStageView> _stageViews;  // the start first, then as he walks
    engine::Ref<DicePlayerView> _playerView;
    engine::Refs<DiceView> _diceView;
    engine::Ref<engine::Label> _currentLapView;
    engine::Ref<UIGiftPictures> _lapRewardViewParent;  // what this round brings
    engine::Ref<UITournamentUsersContainer> _usersContainer;
    engine::Ref<engine::Label> _firstPlayText;      // in its place, on a card of its own
    engine::Ref<engine::Label> _pointsRewadPrefab;  // "+70", which flies to the player's place

    engine::Ref<engine::Button> roll;
    engine::Ref<engine::Image> _rollCostImageHUD;
    engine::Ref<engine::Label> _rollPriceView;
    engine::Ref<engine::Button> bet;
    engine::Ref<engine::Label> _betView;
    engine::Ref<engine::SceneObject> _inactiveDiceView;   // for whoever can't pay: a way to stamps
    engine::Ref<engine::SceneObject> _offerNotification;  // stamps are for sale

    float _playerMoveDelay = 0.7f;  // seconds, while the dice roll
    float _playerMoveDuration = 0.25f;
    float _playerAfterMoveDelay = 0.05f;
    ui::WindowName RewardPopupName = "DiceRewardPopup";
    shop::PurchaseSource source;

    engine::Event<> OnRollCompleted;  // with all that it has brought

    DiceEventPart* Game() const;
    bool CanRoll() const { return !_moveRoutine.IsRunning(); }

    void OnRollClick();
    void NextBet();
    void OpenBankPopup();
    void OnDiceOfferIconClick();
    void ShowMatch3StartGamePopup();         // a won level brings stamps
    void ShowPrize(UITournamentUser* user);  // that lies at his place

    void OpenWindow() override;
    using UISpecialEventPopup::CloseWindow;
    void CloseWindow() override;
    void HideWindowImmediately() override;
    void EachStep() override;

protected:
    void WhenOver() override;

private:
    void FollowPurse(bool follows);
    void ShowGame();
    void ShowPrice();
    void ShowContents();
    void ShowOffer();
    void ShowLesson();
    void OpenOfferDialog();
    void ShowLeaderBoard();
    void OnGetLeaderBoard(const TournamentLeaderBoardData* board);
    engine::Routine AnimateMoveRoutine(RollData data);
    void AnimateDices(int moves);
    engine::Routine PostPoints(int points);
    engine::Routine ShowGift(int cell);
    void PlaySound(const char* name) const;

    std::optional<DiceBet> shownBet;  // what the button says; none: it isn't there
    engine::RoutineHandle _moveRoutine;
    ui::TapSeries taps;
};

}  // namespace events
