/*
 * Opens a service popup with a question and waits for the answer. Start() leaves a callback with
 * the popup, the callback passes the choice to Answer(), and Answer() ends this step and, if need
 * be, the whole scene through ActionManager.
 */
#include "core/localization/Language.h"
#include "story/graph/ActionManager.h"
#include "story/graph/ActionNode.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIServicePopup.h"

namespace story {

// Asks the player whether the scene is to go on.
class BreakDialogueNode : public ActionNode {
    REFLECTED(ActionNode)

    std::string servicePopupName = "ServicePopup";
    bool breakOnAccept = false;  // yes: to accept ends it too
    core::KeySheetPair titleText;

    void Start() override {
        ActionNode::Start();
        auto* popup = ui::UIMainController::FindWindow<ui::UIServicePopup>(servicePopupName);
        if (!popup) {
            // Without that window there is nobody to ask, so the step ends and nothing is broken
            // off.
            return Finish();
        }
        popup->OpenPopup(
            [self = engine::Ref(this)](const core::PopupCallbackParameters& answer) {
                // The popup may outlive the step. An answer that comes after the step is gone or
                // over is dropped.
                if (self && self->IsRunningAtAll()) {
                    // Any result other than Accepted counts as a no.
                    self->Answer(answer.CallbackType == core::PopupCallbackType::Accepted);
                }
            },
            core::Language::Get(titleText.key, titleText.sheet),
            core::Language::Get("LostConnectionPopup.OK", "Common"),
            core::Language::Get("Cancel", "Common"));
    }

    // Nobody decides that for the player.
    bool StopsSkipping() const override { return true; }

private:
    // The step finishes first, whatever the answer, and only then is the scene forced to its end.
    // With breakOnAccept at false, accepting does no more than finish the step.
    void Answer(bool accepted) {
        Finish();
        if (!accepted || breakOnAccept) {
            ActionManager::Instance()->DoForceComplete();
        }
    }
};

FIELDS(BreakDialogueNode, servicePopupName, breakOnAccept, titleText)

}  // namespace story
