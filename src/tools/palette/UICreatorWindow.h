#pragma once

#include "engine/canvas/Label.h"
#include "engine/canvas/TextField.h"
#include "match3/levels/files/LevelData.h"
#include "ui/windows/UIBaseWindow.h"

namespace tools {

// The palette's window: opens, saves and clears a level by its number, and leads to the scene where
// it is played. There it has no number, and leads back.
class UICreatorWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    enum class ModalType { load, save, clear, play, emptyField };

    engine::Ref<engine::SceneObject> scene;  // all of it
    engine::Ref<engine::TextField> inputField;
    engine::Ref<engine::SceneObject> ModalWindow;  // asks before something is lost
    engine::Ref<engine::Label> ModalDinamicText;
    engine::Ref<engine::SceneObject> confirm;  // isn't there when it only tells something
    std::string LoadText;                      // {0} is the number
    std::string SaveText;
    std::string PlayText;
    std::string ClearText;
    std::string EmptyFieldText;

    void LoadLevel() { Begin(ModalType::load); }
    void SaveLevel() { Begin(ModalType::save); }
    void ClearLevel() { Begin(ModalType::clear); }
    void PlayLevel() { Begin(ModalType::play); }
    void ToCreator();
    void DoModalAction();  // what it has asked about
    void CloseModal();

    void OnPreSaveField(match3::FieldData& level);
    void OnLoadField(match3::FieldData& level);

    void WhenEnabled() override;
    void WhenDisabled() override;
    void WhenStarted() override;

private:
    void Begin(ModalType type);
    void Ask(const std::string& text);
    void Do(ModalType type);
    void GoTo(const std::string& next);
    std::optional<int> Number() const;  // none when nobody has written one

    ModalType modalType = ModalType::emptyField;
};

}  // namespace tools
