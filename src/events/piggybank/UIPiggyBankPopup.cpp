#include "account/ConnectionUtility.h"
#include "core/localization/Language.h"
#include "engine/base/IfAlive.h"
#include "engine/canvas/Button.h"
#include "events/piggybank/PiggyBankBuyIapEventPart.h"
#include "events/windows/UISpecialEventPopup.h"
#include "shop/purchases/IapController.h"
#include "ui/toolkit/IfThere.h"
#include "ui/widgets/UIProgressBarWithCustomParts.h"
#include "ui/widgets/UITextTooltip.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIServicePopup.h"

namespace events {

// A jar with coins, and what it costs to open it. Its bar shows from where on that is possible.
class UIPiggyBankPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Ref<engine::Label> iapProductInfo;  // its price
    engine::Ref<engine::Button> buyButton;
    engine::Ref<ui::UIProgressBarWithCustomParts> m_ProgressBar;
    engine::Refs<engine::SceneObject> piggyBankAvailable;     // while it can be bought
    engine::Refs<engine::SceneObject> piggyBankNotAvailable;  // in place of those

    void OpenWindow() override {
        UISpecialEventPopup::OpenWindow();
        if (shop::IapController* purchases = shop::IapController::Instance()) {
            purchases->OnInitialized.RemoveAll(this);
            purchases->OnInitialized.Add(this, &UIPiggyBankPopup::UpdateElements);
        }
    }

    using UISpecialEventPopup::CloseWindow;
    void CloseWindow() override {
        UISpecialEventPopup::CloseWindow();
        if (m_PiggyBankEventItem) {
            m_PiggyBankEventItem->IsPopupAutoShown = false;  // next time the player has tapped
        }
    }

    void BuyButtonClick() {
        if (!account::ConnectionUtility::IsConnected() ||
            !shop::IapController::Instance()->TryInitializePaymentSystem()) {
            account::ConnectionUtility::TellOffline();
        } else if (m_PiggyBankEventItem->IsFull()) {
            Buy();
        } else if (auto* question = ui::Window<ui::UIServicePopup>()) {
            question->OpenPopup(
                [self = engine::Ref(this)](const core::PopupCallbackParameters& answer) {
                    if (self && answer.CallbackType == core::PopupCallbackType::Accepted) {
                        self->Buy();
                    }
                },
                core::Language::Get(Item()->id + ".Title", "Events"), iapProductInfo->text,
                core::Language::Get("PiggyBank.Wait", "Events"), m_PiggyBankEventItem->GetConfirm(),
                "events:tip-jar-icon");
        }
    }

    // How it fills.
    void OnHelperButtonClick() {
        auto* tooltip = ui::UIMainController::FindWindow<ui::UITextTooltip>("TextTooltip");
        const PiggyBankSegment* segment = m_PiggyBankEventItem->GetCurrentSegment();
        if (tooltip && segment && !segment->balance.empty()) {
            tooltip->SetData(engine::Format(core::Language::Get("PiggyBank.Help", "Events"),
                                            segment->m_Multipler, segment->balance[0].m_Min),
                             progressBar->Object().WorldPosition());
            tooltip->OpenPopup();
        }
    }

protected:
    void OnInit(CompositeEventItem& item) override {
        m_PiggyBankEventItem = dynamic_cast<PiggyBankEventItem*>(&item);
        lastBalance = -1;
        for (auto* part : item.GetParts<PiggyBankBuyIapEventPart>()) {
            part->OnBuyIap.RemoveAll(this);
            part->OnBuyIap.Add(this, &UIPiggyBankPopup::OnBuyIap);
        }
        UISpecialEventPopup::OnInit(item);
    }

    void WhenOver() override { CloseWindow(); }

    void UpdateElements() override {
        UISpecialEventPopup::UpdateElements();
        if (!m_PiggyBankEventItem) {
            return;
        }
        PiggyBankEventItem& jar = *m_PiggyBankEventItem;
        ui::SetTextIfThere(descriptionText, jar.GetDescription());
        const int before = lastBalance < 0 ? jar.Balance() : lastBalance;
        progressBar->SetData(jar.MaxBalance(), jar.Balance(), before, jar.Balance() > before,
                             jar.IsFull());
        lastBalance = jar.Balance();
        ShowBar();
        const auto* part = jar.GetActiveBuyIapPart();
        const shop::IAPProduct* product = part ? part->IapProduct() : nullptr;
        const bool isReady = product && part->IsReadyToBuy();
        iapProductInfo->SetText(product ? product->GetPriceText() : "");
        ui::SetActiveIfThere(piggyBankAvailable, isReady);
        ui::SetActiveIfThere(piggyBankNotAvailable, !isReady);
        buyButton->interactable = true;
    }

private:
    void ShowBar() const {
        m_ProgressBar->m_MaxValue = m_PiggyBankEventItem->MaxBalance();
        int number = 0;
        for (const auto* part : m_PiggyBankEventItem->GetParts<PiggyBankBuyIapEventPart>()) {
            if (const PiggyBankBalance* tier = part->CurrentBalance()) {
                m_ProgressBar->CreatePart(number++, tier->m_Min);
            }
        }
        m_ProgressBar->ShowAt(m_ProgressBar->m_MaxValue, m_PiggyBankEventItem->Balance(),
                              m_PiggyBankEventItem->IsFull());
    }

    void Buy() {
        if (auto* part = m_PiggyBankEventItem->GetActiveBuyIapPart()) {
            buyButton->interactable = false;
            part->BuyIapProduct();
        }
    }

    void OnBuyIap(shop::TXN_RESULT result) {
        if (result != shop::TXN_RESULT::Pending) {
            UpdateElements();
        }
        if (result == shop::TXN_RESULT::Authorized && IsWindowVisible()) {
            CloseBelow();
        }
    }

    engine::Ref<PiggyBankEventItem> m_PiggyBankEventItem;
    int lastBalance = -1;  // that was shown
};

FIELDS(UIPiggyBankPopup, iapProductInfo, buyButton, m_ProgressBar, piggyBankAvailable,
       piggyBankNotAvailable)
METHODS(UIPiggyBankPopup, BuyButtonClick, OnHelperButtonClick)

}  // namespace events
