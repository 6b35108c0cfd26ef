#pragma once

#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/piggybank/PiggyBankEventItem.h"
#include "levelscreen/tasks/StandardTaskLogic.h"
#include "ui/windows/WindowName.h"

namespace events {

// Fills a jar: each won level drops in several times the coins that it pays. A window then shows
// it.
class PiggyBankMatch3TaskLogicPart : public CoreTaskLogicEventPart {
    REFLECTED(CoreTaskLogicEventPart)

    PiggyBankMatch3TaskLogicPart() { SetPrior(levelscreen::StandardTaskLogic::MAX_PRIOR - 1); }

    ui::WindowName m_WindowId;

    // Of the last level.
    int CoinsReward() const { return m_CoinsReward; }
    int PrevBalance() const { return m_PrevBalance; }

    void OnInit() override;
    bool IsLogicAvailable() const override;
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override;
    void SendRewardsAfterConvert(std::vector<settings::LevelReward>& rewards) override;
    engine::Routine FinishLevelRoutine() override;

private:
    int Multiplied(const std::vector<settings::LevelReward>& rewards);
    void Report() const;

    engine::Ref<PiggyBankEventItem> m_PiggyBankItem;
    int m_CoinsReward = 0;
    int m_PrevBalance = 0;
};

}  // namespace events
