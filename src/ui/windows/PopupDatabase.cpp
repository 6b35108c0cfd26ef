#include "ui/windows/PopupDatabase.h"

#include "engine/data/Assets.h"
#include "ui/windows/UIBaseWindow.h"

namespace ui {

using engine::Assets;

FIELDS(PopupDatabase, popups)

int PopupDatabase::IndexOf(const std::string& name) const {
    auto found = std::ranges::find_if(popups, [&name](const ReferenceWindow* reference) {
        return reference && reference->AssetName() == name;
    });
    return found == popups.end() ? -1 : static_cast<int>(found - popups.begin());
}

PopupDatabase::Found PopupDatabase::GetWindow(const std::string& name) const {
    int index = IndexOf(name);
    if (index >= 0) {
        return {popups[index]->GetSource(), index};
    }
    std::string file = "windows/" + name;
    return {Assets::Has(file) ? UIBaseWindow::In(Assets::Get<engine::Template>(file)) : nullptr};
}

void PopupDatabase::AddAdditionalWindows(
    const std::vector<engine::Ref<ReferenceWindow>>& references) {
    popups.insert(popups.end(), references.begin(), references.end());
}

}  // namespace ui
