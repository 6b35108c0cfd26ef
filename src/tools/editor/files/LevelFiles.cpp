#include "tools/editor/files/LevelFiles.h"

#include <memory>
#include <optional>
#include <stdexcept>

#include "core/util/Constants.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Fault.h"
#include "engine/base/Files.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/base/Json.h"
#include "engine/base/Preferences.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/data/RecordJson.h"
#include "match3/levels/files/LevelLoaderXML.h"
#include "match3/levels/files/LevelText.h"
#include "match3/levels/files/LevelWriter.h"
#include "tools/editor/files/LevelsList.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "ui/windows/UIMainController.h"

namespace tools {

namespace fs = std::filesystem;
using engine::Assets;
using engine::Content;
using engine::Format;
using match3::FieldData;
using match3::LevelData;

static const std::string Letters = ".level";
static const std::string Bundle = core::Constants::LEVEL_SETTINGS_BUNDLE_NAME;

// "settings_levels:Levels/st012"
static std::string FullName(const fs::path& name) {
    return Format("{0}:{1}", Bundle, name.generic_string());
}

// --- where

static fs::path Root(const std::string& ending) {
    const std::optional<fs::path> source =
        LevelFiles::intoSource && ending == Letters ? Content::FolderOf(Bundle) : std::nullopt;
    const fs::path root = source ? *source : engine::Preferences::Folder();
    if (root.empty()) {
        throw std::runtime_error("This game has no folder in which it could keep levels.");
    }
    return root / LevelFiles::SAVES_PATH;
}

fs::path LevelFiles::PathOf(const fs::path& name, const std::string& ending) {
    if (!name.has_filename() || !engine::Files::StaysBelow(name)) {
        throw std::invalid_argument(
            Format("\"{0}\" is no name for a level's file.", name.string()));
    }
    return Root(ending) / (name.string() + ending);
}

namespace {

struct Draft {
    fs::path name;
    std::unique_ptr<LevelData> level;
};

std::vector<Draft> drafts;
const engine::BeginAnew forgetDrafts([] { drafts.clear(); });

Draft* FindDraft(const LevelData& level) {
    return engine::FindIn(drafts, &level, [](const Draft& one) { return one.level.get(); });
}

}  // namespace

fs::path LevelFiles::NameOf(const LevelData& level) {
    if (const Draft* draft = FindDraft(level)) {
        return draft->name;
    }
    for (const std::string& name : Assets::List(Bundle)) {
        if (name.ends_with("/" + level.AssetName()) && Assets::Load(FullName(name)) == &level) {
            return fs::path(name).lexically_relative(SAVES_PATH);
        }
    }
    return level.AssetName();
}

// A board that is in no file has no name: the next one is another one.
LevelData& LevelFiles::DraftOf(LevelData& level) {
    if (FindDraft(level)) {
        return level;
    }
    const fs::path name = NameOf(level);
    Draft* known = name.empty() ? nullptr : engine::FindIn(drafts, name, &Draft::name);
    if (!known) {
        drafts.push_back({name, std::make_unique<LevelData>()});
        known = &drafts.back();
        known->level->levelData = level.levelData;
    }
    return *known->level;
}

void LevelFiles::Rename(const LevelData& draft, const fs::path& name) {
    std::erase_if(drafts, [&](const Draft& one) {  // of what is no longer in that file
        return one.name == name && one.level.get() != &draft;
    });
    FindDraft(draft)->name = name;
}

std::string LevelFiles::Shown(const fs::path& file) {
    return file.lexically_relative(Root(file.extension()).parent_path()).generic_string();
}

// --- how

// What the file says, comments included, is kept as far as it is still true. A new one begins with
// what the level's own says.
static std::string InLetters(const LevelData& level, const fs::path& file) {
    const fs::path name = LevelFiles::NameOf(level);
    std::optional<std::string> before = engine::Files::Read(file);
    if (!before && !name.empty()) {
        before = engine::Files::Read(LevelFiles::PathOf(name, Letters));
        before = before ? before : Content::Read(FullName(LevelFiles::SAVES_PATH / name) + Letters);
    }
    return match3::WriteLevelText(level.levelData, before.value_or(""));
}

// The game has another board now. What it has read from that file is the old one.
static void TellGame(const fs::path& name, const LevelData& written, bool isRedrawn) {
    Content::AddBundle(*Content::FolderOf(Bundle));  // which may have a new file now
    const std::string asset = FullName(LevelFiles::SAVES_PATH / name);
    if (Assets::Load(asset) != &written) {
        Assets::Unload(asset);
    }
    if (isRedrawn) {
        LevelsList::RaiseVersion(name.generic_string());
    }
}

void LevelFiles::Save(LevelData& level, const fs::path& file) {
    const fs::path form = file.extension();
    const std::string text = form == Letters ? InLetters(level, file)
                             : form == ".xml"
                                 ? engine::WriteXmlDocument(level)
                                 : engine::Json::Parse(engine::WriteRecord(level.levelData))
                                       .value_or(engine::Json())
                                       .WriteIndented();
    const std::optional<std::string> before = engine::Files::Read(file);
    if (!engine::Files::Write(file, text)) {
        throw std::runtime_error(Format("{0} can't be written.", Shown(file)));
    }
    if (form == Letters && intoSource) {
        TellGame(file.lexically_relative(Root(Letters)).replace_extension(), level,
                 before && *before != text);
    }
}

static FieldData Parse(const std::string& text, const fs::path& file) {
    const std::string form = file.extension();
    FieldData level;
    if (form == Letters) {
        level = match3::ReadLevelText(engine::ParseOutline(text, file.string()));
    } else if (form == ".xml") {
        auto read = match3::LevelLoaderXML::Parse<LevelData>(text, file.string());
        level = read ? std::move(read->levelData) : FieldData();
    } else if (std::optional<engine::Json> json = engine::Json::Parse(text)) {
        engine::ReadRecord(level, *json);
    }
    return level;
}

FieldData LevelFiles::Load(const fs::path& file) {
    const std::optional<std::string> text = engine::Files::Read(file);
    if (!text) {
        throw std::runtime_error(Format("There is no {0}.", Shown(file)));
    }
    FieldData level = Parse(*text, file);
    if (level.lines.empty()) {
        throw std::runtime_error(Format("There is no level in {0}.", Shown(file)));
    }
    return level;
}

void LevelFiles::Try(const std::function<std::string()>& work) {
    auto* editor = ui::Window<CreatorPopup>();
    try {
        editor->ShowTooltip(work());
    } catch (const std::exception& error) {
        editor->ShowTooltip(error.what());
        engine::ReportFault("The level editor's file");
    }
}

}  // namespace tools
