#include "social/teams/windows/UITeamBadgeSelectionPopup.h"

#include <algorithm>

#include "social/teams/TeamsController.h"

namespace social {

FIELDS(TeamBadgeRing, previous, chosen, next)
METHODS(TeamBadgeRing, GoOn, GoBack)
FIELDS(UITeamBadgeSelectionPopup, badge, backs, icons)
METHODS(UITeamBadgeSelectionPopup, SaveButtonClick)

void TeamBadgeRing::Show(const std::vector<engine::PictureName>& shown, int newPlace) {
    pictures = shown;
    place = std::max(newPlace, 0);  // a changed game may have chosen the badge
    Turn(0);
}

void TeamBadgeRing::Turn(int by) {
    const int count = static_cast<int>(pictures.size());
    place = (place + by + count) % count;
    previous->picture = pictures[static_cast<std::size_t>((place + count - 1) % count)];
    chosen->picture = pictures[static_cast<std::size_t>(place)];
    next->picture = pictures[static_cast<std::size_t>((place + 1) % count)];
    OnChange();
}

void UITeamBadgeSelectionPopup::WhenCreated() {
    UIPopupWindow::WhenCreated();
    for (const engine::Ref<TeamBadgeRing>& ring : {backs, icons}) {
        ring->OnChange.Add(this, [this] { badge->Show(Chosen()); });
    }
}

int UITeamBadgeSelectionPopup::Chosen() const {
    return TeamsController::getBadge(icons->Place(), backs->Place());
}

void UITeamBadgeSelectionPopup::Choose(int from, const std::function<void(int badge)>& chosen) {
    const TeamsController& teams = TeamsController::Instance();
    backs->Show(teams.BadgeBacks->array, TeamsController::getBadgeBack(from));
    icons->Show(teams.BadgeIcons->array, TeamsController::getBadgeIcon(from));
    OpenPopup([this, chosen](const core::PopupCallbackParameters& answer) {
        if (answer.CallbackType == core::PopupCallbackType::Accepted) {
            chosen(Chosen());
        }
    });
}

}  // namespace social
