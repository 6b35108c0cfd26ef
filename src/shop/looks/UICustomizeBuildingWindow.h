#pragma once

#include "engine/canvas/Control.h"
#include "park/buildings/Building.h"
#include "park/shop/ILooksScreen.h"
#include "shop/Bank.h"
#include "shop/looks/UICustomizeBuildingElement.h"
#include "ui/windows/UIPopupWindow.h"

namespace shop {

// The looks of a building, tried on at the building itself. Nothing is bought before the button
// says so. The main screen opens it, and has its counters go meanwhile.
class UICustomizeBuildingWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "CustomizeBuilding";

    engine::Ref<UICustomizeBuildingList> customizeBuildings;
    engine::Ref<engine::SceneObject> declineButton;  // there is nothing to decline when it is free
    engine::Ref<engine::Control> acceptButton;
    engine::Ref<engine::SceneObject> priceElement;  // on the button, in place of the tick
    engine::Ref<engine::Label> priceText;
    engine::Ref<engine::SceneObject> ownedElement;
    engine::Ref<engine::SceneObject> videoElement;
    PurchaseSource source;

    // `closed` always hears that it was accepted.
    using Free = park::ILooksScreen::Free;
    void OpenCustomizeBuildingWindow(park::Building& building, core::PopupCallback closed,
                                     Free free);
    void SelectBuildingSkin(int index);  // as a tap would
    void OnElementClick(const UICustomizeBuildingElement& element);

    void OnAcceptButtonClick();
    void OnDeclineButtonClick();
    void TryCloseWindowByEscapeButton() override { OnDeclineButtonClick(); }

private:
    void OfferVideos(park::Building& building) const;
    void BuyForVideo(park::BuildingSkinOption& skin);
    void Select(park::BuildingSkinOption& skin);
    void Leave();

    engine::Ref<park::Building> _targetBuilding;  // null as soon as the player is done
    engine::Ref<park::BuildingSkinOption> _selectedSkin;
    Free _freeCustomization = Free::No;
};

}  // namespace shop
