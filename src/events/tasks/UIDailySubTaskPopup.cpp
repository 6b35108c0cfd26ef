#include "events/tasks/UIDailySubTaskPopup.h"

#include "analytics/AnalyticsConstants.h"
#include "engine/motion/Tween.h"
#include "events/tasks/IDailyTaskEventItem.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "rewards/UIRewardPopupWithFlight.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(UIDailySubTaskPopup, slides, changeTaskButton, getRewardButton, price, useFlyRewardWindow,
       source)
METHODS(UIDailySubTaskPopup, OnPlayButtonClick)

void UIDailySubTaskPopup::SetDataRuntime(DailyTaskSubEventItem& task) {
    if (Task() != &task) {
        constexpr float FromRight = 1300, Seconds = 0.5f;
        engine::Tween::MoveX(slides, 0, Seconds).From(FromRight).SetEase(engine::Ease::OutCubic);
        if (Task()) {
            taps.GoOn(Seconds);  // it takes the place of another
        }
    }
    TaskSequenceView::SetDataRuntime(task);
    ui::SetActiveIfThere(changeTaskButton, !task.IsDone());
    ui::SetActiveIfThere(getRewardButton, task.IsDone());
    price->Refresh(task._skipPrice);
}

void UIDailySubTaskPopup::OnPlayButtonClick() {
    if (!taps.Begins() || !Task()) {
        return;  // who taps twice means the task that was here before
    }
    if (Task()->IsReadyToStart()) {
        Task()->ParentEventItem->StartSubTask(*Task());
    } else if (Task()->IsDone()) {
        TakeReward();
    } else {
        ChangeTask();
    }
}

void UIDailySubTaskPopup::TakeReward() {
    using Flying = rewards::UIRewardPopupWithFlight;
    if (auto* window = useFlyRewardWindow ? ui::Window<Flying>() : nullptr) {
        window->startPosition = _uiRewardRoot->WorldPosition();
    }
    // The next task arrives behind what is shown: nobody has seen it yet.
    auto closed = [self = engine::Ref(this)](const core::PopupCallbackParameters&) {
        if (self) {
            self->taps.GoOn();
        }
    };
    Task()->ParentEventItem->TakeReward(*Task(), {.popup = useFlyRewardWindow ? Flying::File : "",
                                                  .queue = ui::UIPopupWindow::Queue::No,
                                                  .closed = closed});
}

void UIDailySubTaskPopup::ChangeTask() {
    const int coins = Task()->IsExpired() ? 0 : Task()->_skipPrice.value;
    game::Purse& purse = *game::Purse::Instance();
    if (purse.GetCoins() < coins) {
        shop::Bank::Visit(source, source.buySourceId.key, [] {});
        return;
    }
    // Paying saves the game, with the new task in it.
    const std::string task = Task()->id;
    Task()->ParentEventItem->EndSubTask(*Task());
    if (coins > 0 && purse.TrySpendCoins(coins)) {
        using Words = analytics::AnalyticsConstants;
        game::DTOProduct::Coins(coins)
            .At(Words::GS_MOVEMENT_SOURCE_TYPE_LOCATION, Words::GS_MOVEMENT_SOURCE_ID_LOCATION)
            .For(task, "dailytask")
            .Report(game::Moved::Spent);
    }
}

}  // namespace events
