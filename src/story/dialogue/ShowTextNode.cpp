#include "park/characters/CharacterAnimatorController.h"
#include "park/characters/Characters.h"
#include "park/characters/MovementController.h"
#include "story/dialogue/UICharacterDialogueWindow.h"
#include "story/graph/ActionNode.h"

namespace story {

// Somebody says a line, and the scene goes on by itself.
class ShowTextNode : public WaitNode {
    REFLECTED(WaitNode)

    std::string CharacterName;
    std::string Text;
    DialogueNamePosition NamePosition = DialogueNamePosition::Left;

    void Start() override {
        ActionNode::Start();
        UICharacterDialogueWindow& window = *UICharacterDialogueWindow::Find();
        window.BeReady();
        window.ShowDialogText(CharacterName, Text, NamePosition, Sheet());
    }
    bool IsOver() override {
        return !UICharacterDialogueWindow::Find()->dialogueAnimation->IsAnimationPlaying();
    }

protected:
    virtual std::string Sheet() const { return "Dialogues"; }
};

class ShowTextNodeWithLocalization : public ShowTextNode {
    REFLECTED(ShowTextNode)

    std::string sheetTitle;

protected:
    std::string Sheet() const override { return sheetTitle; }
};

// With a portrait, and until the player has read it.
class ShowSuperText : public ActionNode {
    REFLECTED(ActionNode)

    std::string characterName;
    std::string text;
    int directionToLook = -1;
    DialogueNamePosition namePosition = DialogueNamePosition::Left;
    std::string dialogueObjectName;
    PortraitName spriteName;

    void Start() override {
        ActionNode::Start();
        UICharacterDialogueWindow& window = *UICharacterDialogueWindow::Find();
        window.ShowSpeaker(dialogueObjectName, spriteName);
        window.ShowDialogText(characterName, text, namePosition, "Dialogues");
        window.ShowAcceptButton([self = engine::Ref(this)] {
            if (self && self->IsRunningAtAll()) {
                self->Finish();
            }
        });
        Talk(true);
    }
    void Finish() override {
        UICharacterDialogueWindow::Find()->PlayDialogueAnimation(
            dialogueObjectName, DialogueObjectActionType::MakePassive);
        ActionNode::Finish();
        Talk(false);
    }
    void ForceFinish() override {
        ActionNode::ForceFinish();
        Talk(false);
    }

private:
    // The speaker himself, if he is in the park.
    void Talk(bool talks) const {
        park::BaseCharacter* speaker = park::Characters::GetCharacterByName(characterName);
        if (speaker && speaker->AnimController) {
            speaker->AnimController->PlayBoolAnimation("talk", talks);
        }
        if (speaker && speaker->MovementController && talks) {
            speaker->MovementController->SetDirection(directionToLook);
        }
    }
};

FIELDS(ShowTextNode, CharacterName, Text, NamePosition)
FIELDS(ShowTextNodeWithLocalization, sheetTitle)
FIELDS(ShowSuperText, characterName, text, directionToLook, namePosition, dialogueObjectName,
       spriteName)

}  // namespace story
