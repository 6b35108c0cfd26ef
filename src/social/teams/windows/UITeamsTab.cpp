/*
 * Asks TeamsController for teams and lays the answer out as rows. Opening the tab, ending a search
 * and the OnMyTeamReady event all go through Find, which notes the question in asked and shows the
 * wait block. The answer reaches OnTeamsReady, which hides the block and refills the rows.
 */
#include "account/ConnectionUtility.h"
#include "engine/canvas/TextField.h"
#include "social/teams/TeamsController.h"
#include "social/teams/windows/ShowRows.h"
#include "social/teams/windows/UITeamItem.h"
#include "ui/toolkit/ITab.h"
#include "ui/toolkit/IfThere.h"

namespace social {

// A page with a list of teams: those that have room, or the best. With a field to search in, it
// shows what is found.
class UITeamsTab : public engine::Component, public ui::ITab {
    REFLECTED(engine::Component)

    std::string query;  // TeamsController::RECOMMENDED_RANK or GLOBAL_RANK
    engine::Ref<UITeamItem> uiTeamTemplate;
    engine::Ref<engine::RectTransform> uiTeamsRoot;
    engine::Ref<engine::SceneObject> waitBlock;
    engine::Ref<engine::SceneObject> noTeamsText;
    engine::Ref<engine::TextField> searchInput;  // may be missing

    void InitTab() override {
        if (searchInput) {
            searchInput->limit = TeamsController::Instance().maxTeamNameLength;
            searchInput->beginsAnew = true;
            searchInput->isDraft = true;
            // An emptied field falls back to query, the same list that OpenTab asks for.
            searchInput->ended.Add(
                this, [this](const std::string& name) { Find(name.empty() ? query : name); });
        }
        // Repeats the last question, so that a search stays on show. A tab that is off skips this,
        // since OpenTab asks anew.
        TeamsController::Instance().OnMyTeamReady.Add(this, [this](const MyTeamItem&) {
            if (Object().IsOn()) {
                Find(asked);
            }
        });
    }
    void OpenTab() override {
        Object().SetActive(true);
        if (searchInput) {
            searchInput->SetText("");
        }
        Find(query);
    }
    void CloseTab() override { Object().SetActive(false); }

private:
    // An answer to an older question comes too late.
    void Find(const std::string& name) {
        asked = name;
        waitBlock->SetActive(true);
        TeamsController::Instance().FindTeams(
            name, [self = engine::Ref(this), name](const TeamsController::Teams& found) {
                // After questions "a" and "ab", asked is "ab": the answer to "a" is dropped and
                // the wait block stays until "ab" is answered.
                if (self && self->asked == name) {
                    self->OnTeamsReady(found);
                }
            });
    }
    void OnTeamsReady(const TeamsController::Teams& found) {
        waitBlock->SetActive(false);
        // Without a connection an empty list doesn't prove that there are no teams.
        noTeamsText->SetActive(found.empty() && account::ConnectionUtility::IsConnected());
        ShowRows(rows, *uiTeamTemplate, *uiTeamsRoot, found);
    }

    std::string asked;
    engine::Refs<UITeamItem> rows;
};

FIELDS(UITeamsTab, id, query, uiTeamTemplate, uiTeamsRoot, waitBlock, noTeamsText, searchInput)

}  // namespace social
