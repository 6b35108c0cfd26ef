#pragma once

#include "shop/stalls/UIBusinessItem.h"
#include "ui/toolkit/ITab.h"

namespace shop {

// The journal's page of the stalls.
class BusinessStore : public engine::Component, public ui::ITab {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> root;
    engine::Ref<UIBusinessItem> cardTemplate;

    engine::Refs<UIBusinessItem> items;

    void OpenStore();
    void UpdateStore();
    UIBusinessItem* GetItemById(std::string_view id) const;  // null when there is none

    bool IsAvailable() const override;
    void UpdateTab() override { UpdateStore(); }
    void OpenTab() override;
    void CloseTab() override { Object().SetActive(false); }
};

}  // namespace shop
