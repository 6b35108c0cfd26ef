#include <algorithm>

#include "engine/base/Format.h"
#include "engine/canvas/Label.h"
#include "events/CompositeEventItem.h"
#include "events/tournaments/leaderboard/LeaderBoardScrollView.h"
#include "events/tournaments/teams/TeamTournamentPart.h"
#include "events/windows/UIEventWindow.h"
#include "levelscreen/windows/UIAdditionalMatch3Button.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "social/teams/windows/TeamBadge.h"

// What lives in the pictures of the tournaments of teams.

namespace events {

// The badge of the player's team.
class UIMyTeamBadge : public engine::Component {
    REFLECTED(engine::Component)
    void WhenEnabled() override { Object().Need<social::TeamBadge>().ShowMine(); }
};

FIELDS(UIMyTeamBadge)

// Chairs at the team's table: the better its place, the more.
class UIChairs : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<engine::SceneObject> chairs;

    // Places count from 0.
    void SitAt(float place) {
        const float best[] = {9.5f, 2.5f, 0.5f};
        const auto shown =
            1 + std::ranges::count_if(best, [place](float one) { return place < one; });
        for (std::ptrdiff_t i = 0; i < std::ssize(chairs); ++i) {
            chairs[static_cast<std::size_t>(i)]->SetActive(i < shown);
        }
    }
};

FIELDS(UIChairs, chairs)
METHODS(UIChairs, SitAt)

// How full the pot is. With the last carrot the lid comes off.
class UIBigPot : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> count;
    engine::Ref<engine::SceneObject> lid;
    engine::Ref<engine::SceneObject> carrot;
    engine::Ref<engine::SceneObject> gift;  // the same for all who help

    // The list beside it has come, with the player or without.
    void WhenStarted() override {
        if (const auto* window = Window()) {
            window->Object()
                .Find<LeaderBoardScrollView>(engine::Inactive::Include)
                ->OnLeaderboardReady.Add(this, &UIBigPot::Show);
        }
    }
    void SitAt(float) {}  // there are no seats at a pot
    void Show() {
        if (const TeamsChestPart* pot = Pot()) {
            const int thrown = std::min(pot->CommunalScore, pot->target);
            count->SetText(engine::Format("{0} / {1}", thrown, pot->target));
            const bool isFull = thrown == pot->target;
            lid->SetActive(!isFull);
            carrot->SetActive(isFull);
            // Nobody needs to win anything more for a full one. The next one begins empty.
            Window()
                ->Object()
                .Find<levelscreen::UIAdditionalMatch3Button>(engine::Inactive::Include)
                ->Object()
                .SetActive(!isFull);
        }
    }
    void ShowGift() {
        if (TeamsChestPart* pot = Pot()) {
            rewards::UIRewardTooltipPopup::Show(pot->GetReward(0), *gift);
        }
    }

private:
    const UIEventWindow* Window() const { return Object().FindAbove<UIEventWindow>(); }
    TeamsChestPart* Pot() const {
        const auto* window = Window();
        return window && window->Item() ? window->Item()->GetPart<TeamsChestPart>() : nullptr;
    }
};

FIELDS(UIBigPot, count, lid, carrot, gift)
METHODS(UIBigPot, SitAt, ShowGift)

}  // namespace events
