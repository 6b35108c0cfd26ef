#pragma once

#include "engine/canvas/Graphic.h"
#include "engine/motion/Animator.h"
#include "rewards/UIAnimatedCard.h"
#include "rewards/chests/UISendingChest.h"

namespace rewards {

// Opens, shows what was in it on cards, and lets that fly to where it is counted. Its owner goes on
// with each event:
//
//     chest.Open();           // OnOpen, when the lid is up: fill it and SendRewards()
//                             // OnProductsShown: from now on a tap may set isForceCompleteSend
//                             // OnSendComplete: it flies
//                             // OnClose: the lid is down again
class UIAnimatedSendingChest : public UISendingChest {
    REFLECTED(UISendingChest)

    engine::Ref<engine::Animator> animator;
    engine::Ref<engine::Graphic> skeletonGraphic;  // what is seen of it
    float animOffset = 0;                          // seconds until then
    float openDuration = 1;
    std::string openTrigger = "open";
    std::string closeTrigger = "close";
    // States of its animator in which it waits: as long as it fills, and when it is about to open.
    // Without them it has but one look.
    std::string defaultSkinName;
    std::string specialSkinName;

    engine::Refs<UIAnimatedCard> cards;  // at least one for each product
    engine::Ref<engine::Animator> cardAnimator;
    std::string showTrigger = "show";
    std::string hideTrigger = "hide";
    std::string productsCountParam = "productsCount";
    float waitTime = 2;  // seconds that the cards are shown

    ChestEvent OnProductsShown;
    engine::Event<> OnProductSendStart;  // the same, for data

    bool isForceCompleteSend = false;  // the player has seen enough

    enum class Skin { Default, Special };
    void SetSkin(Skin skin);
    void Open() override;
    void Close() override;
    void SendRewards() override;

    void WhenEnabled() override;

protected:
    virtual void LayOut();  // the products on their cards, before those are seen
    virtual void TellProductsShown();
    void PutOnCard(game::UIBaseProduct& view, std::size_t number) const;

private:
    engine::Routine Appear();
    engine::Routine OpenLid();
    engine::Routine CloseLid();
    engine::Routine WaitSendRoutine();
    void SendOff();

    bool isOpening = false;
    bool isClosing = false;
    bool isSending = false;  // until it flies
};

}  // namespace rewards
