#pragma once

#include <filesystem>
#include <string>

#include "engine/canvas/Button.h"
#include "engine/canvas/TextField.h"
#include "match3/levels/files/LevelData.h"

namespace tools {

// Saves the level that is edited under a name, and loads another one in its place. Several of them,
// each with a form of its own, may share their text fields.
class UISaveLoadTool : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::TextField> folderNameInput;
    engine::Ref<engine::TextField> fileNameInput;
    engine::Ref<engine::Button> loadButton;  // can be pressed where there is such a file
    std::string ending = ".xml";

    const std::string& FolderName() const { return folderName; }
    void FolderName(const std::string& name);
    const std::string& FileName() const { return fileName; }
    void FileName(const std::string& name);

    // Yes: takes the names over from the level that is edited.
    void OnClick(bool value);
    void Save();
    void Load();
    // Throws for names that are none.
    std::filesystem::path FullPath() const;
    bool FileExists() const;

    void WhenStarted() override;
    void WhenEnabled() override { OnClick(true); }
    void EachStep() override;

private:
    void UpdateLoadButton();
    void GoOnWithName() const;

    std::string folderName;
    std::string fileName;
    engine::Ref<match3::LevelData> named;
};

}  // namespace tools
