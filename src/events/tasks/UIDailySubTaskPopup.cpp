#include "events/tasks/UIDailySubTaskPopup.h"

#include "engine/base/IfAlive.h"
#include "events/tasks/IDailyTaskEventItem.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "mainscreen/UIRewardPopupWithFlight.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(UIDailySubTaskPopup, view, changeTaskButton, getRewardButton, price, useFlyRewardWindow,
       source)
METHODS(UIDailySubTaskPopup, OnPlayButtonClick)

DailyTaskSubEventItem& UIDailySubTaskPopup::Task() const {
    return static_cast<DailyTaskSubEventItem&>(*Item());
}

void UIDailySubTaskPopup::OpenWindow() {
    UIEventWindow::OpenWindow();
    if (Item()) {  // else somebody has opened it by its name alone
        UpdateElements();
    }
}

void UIDailySubTaskPopup::UpdateElements() {
    view->SetDataRuntime(Task());
    ui::SetActiveIfThere(changeTaskButton, !Task().IsDone());
    ui::SetActiveIfThere(getRewardButton, Task().IsDone());
    price->Refresh(Task()._skipPrice);
}

// Another task takes the place of this one: who taps twice means the first of them.
void UIDailySubTaskPopup::OnPlayButtonClick() {
    if (!IsWindowCompletelyOpen()) {
        return;
    }
    if (Task().IsReadyToStart()) {
        Task().ParentEventItem->StartSubTask(Task());
        UpdateElements();
    } else if (Task().IsDone()) {
        TakeReward();
    } else {
        ChangeTask();
    }
}

void UIDailySubTaskPopup::TakeReward() {
    using Flying = mainscreen::UIRewardPopupWithFlight;
    if (auto* window = useFlyRewardWindow ? ui::Window<Flying>() : nullptr) {
        window->startPosition = view->Object().WorldPosition();
    }
    Task().ParentEventItem->TakeReward(
        Task(), {.popup = useFlyRewardWindow ? Flying::File : "", .queue = Queue::No});
}

void UIDailySubTaskPopup::ChangeTask() {
    const int coins = Task().IsExpired() ? 0 : Task()._skipPrice.value;
    game::Purse& purse = *game::Purse::Instance();
    if (purse.GetCoins() < coins) {
        shop::Bank::Visit(source, source.buySourceId.key,
                          engine::IfAlive(this, &UIDailySubTaskPopup::UpdateElements));
        return;
    }
    // Paying saves the game, with the new task in it.
    const std::string task = Task().id;
    Task().ParentEventItem->EndSubTask(Task());
    if (coins > 0 && purse.TrySpendCoins(coins)) {
        game::DTOProduct::Coins(coins).For(task, "dailytask").Report(game::Moved::Spent);
    }
}

}  // namespace events
