#include "events/dice/DiceDialog.h"

#include <algorithm>

#include "account/GameServer.h"
#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Random.h"
#include "events/CompositeEventItem.h"
#include "events/dice/DiceDialogs.h"
#include "events/dice/DiceTournamentEventItem.h"
#include "events/parts/AudioPart.h"
#include "game/Purse.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "shop/CurrencyTexts.h"
#include "shop/offers/SpecialOfferSO.h"
#include "shop/offers/SpecialOffersController.h"
#include "shop/offers/popups/UIBaseSpecialOfferPopup.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/screen/IGameScreen.h"
#include "ui/toolkit/IfThere.h"

namespace events {

using engine::Tween;

FIELDS(DiceDialog, _stageViews, _playerView, _diceView, _currentLapView, _lapRewardViewParent,
       _usersContainer, _firstPlayText, _pointsRewadPrefab, roll, _rollCostImageHUD, _rollPriceView,
       bet, _betView, _inactiveDiceView, _offerNotification, _playerMoveDelay, _playerMoveDuration,
       _playerAfterMoveDelay, RewardPopupName, source)
METHODS(DiceDialog, OnRollClick, NextBet, OpenBankPopup, OnDiceOfferIconClick,
        ShowMatch3StartGamePopup, ShowPrize)

DiceEventPart* DiceDialog::Game() const {
    return Item() ? Item()->GetPart<DiceEventPart>() : nullptr;
}

void DiceDialog::PlaySound(const char* name) const {
    if (const auto* audio = Item()->GetPart<AudioPart>()) {
        audio->PlaySFX(name);
    }
}

// --- how the game stands

void DiceDialog::OpenWindow() {
    UISpecialEventPopup::OpenWindow();
    if (Game()) {
        roll->interactable = bet->interactable = true;  // the last roll may have been cut short
        FollowPurse(true);
        ShowGame();
        ShowOffer();
        ShowLeaderBoard();
        ShowLesson();
    }
}

// It rolls, and nobody pays coins for a lesson: who has no stamps has it when there are some.
void DiceDialog::ShowLesson() {
    const bool hasStamps = shownBet && shownBet->currency == core::SoftCurrencyType::DiceTickets;
    if (hasStamps && !Item()->IsEventEnd()) {
        tutorials::UIGameFUEWindow::ShowHere(Game()->startFueName);
    }
}

// Emil is on his way: whoever waits for the gift stays.
void DiceDialog::CloseWindow() {
    if (CanRoll()) {
        FollowPurse(false);
        UISpecialEventPopup::CloseWindow();
    }
}

void DiceDialog::HideWindowImmediately() {
    FollowPurse(false);
    UISpecialEventPopup::HideWindowImmediately();
}

// Stamps may come from elsewhere while it is open, and then the price is another.
void DiceDialog::FollowPurse(bool follows) {
    if (game::Purse* purse = game::Purse::Instance()) {
        purse->OnCurrencyChanged.RemoveAll(this);
        if (follows) {
            purse->OnCurrencyChanged.Add(this, [this](auto, const auto&) { ShowPrice(); });
        }
    }
}

void DiceDialog::ShowGame() {
    DiceEventPart& game = *Game();
    _playerView->Put(*_stageViews.at(game.Position()));
    _currentLapView->SetText(
        engine::Format(core::Language::Get("DiceEvent.Round", "Events"), game.Lap() + 1));
    _lapRewardViewParent->ShowPack(game.GetLapRewards(game.Lap()));
    ShowPrice();
}

void DiceDialog::ShowPrice() {
    if (!CanRoll()) {
        return;  // it comes with the end of the roll
    }
    shownBet = Game()->Bets().GetActiveBetData();
    const bool isOver = Item()->IsEventEnd();
    roll->Object().SetActive(shownBet && !isOver);
    bet->Object().SetActive(shownBet && !isOver);
    _inactiveDiceView->SetActive(!shownBet && !isOver);
    if (shownBet) {
        _rollCostImageHUD->picture = shop::PictureOf(shownBet->currency);
        _rollPriceView->SetText(std::to_string(shownBet->price));
        _betView->SetText("x" + std::to_string(shownBet->multiplier));
    }
    ShowContents();
}

void DiceDialog::ShowContents() {
    DiceEventPart& game = *Game();
    for (int cell = 0; cell < std::ssize(_stageViews); ++cell) {
        if (cell == 0) {
            _stageViews[cell]->SetData(game.GetLapRewards(game.Lap()));
        } else if (game.diceConfig.FindGift(cell)) {
            _stageViews[cell]->SetData(
                game.Contents({.cell = cell, .bet = shownBet ? shownBet->multiplier : 1}));
        }
    }
}

void DiceDialog::WhenOver() {
    UISpecialEventPopup::WhenOver();
    _firstPlayText->Object().Parent()->SetActive(false);
    if (Game() && IsWindowVisible()) {
        ShowPrice();
        ShowOffer();
    }
}

// --- who sits at the table

void DiceDialog::ShowLeaderBoard() {
    if (auto* table = Item()->GetPart<TournamentPart>()) {
        table->GetLeaderBoard(engine::IfAlive(this, &DiceDialog::OnGetLeaderBoard));
    }
}

// Without a connection the last one stays.
void DiceDialog::OnGetLeaderBoard(const TournamentLeaderBoardData* board) {
    TournamentPart& table = *Item()->GetPart<TournamentPart>();
    if (board) {
        _usersContainer->SetData(*board, table.LastPosition);
        if (_usersContainer->SelfPosition() > 0) {
            table.ClearLastPositionByLeaderboard(_usersContainer->SelfPosition());
        }
    }
    const bool isOnline = account::GameServer::Instance().IsOnline();
    _firstPlayText->SetText(
        core::Language::Get(isOnline ? "DiceEvent.Line" : "Table.NoConnection", "Events"));
    const bool isEmpty = _usersContainer->GetLeaderBoard().list.empty();
    _firstPlayText->Object().Parent()->SetActive(isEmpty && !Item()->IsEventEnd());
}

void DiceDialog::ShowPrize(UITournamentUser* user) {
    rewards::UIRewardTooltipPopup::Show(
        Item()->GetPart<TournamentPart>()->GetReward(user->Rank() - 1), user->Object());
}

// --- what can be pressed

// Whoever taps while Emil walks wants him to hurry, not to pay for another roll.
void DiceDialog::EachStep() {
    UISpecialEventPopup::EachStep();
    if (!CanRoll() || !taps.IsOver()) {
        taps.Watch();
    }
}

void DiceDialog::OnRollClick() {
    if (!CanRoll() || !shownBet || !taps.Begins()) {
        return;
    }
    FollowPurse(false);
    const std::optional<RollData> data = Game()->Roll(*shownBet);
    if (!data) {
        FollowPurse(true);
        return ShowPrice();  // it has changed since he looked
    }
    _moveRoutine = AnimateMoveRoutine(*data).Start();
    Game()->ShownBy(_moveRoutine);
}

void DiceDialog::NextBet() {
    if (CanRoll() && Game()->Bets().SetupNext()) {
        ShowPrice();
        Tween::PunchScale(_betView, {0.2f, 0.2f, 0}, 0.3f, 2);
    }
}

void DiceDialog::OpenBankPopup() {
    if (CanRoll()) {
        shop::Bank::Visit(source, Item()->id, [] {});
    }
}

static shop::SpecialOffer* Offer() {
    auto* offers = shop::SpecialOffersController::Instance();
    return offers ? offers->GetOfferWithHighestPriority(shop::SpecialOfferLocation::Dice) : nullptr;
}

void DiceDialog::ShowOffer() {
    ui::SetActiveIfThere(_offerNotification, !Item()->IsEventEnd());
}

// A special one is better than that of every day.
void DiceDialog::OnDiceOfferIconClick() {
    if (!CanRoll()) {
        return;
    }
    shop::SpecialOffer* offer = Offer();
    if (!offer) {
        return OpenOfferDialog();
    }
    auto* look = shop::SpecialOfferSO::Find(offer->AssetName);
    if (auto* popup = look ? look->GetSpecialOfferPopup(*offer) : nullptr) {
        popup->OpenWindow();  // over the board; offers usually wait until all else is closed
        shop::SpecialOffersController::Instance()->IsForceOpen = true;
        shop::SpecialOffersController::Instance()->ShowSpecialOffer(*offer);
    }
}

void DiceDialog::OpenOfferDialog() {
    const auto& event = dynamic_cast<const DiceTournamentEventItem&>(*Item());
    auto* dialog = dynamic_cast<DiceOfferDialog*>(
        Item()->FindPopup(event.offerPopupName, CompositeEventItem::Own::No));
    if (dialog) {
        dialog->OnSuccesPurchase.RemoveAll(this);
        dialog->OnSuccesPurchase.Add(this,
                                     [this] { Tween::PunchScale(roll, {0.1f, 0.1f, 0}, 0.5f, 2); });
        dialog->OpenWindow();
    }
}

void DiceDialog::ShowMatch3StartGamePopup() {
    CloseBelow();
    if (auto* park = ui::IGameScreen::Find()) {
        park->StartLevelOf(core::Match3Type::Default, "");
    }
}

// --- a roll

engine::Routine DiceDialog::AnimateMoveRoutine(RollData data) {
    roll->interactable = bet->interactable = false;
    AnimateDices(static_cast<int>(data.Path.size()));
    co_await engine::Seconds(_playerMoveDelay);
    const int perCell = data.scores / static_cast<int>(data.Path.size());
    for (const int cell : data.Path) {
        co_await _playerView->Move(_stageViews.at(cell), _playerMoveDuration);
        PlaySound("sfx_Hop");
        _stageViews[cell]->SpendPassRewards(perCell);
        co_await engine::Seconds(_playerAfterMoveDelay);
        if (cell == 0) {
            co_await PostPoints(Game()->diceConfig.scorePerLap);
            co_await ShowGift(cell);
        }
    }
    co_await PostPoints(data.scores);
    co_await ShowGift(data.Path.back());
    roll->interactable = bet->interactable = true;
    _moveRoutine = {};
    FollowPurse(true);
    ShowGame();
    ShowLeaderBoard();
    OnRollCompleted();
}

// They show what was decided: together as many as he goes, and each of them something.
void DiceDialog::AnimateDices(int moves) {
    constexpr int Faces = 6;
    PlaySound("sfx_Dice");
    int left = moves;
    for (int others = static_cast<int>(_diceView.size()) - 1; others >= 0; --others) {
        const int least = std::max(1, left - Faces * others);
        const int most = std::min(left - others, Faces);
        const int face = engine::Random::Decoration().Range(least, most + 1);
        _diceView[others]->PlayRoll(face).Start();
        left -= face;
    }
}

engine::Routine DiceDialog::PostPoints(int points) {
    constexpr float Seconds = 0.6f;
    engine::SceneObject& text = _pointsRewadPrefab->Object();
    _pointsRewadPrefab->SetText("+" + std::to_string(points));
    text.SetWorldPosition(_playerView->Object().WorldPosition());
    text.SetActive(true);
    Tween::Scale(text, 1, 0.2f).From(0.f).SetEase(engine::Ease::OutBack);
    const engine::Component* seat = _usersContainer->scrollrect.Get();
    if (_usersContainer->SelfPosition() > 0) {
        seat = _usersContainer->selfPanel.Get();
    }
    co_await Tween::MoveInWorld(text, seat->Object().WorldPosition(), Seconds)
        .SetDelay(0.25f)
        .SetEase(engine::Ease::InOutSine);
    _pointsRewadPrefab->Object().SetActive(false);
}

// There may be none. When the event has ended meanwhile, he has it already.
engine::Routine DiceDialog::ShowGift(int cell) {
    if (!Game()->HasGiftOf(cell)) {
        co_return;
    }
    auto isOpen = std::make_shared<bool>(true);
    Game()->GiveNext(
        {.popup = RewardPopupName,
         .queue = Queue::No,
         .closed = [isOpen](const core::PopupCallbackParameters&) { *isOpen = false; }});
    co_await engine::While([isOpen] { return *isOpen; });
}

}  // namespace events
