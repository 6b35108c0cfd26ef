/*
 * Finds the prepared saves among the content and puts a chosen one in place of the player's
 * progress. A button keeps only its file's path; the save itself is read and parsed at the moment
 * of use. It then goes to the device and to the server before the park is loaded again.
 */
#include "tools/cheats/TestLoadSaveButton.h"

#include <filesystem>

#include "account/GameServer.h"
#include "engine/base/Log.h"
#include "engine/data/Content.h"
#include "game/Place.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/ProgressData.h"
#include "mainscreen/UIGameWindow.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIMainController.h"

namespace tools {

FIELDS(TestLoadSaveButton, text, save)
METHODS(TestLoadSaveButton, OnUse)

std::vector<std::string> TestLoadSaveButton::Files() {
    std::vector<std::string> files = engine::Content::List(".json");
    std::erase_if(files, [](const std::string& file) { return !file.starts_with("Saves/"); });
    return files;
}

std::string TestLoadSaveButton::NameOf(const std::string& file) {
    // Folder and ending go: "Saves/Level20.json" gives "Level20".
    return std::filesystem::path(file).stem();
}

void TestLoadSaveButton::SetSave(const std::string& file) {
    save = file;
    ui::SetTextIfThere(text, NameOf(file));
}

static std::shared_ptr<game::SaveUserData> Read(const std::string& file) {
    // This text is logged unless the parser puts its own in its place. A missing file is parsed as
    // empty text and so ends in the same error.
    std::string fault = "it can't be read";
    const auto json = engine::Json::Parse(engine::Content::Read(file).value_or(""), fault);
    std::shared_ptr<game::SaveUserData> save = json ? game::SaveUserData::Read(*json) : nullptr;
    if (!save) {
        engine::Log::Error("\"{0}\" is no save: {1}", file, fault);
    }
    return save;
}

void TestLoadSaveButton::OnUse() {
    if (save.empty()) {
        return;
    }
    // Windows close before the save is read, so they are gone even if it turns out unreadable.
    ui::UIMainController::Instance()->CloseAllOverBaseScreen();
    if (auto* park = ui::MadeWindow<mainscreen::UIGameWindow>()) {
        park->ShowHUD();
    }
    engine::Log::Info("{0}", NameOf(save));
    std::shared_ptr<game::SaveUserData> prepared = Read(save);
    if (prepared) {
        // Comes before both writes, so that device and server get the same updated save.
        prepared->progressData.UpdateSyncValue();
        game::DeviceSaves().SaveUserProgress(prepared);
        account::GameServer::Instance().UploadSave(prepared);
        game::Place::ReloadPark();
    }
}

}  // namespace tools
