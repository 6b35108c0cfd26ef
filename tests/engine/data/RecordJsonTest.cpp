/*
 * Turns reflected records into JSON text and back, and compares the results with exact texts and
 * values. The small records at the top cover base classes, enums, nested lists, owned objects of
 * derived types, and hooks that run around writing and reading. The last test leaves these
 * examples and takes the types from the registry, so a newly registered record is covered without
 * a test of its own.
 */
#include "engine/data/RecordJson.h"

#include <gmock/gmock.h>

#include "engine/data/CopyFields.h"

namespace engine {

// The gap before 7 shows that an enum is written as its value and not as its position, which would
// be 1 for Pear.
enum class Fruit { Apple, Pear = 7 };

struct Basket {
    REFLECTED()
    int count = 3;
    Fruit fruit = Fruit::Apple;
};

struct Prize {
    virtual ~Prize() = default;
    static const Type& StaticType();
    // Virtual, so that a pointer to Prize still tells the derived type, which the JSON names in
    // $type.
    virtual const Type& GetType() const { return StaticType(); }
    std::int64_t until = 0;
};

struct CoinPrize : Prize {
    REFLECTED(Prize)
    int coins = 0;
};

struct Shelf : Basket {
    REFLECTED(Basket)
    std::string name = "shelf";
    std::vector<Basket> baskets;
    std::vector<float> prices{0.1f};
    Vec2 place{1, 2};
    std::vector<std::unique_ptr<Prize>> prizes;
    // Empty in these tests, and the expected text has no entry for it although it is listed among
    // the fields.
    Ref<Referable> owner;
    bool open = true;
    int total = 0;

    // Nothing else in the writing test sets total, so the 1 in the text shows that this ran before
    // the fields were written.
    void OnBeforeSerialize() { total = static_cast<int>(baskets.size()); }
    // Not repeatable: each reading adds another mark. Such hooks are why the last test doesn't
    // compare the text of a reread record that has one.
    void OnAfterDeserialize() { name += "!"; }
};

NAMES(Fruit, Apple, Pear)
FIELDS(Basket, count, fruit)
FIELDS(Prize, until)
FIELDS(CoinPrize, coins)
FIELDS(Shelf, name, baskets, prices, place, prizes, owner, open, total)

TEST(RecordJson, WritesToldFieldsInOrderTheBasesFirst) {
    Shelf shelf;
    shelf.baskets.push_back({5, Fruit::Pear});
    auto prize = std::make_unique<CoinPrize>();
    // Too large for 32 bits, so a narrower path through the writer would show in the text.
    prize->until = 4000000000000;
    prize->coins = 50;
    shelf.prizes.push_back(std::move(prize));
    EXPECT_EQ(WriteRecord(shelf),
              R"({"count":3,"fruit":0,"name":"shelf","baskets":[{"count":5,"fruit":7}],)"
              R"("prices":[0.1],"place":{"x":1,"y":2},)"
              R"("prizes":[{"$type":"engine::CoinPrize","until":4000000000000,"coins":50}],)"
              R"("open":true,"total":1})");
}

TEST(RecordJson, ReadsIntoWhatIsThere) {
    Shelf shelf;
    // Three baskets are there and the JSON has one: the list must shrink to 1. The prices aren't
    // mentioned in the JSON and so keep their one entry, as count keeps its 3.
    shelf.baskets.resize(3);
    ReadRecord(shelf, *Json::Parse(R"({"fruit":99,"unknown":[1],"baskets":[{"count":8}],
        "open":false, "total":5000000000,
        "prizes":[{"$type":"engine::CoinPrize","coins":7},{"$type":"engine::Basket"}]})"));
    EXPECT_EQ(shelf.count, 3);
    EXPECT_EQ(static_cast<int>(shelf.fruit), 99);  // a newer game's value is kept
    ASSERT_EQ(shelf.baskets.size(), 1u);
    EXPECT_EQ(shelf.baskets[0].count, 8);
    EXPECT_EQ(shelf.prices.size(), 1u);
    EXPECT_FALSE(shelf.open);
    EXPECT_EQ(shelf.total, 2147483647);  // not what is left of it in 32 bits
    EXPECT_EQ(shelf.name, "shelf!");
    EXPECT_EQ(static_cast<CoinPrize&>(*shelf.prizes.at(0)).coins, 7);
    EXPECT_EQ(shelf.prizes.at(1), nullptr);  // no prize at all
}

// Every record that the game knows survives being written, read and copied.
TEST(RecordJson, BringsEveryTypeThereAndBack) {
    int checked = 0;
    for (const Type* type : Type::All()) {
        // Without make there is no way to create an object to test.
        if (type->kind != Type::Kind::Record || !type->make) {
            continue;
        }
        void* first = type->make();
        void* second = type->make();
        void* copy = type->make();
        std::string text = WriteRecord(*type, first);
        std::string error;
        std::optional<Json> json = Json::Parse(text, error);
        ASSERT_TRUE(json) << type->name << ": " << error << " in " << text;
        ReadRecord(*type, second, *json);
        CopyFields(*type, first, copy);
        // The hook may change what was read, so that the text may rightly differ. The copy is
        // compared in either case.
        if (!type->onAfterDeserialize) {
            EXPECT_EQ(WriteRecord(*type, second), text) << type->name;
        }
        EXPECT_EQ(WriteRecord(*type, copy), text) << type->name;
        // The objects are known by void pointers alone, so their own type has to destroy them.
        for (void* made : {first, second, copy}) {
            type->unmake(made);
        }
        ++checked;
    }
    // Keeps the test from passing when the registry is empty and the loop has checked nothing.
    EXPECT_GT(checked, 5);
}

}  // namespace engine
