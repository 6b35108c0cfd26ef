/*
 * Gathers all texts of one language into maps by sheet name. ReadSheets first takes the sheets
 * named in the settings from the loader, then lets AddFeatures add what the folders of each bundle
 * hold. Both go through AddTexts, which never overwrites a key, so the order of these steps
 * decides which text wins.
 */
#include "core/localization/Sheets.h"

#include "core/localization/Language.h"
#include "engine/base/Files.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/data/FieldText.h"

namespace core {

namespace fs = std::filesystem;

// What a sheet has already stays: its own file may come from the server, newer than the others.
static void AddTexts(const LanguageAsset* texts, Sheet& sheet) {
    // A null asset counts as one without texts.
    for (const LanguageData& text : texts ? texts->values : std::vector<LanguageData>()) {
        sheet.try_emplace(text.key, text.value);
    }
}

static void AddFeatures(const std::string& bundle, const std::string& language,
                        std::map<std::string, Sheet>& sheets) {
    const fs::path root = *engine::Content::FolderOf(bundle);
    for (fs::path file : engine::Files::List(root / "Languages", ".texts")) {
        const std::string name = file.stem().string();
        // Files directly in Languages are skipped here, as only those in folders below it are
        // additions.
        if (name.starts_with(language) && file.parent_path() != root / "Languages") {
            const fs::path path = file.replace_extension().lexically_relative(root);
            // For "EN_", Languages/RateUs/EN_Common.texts is asked for as
            // "Languages/RateUs/EN_Common" after the bundle's name, and its texts go to the sheet
            // "Common", which is created if it isn't there yet.
            AddTexts(engine::Assets::Get<LanguageAsset>(bundle + ":" + path.generic_string()),
                     sheets[name.substr(language.size())]);
        }
    }
}

std::map<std::string, Sheet> ReadSheets(LanguageCode code, LanguageLoader& loader) {
    std::map<std::string, Sheet> sheets;
    for (const SheetInfo& sheet : Language::settings().sheetInfos) {
        AddTexts(loader.GetLanguageFileAsset(code, sheet.name), sheets[sheet.name]);
    }
    for (const std::string& bundle : engine::Content::Bundles()) {
        AddFeatures(bundle, std::string(engine::NameOf(code)) + "_", sheets);
    }
    return sheets;
}

}  // namespace core
