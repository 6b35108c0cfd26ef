#include "tools/editor/files/FileSelection.h"

#include <algorithm>
#include <filesystem>
#include <ranges>

#include "engine/base/Regex.h"
#include "engine/data/Content.h"

namespace tools {

namespace fs = std::filesystem;

FIELDS(FileSelection, path, optionItem, perPage, page)
METHODS(FileSelection, Find, Filter)

void FileSelection::Find() {
    allPaths.clear();
    std::error_code missing;
    for (const fs::directory_entry& file :
         fs::recursive_directory_iterator(engine::Content::DefaultRoot() / path, missing)) {
        if (file.is_regular_file()) {
            allPaths.push_back(file.path());
        }
    }
    std::ranges::sort(allPaths);
}

void FileSelection::Filter(const std::string& pattern) {
    const engine::Regex wanted(pattern, engine::RegexCase::Ignored);
    const auto isWanted = [&](const std::string& one) { return wanted.IsIn(one); };
    result.clear();
    std::ranges::copy(allPaths | std::views::filter(isWanted) | std::views::drop(perPage * page) |
                          std::views::take(perPage),
                      std::back_inserter(result));
    Show();
}

// A row says where its file is among those of the page.
void FileSelection::Show() {
    if (!optionItem) {
        return;
    }
    if (!rows) {
        rows = std::make_unique<core::ObjectsPoolWithList<ui::UIOptionItem>>(
            *optionItem, &Object(), [](ui::UIOptionItem& row) { row.Object().SetActive(true); },
            [](ui::UIOptionItem& row) { row.Object().SetActive(false); });
    }
    rows->Clear();
    for (int i = 0; i < std::ssize(result); ++i) {
        ui::UIOptionItem& row = rows->Pop();
        row.id = i;
        row.text->SetText(fs::path(result[i]).filename());
        row.onSelect = [this](int chosen) { selectedPath = result[chosen]; };
    }
}

std::string FileSelection::GetFolder(const std::string& file) {
    return file.substr(0, file.rfind('/') + 1);
}

}  // namespace tools
