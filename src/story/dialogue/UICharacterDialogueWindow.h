#pragma once

#include <functional>
#include <map>

#include "story/dialogue/DialogueObject.h"
#include "ui/anim/UIElementBaseAnimation.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIBaseWindow.h"

namespace story {

// On which side somebody's name stands.
enum class DialogueNamePosition { Left, Right };

// One of the answers that the player can give.
class UIChoiceDialogueButton : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> characterNameTextElement;

    void ShowChoice(const std::string& text, std::function<void()> chosen);
    void Choose();

private:
    std::function<void()> onClick;
};

// Where people talk: who speaks, the words that appear letter by letter, and what the player may
// answer. Nodes of a scene lead it; a tap anywhere goes on.
class UICharacterDialogueWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)
    static constexpr const char* File = "CharacterDialogue";

    engine::Ref<engine::Image> backImage;
    engine::Ref<engine::SceneObject> panel;  // all of the talk
    engine::Ref<engine::Label> characterNameTextElement;
    engine::Ref<engine::Label> characterNameRightTextElement;
    engine::Ref<engine::SceneObject> goCharacterNameLeft;
    engine::Ref<engine::SceneObject> goCharacterNameRight;
    engine::Ref<engine::Label> dialogueTextElement;
    engine::Ref<engine::SceneObject> dialogueObjectsRoot;  // of the portraits
    engine::Ref<ui::UIElementBaseAnimation> dialogueAnimation;
    engine::Ref<engine::SceneObject> dialogueCloud;  // the paper with the words
    engine::Refs<UIChoiceDialogueButton> choiceButtons;
    float roomForChoices = 560;  // at the right of the words
    float textAnimationDelay = 0.1f;
    float durationPerCharacter = 0.03f;

    static UICharacterDialogueWindow* Find();

    void OpenWindow() override;
    void CloseWindow() override;
    void TryCloseWindowByEscapeButton() override { OnAcceptedButtonClick(); }

    void OpenCutScene();  // unless it is open
    void HideCutScene() { CloseWindow(); }
    void PauseCutScene(bool isPause);

    // Opens what is needed for a line: the window, then its panel.
    void BeReady();
    // The same, with somebody's portrait in front.
    void ShowSpeaker(const std::string& name, const std::string& picture);
    void ShowDialoguePanel();
    void HideDialoguePanel(bool immediately);
    bool IsDialoguePanelShown = false;

    void ShowDialogText(const std::string& characterName, const std::string& textKey,
                        DialogueNamePosition namePosition, const std::string& sheetTitle);
    void ShowDialogChoicesText(const std::string& characterName,
                               const std::vector<std::string>& textKeys,
                               std::function<void(int)> callback, DialogueNamePosition namePosition,
                               const std::string& sheetTitle);
    void HideChoiceButtons();

    void ShowAcceptButton(std::function<void()> action) { _acceptButtonClick = std::move(action); }
    void HideAcceptButton() { _acceptButtonClick = nullptr; }
    bool WaitsForTap() const { return _acceptButtonClick && !dialogueTextTweeneer.IsPlaying(); }
    bool OnAcceptedButtonClick();
    void AcceptButtonClick() { OnAcceptedButtonClick(); }
    void OnSkipButtonClick();

    void PlayDialogueAnimation(const std::string& name, DialogueObjectActionType type);
    void ChangeDialogueSprite(const std::string& name, DialogueGameObjectSpriteType type,
                              const std::string& picture);
    bool IsAnimationPlaying(const std::string& name) const;
    void HideAllDialogueObjects();
    void ClearDialogueObjects();

    static std::string GetLocalizedCharacterName(const std::string& name);

protected:
    void CreateWindow() override;

private:
    BaseDialogueGameObject& GetDialogueGO(const std::string& name);
    void MakeRoomForChoices(bool needed);
    void ShowBubbleOver(const std::string& characterName);
    void HideBubble();
    void SetNameText(const std::string& character, DialogueNamePosition position);
    void SlideCloudFrom(DialogueNamePosition side);

    std::function<void()> _acceptButtonClick;
    std::map<std::string, engine::Ref<BaseDialogueGameObject>> _dialogueObjects;
    engine::Ref<ui::UIBubble> _dialogueBubble;  // over whoever spoke last
    engine::Tween dialogueTextTweeneer;
    engine::Tween dialogueCloudAnimation;
    std::string lastCharacterName;
    float widthOfWords = 0;
};

}  // namespace story
