#include "ui/windows/PopupDatabase.h"

#include "engine/data/Assets.h"
#include "ui/windows/UIBaseWindow.h"

namespace ui {

using engine::Assets;

FIELDS(PopupDatabase, popups)

int PopupDatabase::IndexOf(const std::string& name) const {
    auto found = std::ranges::find_if(popups.Every(), [&name](const ReferenceWindow* reference) {
        return reference && reference->AssetName() == name;
    });
    return found == popups.Every().end() ? -1 : static_cast<int>(found - popups.Every().begin());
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
    popups.Every().insert(popups.Every().end(), references.begin(), references.end());
}

}  // namespace ui
