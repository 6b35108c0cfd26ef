#include "tools/social/LocalShare.h"

#include <cstdlib>

#include "core/localization/Language.h"
#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/base/Regex.h"
#include "engine/input/Clipboard.h"
#include "net/platform/ShareSheet.h"
#include "ui/windows/UIComingSoonPopup.h"

namespace tools {

using std::filesystem::path;

path LocalShare::UsualPictures() {
    const char* home = std::getenv("HOME");
    if (!home || !*home) {
        return {};
    }
    const char* config = std::getenv("XDG_CONFIG_HOME");
    const path settings = config && *config ? path(config) : path(home) / ".config";
    static const engine::Regex line(R"re(XDG_PICTURES_DIR="\$HOME/([^"]+)")re");
    const auto told = line.Search(engine::Files::Read(settings / "user-dirs.dirs").value_or(""));
    return path(home) / (told ? told->groups[1] : "Pictures");
}

// Beside the pictures of other days. Empty when it can't be written.
static path Keep(const path& picture) {
    const path folder = LocalShare::Pictures.empty() ? engine::Preferences::Folder() / "Pictures"
                                                     : LocalShare::Pictures;
    path file = folder / "Velmora.png";
    for (int number = 2; std::filesystem::exists(file); ++number) {
        file = folder / engine::Format("Velmora {0}.png", number);
    }
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    std::filesystem::copy_file(picture, file, error);
    if (error) {
        engine::Log::Error("The picture {0} can't be written: {1}", file.string(), error.message());
        return {};
    }
    return file;
}

static void ShareText(const std::string& text) {
    engine::Clipboard::SetText(text);
    engine::Log::Info("On the clipboard: {0}", text);
    if (ui::UIBaseWindow* copied = ui::UIMainController::FindWindow("LinkCopiedPopup")) {
        copied->OpenWindow();
    }
}

static void SharePicture(const path& picture) {
    const path kept = Keep(picture);
    const path where =
        kept.parent_path().filename() / kept.filename();  // that is enough to find it
    const std::string key = kept.empty() ? "Share.NotKept" : "Share.Kept";
    if (auto* note = ui::Window<ui::UIComingSoonPopup>()) {
        const std::string text = core::Language::Get(key, "Common");
        note->SetData(engine::Format(text, where.string())).OpenWindow();
    }
}

static const bool isTheSheet = [] {
    net::ShareSheet::Open = [](const net::ShareSheet::Letter& letter,
                               const std::function<void()>& returned) {
        if (letter.picture.empty()) {
            ShareText(letter.text);
        } else {
            SharePicture(letter.picture);
        }
        returned();
    };
    return true;
}();

}  // namespace tools
