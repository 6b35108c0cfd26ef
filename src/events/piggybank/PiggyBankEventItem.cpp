#include "events/piggybank/PiggyBankEventItem.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "events/piggybank/PiggyBankBuyIapEventPart.h"
#include "ui/windows/UnaskedWindows.h"

namespace events {

FIELDS(PiggyBankBalance, m_StartValue, m_Min, m_Max, m_IapProductKey)
FIELDS(PiggyBankSegment, m_Multipler, balance)
FIELDS(SPiggyBankEvent, isa, balance, segmentId)
FIELDS(PiggyBankEventItem, m_Segments, ProductMovementSourceType)

// --- what is in it

void PiggyBankEventItem::SetBalance(int coins) {
    m_Balance = std::min(coins, MaxBalance());
    onItsWay = 0;
}

int PiggyBankEventItem::MaxBalance() {
    const PiggyBankSegment* segment = m_MaxBalance == 0 ? GetCurrentSegment() : nullptr;
    if (segment && !segment->balance.empty()) {
        m_MaxBalance = std::ranges::max(segment->balance, {}, &PiggyBankBalance::m_Max).m_Max;
    }
    return m_MaxBalance;
}

void PiggyBankEventItem::TakeOut(int coins) {
    m_Balance = std::max(m_Balance - coins, 0);
    m_IsFullPopupShown = false;
    ClearCurrentSegment();
}

// --- for whom, and how it is sold

PiggyBankSegment* PiggyBankEventItem::GetCurrentSegment() {
    if (!m_CurrentSegment) {
        if (auto* fitting =
                engine::FindIn(m_Segments, true, [](const auto& one) { return one->IsActive(); })) {
            m_CurrentSegment = fitting->get();
        }
    }
    return m_CurrentSegment;
}

void PiggyBankEventItem::ClearCurrentSegment() {
    m_CurrentSegment = nullptr;
    m_MaxBalance = 0;
}

PiggyBankBuyIapEventPart* PiggyBankEventItem::GetActiveBuyIapPart() const {
    auto* active = GetPart<PiggyBankBuyIapEventPart>(
        [](const PiggyBankBuyIapEventPart& part) { return part.IsActive(); });
    return active ? active : GetPart<PiggyBankBuyIapEventPart>();
}

std::string PiggyBankEventItem::Describe(const std::string& key) {
    const auto* part = GetActiveBuyIapPart();
    const PiggyBankBalance* sold = part ? part->CurrentBalance() : nullptr;
    const PiggyBankBalance tier = sold ? *sold : PiggyBankBalance();
    return engine::Format(core::Language::Get(key, "Events"), m_Balance, tier.m_Min, tier.m_Max + 1,
                          tier.m_Max + 1 - m_Balance, m_Balance - tier.m_Min);
}

std::string PiggyBankEventItem::GetDescription() {
    return Describe(id + (IsFull() ? ".End" : ".Line"));
}

std::string PiggyBankEventItem::IconText() const {
    const bool isFull = m_MaxBalance > 0 && m_Balance >= m_MaxBalance;
    return isFull ? core::Language::Get("PiggyBank.Full", "Events") : std::to_string(m_Balance);
}

std::string PiggyBankEventItem::GetConfirm() {
    return Describe("PiggyBank.Confirm");
}

// --- its time

bool PiggyBankEventItem::IsAvailable() {
    m_IsActive = m_IsActive || SpecialEventItem::IsAvailable();
    return m_IsActive;
}

// A full one says so, once in each run of the game.
void PiggyBankEventItem::UpdateEvent() {
    SpecialEventItem::UpdateEvent();
    if (IsFull() && !m_IsFullPopupShown) {
        m_IsFullPopupShown = true;
        ui::UnaskedWindows::Add(engine::IfAlive(this, &PiggyBankEventItem::ShowFull));
    }
}

// By now the player may have bought what was in it.
void PiggyBankEventItem::ShowFull() {
    if (IsFull()) {
        IsPopupAutoShown = true;
        ShowPopup();
    }
}

// --- the save

std::unique_ptr<EventData::SEvent> PiggyBankEventItem::CreateNewSaveData() const {
    return std::make_unique<SPiggyBankEvent>();
}

void PiggyBankEventItem::Load(const EventData::SEvent& record) {
    SpecialEventItem::Load(record);
    if (const auto* own = dynamic_cast<const SPiggyBankEvent*>(&record)) {
        m_IsActive = own->isa == 1;
        auto* segment =
            engine::FindIn(m_Segments, own->segmentId, [](const auto& one) { return one->id; });
        m_CurrentSegment = segment ? segment->get() : nullptr;
        SetBalance(own->balance);
    }
}

void PiggyBankEventItem::Save(EventData::SEvent& record) const {
    SpecialEventItem::Save(record);
    auto& own = dynamic_cast<SPiggyBankEvent&>(record);
    own.isa = m_IsActive ? 1 : 0;
    own.balance = m_Balance + onItsWay;
    own.segmentId = m_CurrentSegment ? m_CurrentSegment->id : "";
}

}  // namespace events
