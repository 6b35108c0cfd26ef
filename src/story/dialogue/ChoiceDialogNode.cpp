#include "story/dialogue/ChoiceDialogNode.h"

#include <numeric>

#include "core/util/InvokeHelper.h"
#include "story/dialogue/DialogNode.h"

namespace story {

FIELDS(ChoiceDialogNode::ChoiceData, text, node)
FIELDS(ChoiceDialogNode, characterName, dialogueObjectName, spriteName, choiceDatas)

void ChoiceDialogNode::Start() {
    ActionNode::Start();
    UICharacterDialogueWindow::Find()->ShowSpeaker(dialogueObjectName, spriteName);
    ShowChoices();
}

// What was said last is the question.
void ChoiceDialogNode::WhenSkippedTo(const std::vector<engine::Ref<ActionNode>>& passed) {
    for (std::size_t i = passed.size(); i-- > 0;) {
        if (auto* talk = dynamic_cast<DialogNode*>(passed[i].Get())) {
            return talk->ShowLastLine();
        }
    }
}

std::vector<int> ChoiceDialogNode::Offered() const {
    std::vector<int> all(choiceDatas.size());
    std::iota(all.begin(), all.end(), 0);
    return all;
}

void ChoiceDialogNode::ShowChoices() {
    std::vector<int> offered = Offered();
    std::vector<std::string> texts;
    for (int index : offered) {
        texts.push_back(choiceDatas[index].text);
    }
    UICharacterDialogueWindow::Find()->ShowDialogChoicesText(
        characterName, texts,
        [self = engine::Ref(this), offered](int chosen) {
            if (self && self->IsRunningAtAll()) {
                self->OnChoice(offered[chosen]);
            }
        },
        DialogueNamePosition::Left, "Dialogues");
}

void ChoiceDialogNode::OnChoice(int index) {
    choiceDatas[index].node.SetActions(*ParentStage);
    Finish();
}

// Asks again until each answer was given once.
class ChoiceRepeatDialogNode : public ChoiceDialogNode {
    REFLECTED(ChoiceDialogNode)

    ActionStageNode continueNode;  // what follows then

    void Start() override {
        if (left.empty()) {
            left = ChoiceDialogNode::Offered();
        }
        ChoiceDialogNode::Start();
    }

    void OnChoice(int index) override {
        ChoiceDialogNode::OnChoice(index);
        std::erase(left, index);
        if (left.empty()) {
            continueNode.SetActions(*ParentStage);
            return;
        }
        // Behind what follows this answer. Not in this call: the stage still takes it for done.
        core::InvokeHelper::Invoke(
            [self = engine::Ref(this)] {
                if (self && self->ParentStage && self->ParentStage->IsRunning) {
                    std::erase(self->ParentStage->ActionQueue, self.Get());
                    self->ParentStage->Append(*self);
                }
            },
            0);
    }

protected:
    std::vector<int> Offered() const override { return left; }

private:
    std::vector<int> left;
};

FIELDS(ChoiceRepeatDialogNode, continueNode)

}  // namespace story
