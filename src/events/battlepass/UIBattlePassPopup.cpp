#include "events/battlepass/UIBattlePassPopup.h"

#include <utility>

#include "analytics/AnalyticsWords.h"
#include "core/localization/Language.h"
#include "core/util/InstantiateExtension.h"
#include "engine/base/Format.h"
#include "events/CompositeEventItem.h"

namespace events {

FIELDS(UIBattlePassPopup, freeRewardElementTemplate, paidRewardElementTemplate, lines, punch, dot,
       counter, afterwards, OnBuyIap)
METHODS(UIBattlePassPopup, UpdateRewards, OnKeyClick)

void UIBattlePassPopup::InitElements() {
    UISpecialEventPopup::InitElements();
    season = Item()->GetPart<BattlePassPart>();
    for (UIBattlePassRewardElement* element : std::exchange(rewardElements, {})) {
        element->Object().Destroy();
    }
    if (!season) {
        engine::Log::Error("The event {0} has no BattlePassPart to show", Item()->id);
        return;
    }
    for (const BattlePassPart::BattlePassRewardData& reward : season->rewards) {
        InstantiateRewardElement(reward);
    }
    if (season->finalPaidPackInfo.goal > 0) {
        InstantiateRewardElement(season->finalPaidPackInfo);
    }
    if (auto* sale = Item()->GetPart<BuySeasonIapEventPart>()) {
        sale->OnBuyIap.RemoveAll(this);
        sale->OnBuyIap.Add(this, &UIBattlePassPopup::WhenPaid);
    }
}

void UIBattlePassPopup::InstantiateRewardElement(
    const BattlePassPart::BattlePassRewardData& reward) {
    auto& element = core::InstantiateExtension::InstantiateClone(
        reward.paid ? *paidRewardElementTemplate : *freeRewardElementTemplate,
        core::Sibling::SetAsLastSibling);
    element.Init(*this, *season, reward);
    rewardElements.emplace_back(&element);
}

UIBattlePassRewardElement* UIBattlePassPopup::FindElement(int rewardIndex) const {
    for (UIBattlePassRewardElement* element : rewardElements) {
        if (element->Reward().rewardIndex == rewardIndex) {
            return element;
        }
    }
    return nullptr;
}

void UIBattlePassPopup::OpenWindow() {
    isPunching = false;
    UISpecialEventPopup::OpenWindow();
    punch->SetActive(false);
    dot->SetActive(false);
    if (season) {
        season->Report(analytics::AnalyticsWords::BATTLE_PASS_OPEN);
        ScrollToNextGift().Start();
    }
}

void UIBattlePassPopup::UpdateElements() {
    if (season && !Item()->IsEventEnd()) {
        const int before = season->Progress();
        season->ConvertCurrencyToScore();
        const int now = season->Progress();
        if (progressBar) {
            progressBar->MoveTo(season->GetNextGoal(), now, before);
        }
        if (descriptionText) {
            descriptionText->SetText(
                engine::Format(core::Language::Get(Item()->id + ".Line", "Events"), now));
        }
        UpdateRewards();
    }
    UISpecialEventPopup::UpdateElements();
}

void UIBattlePassPopup::UpdateRewards() {
    afterwards->SetActive(season->IsPurchased());
    for (UIBattlePassRewardElement* element : rewardElements) {
        element->UpdateElement();
    }
}

void UIBattlePassPopup::OnKeyClick() const {
    if (season) {
        season->Report(analytics::AnalyticsWords::BATTLE_PASS_GOLD_KEY);
    }
}

void UIBattlePassPopup::WhenPaid(shop::IAPProduct*, shop::TXN_RESULT result) {
    if (IsWindowVisible() && result == shop::TXN_RESULT::Authorized) {
        UpdateRewards();
        Say(".Win");
        OnBuyIap();
    }
}

// --- a gift is taken

void UIBattlePassPopup::Take(UIBattlePassRewardElement& ticket) {
    if (!isPunching && season->IsDue(ticket.Reward())) {
        isPunching = true;
        Punch(engine::Ref(&ticket)).Start();
    }
}

// Who closes the window meanwhile finds it there the next time.
engine::Routine UIBattlePassPopup::Punch(engine::Ref<UIBattlePassRewardElement> ticket) {
    const engine::Vec3 place = ticket->Object().WorldPosition();
    punch->SetActive(true);
    punch->SetWorldPosition(place);
    punch->SetAngles({0, 0, -8});
    co_await engine::Tween::Turn(punch, {}, 0.12f).SetDelay(0.15f).SetEase(engine::Ease::InQuad);
    ticket->ShowPunched();
    dot->SetActive(true);
    dot->SetWorldPosition(place);
    engine::Tween::Turn(punch, {0, 0, -8}, 0.15f);
    co_await engine::Tween::MoveInWorld(dot, counter->WorldPosition(), 0.45f)
        .SetEase(engine::Ease::InQuad);
    punch->SetActive(false);
    dot->SetActive(false);
    isPunching = false;
    season->ReciveReward(ticket->Reward(), nullptr);
    UpdateRewards();
}

// Past everything that is still to come. The lines have their place only after a step.
engine::Routine UIBattlePassPopup::ScrollToNextGift() {
    constexpr float Seconds = 1.2f;
    co_await engine::NextStep();
    UIBattlePassRewardElement* next = nullptr;
    for (UIBattlePassRewardElement* element : rewardElements) {
        const auto& reward = element->Reward();
        if (!reward.paid && !season->IsRewardReceived(reward) && !next) {
            next = element;
        }
    }
    if (lines && next) {
        lines->SetPosition({1, 0});
        lines->ScrollTo(lines->PositionOf(*next->Object().Rect()), Seconds)
            .SetEase(engine::Ease::InOutCubic);
    }
}

}  // namespace events
