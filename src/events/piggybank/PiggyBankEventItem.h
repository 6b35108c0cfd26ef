#pragma once

#include "events/SpecialEventItem.h"
#include "shop/segments/Segment.h"

namespace events {

class PiggyBankBuyIapEventPart;

// How a jar is sold while it holds so many coins: "0 500 999 tip_jar".
struct PiggyBankBalance {
    REFLECTED()
    int m_StartValue = 0;  // from here on
    int m_Min = 0;         // it can be bought
    int m_Max = 0;         // up to here
    std::string m_IapProductKey;
};

// What a jar is like for a group of players.
class PiggyBankSegment : public shop::Segment {
    REFLECTED(shop::Segment)

    int m_Multipler = 1;                    // of what a won level pays
    std::vector<PiggyBankBalance> balance;  // one for each part of the event that sells
};

struct SPiggyBankEvent : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    int isa = 0;  // 1: the player has had it
    int balance = 0;
    std::string segmentId;
};

// A jar that fills with coins beside those that levels pay. The player can buy what is in it:
//
//     PiggyBankEventItem
//       m_Segments
//         - PiggyBankSegment m_Multipler 3
//           - 0 500 999 tip_jar
//       parts
//         - PiggyBankBuyIapFromMinToMaxEventPart
//         - PiggyBankMatch3TaskLogicPart m_WindowId PandaBankFound
class PiggyBankEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    std::vector<std::unique_ptr<PiggyBankSegment>> m_Segments;  // the first that fits
    int ProductMovementSourceType = 22;  // what statistics call its coins; a larger jar has 23

    bool IsPopupAutoShown = false;  // its window opened by itself, not by a tap

    int Balance() const { return m_Balance; }
    void SetBalance(int coins);  // what doesn't fit in is lost
    int MaxBalance();
    bool IsFull() { return m_Balance >= MaxBalance(); }
    // So many were sold. What has come in meanwhile stays.
    void TakeOut(int coins);
    // So many more are in a level that is won, but still shows what it pays. Only the save counts
    // them yet.
    void SetOnItsWay(int coins) { onItsWay = coins; }

    // How it is sold may change with each purchase. Null when there is nothing for this player.
    PiggyBankSegment* GetCurrentSegment();
    void ClearCurrentSegment();
    PiggyBankBuyIapEventPart* GetActiveBuyIapPart() const;  // by what is in it

    // With what is in it, from where on it can be bought, the end of its price, how many are
    // missing to that, and how many there are beyond the least.
    std::string GetDescription();
    std::string GetConfirm();

    bool IsAvailable() override;
    void UpdateEvent() override;
    std::string IconText() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;
    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;

private:
    std::string Describe(const std::string& key);
    void ShowFull();

    int m_Balance = 0;
    int m_MaxBalance = 0;  // 0: not counted yet
    int onItsWay = 0;
    bool m_IsFullPopupShown = false;
    bool m_IsActive = false;  // the player has had it: so he keeps it to its end
    engine::Ref<PiggyBankSegment> m_CurrentSegment;
};

}  // namespace events
