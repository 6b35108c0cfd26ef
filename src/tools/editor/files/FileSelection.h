#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/util/ObjectsPoolWithList.h"
#include "ui/toolkit/UIOptionItem.h"

namespace tools {

// The files of levels, page by page, as far as their paths match what the designer has typed.
class FileSelection : public engine::Component {
    REFLECTED(engine::Component)

    std::string path = "settings_levels/Levels/";  // the folder, in the game's content
    engine::Ref<ui::UIOptionItem> optionItem;      // a row; null: nobody sees them
    int perPage = 0;
    int page = 0;  // counted from 0

    std::vector<std::string> result;  // the files of this page
    std::string selectedPath;         // the one that was chosen last

    void Find();                              // looks for all there are
    void Filter(const std::string& pattern);  // a regular expression; case doesn't matter

    static std::string GetFolder(const std::string& file);  // "a/b/" of "a/b/c.level"

private:
    void Show();

    std::vector<std::string> allPaths;
    std::unique_ptr<core::ObjectsPoolWithList<ui::UIOptionItem>> rows;
};

}  // namespace tools
