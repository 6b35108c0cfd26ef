#include "engine/base/Format.h"

#include <gtest/gtest.h>

#include <cstdint>
#include <cstdlib>
#include <limits>

namespace engine {

TEST(Format, WritesEachStyleOfNumber) {
    struct {
        const char* pattern;
        FormatValue value;
        const char* expected;
    } cases[] = {
        {"{0:D2}", 7, "07"},
        {"{0:D2}", -7, "-07"},
        {"{0:00}", 5, "05"},
        {"{0}", std::numeric_limits<std::int64_t>::min(), "-9223372036854775808"},
        {"{0}", std::numeric_limits<std::uint64_t>::max(), "18446744073709551615"},
        {"{0:N0}", 1234567, "1,234,567"},
        {"{0:N1}", 999.96, "1,000.0"},
        {"{0:F2}", 2.675, "2.68"},  // as it reads, not as it is stored
        {"{0:F1}", 0.95f, "1.0"},
        {"{0:F0}", -0.4, "0"},
        {"{0:F2}", 1e-9, "0.00"},
        {"{0:P0}", 0.285, "29%"},
        {"{0:0.##}", 2.5, "2.5"},
        {"{0:0.##}", 3.001, "3"},
        {"{0:#,##0} m", 12500, "12,500 m"},
        {"{0:0.0 m}", 2.55, "2.6 m"},
        {"{0,6:N1}|", 12.34, "  12.3|"},
        {"{0,-4}|", "é", "é   |"},
        {"{0,99999999999}|", 5, "5|"},
    };
    for (const auto& one : cases) {
        EXPECT_EQ(Format(one.pattern, one.value), one.expected) << one.pattern;
    }
}

TEST(Format, LeavesWhatIsNoPlaceAsItIs) {
    EXPECT_EQ(Format("{{0}} {0} {1} {x} {", 5), "{0} 5 {1} {x} {");
}

TEST(Format, NumbersReadBackTheSame) {
    EXPECT_EQ(NumberText(0.1f), "0.1");
    EXPECT_EQ(NumberText(100000.0), "100000");
    EXPECT_EQ(NumberText(123456792.f), "123456790");
    for (double value : {1.0 / 3, 1e300, 5e-324, 123456789012345678.0, 0.0001, 0.00009, -2.5e-7}) {
        EXPECT_EQ(std::strtod(NumberText(value).c_str(), nullptr), value);
        EXPECT_EQ(std::strtof(NumberText(static_cast<float>(value)).c_str(), nullptr),
                  static_cast<float>(value));
    }
}

}  // namespace engine
