#pragma once

#include "ui/toolkit/AdvancedToggle.h"
#include "ui/toolkit/TabGroup.h"

namespace ui {

// Tabs with a toggle each. Those that the file doesn't have are copied from the template. Give
// toggleRoot a ToggleGroup, or a tap could switch the open tab's toggle off.
class ToggleTabGroup : public TabGroup {
    REFLECTED(TabGroup)

    engine::Ref<engine::RectTransform> toggleRoot;
    engine::Ref<AdvancedToggle> toggleTemplate;
    engine::Refs<AdvancedToggle> toggles;  // in the order of the tabs

    AdvancedToggle* GetToggleByTab(const ITab& tab) const { return ToggleOf(IndexOf(&tab)); }

    void Init() override;
    using TabGroup::OpenTab;
    void OpenTab(int index) override;
    void UpdateTabs() override;
    void AddTab(ITab& tab) override;
    void RemoveTab(ITab& tab) override;

protected:
    virtual void AddToggle(ITab& tab);
    virtual void RemoveToggle(ITab& tab);

private:
    AdvancedToggle* ToggleOf(int index) const;
    void Listen(AdvancedToggle& toggle, ITab& tab);
    void ShowAvailable();
};

}  // namespace ui
