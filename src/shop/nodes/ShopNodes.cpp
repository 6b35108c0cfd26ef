#include "park/buildings/BuildingGameObject.h"
#include "park/characters/Characters.h"
#include "park/shop/ILooksScreen.h"
#include "shop/items/BuildingShopItem.h"
#include "shop/items/ShopController.h"
#include "shop/looks/UICustomizeBuildingShopWindow.h"
#include "shop/looks/UICustomizeBuildingWindow.h"
#include "story/buildings/BuildingBaseNode.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UIMainController.h"

namespace shop {

using core::PopupCallbackType;
using park::BuildingTransitionType;
using park::ILooksScreen;
using ui::UIMainController;

// Shows in the park what the player may buy, and waits for the answer. Without names of its own it
// is about the item whose purchase the scene plays for.
class BuildingCustomizeShopNode : public story::BuildingBaseNode {
    REFLECTED(story::BuildingBaseNode)

    std::string popupName = "CustomizeBuildingShop";
    std::string skinName;

    void Start() override {
        ActionNode::Start();
        isShown = Customize();
        ILooksScreen* screen = isShown ? ILooksScreen::Find() : nullptr;
        auto* question = UIMainController::FindWindow<UICustomizeBuildingShopWindow>(popupName);
        if (!screen || !question) {
            return OnCustomizationWindowClosed(PopupCallbackType::Denied);
        }
        if (Purchase* purchase = ItsPurchase()) {
            question->SetItem(purchase->item);
        }
        screen->OpenCustomizeShopBuildingWindow(
            [self = engine::Ref(this)](PopupCallbackType answer) {
                if (self && self->IsRunningAtAll()) {
                    self->OnCustomizationWindowClosed(answer);
                }
            },
            popupName);
    }

    // Nobody buys or declines for the player.
    bool StopsSkipping() const override { return true; }

    // The stage ends in spite of it.
    void ForceFinish() override {
        const bool isOpen = IsRunningAtAll();
        ActionNode::ForceFinish();
        if (isOpen) {
            Answer(PopupCallbackType::Denied);
        }
    }

protected:
    virtual bool Customize() {  // false when there is nothing to show
        park::Building* building = TheBuilding();
        if (building) {
            if (building->Object) {
                building->Object->ShowWhole();
            }
            building->UpdateGameObjectSkin(Skin(), BuildingTransitionType::None);
        }
        return building != nullptr;
    }
    virtual void Success() {
        TheBuilding()->MakeCustomizeable();
        TheBuilding()->ChangeCustomizeSkin(Skin(), BuildingTransitionType::FreeCustomization);
    }
    virtual void Cancel() {
        TheBuilding()->UpdateGameObjectCurrentSkin(BuildingTransitionType::None);
    }

    Purchase* ItsPurchase() const { return dynamic_cast<Purchase*>(ParentQuest()); }
    park::Building* TheBuilding() const {
        return park::LocationController::Find(Whose(BuildingName));
    }

private:
    void OnCustomizationWindowClosed(PopupCallbackType answer) {
        Finish();  // first: the answer may end the whole stage
        Answer(answer);
    }

    void Answer(PopupCallbackType answer) {
        Purchase* purchase = ItsPurchase();
        const bool isBought =
            purchase ? purchase->item.OnChoise(answer) : answer == PopupCallbackType::Accepted;
        if (isShown) {
            isBought ? Success() : Cancel();
        }
    }

    std::string Skin() const {
        Purchase* purchase = skinName.empty() ? ItsPurchase() : nullptr;
        auto* look = purchase ? dynamic_cast<BuildingShopItem*>(&purchase->item) : nullptr;
        return look ? look->skinName : skinName;
    }

    bool isShown = false;
};

// The same with a look of the way. Who declines has the building as it was, and the rest of the
// stage is passed over.
class BuildingShopProgressNode : public BuildingCustomizeShopNode {
    REFLECTED(BuildingCustomizeShopNode)

    std::string defaultSkinName = "default";
    bool breakCutsceneOnCancel = true;

protected:
    bool Customize() override {
        if (park::Building* building = TheBuilding()) {
            building->StepProgress(skinName, BuildingTransitionType::Progress);
            return true;
        }
        return false;
    }
    void Success() override {}
    void Cancel() override {
        if (park::Building* building = TheBuilding()) {
            building->StepProgress(defaultSkinName, BuildingTransitionType::Progress);
        }
        BreakOff();
    }
    void BreakOff() const {
        if (breakCutsceneOnCancel) {
            story::ActionManager::Instance()->DoForceComplete();
        }
    }
};

// The same with an animal, which has come into the park before. Who declines sends it away again.
class AnimalShopNode : public BuildingShopProgressNode {
    REFLECTED(BuildingShopProgressNode)

    std::string characterName;

protected:
    bool Customize() override { return true; }
    void Cancel() override {
        BreakOff();
        park::Characters::RemoveCharacterFromScene(Whose(characterName));
    }
};

// Whether something that is sold can be had from now on.
class SetShopItemStatusNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    std::string ShopItemKey;
    Status status = Status::unlocked;

    void Apply() override { ShopController::Instance()->SetShopItemStatus(ShopItemKey, status); }
};

FIELDS(BuildingCustomizeShopNode, popupName, skinName)
FIELDS(BuildingShopProgressNode, defaultSkinName, breakCutsceneOnCancel)
FIELDS(AnimalShopNode, characterName)
FIELDS(SetShopItemStatusNode, ShopItemKey, FIELD_AS(status, "Status"))

}  // namespace shop
