#pragma once

#include <optional>
#include <vector>

#include "core/util/ObjectsPool.h"
#include "engine/canvas/ScrollView.h"
#include "events/tournaments/leaderboard/UITournamentUser.h"

namespace events {

// Everybody at a table, the best first, in a list that scrolls either way. The player's own row
// begins where it stood last time and glides to its new place, past the others, who make room.
// While they scroll it stays in sight, at the edge.
//
//     list: ScrollView content rows, size 900 600
//       rows: at top, across 0, pivot top
//         + UITournamentUsersContainer scrollrect list, templateUser row, selfPanel mine,
//         userHeight 120 row: TournamentRow, at top, off mine: TournamentRow row-chosen, at top,
//         off
class UITournamentUsersContainer : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::ScrollView> scrollrect;
    engine::Ref<UITournamentUser> templateUser;
    engine::Ref<UITournamentUser> selfPanel;
    float userHeight = 120;  // of a row and its gap, along the list
    float minScrollDuration = 1;
    float scrollDurationPerUser = 0.1f;
    float scrollStartDelay = 0.3f;
    bool firstTimeScrollFromBottom = true;  // it glides up from the last place
    bool IsFlyFromLastPosition = true;
    engine::Event<float> moved;  // the player's place, counted from 0; between two on the way

    // The player's place when the table was shown last; 0: not known. Who is still on the way there
    // goes on from where they are.
    virtual void SetData(const TournamentLeaderBoardData& data, int lastPosition);
    void Clear();
    void ScrollToSelf();

    int SelfPosition() const { return m_selfPos + 1; }  // 0: the player isn't there
    const TournamentLeaderBoardData& GetLeaderBoard() const { return m_leaderBoardData; }
    bool IsGliding() const { return glide.IsPlaying(); }

    void EachLateStep() override;

protected:
    // Called once for each row that comes into sight.
    virtual void GetAvatar(UITournamentUser& row);

private:
    engine::Axis Way() const;
    float ViewLength() const;
    float Hidden() const;
    float Scrolled() const;
    void AddRow(TournamentUserLeaderBoardData& user);
    int FirstPlace(int lastPosition) const;
    void Glide(float delay);
    void SitAt(float newPlace);
    void Put(UITournamentUser& row, float at);
    void ScrollTo(float at);

    TournamentLeaderBoardData m_leaderBoardData;
    std::optional<core::ObjectsPool<UITournamentUser>> m_elementsPool;
    std::vector<engine::Ref<UITournamentUser>> m_userPanels;  // all but the player's own
    int m_selfPos = -1;
    float place = 0;  // of the player's row, counted from 0; between two while it glides
    engine::Tween glide;
    std::optional<engine::Vec2> ledTo;  // where the list was led; none once the player has moved it
};

}  // namespace events
