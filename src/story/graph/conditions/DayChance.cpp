#include "story/graph/conditions/DayChance.h"

#include <array>
#include <chrono>

#include "engine/base/Clock.h"

namespace story {

// The first number of the subtractive generator of Knuth, "Seminumerical Algorithms", 3.2.2. It has
// to be this one: servers and older games draw the same.
static int FirstNumber(int seed) {
    constexpr int Most = 2147483647;
    constexpr int Begin = 161803398;
    constexpr int Size = 55;
    auto wrap = [](int number) { return number < 0 ? number + Most : number; };

    std::array<int, Size + 1> numbers{};
    int last = Begin - seed;
    int next = 1;
    numbers[Size] = last;
    for (int i = 1; i < Size; ++i) {
        const int place = 21 * i % Size;
        numbers[place] = next;
        next = wrap(last - next);
        last = numbers[place];
    }
    for (int round = 0; round < 4; ++round) {
        for (int i = 1; i <= Size; ++i) {
            numbers[i] = wrap(numbers[i] - numbers[1 + (i + 30) % Size]);
        }
    }
    return wrap(numbers[1] - numbers[22]);
}

int DrawOfDay(int dayOfYear) {
    constexpr double Most = 2147483647;
    return 1 + static_cast<int>(FirstNumber(dayOfYear) / Most * 99);
}

int DrawOfToday() {
    using namespace std::chrono;
    const sys_days today = floor<days>(sys_seconds(seconds(engine::Clock::Now())));
    const year_month_day date = today;
    return DrawOfDay(static_cast<int>((today - sys_days(date.year() / January / 1)).count()) + 1);
}

}  // namespace story
