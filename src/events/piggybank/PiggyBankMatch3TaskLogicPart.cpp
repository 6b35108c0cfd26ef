#include "events/piggybank/PiggyBankMatch3TaskLogicPart.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTOPiggyBank.h"
#include "analytics/Handlers.h"
#include "engine/base/FindIn.h"
#include "events/EventReport.h"
#include "events/piggybank/PiggyBankBuyIapEventPart.h"
#include "settings/levels/LevelLists.h"

namespace events {

using settings::LevelReward;

FIELDS(PiggyBankMatch3TaskLogicPart, m_WindowId)

void PiggyBankMatch3TaskLogicPart::OnInit() {
    m_PiggyBankItem = dynamic_cast<PiggyBankEventItem*>(EventItem.Get());
}

// The player keeps his jar to its end. After that it would fill for nobody.
bool PiggyBankMatch3TaskLogicPart::IsLogicAvailable() const {
    return m_PiggyBankItem && !m_PiggyBankItem->IsEventEnd() &&
           m_PiggyBankItem->GetCurrentSegment();
}

int PiggyBankMatch3TaskLogicPart::Multiplied(const std::vector<LevelReward>& rewards) {
    const auto* coins = engine::FindIn(rewards, core::SoftCurrencyType::Coins, &LevelReward::type);
    m_CoinsReward = coins ? coins->count : 0;
    return m_CoinsReward * m_PiggyBankItem->GetCurrentSegment()->m_Multipler;
}

// What is left on the board becomes coins now. The game may end meanwhile.
void PiggyBankMatch3TaskLogicPart::SendRewardsBeforeConvert(std::vector<LevelReward>& rewards) {
    CoreTaskLogicEventPart::SendRewardsBeforeConvert(rewards);
    m_PiggyBankItem->SetOnItsWay(Multiplied(rewards));
}

void PiggyBankMatch3TaskLogicPart::SendRewardsAfterConvert(std::vector<LevelReward>& rewards) {
    CoreTaskLogicEventPart::SendRewardsAfterConvert(rewards);
    m_PrevBalance = m_PiggyBankItem->Balance();
    m_PiggyBankItem->SetBalance(m_PrevBalance + Multiplied(rewards));
    if (m_PiggyBankItem->Balance() > m_PrevBalance) {
        Report();
    }
}

void PiggyBankMatch3TaskLogicPart::Report() const {
    const int balance = m_PiggyBankItem->Balance();
    analytics::DTOSpecialEvent filled = EventReport::Of(*m_PiggyBankItem, EventReport::Upgrade);
    filled.rewards = {{"Coins", balance - m_PrevBalance}};
    filled.pandaBalanceLevel = balance;
    EventReport::Send(filled);

    const auto* part = m_PiggyBankItem->GetActiveBuyIapPart();
    const PiggyBankBalance* tier = part ? part->CurrentBalance() : nullptr;
    analytics::DTOPiggyBankProgress report{
        .type = m_PiggyBankItem->id,
        .progress = balance,
        .checkpoint_1 = tier ? tier->m_Min : 0,
        .max_coins = tier ? tier->m_Max + 1 : 0,
        .isAvailable = part && part->IsReadyToBuy(),
        .timeToEnd = m_PiggyBankItem->GetSecondsLeft(),
        .specialOfferAvailable = PiggyBankBuyIapEventPart::IsOfferAvailable()};
    analytics::AnalyticsController::Call(&analytics::IPiggyBankHandler::PiggyBankProgress, report);
}

static engine::Routine ShowUntilClosed(engine::Ref<ui::UIBaseWindow> window) {
    window->OpenWindow();
    co_await engine::Until([window] { return !window || window->IsWindowCompletelyClosed(); });
}

// One that was full before has nothing to show.
engine::Routine PiggyBankMatch3TaskLogicPart::FinishLevelRoutine() {
    CompleteLevel();
    auto* window = m_PiggyBankItem->Balance() > m_PrevBalance
                       ? m_PiggyBankItem->FindPopup(m_WindowId, CompositeEventItem::Own::Yes)
                       : nullptr;
    return window ? ShowUntilClosed(window) : Nothing();
}

}  // namespace events
