#include "ui/toolkit/TabGroup.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"

namespace ui {

FIELDS(TabGroup, tabsRoot, parentWindow, OnTabAdded, OnTabRemoved, OnTabOpened, OnTabClosed)
METHODS(TabGroup, Init, CloseAll, UpdateTabs)

void TabGroup::Init() {
    for (auto& child : tabsRoot->Object().Children()) {
        if (ITab* tab = child->Get<ITab>()) {
            tabs.emplace_back(tab);
        }
    }
    for (int i = 0; i < Count(); ++i) {
        tabs[i]->ParentGroup = this;
        tabs[i]->InitTab();
    }
}

void TabGroup::SetActive(bool active) {
    Object().SetActive(active);
    tabsRoot->Object().SetActive(active);
}

// --- finding

int TabGroup::IndexOf(const std::string& id) const {
    auto found = std::ranges::find_if(tabs, [&id](ITab* tab) { return tab && tab->id == id; });
    return found == tabs.end() ? -1 : static_cast<int>(found - tabs.begin());
}

int TabGroup::IndexOf(const ITab* tab) const {
    auto found = std::ranges::find_if(tabs, [tab](const ITab* one) { return one && one == tab; });
    return found == tabs.end() ? -1 : static_cast<int>(found - tabs.begin());
}

ITab* TabGroup::GetTab(int index) const {
    return index >= 0 && index < Count() ? tabs[index].Get() : nullptr;
}

bool TabGroup::IsTabOpened(int index) const {
    const ITab* tab = GetTab(index);
    return tab && tab->IsOpened;
}

ITab* TabGroup::GetCurrentOpenedTab(int& index) const {
    for (index = 0; index < Count(); ++index) {
        if (IsTabOpened(index)) {
            return GetTab(index);
        }
    }
    index = -1;
    return nullptr;
}

// --- opening and closing

void TabGroup::OpenTab(int index) {
    ITab* tab = GetTab(index);
    if (!tab) {
        return;
    }
    for (int i = 0; i < Count(); ++i) {
        if (i != index) {
            CloseTab(i);
        }
    }
    tab->OpenTab();
    tab->IsOpened = true;
    OnTabOpened(tab);
}

void TabGroup::CloseTab(int index) {
    if (ITab* tab = GetTab(index)) {
        tab->CloseTab();
        tab->IsOpened = false;
        OnTabClosed(tab);
    }
}

void TabGroup::CloseAll() {
    for (int i = 0; i < Count(); ++i) {
        CloseTab(i);
    }
}

void TabGroup::UpdateTabs() {
    for (int i = 0; i < Count(); ++i) {
        if (ITab* tab = GetTab(i)) {
            tab->UpdateTab();
        }
    }
}

// --- adding and removing

void TabGroup::AddTab(ITab& tab) {
    if (IndexOf(&tab) < 0) {
        tabs.emplace_back(&tab);
        OnTabAdded(&tab);
    }
}

void TabGroup::RemoveTab(ITab& tab) {
    if (int index = IndexOf(&tab); index >= 0) {
        tabs.erase(tabs.begin() + index);
        OnTabRemoved(&tab);
    }
}

}  // namespace ui
