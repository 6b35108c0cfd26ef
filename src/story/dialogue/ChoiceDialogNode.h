#pragma once

#include "story/dialogue/DialogueObject.h"
#include "story/graph/ActionStageNode.h"

namespace story {

// Several answers, and what follows each. Nobody chooses for the player: who skips the scene stops
// here.
class ChoiceDialogNode : public ActionNode {
    REFLECTED(ActionNode)

    struct ChoiceData {
        REFLECTED()
        std::string text;  // a key of the sheet Dialogues
        ActionStageNode node;
    };

    std::string characterName;
    std::string dialogueObjectName;
    PortraitName spriteName;
    std::vector<ChoiceData> choiceDatas;

    void Start() override;
    bool Branches() const override { return true; }
    bool StopsSkipping() const override { return true; }
    // Who skips has arrived here. These steps before it were done at once.
    void WhenSkippedTo(const std::vector<engine::Ref<ActionNode>>& passed);

    virtual void OnChoice(int index);  // a place in the list

protected:
    virtual std::vector<int> Offered() const;  // the places of what is offered

private:
    void ShowChoices();
};

}  // namespace story
