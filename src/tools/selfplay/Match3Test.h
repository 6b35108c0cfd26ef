#pragma once

#include "settings/levels/AdditionalMatch3Data.h"
#include "tools/selfplay/BaseTest.h"

namespace tools {

// Plays one level after the other, from the park and back to it, through the same windows as people
// do. The board is played by a Bot: with power-ups out of nothing, so that it always wins, and
// after a minute with moves. A level that takes longer than timeToMoveNext is left and begun again,
// twice at most.
class Match3Test : public BaseTest {
    REFLECTED(BaseTest)

    // The line of levels that is played; with a level of 1 or more, from there on.
    settings::AdditionalMatch3Data initialData;

    void StartMatch3();

protected:
    void OnInit() override;
    void OnUpdate() override;
    void DoNext() override;
    void SoftCloseInGameWindow(ui::UIBaseWindow& window) override;
    void SoftCloseInMatch3Window(ui::UIBaseWindow& window) override;

private:
    void OnSceneLoaded(std::string name);
    void BeginLineAgainAtItsEnd();

    bool m_TryStartLevel = false;    // a window was open
    bool m_MayOpenJournal = false;   // once between two levels
    bool m_MayVisitEvent = false;    // the same
    bool m_MayPressJournal = false;  // once for each time that it is open
    bool m_LeavesJournal = false;    // it closes by itself, for a scene or a level
    bool m_InLevel = false;
    int m_BrokenOff = 0;  // levels that took too long
};

}  // namespace tools
