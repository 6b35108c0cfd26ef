#pragma once

#include "events/tournaments/leaderboard/LeaderBoardScrollView.h"
#include "events/windows/UISpecialEventPopup.h"
#include "ui/windows/WindowName.h"

namespace events {

// Leads to one of several tables.
class UITournamentTab : public engine::Component {
    REFLECTED(engine::Component)
    int number = 0;                             // of its table, counted from 0
    engine::Ref<engine::SceneObject> disabled;  // while another one is shown
    engine::Ref<engine::SceneObject> enabled;

    void SetActive(bool active);
    void Open();
};

// The window of a tournament: who sits where, how long yet, and the way into the next level. An
// event with several tables has a UITournamentTab for each.
class UITournamentPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    ui::WindowName helperPopupName;  // how it is played
    engine::Ref<LeaderBoardScrollView> leaderBoard;

    // Testers look at made-up players, themselves at the first place and shown coming from the
    // second one. Places are counted from 1; below 1 is a random one.
    bool useTestData = false;
    int minePos = 0;
    int lastPos = 0;

    void OpenWindow() override;
    virtual void OpenTab(int tab);
    virtual void ShowInfo();
    // What lies at a row's place.
    virtual void ShowRewardTooltip(UITournamentUser* row);
    bool HasGift(int place) const;  // at the table that is shown

protected:
    void OnInit(CompositeEventItem& item) override;
    void UpdateElements() override;
    void UpdateTimerText() override;

    virtual TournamentPart* CurrentTable() const;  // null without an event

private:
    void WhenUpdated();

    int m_lastTab = 0;
};

}  // namespace events
