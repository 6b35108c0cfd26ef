#include "game/save/SerializationHelper.h"

#include "tests/LoggedText.h"
#include "tests/game/save/SavedGame.h"

namespace game {

struct Gift {
    virtual ~Gift() = default;
    static const engine::Type& StaticType();
    virtual const engine::Type& GetType() const { return StaticType(); }
    int id = 0;
};
struct Flower : Gift {
    REFLECTED(Gift)
    std::string colour = "red";
};
struct Shop {
    struct Cake : Gift {
        REFLECTED(Gift)
        int candles = 3;
    };
};
FIELDS(Gift, id)
FIELDS(Flower, colour)
FIELDS(Shop::Cake, candles)

TEST(SerializationHelper, KeepsRecordsOfSeveralTypes) {
    LoggedText log;
    std::vector<std::unique_ptr<Gift>> gifts;
    gifts.push_back(std::make_unique<Flower>());
    gifts.push_back(nullptr);
    gifts.push_back(std::make_unique<Shop::Cake>());
    gifts[2]->id = 12;
    auto elements = SerializationHelper::Serialize(gifts);
    ASSERT_EQ(elements.size(), 2u);
    EXPECT_EQ(elements[0].typeInfo.fullName, "Flower");
    EXPECT_EQ(elements[1].typeInfo.fullName, "Shop+Cake");
    EXPECT_EQ(elements[1].JSONnodeData, R"({"id":12,"candles":3})");
    EXPECT_THAT(log.text, testing::HasSubstr("Can not serialize null element"));

    auto read = SerializationHelper::Deserialize<Gift>(elements);
    ASSERT_EQ(read.size(), 2u);
    EXPECT_EQ(dynamic_cast<Flower&>(*read[0]).colour, "red");
    EXPECT_EQ(dynamic_cast<Shop::Cake&>(*read[1]).id, 12);
}

TEST(SerializationHelper, OneUnreadableRecordDoesntCostTheOthers) {
    LoggedText log;
    auto read = SerializationHelper::Deserialize<Gift>({{{"Flower"}, R"({"id":5})"},
                                                        {{"Unicorn"}, R"({"horns":1})"},
                                                        {{"Flower"}, ""},
                                                        {{"Flower"}, "{"},
                                                        {{"UserData"}, "{}"}});
    ASSERT_EQ(read.size(), 2u);
    EXPECT_EQ(read[0]->id, 5);
    EXPECT_EQ(dynamic_cast<Flower&>(*read[0]).colour, "red");  // newer than that save
    EXPECT_EQ(read[1], nullptr);                               // a record, but no gift
    EXPECT_THAT(log.text,
                testing::AllOf(testing::HasSubstr("Can not deserialize (Unicorn), type is invalid\n"
                                                  "{\"horns\":1}"),
                               testing::HasSubstr("Can not deserialize Flower, it is invalid")));
}

}  // namespace game
