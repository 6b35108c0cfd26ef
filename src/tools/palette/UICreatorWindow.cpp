/*
 * Takes the window's buttons from the press to the deed. Begin() settles what is meant and either
 * does it at once or asks first; DoModalAction() carries out what modalType remembers, and an
 * exception on the way comes back as text in the same dialog. While the window is enabled it also
 * passes loading and saving on to its panels. The level's number is read from the input field anew
 * whenever it is needed.
 */
#include "tools/palette/UICreatorWindow.h"

#include "core/types/GameConstants.h"
#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "flow/Scenes.h"
#include "match3/levels/LevelFlow.h"
#include "tools/palette/CreatorFieldAssistant.h"
#include "tools/palette/UITaskPanel.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using match3::FieldData;

FIELDS(UICreatorWindow, scene, inputField, ModalWindow, ModalDinamicText, confirm, LoadText,
       SaveText, PlayText, ClearText, EmptyFieldText)
METHODS(UICreatorWindow, LoadLevel, SaveLevel, ClearLevel, PlayLevel, ToCreator, DoModalAction,
        CloseModal)

void UICreatorWindow::WhenEnabled() {
    CreatorFieldAssistant::OnPreSaveField.Add(this, &UICreatorWindow::OnPreSaveField);
    CreatorFieldAssistant::OnLoadField.Add(this, &UICreatorWindow::OnLoadField);
}

void UICreatorWindow::WhenDisabled() {
    CreatorFieldAssistant::OnPreSaveField.RemoveAll(this);
    CreatorFieldAssistant::OnLoadField.RemoveAll(this);
}

// Whoever is back from trying a level finds it open.
void UICreatorWindow::WhenStarted() {
    for (engine::TextField* field : Object().FindAll<engine::TextField>()) {
        field->beginsAnew = true;
        // The number only says which level is meant, so typing it doesn't count as a change to the
        // level.
        if (field != inputField) {
            field->ended.Add(this, [](const std::string&) {
                CreatorFieldAssistant::Instance()->Ischanged = true;
            });
        }
    }
    if (inputField && CreatorFieldAssistant::currentLevel != -1) {
        inputField->SetText(std::to_string(CreatorFieldAssistant::currentLevel));
        LoadLevel();
    }
}

// Where something can't be understood, the level keeps its own, which shows after the save.
void UICreatorWindow::OnPreSaveField(FieldData& level) {
    for (UITaskPanel* panel : Object().FindAll<UITaskPanel>()) {
        // Caught for each panel on its own, so that one that throws doesn't keep the others from
        // handing over their values.
        try {
            panel->SetToField(level);
        } catch (const std::exception& error) {
            engine::Log::Error("{0}: {1}", panel->Object().Name(), error.what());
        }
    }
}

void UICreatorWindow::OnLoadField(FieldData& level) {
    for (UITaskPanel* panel : Object().FindAll<UITaskPanel>()) {
        panel->SetFromField(level);
    }
}

// --- what the buttons do

// What can't be undone is asked about first.
void UICreatorWindow::Begin(ModalType type) {
    // Only clearing needs no number. For the rest a missing one turns the request into emptyField,
    // which ends in a message even if nothing has changed.
    const bool isKnown = type == ModalType::clear || Number();
    modalType = isKnown ? type : ModalType::emptyField;
    if (isKnown && !CreatorFieldAssistant::Instance()->Ischanged) {
        DoModalAction();
        return;
    }
    // In the order of ModalType, which is the index below, and not in that of the members: play is
    // 3, so PlayText stands fourth.
    const std::string* texts[]{&LoadText, &SaveText, &ClearText, &PlayText, &EmptyFieldText};
    Ask(*texts[static_cast<int>(modalType)]);
}

void UICreatorWindow::Ask(const std::string& text) {
    ModalDinamicText->SetText(engine::Format(text, inputField->Text()));
    ModalWindow->SetActive(true);
    confirm->SetActive(modalType != ModalType::emptyField);
}

void UICreatorWindow::DoModalAction() {
    // Closed before the deed, because an error opens it again to show its text.
    CloseModal();
    try {
        // modalType is back at emptyField before the deed begins. If that throws, Ask() hides the
        // confirm button, and the failed request can't be confirmed again.
        Do(std::exchange(modalType, ModalType::emptyField));
    } catch (const std::exception& error) {
        Ask(error.what());
    }
}

void UICreatorWindow::Do(ModalType type) {
    CreatorFieldAssistant& assistant = *CreatorFieldAssistant::Instance();
    switch (type) {
        case ModalType::load:
            return assistant.LoadLevel(*Number());
        case ModalType::save:
            return assistant.SaveLevel(*Number());
        case ModalType::clear:
            assistant.ClearLevel();
            // Has to follow ClearLevel(), which marks the level as unchanged when it opens it. The
            // blank level isn't saved, so leaving it must be asked about.
            assistant.Ischanged = true;
            return;
        case ModalType::play:
            // ReadLevel() prefers the file, so changes are saved first. If saving or reading
            // throws, currentLevel keeps its old value and the scene stays.
            if (assistant.Ischanged) {
                assistant.SaveLevel(*Number());
            }
            CreatorFieldAssistant::ReadLevel(*Number());  // or say why it can't be played
            CreatorFieldAssistant::currentLevel = *Number();
            return GoTo("Match3SceneTester");
        case ModalType::emptyField:
            return;
    }
}

std::optional<int> UICreatorWindow::Number() const {
    return engine::ParseNumber<int>(inputField->Text());
}

void UICreatorWindow::CloseModal() {
    ModalWindow->SetActive(false);
}

void UICreatorWindow::ToCreator() {
    // The match is ended and its windows are closed while its scene is still loaded.
    match3::QuitMatch3Level();
    ui::UIMainController::Instance()->AutoCloseAllWindow();
    flow::Scenes::Unload(core::GameConstants::MATCH3_SCENE);  // there is one camera for boards
    GoTo("Match3SceneCreator");
}

void UICreatorWindow::GoTo(const std::string& next) {
    flow::Scenes::Load(next, flow::LoadSceneMode::Single);
    if (scene) {  // it wasn't opened in this way itself
        scene->Destroy();
    }
}

}  // namespace tools
