/*
 * Compares what the player owns or has done with values set in the data. Most of these conditions
 * take a fresh reading in Update() and keep the answer in _state, so GetState() repeats it until
 * the next Update(). The one about saved words looks at the save in GetState() itself. The game's
 * single instances are used without a test for null, so they have to exist before a condition is
 * asked.
 */
#include <algorithm>

#include "core/graph/ConditionNode.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/Purse.h"
#include "game/save/CustomData.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "story/graph/CompareType.h"

// What the player has, and how he is doing.

namespace story {

using core::ConditionNode;

class CurrencyCondition : public ConditionNode {
    REFLECTED(ConditionNode)

    core::SoftCurrencyType type = core::SoftCurrencyType::Stars;
    int amount = 0;
    CompareType compareType = CompareType::Greater;

    void Update() override {
        const game::Purse& purse = *game::Purse::Instance();
        // A currency that the purse doesn't have counts as 0, so "Less than 1" and "Equal to 0"
        // hold for it.
        const int balance = purse.HasCurrency(type) ? purse.GetCurrency(type) : 0;
        _state = CompareTypeUtility::Compare(compareType, balance, amount);
    }
};

class HeartsCountCondition : public ConditionNode {
    REFLECTED(ConditionNode)

    int HeartsCount = 0;
    // The field hides the type of the same name inside this class, so the type needs its namespace
    // here.
    story::CompareType CompareType = story::CompareType::Greater;

    // The hearts stand on the left: with Greater and a HeartsCount of 3, it takes 4 hearts.
    void Update() override {
        _state = CompareTypeUtility::Compare(CompareType, game::Lives::Instance()->GetHearts(),
                                             HeartsCount);
    }
};

// So many levels, at least, were lost one after the other.
class LosingStreakConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    int minValue = 0;

    void Update() override {
        // The bound itself counts: with a minValue of 3, the third loss in a row is enough. A
        // minValue of 0 holds for a streak of 0 too.
        _state = game::LevelLines::Instance()->GetLosingStreakValue() >= minValue;
    }
};

class WinningStreakConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    int minValue = 0;

    void Update() override {
        _state = game::LevelLines::Instance()->GetWinningStreakValue() >= minValue;
    }
};

// Whether the present for an account of the maker was given.
class KorvaneIdGiftCondition : public ConditionNode {
    REFLECTED(ConditionNode)

    bool isGifReceived = false;

    void Update() override {
        // Compares instead of just reading the flag, so with isGifReceived left at false this
        // holds as long as the gift is not marked as given.
        _state = game::GameController::GetProgress().GiveKRIDGift == isGifReceived;
    }
};

// Whether SaveCustomDataAction has left that word.
class SaveCustomDataCondition : public ConditionNode {
    REFLECTED(ConditionNode)

    std::string id;
    bool contains = true;

    bool GetState() const override {
        const std::vector<std::string>& words = game::Saved<game::CustomData>().s;
        // With `contains` at false the answer is turned round, and holds while the word is
        // missing.
        return (std::ranges::find(words, id) != words.end()) == contains;
    }
};

FIELDS(CurrencyCondition, type, amount, compareType)
FIELDS(HeartsCountCondition, HeartsCount, CompareType)
FIELDS(LosingStreakConditionNode, minValue)
FIELDS(WinningStreakConditionNode, minValue)
FIELDS(KorvaneIdGiftCondition, isGifReceived)
FIELDS(SaveCustomDataCondition, id, contains)

}  // namespace story
