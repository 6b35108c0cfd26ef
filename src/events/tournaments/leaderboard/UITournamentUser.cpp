/*
 * Fills one row from its origin and keeps the place apart from it, since a row changes places
 * while the list glides. OnOriginSet writes what stays the same and ends in SetRank, which can
 * then be called again alone to renew number, icon and gift. The face isn't loaded here:
 * `needAvatar` asks the list to do it.
 */
#include "events/tournaments/leaderboard/UITournamentUser.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "events/tournaments/windows/UITournamentPopup.h"
#include "social/profile/ShowFace.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(UITournamentUser, rankText, rankIcon, badge, avatar, defaultAvatar, userName, scoreText,
       rewardIcon, rankSprites, rewardSprites, rewardTapped)
METHODS(UITournamentUser, ShowReward)

void UITournamentUser::OnOriginSet() {
    ui::SetTextIfThere(userName, Name());
    ui::SetTextIfThere(scoreText, PointsText(Origin()->score));
    if (avatar) {
        avatar->picture = defaultAvatar;
    }
    if (badge) {
        badge->Object().SetActive(Origin()->isTeam);
        avatar->Object().SetActive(!Origin()->isTeam);
    }
    // Rows are used again for other people, so each new origin has to ask for its face anew.
    needAvatar = true;
    SetRank(Origin()->rank);
}

std::string UITournamentUser::Name() const {
    return Origin()->mine ? social::NameOrYou(Origin()->name)
                          : social::NameOrSomebody(Origin()->name);
}

void UITournamentUser::SetRank(int rank) {
    if (rank < 1) {
        return;
    }
    shownRank = rank;
    const engine::PictureName* icon = PictureOf(rankSprites, rank);
    if (rankIcon) {
        rankIcon->Object().SetActive(icon);
        rankIcon->picture = icon ? *icon : engine::PictureName();
    }
    if (rankText) {
        // The number gives way only if there is both a picture for this place and an Image to show
        // it.
        rankText->Object().SetActive(!icon || !rankIcon);
        rankText->SetText(std::to_string(rank));
    }
    const auto* window = Object().FindAbove<UITournamentPopup>();
    // A row outside a UITournamentPopup has no one to ask, so there its sprites alone decide.
    const bool hasGift = !window || window->HasGift(rank);
    const engine::PictureName* reward = hasGift ? PictureOf(rewardSprites, rank) : nullptr;
    if (rewardIcon) {
        rewardIcon->Object().SetActive(reward);
        rewardIcon->picture = reward ? *reward : engine::PictureName();
    }
}

const engine::PictureName* PictureOf(const assets::SpriteArraySO* pictures, int rank) {
    // Place 1 is index 0: with three pictures, place 3 takes array[2] and place 4 gets null.
    const bool hasOne = pictures && rank >= 1 && rank <= std::ssize(pictures->array);
    return hasOne ? &pictures->array[rank - 1] : nullptr;
}

std::string PointsText(int points) {
    std::string text = engine::Format("{0:N0}", points);
    std::ranges::replace(text, ',', ' ');
    return text;
}

}  // namespace events
