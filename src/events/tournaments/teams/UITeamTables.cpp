#include <algorithm>

#include "engine/base/Format.h"
#include "engine/canvas/Label.h"
#include "events/CompositeEventItem.h"
#include "events/tournaments/teams/TeamTournamentPart.h"
#include "events/windows/UIEventWindow.h"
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

    // The list beside it has come.
    void SitAt(float) {
        const auto* window = Object().FindAbove<UIEventWindow>();
        const auto* pot =
            window && window->Item() ? window->Item()->GetPart<TeamsChestPart>() : nullptr;
        if (pot) {
            count->SetText(
                engine::Format("{0} / {1}", std::min(pot->Scores, pot->target), pot->target));
            lid->SetActive(!pot->IsOpen());
            carrot->SetActive(pot->IsOpen());
        }
    }
};

FIELDS(UIBigPot, count, lid, carrot)
METHODS(UIBigPot, SitAt)

}  // namespace events
