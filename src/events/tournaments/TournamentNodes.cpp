#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "engine/base/Format.h"
#include "events/tournaments/ITournamentNode.h"
#include "events/tournaments/TournamentPart.h"
#include "events/tournaments/windows/UITournamentResultPopup.h"
#include "rewards/UIBaseRewardPopup.h"
#include "story/graph/ActionNode.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/WindowName.h"

// What happens in the scene in which a table is cleared.

namespace events {

// Shows where the player sat and what that brings. Who skips the scene sees that all the same.
class TournamentRewardNode : public story::ActionNode, public ITournamentNode {
    REFLECTED(story::ActionNode)

    ui::WindowName popupName = UITournamentResultPopup::File;

    void SetTournament(TournamentPart& table) override { m_TournamentPart = &table; }

    void Start() override {
        story::ActionNode::Start();
        ShowResult();
    }
    void ForceFinish() override {
        story::ActionNode::ForceFinish();
        GetReward();
    }

protected:
    virtual void ShowResult() { GetReward(); }
    void GetReward() {
        if (!m_TournamentPart) {
            return Finish();
        }
        m_TournamentPart->GiveReward({.popup = popupName,
                                      .queue = ui::UIPopupWindow::Queue::No,
                                      .closed = [self = engine::Ref(this)](const auto&) {
                                          if (self && self->IsRunning()) {
                                              self->Finish();
                                          }
                                      }});
    }
    const TournamentPart* Table() const { return m_TournamentPart; }

private:
    engine::Ref<TournamentPart> m_TournamentPart;
};

// The same in another window, which says it in a text of its own.
class TournamentResultWithRewardNode : public TournamentRewardNode {
    REFLECTED(TournamentRewardNode)

    std::string textKey;  // {0} is the place, {1} the points

protected:
    void ShowResult() override {
        auto* popup = ui::UIMainController::FindWindow<rewards::UIBaseRewardPopup>(popupName);
        if (popup && popup->text && Table()) {
            popup->text->text = engine::Format(
                core::Language::Get(textKey, core::Constants::LOCALIZATION_SHEET_TOURNAMENTS),
                Table()->Position, Table()->Scores);
        }
        GetReward();
    }
};

// Marks a step of a tutorial.
class AnalyticsTournamentTutorSeqNode : public story::InstantNode {
    REFLECTED(story::InstantNode)
    int tutorialStepId = 0;
};

FIELDS(TournamentRewardNode, popupName)
FIELDS(TournamentResultWithRewardNode, textKey)
FIELDS(AnalyticsTournamentTutorSeqNode, tutorialStepId)

}  // namespace events
