/*
 * Lets the player try looks on a building and keep one. Opening sets the building and the mode,
 * offers videos, fills the list and marks the current look. A tap shows another look on the
 * building without buying it. Accepting settles it as free, owned, paid or watched, and declining
 * puts the current look back. _targetBuilding is null once the choice is over, which the handlers
 * test.
 */
#include "shop/looks/UICustomizeBuildingWindow.h"

#include <utility>

#include "engine/base/Format.h"
#include "game/ads/AdvertisementManager.h"
#include "game/save/StorageController.h"
#include "park/buildings/BuildingGameObject.h"
#include "park/rating/RatingController.h"
#include "story/graph/ActionManager.h"
#include "ui/toolkit/ButtonColour.h"
#include "ui/windows/UIMainController.h"

namespace shop {

using park::Building;
using park::BuildingSkinOption;
using park::BuildingTransitionType;
using park::Status;

FIELDS(UICustomizeBuildingWindow, customizeBuildings, declineButton, acceptButton, priceElement,
       priceText, ownedElement, videoElement, source)
METHODS(UICustomizeBuildingWindow, OnAcceptButtonClick, OnDeclineButtonClick)

void UICustomizeBuildingWindow::OpenCustomizeBuildingWindow(Building& building,
                                                            core::PopupCallback closed, Free free) {
    ui::UIMainController::Instance()->AutoCloseAllWindow();
    _targetBuilding = &building;
    _freeCustomization = free;
    // Needs _freeCustomization to be set already, and must come before Select, which reads the
    // placements.
    OfferVideos(building);
    customizeBuildings->DestroyAllInstances();
    for (auto& [name, skin] : building.SkinOptions) {
        if (skin.status != Status::locked) {
            customizeBuildings->Add(skin);
        }
    }
    declineButton->SetActive(free == Free::No);
    OpenPopup(std::move(closed));
    if (building.Object) {
        building.Object->ShowWhole();
    }
    // Select is called directly because the building already wears this look: only the list and
    // the button have to follow.
    Select(building.GetCurrentBuildingSkin());
}

// The second and the third look that isn't owned may be had for a video in place of coins.
void UICustomizeBuildingWindow::OfferVideos(Building& building) const {
    const auto* videos = game::AdvertisementManager::Instance();
    int number = 0;
    for (auto& [name, skin] : building.SkinOptions) {
        // The number goes up for every look, owned and locked ones too, so it is the place in
        // SkinOptions: the third look asks for Customization_3. The first is never offered.
        const std::string placement = engine::Format("Customization_{0}", ++number);
        const bool isOffered = _freeCustomization == Free::No && !skin.Purchased && number > 1 &&
                               videos && videos->IsReady(placement);
        // The empty text also takes back an offer from an earlier opening.
        skin.placement = isOffered ? placement : "";
    }
}

void UICustomizeBuildingWindow::SelectBuildingSkin(int index) {
    customizeBuildings->Foreach([&](UICustomizeBuildingElement& element) {
        // Counts down to the wanted card: an index of 2 reaches 0 at the third. An index outside
        // the list chooses nothing.
        if (index-- == 0) {
            OnElementClick(element);
        }
    });
}

void UICustomizeBuildingWindow::OnElementClick(const UICustomizeBuildingElement& element) {
    // A tap on the look that is already chosen does nothing.
    if (_targetBuilding && element.Origin() != _selectedSkin) {
        Select(*element.Origin());
        _targetBuilding->UpdateGameObjectSkin(_selectedSkin->Name, BuildingTransitionType::None);
    }
}

void UICustomizeBuildingWindow::Select(BuildingSkinOption& skin) {
    using Prices = UICustomizeBuildingElement::Prices;
    _selectedSkin = &skin;
    const bool isFree = _freeCustomization == Free::Yes;
    customizeBuildings->Foreach([&](UICustomizeBuildingElement& element) {
        element.Show(element.Origin() == &skin, isFree ? Prices::Hidden : Prices::Shown);
    });
    // An unowned look with a Price of 500 shows 500 on a green button, which works only if
    // Bank::MayPay allows it. With a placement the button is blue and works regardless of coins.
    // An owned or free look shows ownedElement.
    const bool isPaid = !isFree && !skin.Purchased;
    const bool isForVideo = isPaid && !skin.placement.empty();
    videoElement->SetActive(isForVideo);
    priceElement->SetActive(isPaid && !isForVideo);
    priceText->SetText(std::to_string(skin.Price));
    ownedElement->SetActive(!isPaid);
    ui::SetButtonColour(acceptButton->Object(), isForVideo ? "blue" : "green");
    acceptButton->interactable = !isPaid || isForVideo || Bank::MayPay(skin.Price);
}

void UICustomizeBuildingWindow::OnAcceptButtonClick() {
    if (!_targetBuilding) {
        return;  // a second tap while it closes
    }
    Building& building = *_targetBuilding;
    BuildingSkinOption& skin = *_selectedSkin;
    if (_freeCustomization == Free::Yes) {
        building.GetFreeCustomization(skin);
    } else if (!skin.Purchased && !skin.placement.empty()) {
        // The window stays open: the video's callback comes back here when it is done.
        return BuyForVideo(skin);
    } else if (!skin.Purchased && !building.BuyCustomiazation(skin)) {
        // Leave isn't called here, so the building and the chosen look are kept for when the
        // window opens again after the bank.
        StepAside();
        Bank::Visit(source, engine::Format("{0}_{1}", building.buildingName, skin.Name),
                    [self = engine::Ref(this)] { self->OpenWindow(); });
        return;
    } else {
        building.TryUpdateCustomization(skin);
    }
    Leave();
}

static void SaveSoon() {
    story::ActionManager::Afterwards(
        [] { game::StorageController::Instance()->SaveAll(game::FromMatch3::No); });
}

// Watched to its end, it has paid for the look, also for one who has gone on meanwhile.
void UICustomizeBuildingWindow::BuyForVideo(BuildingSkinOption& skin) {
    game::AdvertisementManager::Instance()->Show(
        skin.placement, [self = engine::Ref(this), skin = engine::Ref(&skin)] {
            if (skin) {
                // With this set, the call of OnAcceptButtonClick below goes on to
                // TryUpdateCustomization and not to another video.
                skin->Purchased = true;
                skin->placement.clear();
                park::RatingController::AddRating(skin->Rating,
                                                  park::RatingBalance::CUSTOMIZATION_ACTION_ID);
                SaveSoon();
            }
            // The look is put on only if it is still the chosen one. Otherwise it is merely owned,
            // and if the window has been left, OnAcceptButtonClick finds no building and returns.
            if (self && skin && self->_selectedSkin == skin) {
                self->OnAcceptButtonClick();
            }
        });
}

// Whoever leaves a free choice has made it.
void UICustomizeBuildingWindow::OnDeclineButtonClick() {
    if (_freeCustomization == Free::Yes) {
        OnAcceptButtonClick();
    } else if (_targetBuilding) {
        // Takes off a look that was only tried on.
        _targetBuilding->UpdateGameObjectCurrentSkin(BuildingTransitionType::None);
        Leave();
    }
}

void UICustomizeBuildingWindow::Leave() {
    // Cleared before the window closes, so that a tap in the meantime finds nothing to do.
    // Declining ends here too, so the callback gets an accepted answer either way.
    _targetBuilding = nullptr;
    SaveSoon();
    ClosePopupAccepted();
}

}  // namespace shop
