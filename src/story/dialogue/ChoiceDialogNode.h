#pragma once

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
    std::string spriteName;
    std::vector<ChoiceData> choiceDatas;

    void Start() override;
    bool Branches() const override { return true; }
    bool StopsSkipping() const override { return true; }

protected:
    // What is offered, as places in the list.
    virtual std::vector<int> Offered() const;
    virtual void OnChoice(int index);

private:
    void ShowChoices();
};

}  // namespace story
