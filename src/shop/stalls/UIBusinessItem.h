/*
 * Binds one park::BusinessItem to the texts, icons and buttons of its card. Giving the card an
 * item leads through OnOriginSet to UpdateInfo, so it is filled as soon as it has something to
 * show. EachStep is overridden as well, and the click handlers are what the card's buttons call
 * for.
 */
#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "park/stalls/TimedBusinessItem.h"
#include "shop/Bank.h"
#include "ui/anim/TweenHelper.h"
#include "ui/toolkit/UIObject.h"
#include "ui/widgets/UIPrice.h"
#include "ui/widgets/UIProgressBarWithInfo.h"

namespace shop {

// A card of the store of stalls: what it costs, or what it earns, and how far its next level is.
class UIBusinessItem : public ui::UIObject<park::BusinessItem> {
    REFLECTED(ui::UIObject<park::BusinessItem>)

    PurchaseSource source;
    engine::Ref<engine::Image> avatarIcon;
    engine::Ref<engine::Label> titleText;
    engine::Ref<engine::SceneObject> lockedButton;
    engine::Ref<ui::UIPrice> buyButton;
    engine::Ref<engine::SceneObject> buildButton;  // it belongs to the player already
    engine::Ref<engine::Image> storeIcon;
    engine::Ref<engine::Label> storeText;
    engine::Ref<engine::Button> actionButton;  // takes what it has earned
    engine::Ref<ui::UIProgressBarWithInfo> actionProgress;
    engine::Ref<engine::SceneObject> upgradeRoot;
    engine::Ref<engine::SceneObject> playButton;
    engine::Ref<engine::Label> upgradeProgressText;
    engine::Ref<engine::SceneObject> upgradeButton;
    engine::Ref<engine::SceneObject> descriptionRoot;
    engine::Ref<engine::Label> descriptionText;
    engine::Ref<engine::SceneObject> levelRoot;
    engine::Ref<engine::Label> levelText;
    engine::Ref<engine::SceneObject> removeButton;
    engine::Ref<ui::TweenHelper> flights;

    void UpdateInfo();

    void OnActionButtonClick();
    void OnBuyButtonClick();
    void OnUpradeButtonClick();
    void OnRebuildButtonClick();
    void OnPlayButtonClick();
    void OnMoveButtonClick();
    void OnInfoButtonClick();

    // A card may be given another item later, so UpdateInfo must also set what the former item has
    // left showing or hidden.
    void OnOriginSet() override { UpdateInfo(); }
    void EachStep() override;

private:
    void ShowUpgrade();
    // Takes the timed kind by reference, so the caller must already have made sure that the card's
    // item is one.
    void ShowTime(park::TimedBusinessItem& timed);
};

}  // namespace shop
