#pragma once

#include <string>

#include "assets/ArraySO.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "events/tournaments/TournamentData.h"
#include "social/teams/windows/TeamBadge.h"
#include "ui/toolkit/UIObject.h"

namespace events {

// Somebody at a table: the place, the face, the name, the points, and the gift that lies there.
// What its file leaves out isn't shown.
class UITournamentUser : public ui::UIObject<TournamentUserLeaderBoardData> {
    REFLECTED(ui::UIObject<TournamentUserLeaderBoardData>)

    engine::Ref<engine::Label> rankText;
    engine::Ref<engine::Image> rankIcon;  // for the first places, in place of the number
    engine::Ref<engine::Image> avatar;
    engine::Ref<social::TeamBadge> badge;  // a team has one in its place
    engine::PictureName defaultAvatar;     // until somebody looks at the row
    engine::Ref<engine::Label> userName;
    engine::Ref<engine::Label> scoreText;
    engine::Ref<engine::Image> rewardIcon;

    // From the first place on.
    engine::Ref<assets::SpriteArraySO> rankSprites;
    engine::Ref<assets::SpriteArraySO> rewardSprites;

    engine::Event<UITournamentUser*> rewardTapped;

    bool needAvatar = true;

    void OnOriginSet() override;
    // The place at which it is seen now. Places below 1 change nothing.
    virtual void SetRank(int rank);
    int Rank() const { return shownRank; }

    void ShowReward() { rewardTapped(this); }  // its gift was tapped

private:
    std::string Name() const;

    int shownRank = 0;
};

// The picture of a place, or null.
const engine::PictureName* PictureOf(const assets::SpriteArraySO* pictures, int rank);

// "1 480"
std::string PointsText(int points);

}  // namespace events
