#pragma once

#include "engine/scene/Routine.h"
#include "events/cards/UIChasingLuckCardElement.h"
#include "events/cards/UIChasingLuckRows.h"
#include "events/windows/UISpecialEventPopup.h"
#include "shop/Bank.h"

namespace events {

// The table of the card game. It may close at any time: the game goes on when it opens again.
class UIChasingLuckPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Refs<UIChasingLuckCardElement> _cards;
    engine::Ref<UIChasingLuckStagesContainer> _stagesContainer;
    engine::Ref<UIChasingLuckRewardsContainer> _rewardsContainer;
    engine::Ref<engine::SceneObject> whatIsWon;  // what those lie in, once there are any
    engine::Ref<engine::Label> _grandPrizeText;

    engine::Ref<engine::SceneObject> _playButton;  // for nothing...
    engine::Ref<engine::SceneObject> _paidButton;  // ... or for coins...
    engine::Ref<engine::Label> priceText;
    engine::Ref<engine::SceneObject> nextGame;  // ... until so much time has passed
    engine::Ref<engine::Label> _claimTimerTextElement;
    engine::Ref<engine::SceneObject> _claimButton;

    float _showCardsTime = 1;  // seconds to look at the cards
    engine::Refs<engine::SceneObject> atRest;
    engine::Refs<engine::SceneObject> whileSomebodyEats;
    shop::PurchaseSource source;

    // Called once, when the next card has brought something.
    std::function<void()> onCardSelectAction;

    // The one that the player has chosen, until the next are dealt.
    engine::Ref<UIChasingLuckCardElement> chosenCard;

    ChasingLuckPart* Game() const;

    void OnPlayFreeButtonClick();
    void OnPlayPaidButtonClick();
    void OnCardClick(int card);
    void OnClaimButtonClick();
    void EmptyCardAction();

    void OpenWindow() override;
    using UISpecialEventPopup::CloseWindow;
    void CloseWindow() override;

protected:
    void WhenOver() override;
    void UpdateTimerText() override;

private:
    void ShowGame();
    void StartStage();
    void TellOfEmptyCard();
    void AskWhetherToLeave(std::function<void()> stays);
    void Leave();
    void PlaySound(const char* name) const;
    engine::Routine ShowCards(int chosen, std::vector<ChasingLuckCardElement> dealt);
    engine::Routine Eat();
    engine::Routine FlyReward(engine::Ref<UIChasingLuckCardElement> card, game::Product reward);

    engine::RoutineHandle showing;
    bool isBusy = false;
};

}  // namespace events
