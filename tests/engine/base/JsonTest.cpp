#include "engine/base/Json.h"

#include <gtest/gtest.h>

#include <limits>

namespace engine {

TEST(Json, ReadsAndWritesTheSame) {
    for (const char* text : {
             R"({"b":1,"a":[true,false,null,{},[]],"":"x"})",
             R"([9223372036854775807,-9223372036854775808,0.1,-2.5,1e300,1.7976931348623157e308])",
             R"("\"\\\n\r\t\u0001é😀/")",
         }) {
        std::string error;
        auto json = Json::Parse(text, error);
        ASSERT_TRUE(json) << error;
        EXPECT_EQ(json->Write(), text);
        EXPECT_EQ(Json::Parse(json->WriteIndented(), error), json);
    }
}

TEST(Json, TellsWhereItIsBroken) {
    std::pair<std::string, std::string> cases[] = {
        {"{\"a\": 1,\n \"b\" 2}", "2:6: Missing a colon after a name of object member."},
        {"[1, 2", "1:6: Missing a comma or ']' after an array element."},
        {"[1] 2", "1:5: The document root must not be followed by other values."},
        {"", "1:1: The document is empty."},
        {std::string(100'000, '['), "1:202: Too many levels."},
        {"[1, " + std::string(41, '9') + "]", "1:5: No number."},
        {"[-0." + std::string(3000, '1') + "]", "1:2: No number."},
    };
    for (const auto& [text, expected] : cases) {
        std::string error;
        EXPECT_FALSE(Json::Parse(text, error));
        EXPECT_EQ(error, expected);
    }
}

TEST(Json, ReadingNeedsNoQuestionsFirst) {
    Json reply = *Json::Parse(
        R"({"state": {"coins": "12", "hearts": 4.9, "id": 77, "on": 1, "off": "False"}, "list": [5]})");
    const Json& state = reply["state"];
    EXPECT_EQ(state["coins"].Whole(), 12);
    EXPECT_EQ(state["hearts"].Whole(), 4);
    EXPECT_EQ(state["id"].Text(), "77");
    EXPECT_TRUE(state["on"].Bool());
    EXPECT_FALSE(state["off"].Bool(true));
    EXPECT_EQ(reply["list"][0].Real(), 5);
    EXPECT_EQ(reply["list"][1]["x"].Whole(-1), -1);
    EXPECT_EQ(reply["list"].Text("none"), "none");
    EXPECT_FALSE(reply.Has("save"));
}

TEST(Json, IsBuiltInPlace) {
    Json save = Json::Object({{"name", "Anna"}, {"speed", 0.1f}, {"gone", 1}});
    save.Set("name", "Ada");
    save.Set("list", Json::List()).Add(2);
    save.Remove("gone");
    save.Set("broken", std::numeric_limits<double>::infinity());
    EXPECT_EQ(save.Write(), R"({"name":"Ada","speed":0.1,"list":[2],"broken":null})");
    EXPECT_EQ(save.WriteIndented(),
              "{\n    \"name\": \"Ada\",\n    \"speed\": 0.1,\n    \"list\": [\n        2\n    ],\n"
              "    \"broken\": null\n}\n");
}

}  // namespace engine
