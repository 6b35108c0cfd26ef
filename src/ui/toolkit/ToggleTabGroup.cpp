#include "ui/toolkit/ToggleTabGroup.h"

#include "core/util/InstantiateExtension.h"

namespace ui {

using engine::Ref;

FIELDS(ToggleTabGroup, toggleRoot, toggleTemplate, toggles)

AdvancedToggle* ToggleTabGroup::ToggleOf(int index) const {
    return index >= 0 && index < static_cast<int>(toggles.size()) ? toggles[index].Get() : nullptr;
}

void ToggleTabGroup::Init() {
    TabGroup::Init();
    for (int i = 0; i < Count(); ++i) {
        if (AdvancedToggle* toggle = ToggleOf(i)) {
            Listen(*toggle, *tabs[i]);
        } else {
            AddToggle(*tabs[i]);
        }
    }
}

// To the tab, not to its place: that changes when another one is removed.
void ToggleTabGroup::Listen(AdvancedToggle& toggle, ITab& tab) {
    toggle.toggle->changed.Add(this, [this, opened = Ref<ITab>(&tab)](bool on) {
        if (on) {
            OpenTab(IndexOf(opened.Get()));
        }
    });
}

void ToggleTabGroup::AddToggle(ITab& tab) {
    if (IndexOf(&tab) >= 0) {
        AdvancedToggle& toggle = core::InstantiateExtension::InstantiateClone(
            *toggleTemplate, toggleRoot->Object(), core::Sibling::SetAsLastSibling,
            core::CopyIs::On);
        toggles.emplace_back(&toggle);
        Listen(toggle, tab);
        toggle.toggle->interactable = tab.IsAvailable();
    }
}

void ToggleTabGroup::RemoveToggle(ITab& tab) {
    if (AdvancedToggle* toggle = GetToggleByTab(tab)) {
        toggle->Object().Destroy();
        toggles.Every().erase(toggles.Every().begin() + IndexOf(&tab));
    }
}

void ToggleTabGroup::OpenTab(int index) {
    if (!GetTab(index)) {
        return;
    }
    TabGroup::OpenTab(index);
    for (int i = 0; i < Count(); ++i) {
        if (AdvancedToggle* toggle = ToggleOf(i)) {
            toggle->toggle->SetOn(i == index);
        }
    }
    ShowAvailable();
}

void ToggleTabGroup::UpdateTabs() {
    TabGroup::UpdateTabs();
    ShowAvailable();
}

void ToggleTabGroup::ShowAvailable() {
    for (int i = 0; i < Count(); ++i) {
        if (AdvancedToggle* toggle = GetTab(i) ? ToggleOf(i) : nullptr) {
            toggle->SetInreractable(tabs[i]->IsAvailable());
        }
    }
}

void ToggleTabGroup::AddTab(ITab& tab) {
    if (IndexOf(&tab) < 0) {
        TabGroup::AddTab(tab);
        AddToggle(tab);
    }
}

void ToggleTabGroup::RemoveTab(ITab& tab) {
    RemoveToggle(tab);
    TabGroup::RemoveTab(tab);
}

}  // namespace ui
