#pragma once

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

    void Start() override;
    void ShowLastLine() const;  // without waiting for a tap

private:
    static void Say(const DialogData& line);
    void Show(std::size_t index);
};

}  // namespace story
