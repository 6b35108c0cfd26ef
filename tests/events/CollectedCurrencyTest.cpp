/*
 * Plays a small board on whose fruits an event hangs tickets, and checks how many appear, how
 * cleared ones are counted and what the level pays. BeginWith reads the event from text,
 * initialises it and registers its logic before the board begins, because a level gathers its
 * logics while it is set up. Tickets searches the field for what still hangs there, and Paid asks
 * the logic for its reward, which can be done again and again within a level.
 */
#include <gtest/gtest.h>

#include "events/CompositeEventItem.h"
#include "events/parts/AdditionalCurrencyTaskLogic.h"
#include "match3/board/Interact.h"
#include "match3/covers/AdditionalItemAbility.h"
#include "tests/MatchBoard.h"

namespace events {

// What the tickets are collected for.
class Fair : public EventPart, public IAdditionalCurrencyTaskLogic {
    REFLECTED(EventPart)
    static inline bool isCompleted = false;
    // The flag is static so that a test can set it without looking for the part; resetting it here
    // keeps one test from leaking into the next.
    void OnInit() override { isCompleted = false; }
    bool IsCompleted() const override { return isCompleted; }
};
FIELDS(Fair)

// Outlives the level, as in the game.
struct RunningEvent {
    // Being a base listed before MatchBoard, it is built first and destroyed last, so the board is
    // gone before the event whose logic it uses.
    std::unique_ptr<CompositeEventItem> event;
};

// A board on whose fruits an event has hung tickets.
class CollectedCurrency : public testing::Test, protected RunningEvent, protected MatchBoard {
protected:
    void BeginWith(const std::string& fields) {
        Add("Ticket.scene", "Ticket: AdditionalItemAbility\n");
        // release() hands the object over to event, which owns it from here on; the cast to a
        // reference throws if the text made another kind of item.
        event = std::unique_ptr<CompositeEventItem>(&dynamic_cast<CompositeEventItem&>(
            *engine::Assets::ReadText("CompositeEventItem\n  id Fair\n  parts\n"
                                      "    - CollectableAdditionalCurrencyTaskLogic "
                                      "currencyType DiceTickets, count 2, additionalItemAbility "
                                      "match3:Ticket, additionalItemAbilityName Ticket, " +
                                          fields + "\n",
                                      "events:Fair.asset")
                 .release()));
        event->Init();
        logic = event->GetPart<AdditionalCurrencyTaskLogic>();
        match3::SessionAssistant::OnSetTaskLogics.Add(
            logic, [this](auto& logics) { logics.push_back(logic.Get()); });
        // Each row is the one above it moved by one, so no neighbours are alike and nothing clears
        // before a test does it.
        Begin("colours o a b l g\nfield\n  o a b l g\n  a b l g o\n  b l g o a\n  l g o a b\n");
    }
    static void Add(const std::string& file, const std::string& text) {
        engine::Assets::Add("match3:" + file.substr(0, file.find('.')),
                            engine::Assets::ReadText(text, "match3:" + file));
    }

    std::vector<match3::Slot*> Tickets() const {
        std::vector<match3::Slot*> found;
        field.GetSlots(
            [](const match3::Slot& slot) {
                return slot.GetChip() &&
                       slot.GetChip()->GetAbility<match3::AdditionalItemAbility>();
            },
            found);
        return found;
    }
    int Paid() const {
        std::vector<settings::LevelReward> rewards;
        logic->SendRewardsBeforeConvert(rewards);
        return rewards.empty() ? 0 : rewards[0].count;
    }

    engine::Ref<AdditionalCurrencyTaskLogic> logic;
};

TEST_F(CollectedCurrency, HangsOnFruitsAndIsPaidWithTheLevel) {
    BeginWith("minStartItemsCount 4, maxStartItemsCount 4, chance 0");
    ASSERT_EQ(Tickets().size(), 4);
    // The level itself pays the count of 2, and each cleared ticket adds one. With chance 0 the
    // new fruits bring no tickets, so 3 of the 4 remain afterwards.
    EXPECT_EQ(Paid(), 2);
    match3::Chip* ticket = Tickets()[0]->GetChip();
    EXPECT_EQ(ticket->GetAbility<match3::AdditionalItemAbility>()->Object().WorldPosition(),
              ticket->Object().WorldPosition());
    ticket->DestroyChip(match3::Chip::Notify::Yes);
    Settle();
    EXPECT_EQ(Paid(), 3);
    EXPECT_EQ(Tickets().size(), 3);
}

TEST_F(CollectedCurrency, LeavesNothingBehindInLevelsThatPayNoMoreOfIt) {
    BeginWith("minStartItemsCount 4, maxStartItemsCount 4, chance 0\n    - Fair");
    Tickets()[0]->GetChip()->DestroyChip(match3::Chip::Notify::Yes);
    Settle();
    const auto& leaving = dynamic_cast<const match3::ITryAgainHandler&>(*logic);
    EXPECT_TRUE(leaving.CanShow());
    // Completed only after a ticket has been counted, so that the new session meets a count it has
    // to drop.
    Fair::isCompleted = true;
    dynamic_cast<match3::ISessionStartHandler&>(*logic).StartSession();
    EXPECT_FALSE(leaving.CanShow());
}

TEST_F(CollectedCurrency, ComesWithNewFruitsUpToAnEnd) {
    BeginWith(
        "minStartItemsCount 1, maxStartItemsCount 1, chance 1, maxOnFieldItemsCount 3, "
        "maxCollectedItemsCount 4");
    // Twelve fruits are cleared, more than the 4 tickets that may come. With chance 1 nothing but
    // the two limits holds new tickets back.
    for (int i = 0; i < 12; ++i) {
        field.GetChip(i % 5, 0)->DestroyChip(match3::Chip::Notify::Yes);
        Settle();
        EXPECT_LE(Tickets().size(), 3);
    }
    const int cleared = Paid() - 2;
    // Cleared tickets and those still hanging add up to maxCollectedItemsCount, so a ticket
    // already on the field uses up its share of the limit.
    EXPECT_EQ(cleared + static_cast<int>(Tickets().size()), 4);
}

}  // namespace events
