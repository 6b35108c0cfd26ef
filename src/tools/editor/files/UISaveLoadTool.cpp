#include "tools/editor/files/UISaveLoadTool.h"

#include <stdexcept>

#include "engine/base/Format.h"
#include "tools/editor/files/LevelFiles.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "ui/windows/UIMainController.h"

namespace tools {

FIELDS(UISaveLoadTool, folderNameInput, fileNameInput, loadButton, ending)
METHODS(UISaveLoadTool, Save, Load)

class UISaveLoadJsonTool : public UISaveLoadTool {
    REFLECTED(UISaveLoadTool)

    UISaveLoadJsonTool() { ending = ".json"; }
};
FIELDS(UISaveLoadJsonTool)

void UISaveLoadTool::WhenStarted() {
    folderNameInput->beginsAnew = fileNameInput->beginsAnew = true;
    folderNameInput->ended.Add(this, [this](const std::string& name) { FolderName(name); });
    fileNameInput->ended.Add(this, [this](const std::string& name) { FileName(name); });
}

void UISaveLoadTool::FolderName(const std::string& name) {
    folderName = name;
    folderNameInput->SetText(name);
    UpdateLoadButton();
}

void UISaveLoadTool::FileName(const std::string& name) {
    fileName = name;
    fileNameInput->SetText(name);
    UpdateLoadButton();
}

std::filesystem::path UISaveLoadTool::FullPath() const {
    return LevelFiles::PathOf(std::filesystem::path(folderName) / fileName, ending);
}

bool UISaveLoadTool::FileExists() const {
    try {
        return std::filesystem::is_regular_file(FullPath());
    } catch (const std::exception&) {  // whoever saves there hears what is wrong with the name
        return false;
    }
}

void UISaveLoadTool::UpdateLoadButton() {
    loadButton->interactable = FileExists();
}

// Null before there is one.
static match3::LevelData* EditedLevel() {
    auto* editor = ui::MadeWindow<CreatorPopup>();
    return editor ? editor->targetData.Get() : nullptr;
}

void UISaveLoadTool::OnClick(bool value) {
    if (value) {
        named = EditedLevel();
        const std::filesystem::path name =
            named ? LevelFiles::NameOf(*named) : std::filesystem::path();
        FolderName(name.parent_path().string());
        FileName(name.filename().string());
    }
}

// Under the names of the one before it, another level would overwrite that.
void UISaveLoadTool::EachStep() {
    if (named != EditedLevel()) {
        OnClick(true);
    }
}

static match3::LevelData& NeedLevel() {
    match3::LevelData* level = EditedLevel();
    return level ? *level : throw std::runtime_error("No level is open.");
}

// The other forms are for other programs.
void UISaveLoadTool::GoOnWithName() const {
    if (ending == ".level") {
        LevelFiles::Rename(NeedLevel(), std::filesystem::path(folderName) / fileName);
    }
}

void UISaveLoadTool::Save() {
    LevelFiles::Try([this] {
        LevelFiles::Save(NeedLevel(), FullPath());
        GoOnWithName();
        UpdateLoadButton();
        return engine::Format("Saved: {0}", LevelFiles::Shown(FullPath()));
    });
}

void UISaveLoadTool::Load() {
    LevelFiles::Try([this] {
        NeedLevel().levelData = LevelFiles::Load(FullPath());
        GoOnWithName();
        auto* editor = ui::Window<CreatorPopup>();
        editor->RegisterAction();
        editor->UpdateOverlay();
        return engine::Format("Loaded: {0}", LevelFiles::Shown(FullPath()));
    });
}

}  // namespace tools
