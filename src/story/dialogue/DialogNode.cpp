#include "story/dialogue/UICharacterDialogueWindow.h"
#include "story/graph/ActionNode.h"

namespace story {

// What somebody says, a line for each tap.
class DialogNode : public ActionNode {
    REFLECTED(ActionNode)

    struct DialogData {
        REFLECTED()
        std::string characterName;
        std::string dialogueObjectName;  // whose portrait is shown
        PortraitName spriteName;         // with which face
        DialogueNamePosition namePosition = DialogueNamePosition::Left;
        std::string text;  // a key of the sheet Dialogues
    };
    std::vector<DialogData> dialogDatas;

    void Start() override {
        ActionNode::Start();
        Show(0);
    }

private:
    void Show(std::size_t index) {
        if (index >= dialogDatas.size()) {
            Finish();
            return;
        }
        const DialogData& line = dialogDatas[index];
        UICharacterDialogueWindow& window = *UICharacterDialogueWindow::Find();
        window.ShowSpeaker(line.dialogueObjectName, line.spriteName);
        window.ShowDialogText(line.characterName, line.text, line.namePosition, "Dialogues");
        window.ShowAcceptButton([self = engine::Ref(this), index] {
            if (self && self->IsRunningAtAll()) {
                self->Show(index + 1);
            }
        });
    }
};

FIELDS(DialogNode::DialogData, characterName, dialogueObjectName, spriteName, namePosition, text)
FIELDS(DialogNode, dialogDatas)

}  // namespace story
