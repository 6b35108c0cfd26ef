#include "journal/quests/UIQuestElement.h"

#include "audio/AudioManager.h"
#include "core/localization/Language.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/InstantiateExtension.h"
#include "engine/draw/Picture.h"
#include "engine/motion/Sequence.h"
#include "journal/quests/UIQuestJournal.h"
#include "park/stalls/CoinFlight.h"

namespace journal {

using State = story::Quest::State;

FIELDS(UIQuestElement, questImage, questTitle, timerTextElement, stages, rewardButton, startButton,
       goFinishZeroQuest, finishCoinsButton, checkMark, zeroPicture, startPicture, finishPicture,
       priceTemplate, flights)
METHODS(UIQuestElement, OnButtonCompleteClick, OnZeroButtonClick, OnSpeedUpButtonClick,
        OnButtonShowRewardClick)

void UIQuestElement::WhenCreated() {
    size = Object().Rect()->Size();
}

story::QuestGroup& UIQuestElement::GetQuestGroup() const {
    return *Origin()->GetCurrentPack().QuestGroups.Find(Origin()->GroupId);
}

UIQuestJournal& UIQuestElement::ParentWindow() const {
    return *engine::Ref(Object().FindAbove<UIQuestJournal>());
}

// --- what it shows

void UIQuestElement::OnOriginSet() {
    const engine::PictureName icon = Origin()->Icon();
    questImage->Object().SetActive(engine::Pictures::Find(icon) != nullptr);
    questImage->picture = icon;
    UpdateTexts();
    UpdateElement();
}

void UIQuestElement::UpdateTexts() {
    questTitle->SetText(core::Language::Get(Origin()->Id + ".Title", "Quests"));
}

void UIQuestElement::UpdateElement() {
    const story::Quest& quest = *Origin();
    const bool isAvailable = quest.Status == State::Available;
    const bool isFree = quest.PriceCurrency.empty();
    startButton->SetActive(isAvailable && !isFree);
    goFinishZeroQuest->SetActive((isAvailable && isFree) || quest.IsReady());
    zeroPicture->picture = isAvailable ? startPicture : finishPicture;
    finishCoinsButton->Object().SetActive(quest.IsTimeRunning());
    checkMark->SetActive(quest.IsComplete());
    Object().Need<engine::Image>().picture = quest.IsComplete() ? "shared:card" : "shared:row";
    questImage->colour = engine::Colour().WithAlpha(quest.IsComplete() ? 0.6f : 1.f);
    questTitle->SetStyle(quest.IsComplete() ? "shared:caption" : "shared:text");
    ShowPrice();

    timerTextElement->Object().SetActive(quest.IsTimeRunning());
    if (quest.IsTimeRunning()) {
        Object().Need<ui::UIUpdater>().StartUpdater([this] { UpdateTimer(); }, 1);
        UpdateTimer();
    }

    const story::QuestGroup& group = GetQuestGroup();
    stages->Object().SetActive(!group.IsSingleQuestGroup() && !quest.IsTimeRunning());
    const int done = group.GetCompletedGuestsCount();
    stages->ShowAt(group.GetGuestsCount(), done);
    rewardButton->SetActive(group.GetRewardPack() != nullptr);
}

void UIQuestElement::ShowPrice() {
    std::size_t shown = 0;
    for (const auto& [currency, amount] : Origin()->PriceCurrency) {
        if (shown == prices.Every().size()) {
            prices.push_back(&core::InstantiateExtension::InstantiateClone(
                *priceTemplate, core::Sibling::SetAsLastSibling));
        }
        prices[shown]->Refresh({currency, amount});
        prices[shown++]->Object().SetActive(true);
    }
    for (; shown < prices.Every().size(); ++shown) {
        prices[shown]->Object().SetActive(false);
    }
}

void UIQuestElement::UpdateTimer() {
    if (!Origin() || !Origin()->IsTimeRunning()) {
        Object().Need<ui::UIUpdater>().StopUpdater();
        if (Origin()) {
            UpdateElement();
        }
        return;
    }
    timerTextElement->SetText(core::DateTimeUtils::GetClockText(Origin()->GetRemainingTime()));
    const int price = Origin()->GetSkipPrice();
    finishCoinsButton->Refresh({core::SoftCurrencyType::Coins, price});
    finishCoinsButton->button->interactable = shop::Bank::MayPay(price);
}

// --- what is pressed

void UIQuestElement::OnButtonCompleteClick() {
    ParentWindow().OnButtonComplete(*this);
}

void UIQuestElement::OnZeroButtonClick() {
    if (Origin()->IsReady()) {
        ParentWindow().OnButtonFinish(*this);
    } else {
        ParentWindow().OnButtonComplete(*this);
    }
}

void UIQuestElement::OnSpeedUpButtonClick() {
    ParentWindow().OnSpeedUpButton(*this);
}

void UIQuestElement::OnButtonShowRewardClick() {
    ParentWindow().OnButtonShowReward(*this);
}

// --- how it moves

void UIQuestElement::PlaySpawnAnimation() {
    engine::Tween::Scale(this, 1, 0.3f).From(0.f).SetEase(engine::Ease::OutBack);
}

void UIQuestElement::PlayStartQuestAnimation(std::function<void()> done) {
    audio::AudioManager::PlayUISound("ui_task");
    const float flight = PlayFlyingCurrency();
    engine::Sequence()
        .Wait(flight)
        .Append(engine::Tween::PunchScale(startButton, {0.12f, 0.12f}, 0.25f, 1))
        .Call(this, std::move(done));
}

float UIQuestElement::PlayFlyingCurrency() {
    float seconds = 0;
    for (const ui::UIPrice* part : prices) {
        if (part->Object().IsOn()) {
            seconds =
                std::max(seconds, park::CoinFlight::Fetch(*part->icon, part->price, *flights));
        }
    }
    return seconds;
}

void UIQuestElement::DestroyItem() {
    constexpr float TickSeconds = 1;
    constexpr float FadeSeconds = 0.15f;
    constexpr float CloseSeconds = 0.15f;
    UpdateElement();
    engine::Sequence()
        .Wait(TickSeconds)
        .Call(this,
              [this] {
                  Object().FindAbove<UIQuestsContainer>()->WhileMoving(FadeSeconds + CloseSeconds);
              })
        .Append(engine::Tween::Fade(Object().Get<engine::CanvasGroup>(), 0, FadeSeconds))
        .Append(engine::Tween::Resize(this, {size.x, 0}, CloseSeconds))
        .Call(this, &UIQuestElement::Leave);
}

void UIQuestElement::Leave() {
    Object().Get<engine::CanvasGroup>()->alpha = 1;
    Object().Rect()->SetSize(size);
    Object().FindAbove<UIQuestsContainer>()->TakeBack(*this);
}

}  // namespace journal
