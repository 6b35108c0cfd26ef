#pragma once

#include <vector>

#include "match3/pieces/Chip.h"
#include "settings/levels/AdditionalMatch3Data.h"
#include "tools/selfplay/BaseTest.h"

namespace tools {

// Plays one level after the other, from the park and back to it, through the same windows as people
// do. On the board it makes power-ups and sets them off, so that it always wins; after a minute it
// makes moves. A level that takes longer than timeToMoveNext is left and begun again, twice at
// most.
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
    void GoToLevel(int level);
    void BeginLineAgainAtItsEnd();

    void ChoosePowerups();
    bool SetOffPowerups();

    bool m_TryStartLevel = false;    // a window was open
    bool m_MayOpenJournal = false;   // once between two levels
    bool m_MayVisitEvent = false;    // the same
    bool m_MayPressJournal = false;  // once for each time that it is open
    bool m_LeavesJournal = false;    // it closes by itself, for a scene or a level
    bool m_InLevel = false;
    int m_BrokenOff = 0;                                // levels that took too long
    std::vector<engine::Ref<match3::Chip>> m_PoverUps;  // to be set off
};

}  // namespace tools
