#include "core/localization/Language.h"
#include "engine/base/IfAlive.h"
#include "events/CompositeEventItem.h"
#include "events/calendar/DailyRewardEventPart.h"
#include "events/calendar/UIDailyRewardView.h"
#include "events/windows/UISpecialEventPopup.h"
#include "game/TextUtils.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIMainController.h"

namespace events {

using engine::Tween;
using engine::Vec3;
using park::Status;

// The last page of a row to come, and how far it is.
class UIDailyBigRewardView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<ui::UIProgress> progressBar;
    engine::Ref<engine::Label> baseDayText;
    engine::Ref<engine::SceneObject> chest;

    void SetData(game::ProductsPack& pack, int amount, int max) {
        rewards = &pack;
        progressBar->ShowAt(max, amount);
        baseDayText->SetText(std::to_string(max));
    }
    void OnButtonClick() { rewards::UIRewardTooltipPopup::Show(rewards, *chest); }

private:
    engine::Ref<game::ProductsPack> rewards;
};

// The wall with the calendar: a row of pages, the large ones of the next rows, and who is waiting
// for the page. It is torn off when this closes, however it does.
class DailyRewardEventMainWindow : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Refs<UIDailyRewardView> pages;
    engine::Refs<UIDailyBigRewardView> bigRewardsViewList;
    engine::Ref<engine::SceneObject> takeRewardObject;
    engine::Ref<engine::SceneObject> untilNext;  // in its place, when today's page was taken
    engine::Ref<engine::SceneObject> eater;      // comes up from below
    std::string fueName;                         // the lesson after the second page

    void TearOff() {
        if (IsWindowCompletelyOpen() && Calendar().IsWaiting() && !isTearing) {
            isTearing = true;
            FeedIt().Start();
        }
    }

    void OpenWindow() override {
        if (IsWindowVisible()) {
            return;
        }
        UISpecialEventPopup::OpenWindow();
        if (!Item()) {
            return;  // somebody has opened it by its name alone
        }
        isTearing = false;
        ShowToday();
        UpdateTimerText();
    }

    using UISpecialEventPopup::CloseWindow;
    void CloseWindow() override {
        // Once it is eaten it counts, though the server's time may have become old meanwhile.
        if (IsWindowVisible() && Item() && (isTearing || Calendar().IsWaiting())) {
            Calendar().TakeFrom(Today().Object());
        }
        UISpecialEventPopup::CloseWindow();
    }

protected:
    void InitElements() override {
        timerUpdater->StartUpdater(
            engine::IfAlive(this, &DailyRewardEventMainWindow::UpdateTimerText), 1);
    }

    void UpdateTimerText() override {
        if (isOffline && !Calendar().NeedsConnection()) {
            ShowToday();
        }
        const std::int64_t seconds = Calendar().GetSecondsToNextReward();
        takeRewardObject->SetActive(seconds == 0 && !Item()->IsEventEnd());
        untilNext->SetActive(seconds > 0 && !isOffline && !Item()->IsEventEnd());
        timerTextElement->SetText(game::TextUtils::SecondsToText(seconds));
    }

private:
    DailyRewardEventPart& Calendar() const { return *Item()->GetPart<DailyRewardEventPart>(); }

    // Of the row that is shown. A full one gives way to the next.
    int FirstPage() const {
        const int next = Calendar().GetAvailableReward();
        const int row = (Calendar().IsReceived(next) ? next + 1 : next) / Calendar().cycleDays;
        return row * Calendar().cycleDays;
    }
    UIDailyRewardView& Today() const {
        return *pages[Calendar().GetAvailableReward() - FirstPage()];
    }

    void ShowToday() {
        isOffline = Calendar().NeedsConnection();
        ShowPages();
        ShowBigRewards();
        Say(".Line");
        if (isOffline) {
            descriptionText->SetText(
                core::Language::Get("LostConnectionPopup.CheckConnection", "Common"));
        }
        ui::SetActiveIfThere(eater, Calendar().IsWaiting());
        if (Calendar().IsWaiting()) {
            Rise();
        }
    }

    void ShowPages() {
        const int next = Calendar().GetAvailableReward();
        const int first = FirstPage();
        for (int i = 0; i < static_cast<int>(pages.size()); ++i) {
            const int page = first + i;
            const bool isWaiting = page == next && Calendar().IsWaiting();
            pages[i]->SetData(Calendar().PackOf(page), Calendar().IsReceived(page) ? Status::bought
                                                       : isWaiting ? Status::unlocked
                                                                   : Status::locked);
        }
    }

    void ShowBigRewards() {
        const int next = Calendar().GetAvailableReward();
        const int taken = Calendar().IsReceived(next) ? next + 1 : next;
        for (int i = 0; i < static_cast<int>(bigRewardsViewList.size()); ++i) {
            const int day = FirstPage() + (i + 2) * Calendar().cycleDays;
            bigRewardsViewList[i]->SetData(Calendar().PackOf(day - 1), taken, day);
            bigRewardsViewList[i]->Object().SetActive(day <= Calendar().MostPages());
        }
    }

    void Say(const char* what) const {
        descriptionText->SetText(core::Language::Get(Item()->id + what, "Events"));
    }

    // --- who waits for the page

    void Rise() {
        Vec3 place = eater->Position();
        place.x = Today().Object().Position().x;
        eater->SetPosition(place);
        Tween::MoveY(eater, place.y, 0.5f)
            .From(place.y - Below)
            .SetDelay(0.3f)
            .SetEase(engine::Ease::OutBack);
    }

    engine::Routine FeedIt() {
        engine::SceneObject& page = *Today().page;
        const Vec3 place = page.Position();
        co_await Tween::TurnBy(page, {0, 0, -14}, 0.15f);
        Tween::Scale(page, 0.3f, 0.4f);
        co_await Tween::MoveInWorld(page, eater->WorldPosition(), 0.4f)
            .SetEase(engine::Ease::InQuad);
        page.SetActive(false);
        page.SetPosition(place);
        page.SetAngles({});
        page.SetScale({1, 1, 1});
        Today().completedObject->SetActive(true);
        Say(".Win");
        co_await Tween::PunchScale(eater, {0.06f, -0.06f, 0}, 0.8f, 4);
        TryShowFue();
        co_await engine::While([] {
            const auto* lesson = ui::MadeWindow<tutorials::UIGameFUEWindow>();
            return lesson && lesson->IsWindowVisible();
        });
        ClosePopupAccepted();
    }

    void TryShowFue() const {
        constexpr int SecondPage = 1;
        if (Calendar().GetAvailableReward() >= SecondPage) {
            tutorials::UIGameFUEWindow::ShowHere(fueName);
        }
    }

    static constexpr float Below = 330;
    bool isTearing = false;
    bool isOffline = false;  // today's page waits for a connection
};

FIELDS(UIDailyBigRewardView, progressBar, baseDayText, chest)
METHODS(UIDailyBigRewardView, OnButtonClick)
FIELDS(DailyRewardEventMainWindow, pages, bigRewardsViewList, takeRewardObject, untilNext, eater,
       fueName)
METHODS(DailyRewardEventMainWindow, TearOff)

}  // namespace events
