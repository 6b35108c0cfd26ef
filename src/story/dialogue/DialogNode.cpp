#include "story/dialogue/DialogNode.h"

namespace story {

FIELDS(DialogNode::DialogData, characterName, dialogueObjectName, spriteName, namePosition, text)
FIELDS(DialogNode, dialogDatas)

void DialogNode::Start() {
    ActionNode::Start();
    Show(0);
}

void DialogNode::Show(std::size_t index) {
    if (index >= dialogDatas.size()) {
        Finish();
        return;
    }
    Say(dialogDatas[index]);
    UICharacterDialogueWindow::Find()->ShowAcceptButton([self = engine::Ref(this), index] {
        if (self && self->IsRunningAtAll()) {
            self->Show(index + 1);
        }
    });
}

void DialogNode::ShowLastLine() const {
    if (!dialogDatas.empty()) {
        Say(dialogDatas.back());
    }
}

void DialogNode::Say(const DialogData& line) {
    UICharacterDialogueWindow& window = *UICharacterDialogueWindow::Find();
    window.ShowSpeaker(line.dialogueObjectName, line.spriteName);
    window.ShowDialogText(line.characterName, line.text, line.namePosition, "Dialogues");
}

}  // namespace story
