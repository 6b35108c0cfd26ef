#include "engine/base/IfAlive.h"
#include "engine/motion/Tween.h"
#include "events/parts/RewardPart.h"
#include "events/windows/UILevelsEventPopup.h"
#include "game/products/Present.h"
#include "rewards/UIAnimatedGiftList.h"

namespace events {

using rewards::UIAnimatedGiftList;

// An event with levels whose gifts are opened where they lie: a light glides to the one that was
// reached, all else is dark, and nobody leaves before the gift is open. Each is a
// UIAnimatedGiftList, and a tap on it calls TapGift.
class UIHalloweenPopup : public UILevelsEventPopup {
    REFLECTED(UILevelsEventPopup)

    // Makes all dark but for the light, which hangs beside the gifts. Both are off in their file.
    engine::Ref<engine::SceneObject> fueMask;
    engine::Ref<engine::SceneObject> circleRect;

    // Who taps one that wasn't reached is told what is in it.
    void TapGift(int index) {
        if (index == m_currentGiftIndex && m_currentGift) {
            SetLit(false);
            m_currentGift->callback = engine::IfAlive(this, &UIHalloweenPopup::OnGiftCallback);
            m_currentGift->OnGiftClick();
            m_currentGift = nullptr;
        } else if (index != m_currentGiftIndex) {
            ShowRewardTooltip(index);
        }
    }

    bool OpenWaitingGift() override {
        const bool isWaiting = m_currentGiftIndex >= 0;
        if (isWaiting) {
            TapGift(m_currentGiftIndex);
        }
        return isWaiting;
    }

    void OpenWindow() override {
        Release();  // it may have been hidden in the middle of it
        UILevelsEventPopup::OpenWindow();
    }

    using UILevelsEventPopup::CloseWindow;
    void CloseWindow() override {
        if (!_preventWindowClose) {
            UILevelsEventPopup::CloseWindow();
        }
    }

protected:
    void ReceivReward(int index) override {
        if (index == m_currentGiftIndex || index >= std::ssize(gifts)) {
            return;
        }
        m_currentGiftIndex = index;
        m_currentGift = gifts[index].gameObject->Get<UIAnimatedGiftList>();
        inside = game::Present::Of(m_RewardPart->rewards[index].pack.Products());
        std::vector<engine::Ref<game::Product>> products;
        for (game::Product& product : inside) {
            products.emplace_back(&product);
        }
        m_currentGift->Init(std::move(products));
        SetLocked(true);
        LightUp();
    }

    virtual void OnGiftCallback(rewards::UIAnimatedProduct& gift) {
        Give(engine::Ref(&gift)).Start();
    }

    // What wasn't opened yet has been paid.
    void WhenOver() override { Release(); }

private:
    // The window may still be growing: then only the place within it is right.
    void LightUp() {
        constexpr float Glide = 0.9f;
        SetLit(true);
        engine::Tween::Move(circleRect, m_currentGift->Object().Position(), Glide)
            .SetEase(engine::Ease::InOutSine);
    }

    engine::Routine Give(engine::Ref<rewards::UIAnimatedProduct> opened) {
        constexpr double UntilThere = 0.766;
        co_await engine::Seconds(UntilThere);
        if (m_currentGiftIndex >= 0 && !m_RewardPart->IsReceived(m_currentGiftIndex)) {
            m_RewardPart->ApplyReward(m_currentGiftIndex);
        }
        co_await engine::While([opened] { return opened && opened->IsPlaying(); });
        Release();
        UpdateElements();  // the next one may be due
    }

    void Release() {
        m_currentGift = nullptr;
        m_currentGiftIndex = -1;
        SetLit(false);
        SetLocked(false);
    }

    void SetLit(bool lit) {
        circleRect->SetActive(lit);
        fueMask->SetActive(lit);
    }

    void SetLocked(bool locked) {
        _preventWindowClose = locked;
        if (match3Button && match3Button->button) {
            match3Button->button->interactable = !locked;
        }
    }

    std::vector<game::Product> inside;
    engine::Ref<UIAnimatedGiftList> m_currentGift;  // until it is tapped
    int m_currentGiftIndex = -1;                    // until it is given
    bool _preventWindowClose = false;
};

FIELDS(UIHalloweenPopup, fueMask, circleRect)
METHODS(UIHalloweenPopup, TapGift)

}  // namespace events
