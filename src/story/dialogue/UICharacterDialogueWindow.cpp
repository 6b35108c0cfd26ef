#include "story/dialogue/UICharacterDialogueWindow.h"

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/Assets.h"
#include "game/TextUtils.h"
#include "park/characters/Characters.h"
#include "story/dialogue/UIDialogueBubble.h"
#include "story/graph/ActionManager.h"
#include "story/graph/Hurry.h"
#include "ui/windows/UIMainController.h"

namespace story {

using core::Language;
using Action = DialogueObjectActionType;

NAMES(DialogueNamePosition, Left, Right)
FIELDS(UIChoiceDialogueButton, characterNameTextElement)
METHODS(UIChoiceDialogueButton, Choose)
FIELDS(UICharacterDialogueWindow, backImage, panel, characterNameTextElement,
       characterNameRightTextElement, goCharacterNameLeft, goCharacterNameRight,
       dialogueTextElement, dialogueObjectsRoot, dialogueAnimation, dialogueCloud, choiceButtons,
       roomForChoices, textAnimationDelay, durationPerCharacter)
METHODS(UICharacterDialogueWindow, AcceptButtonClick, OnSkipButtonClick)

void UIChoiceDialogueButton::ShowChoice(const std::string& text, std::function<void()> chosen) {
    characterNameTextElement->SetText(text);
    onClick = std::move(chosen);
    Object().SetActive(true);
}

// Once: the next tap would answer a question that nobody asks any more.
void UIChoiceDialogueButton::Choose() {
    if (std::function<void()> chosen = std::exchange(onClick, nullptr)) {
        chosen();
    }
}

UICharacterDialogueWindow* UICharacterDialogueWindow::Find() {
    return ui::Window<UICharacterDialogueWindow>();
}

// --- the window

void UICharacterDialogueWindow::CreateWindow() {
    UIBaseWindow::CreateWindow();
    widthOfWords = dialogueTextElement->Object().Rect()->Size().x;
    HideDialoguePanel(true);
}

void UICharacterDialogueWindow::OpenWindow() {
    if (ui::IGameScreen* screen = ui::IGameScreen::Find()) {
        screen->HideHUD();
    }
    UIBaseWindow::OpenWindow();
}

void UICharacterDialogueWindow::CloseWindow() {
    UIBaseWindow::CloseWindow();
    HideDialoguePanel(true);
    ClearDialogueObjects();
}

void UICharacterDialogueWindow::OpenCutScene() {
    if (IsWindowVisible()) {
        return;
    }
    OpenWindowInQueue();
    if (ui::IGameScreen* screen = ui::IGameScreen::Find()) {
        screen->OpenCutScene();
    }
}

void UICharacterDialogueWindow::PauseCutScene(bool isPause) {
    backImage->SetEnabled(!isPause);
}

void UICharacterDialogueWindow::BeReady() {
    OpenCutScene();
    if (!IsDialoguePanelShown) {
        ShowDialoguePanel();
    }
}

void UICharacterDialogueWindow::ShowSpeaker(const std::string& name, const std::string& picture) {
    BeReady();
    ChangeDialogueSprite(name, DialogueGameObjectSpriteType::Default, picture);
    PlayDialogueAnimation(name, Action::MakeActive);
}

void UICharacterDialogueWindow::ShowDialoguePanel() {
    panel->SetActive(true);
    dialogueAnimation->ShowElement(ui::UIAnimationMode::Force);
    IsDialoguePanelShown = true;
}

void UICharacterDialogueWindow::HideDialoguePanel(bool immediately) {
    dialogueAnimation->HideElement(immediately ? ui::UIAnimationMode::Immediate
                                               : ui::UIAnimationMode::Force);
    dialogueTextTweeneer.Complete();
    HideAllDialogueObjects();
    HideBubble();
    HideChoiceButtons();
    // The next scene begins without what this one was still waiting for.
    HideAcceptButton();
    dialogueCloudAnimation.Complete();
    lastCharacterName.clear();
    IsDialoguePanelShown = false;
}

// --- who says what

std::string UICharacterDialogueWindow::GetLocalizedCharacterName(const std::string& name) {
    return Language::Get(engine::Format("CharacterName.{0}", name), "Dialogues");
}

void UICharacterDialogueWindow::SetNameText(const std::string& character,
                                            DialogueNamePosition position) {
    bool isRight = position == DialogueNamePosition::Right;
    goCharacterNameLeft->SetActive(!isRight);
    goCharacterNameRight->SetActive(isRight);
    (isRight ? characterNameRightTextElement : characterNameTextElement)
        ->SetText(GetLocalizedCharacterName(character));
    if (std::exchange(lastCharacterName, character) != character) {
        SlideCloudFrom(position);
    }
}

void UICharacterDialogueWindow::SlideCloudFrom(DialogueNamePosition side) {
    constexpr float Way = 90;
    dialogueCloudAnimation.Complete();
    dialogueCloudAnimation = engine::Tween::MoveX(dialogueCloud, 0, 0.3f)
                                 .From(side == DialogueNamePosition::Right ? Way : -Way)
                                 .SetEase(engine::Ease::OutCubic);
}

void UICharacterDialogueWindow::ShowDialogText(const std::string& characterName,
                                               const std::string& textKey,
                                               DialogueNamePosition namePosition,
                                               const std::string& sheetTitle) {
    SetNameText(characterName, namePosition);
    ShowBubbleOver(characterName);
    std::string text =
        game::TextUtils::ReplaceDialogueTextByUserInput(Language::Get(textKey, sheetTitle));
    dialogueTextElement->SetText(text);
    dialogueTextElement->revealed = 0;
    int letters = static_cast<int>(engine::ToUtf32(text).size());
    dialogueTextTweeneer.Kill();
    dialogueTextTweeneer =
        engine::Tween::Value(this, 0, letters, durationPerCharacter * static_cast<float>(letters),
                             [this](int shown) { dialogueTextElement->revealed = shown; })
            .SetDelay(textAnimationDelay);
}

// Who speaks in the park has three dots over his head.
void UICharacterDialogueWindow::ShowBubbleOver(const std::string& characterName) {
    HideBubble();
    park::BaseCharacter* speaker = park::Characters::GetCharacterByName(characterName);
    ui::IGameScreen* screen = ui::IGameScreen::Find();
    if (speaker && screen && screen->Bubbles()) {
        _dialogueBubble = &screen->Bubbles()->ShowBubble<UIDialogueBubble>(
            speaker->Speaker(), "...", ui::UIBubble::ShowSide::Right);
        _dialogueBubble->staysOverMouth = true;
    }
}

void UICharacterDialogueWindow::HideBubble() {
    if (ui::UIBubble* bubble = std::exchange(_dialogueBubble, nullptr)) {
        bubble->Hide();
    }
}

void UICharacterDialogueWindow::ShowDialogChoicesText(const std::string& characterName,
                                                      const std::vector<std::string>& textKeys,
                                                      std::function<void(int)> callback,
                                                      DialogueNamePosition namePosition,
                                                      const std::string& sheetTitle) {
    SetNameText(characterName, namePosition);
    MakeRoomForChoices(true);
    for (std::size_t i = 0; i < std::min(textKeys.size(), choiceButtons.size()); ++i) {
        choiceButtons[i]->ShowChoice(Language::Get(textKeys[i], sheetTitle), [this, callback, i] {
            HideChoiceButtons();
            callback(static_cast<int>(i));
        });
    }
}

void UICharacterDialogueWindow::MakeRoomForChoices(bool needed) {
    engine::RectTransform& words = *dialogueTextElement->Object().Rect();
    words.SetSize({widthOfWords - (needed ? roomForChoices : 0), words.Size().y});
}

void UICharacterDialogueWindow::HideChoiceButtons() {
    MakeRoomForChoices(false);
    for (UIChoiceDialogueButton* button : choiceButtons) {
        button->Object().SetActive(false);
    }
}

// The first tap shows the whole line, the next one goes on. Where nobody speaks, what is seen ends
// sooner.
bool UICharacterDialogueWindow::OnAcceptedButtonClick() {
    if (dialogueTextTweeneer.IsPlaying()) {
        dialogueTextTweeneer.Complete();
        return true;
    }
    std::function<void()> accepted = std::exchange(_acceptButtonClick, nullptr);
    if (accepted) {
        accepted();
    } else {
        HurryScene();
    }
    return accepted != nullptr;
}

void UICharacterDialogueWindow::OnSkipButtonClick() {
    ActionManager::Instance()->DoForceComplete();
}

// --- portraits

BaseDialogueGameObject& UICharacterDialogueWindow::GetDialogueGO(const std::string& name) {
    engine::Ref<BaseDialogueGameObject>& known = _dialogueObjects[name];
    if (!known) {
        // Who stands elsewhere than most has a file.
        const std::string own = "story:portraits/" + name;
        auto* file = engine::Assets::Get<engine::Template>(
            engine::Assets::Has(own) ? own : "story:portraits/Everybody");
        engine::SceneObject& made = file->Make(dialogueObjectsRoot);
        made.SetName(name);
        known = made.Get<BaseDialogueGameObject>();
    }
    return *known;
}

void UICharacterDialogueWindow::PlayDialogueAnimation(const std::string& name, Action type) {
    GetDialogueGO(name).DoAction(type);
}

void UICharacterDialogueWindow::ChangeDialogueSprite(const std::string& name,
                                                     DialogueGameObjectSpriteType type,
                                                     const std::string& picture) {
    BaseDialogueGameObject& shown = GetDialogueGO(name);
    for (auto& [other, object] : _dialogueObjects) {
        if (object && object.Get() != &shown && object->placement == shown.placement) {
            object->DoAction(Action::Hide);
        }
    }
    shown.ChangeCharacterImage(type, picture);
}

bool UICharacterDialogueWindow::IsAnimationPlaying(const std::string& name) const {
    auto known = _dialogueObjects.find(name);
    return known != _dialogueObjects.end() && known->second && known->second->IsActionPlaying();
}

void UICharacterDialogueWindow::HideAllDialogueObjects() {
    for (auto& [name, object] : _dialogueObjects) {
        if (object) {
            object->DoAction(Action::Hide);
        }
    }
}

void UICharacterDialogueWindow::ClearDialogueObjects() {
    for (auto& [name, object] : std::exchange(_dialogueObjects, {})) {
        if (object) {
            object->DoAction(Action::Destroy);
        }
    }
}

}  // namespace story
