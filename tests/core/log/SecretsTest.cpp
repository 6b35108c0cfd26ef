#include "core/log/Secrets.h"

#include <gtest/gtest.h>

namespace core {

TEST(Secrets, StayOnTheDevice) {
    const std::pair<const char*, const char*> cases[] = {
        {"Anna <anna.b@mail.example.com> is gone", "Anna <(e-mail)> is gone"},
        {"\xff anna@example.com", "\xff (e-mail)"},
        {"Authorization: Session ab12, then", "Authorization: \"***\", then"},
        {"password='a b', then", "password=\"***\", then"},
        {R"({"token":"ab","level":3})", R"({"token":"***","level":3})"},
        {R"({"tk": "a\"b", "id": 1})", R"({"tk": "***", "id": 1})"},
        {R"({"code":123456,"req":"r"})", R"({"code":"***","req":"r"})"},
        {R"({"tid":{"sign":"s"},"name":"Anna"})", R"({"tid":"***","name":"Anna"})"},
        {R"({"id": 12, "rtk": "cut sho)", R"({"id": 12, "rtk": "***")"},
        {"https://example.com/in?code=12&x=3 failed", "https://example.com/in?(hidden) failed"},
        {"got 0123456789abcdef0123456789abcdef!", "got (hidden)!"},
        {"/home/anna/saves can't be written", "~/saves can't be written"},
        {"src/park/characters/MovementController.cpp:67: Match3 has no level 12",
         "src/park/characters/MovementController.cpp:67: Match3 has no level 12"}};
    for (const auto& [text, shown] : cases) {
        EXPECT_EQ(Secrets::Hide(text), shown);
    }
}

}  // namespace core
