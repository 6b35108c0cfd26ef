#include "events/cards/UIChasingLuckPopup.h"

#include <utility>

#include "account/ReliableTimeUtility.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "engine/motion/Tween.h"
#include "events/CompositeEventItem.h"
#include "events/cards/UIChasingLuckEmptyCardPopup.h"
#include "events/parts/AudioPart.h"
#include "game/TextUtils.h"
#include "settings/ConstantsNetwork.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIMainController.h"

namespace events {

using core::PopupCallbackParameters;
using core::PopupCallbackType;
using tutorials::UIGameFUEWindow;

FIELDS(UIChasingLuckPopup, _cards, _stagesContainer, _rewardsContainer, whatIsWon, _grandPrizeText,
       _playButton, _paidButton, priceText, nextGame, _claimTimerTextElement, _claimButton,
       _showCardsTime, atRest, whileSomebodyEats, source)
METHODS(UIChasingLuckPopup, OnPlayFreeButtonClick, OnPlayPaidButtonClick, OnCardClick,
        OnClaimButtonClick)

static bool KnowsTime() {
    return account::ReliableTimeUtility::CheckRelevantTime(
        settings::ConstantsNetwork::MAX_SERVER_TIME_SPAN);
}

ChasingLuckPart* UIChasingLuckPopup::Game() const {
    return Item() ? Item()->GetPart<ChasingLuckPart>() : nullptr;
}

void UIChasingLuckPopup::PlaySound(const char* name) const {
    if (const auto* audio = Item()->GetPart<AudioPart>()) {
        audio->PlaySFX(name);
    }
}

// --- how the game stands

void UIChasingLuckPopup::OpenWindow() {
    UISpecialEventPopup::OpenWindow();
    ChasingLuckPart* game = Game();
    if (!game) {
        return;
    }
    isBusy = false;
    ShowGame();
    StartStage();
    if (game->IsCompleted()) {
        Leave();
    } else if (game->IsStopped()) {
        TellOfEmptyCard();
    } else if (!game->IsPlaying() && game->IsFreeGameAvailable() && KnowsTime()) {
        UIGameFUEWindow::ShowHere(game->startFueName);
    }
}

// Who has turned the last card needn't wait until it is shown.
void UIChasingLuckPopup::CloseWindow() {
    showing.Stop();
    if (Game() && Game()->IsCompleted()) {
        Game()->ReceiveReward();
    }
    UISpecialEventPopup::CloseWindow();
}

void UIChasingLuckPopup::ShowGame() {
    ChasingLuckPart& game = *Game();
    const bool isOver = Item()->IsEventEnd();
    const bool isIdle = !game.IsPlaying() && !isOver;
    const bool isFree = game.IsFreeGameAvailable();
    ui::SetActiveIfThere(_playButton, isIdle && isFree);
    ui::SetActiveIfThere(_paidButton, isIdle && !isFree);
    ui::SetActiveIfThere(nextGame, isIdle && !isFree);
    ui::SetActiveIfThere(_claimButton, game.Progress() > 0 && !isBusy && !isOver);
    ui::SetActiveIfThere(whatIsWon, game.Progress() > 0 && !isOver);
    ui::SetTextIfThere(priceText, std::to_string(game.GamePrice()));
    ui::SetTextIfThere(_grandPrizeText, std::to_string(game.GrandPrizeValue()));
    ui::SetActiveIfThere(atRest, true);
    ui::SetActiveIfThere(whileSomebodyEats, false);
    _stagesContainer->UpdateContainer(game);
    _rewardsContainer->UpdateContainer(game.CollectedRewards());
    Say(game.Progress() > 0 ? ".Win" : ".Line");
}

void UIChasingLuckPopup::WhenOver() {
    UISpecialEventPopup::WhenOver();
    ShowGame();
}

// Also the time until the next game for nothing.
void UIChasingLuckPopup::UpdateTimerText() {
    UISpecialEventPopup::UpdateTimerText();
    if (nextGame && nextGame->IsOn()) {
        ui::SetTextIfThere(_claimTimerTextElement,
                           game::TextUtils::SecondsToText(Game()->GetNextFreeGameTimeLeft()));
        if (Game()->IsFreeGameAvailable()) {
            ShowGame();
        }
    }
}

// --- a game

void UIChasingLuckPopup::OnPlayFreeButtonClick() {
    ChasingLuckPart& game = *Game();
    if (!game.IsPlaying() && game.IsFreeGameAvailable() &&
        account::ReliableTimeUtility::CheckWithWarning()) {
        game.StartFreeGame();
        ShowGame();
        StartStage();
    }
}

void UIChasingLuckPopup::OnPlayPaidButtonClick() {
    if (Game()->IsPlaying() || Item()->IsEventEnd()) {
        return;
    }
    if (Game()->TryStartPaidGame()) {
        ShowGame();
        StartStage();
    } else {
        shop::Bank::Visit(source, "1", [] {});
    }
}

void UIChasingLuckPopup::StartStage() {
    constexpr float Delay = 0.07f;
    chosenCard = nullptr;
    for (std::size_t i = 0; i < _cards.size(); ++i) {
        _cards[i]->Put(Delay * static_cast<float>(i));
    }
    PlaySound("sfx_CardAppear");
}

// Who wants to begin may also take a card at once.
void UIChasingLuckPopup::OnCardClick(int card) {
    ChasingLuckPart& game = *Game();
    if (isBusy || game.IsStopped() || game.IsCompleted() || Item()->IsEventEnd()) {
        return;
    }
    if (!game.IsPlaying()) {
        return OnPlayFreeButtonClick();
    }
    isBusy = true;
    chosenCard = _cards[card];
    ui::SetActiveIfThere(_claimButton, false);
    PlaySound("sfx_CardRotation");
    showing = ShowCards(card, game.Open()).Start();
}

// The chosen card is the first that was dealt, the others show what else there was.
engine::Routine UIChasingLuckPopup::ShowCards(int chosen,
                                              std::vector<ChasingLuckCardElement> dealt) {
    constexpr float Delay = 0.35f;
    std::size_t next = 1;
    for (std::size_t i = 0; i < _cards.size(); ++i) {
        if (static_cast<int>(i) == chosen) {
            _cards[i]->OpenFront(dealt.front(), 0).Start();
        } else if (next < dealt.size()) {
            _cards[i]->OpenFront(dealt[next], Delay * static_cast<float>(next)).Start();
            ++next;
        }
    }
    co_await engine::Seconds(_showCardsTime);
    if (dealt.front().IsEmpty()) {
        co_await Eat();
        isBusy = false;
        TellOfEmptyCard();
        co_return;
    }
    PlaySound("sfx_Rewardcollection");
    co_await FlyReward(_cards[chosen], *dealt.front().product);
    isBusy = false;
    ShowGame();
    if (Game()->IsCompleted()) {
        Leave();
    } else {
        StartStage();
    }
    if (auto action = std::exchange(onCardSelectAction, nullptr)) {
        action();
    }
}

engine::Routine UIChasingLuckPopup::Eat() {
    constexpr float Chewing = 1.2f;
    PlaySound("sfx_CaktusAppear");
    ui::SetActiveIfThere(atRest, false);
    ui::SetActiveIfThere(whileSomebodyEats, true);
    co_await engine::Seconds(Chewing);
    ui::SetActiveIfThere(atRest, true);
    ui::SetActiveIfThere(whileSomebodyEats, false);
}

engine::Routine UIChasingLuckPopup::FlyReward(engine::Ref<UIChasingLuckCardElement> card,
                                              game::Product reward) {
    constexpr float Flight = 0.45f;
    ui::SetActiveIfThere(whatIsWon, true);
    const engine::Vec3 to = _rewardsContainer->GetRewardTransform(reward).WorldPosition();
    co_await engine::Tween::MoveInWorld(card->gift, to, Flight).SetEase(engine::Ease::InOutSine);
}

// --- its end

// The first one is a lesson, in which it costs nothing to stay. It comes again when the game was
// closed before it ended.
void UIChasingLuckPopup::TellOfEmptyCard() {
    if (!UIGameFUEWindow::ShowHere(Game()->emptyCardFueName)) {
        EmptyCardAction();
    }
}

void UIChasingLuckPopup::EmptyCardAction() {
    auto* popup = ui::Window<UIChasingLuckEmptyCardPopup>();
    if (!popup) {
        return Leave();
    }
    popup->Ask(*Game(), [self = engine::Ref(this)](const PopupCallbackParameters& answer) {
        if (!self || !self->IsWindowVisible()) {
            return;
        }
        if (answer.CallbackType == PopupCallbackType::Accepted) {
            self->ShowGame();
            self->StartStage();
        } else if (answer.CallbackType == PopupCallbackType::Denied) {
            self->AskWhetherToLeave([self] { self->EmptyCardAction(); });
        }
    });
}

void UIChasingLuckPopup::OnClaimButtonClick() {
    if (!isBusy && Game()->IsPlaying()) {
        AskWhetherToLeave([] {});
    }
}

void UIChasingLuckPopup::AskWhetherToLeave(std::function<void()> stays) {
    auto* popup = ui::Window<UIChasingLuckQuitPopup>();
    if (!popup) {
        return Leave();
    }
    popup->Ask(*Game(), [self = engine::Ref(this), stays](const PopupCallbackParameters& answer) {
        if (!self || !self->IsWindowVisible()) {
            return;
        }
        if (answer.CallbackType == PopupCallbackType::Accepted) {
            // Not before the question is gone: the park's buttons come back with the last window.
            core::InvokeHelper::Invoke(engine::IfAlive(self.Get(), &UIChasingLuckPopup::Leave), 0);
        } else {
            stays();
        }
    });
}

// What he has won comes as soon as this is closed.
void UIChasingLuckPopup::Leave() {
    Game()->ReceiveReward();
    ClosePopupAccepted();
}

}  // namespace events
