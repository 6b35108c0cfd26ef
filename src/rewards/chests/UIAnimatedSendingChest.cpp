#include "rewards/chests/UIAnimatedSendingChest.h"

#include <utility>

#include "engine/scene/Time.h"
#include "rewards/ProductViews.h"
#include "ui/widgets/UIFlightElement.h"

namespace rewards {

using engine::Routine;
using engine::Seconds;

FIELDS(UIAnimatedSendingChest, animator, skeletonGraphic, animOffset, openDuration, openTrigger,
       closeTrigger, defaultSkinName, specialSkinName, cards, cardAnimator, showTrigger,
       hideTrigger, productsCountParam, waitTime, OnProductSendStart)

// --- the lid

// Whatever it did when it was switched off is over.
void UIAnimatedSendingChest::WhenEnabled() {
    isOpening = isClosing = isSending = isForceCompleteSend = false;
    Appear().Start();
}

Routine UIAnimatedSendingChest::Appear() {
    if (skeletonGraphic && animOffset > 0) {
        skeletonGraphic->colour.a = 0;
        co_await Seconds(animOffset);
        skeletonGraphic->colour.a = 1;
    }
}

void UIAnimatedSendingChest::SetSkin(Skin skin) {
    const std::string& name = skin == Skin::Default ? defaultSkinName : specialSkinName;
    if (animator && !name.empty()) {
        animator->Enter(name);
    }
}

void UIAnimatedSendingChest::Open() {
    if (animator && !isOpening && !isSending) {
        OpenLid().Start();
    }
}

Routine UIAnimatedSendingChest::OpenLid() {
    isOpening = true;
    animator->SetTrigger(openTrigger);
    co_await Seconds(openDuration);
    UISendingChest::Open();
    isOpening = false;
}

void UIAnimatedSendingChest::Close() {
    if (animator && !isClosing && !isSending) {
        CloseLid().Start();
    }
}

static Routine PlayToEnd(engine::Ref<engine::Animator> animator, std::string trigger) {
    animator->SetTrigger(trigger);
    co_await engine::EndOfStep();
    co_await Seconds(animator->StateLength() / animator->StateSpeed());
}

Routine UIAnimatedSendingChest::CloseLid() {
    isClosing = true;
    co_await PlayToEnd(animator, closeTrigger);
    UISendingChest::Close();
    isClosing = false;
}

// --- what was in it

void UIAnimatedSendingChest::SendRewards() {
    if (!isSending) {
        WaitSendRoutine().Start();
    }
}

Routine UIAnimatedSendingChest::WaitSendRoutine() {
    isSending = true;
    LayOut();
    if (cardAnimator) {
        cardAnimator->SetInt(productsCountParam, static_cast<int>(Products().size()));
        co_await PlayToEnd(cardAnimator, showTrigger);
    }
    TellProductsShown();
    for (float waited = 0; waited < waitTime && !isForceCompleteSend;
         waited += engine::Time::Delta()) {
        co_await engine::NextStep();
    }
    if (cardAnimator) {
        cardAnimator->SetTrigger(hideTrigger);
    }
    SendOff();
}

void UIAnimatedSendingChest::LayOut() {
    for (std::size_t i = 0; i < cards.size(); ++i) {
        game::Product* product = i < Products().size() ? Products()[i].Get() : nullptr;
        game::UIBaseProduct* view =
            product ? ProductViews::Make(*product, cards[i]->uiProductRoot->Object()) : nullptr;
        cards[i]->Object().SetActive(view != nullptr);
        if (view) {
            PutOnCard(*view, i);
            m_UIProducts.emplace_back(view);
        }
    }
}

void UIAnimatedSendingChest::PutOnCard(game::UIBaseProduct& view, std::size_t number) const {
    view.Object().SetParent(&cards[number]->uiProductRoot->Object(), engine::Keep::LocalPlace);
    cards[number]->Init(&view);
}

void UIAnimatedSendingChest::TellProductsShown() {
    OnProductsShown(*this);
    OnProductSendStart();
}

void UIAnimatedSendingChest::SendOff() {
    for (game::UIBaseProduct* view : std::exchange(m_UIProducts, {})) {
        if (!view) {
            continue;
        }
        if (auto* flight = view->Object().Get<ui::UIFlightElement>()) {
            flight->Send(nullptr);
        } else {
            view->Object().Destroy();
        }
    }
    isSending = isForceCompleteSend = false;
    CompleteSend();
    Close();
}

}  // namespace rewards
