#pragma once

#include <deque>

#include "engine/canvas/Image.h"
#include "events/tournaments/leaderboard/UITournamentUser.h"
#include "rewards/UIRewardPopupNew.h"

namespace events {

// A table is cleared: where the player sat, and what that brings.
//
//     popup->SetData(table.Name(), table.Scores, table.Position);
//     HandOut::Give(gift, markReceived, {.popup = UITournamentResultPopup::File});
class UITournamentResultPopup : public rewards::UIRewardPopupNew {
    REFLECTED(rewards::UIRewardPopupNew)
    static constexpr const char* File = "TournamentResultPopup";

    engine::Ref<engine::Label> tableName;
    engine::Ref<engine::Label> overviewText;
    engine::Ref<engine::Label> scoreText;
    engine::Ref<engine::Image> rankIcon;  // for the first places, in place of the number
    engine::Ref<engine::Label> rankText;
    engine::Ref<assets::SpriteArraySO> rankSprites;
    engine::Refs<engine::SceneObject> seats;  // as SeatOf() counts them

    // Of what is given next. Several may wait for their turn.
    void SetData(std::string table, int score, int rank);

    void OpenWindow() override;

private:
    struct Result {
        std::string table;
        int score = 0;
        int rank = 0;
    };
    void Show(const Result& result);

    std::deque<Result> results;
};

}  // namespace events
