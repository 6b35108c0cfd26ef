#include "engine/base/Maths.h"

#include <bit>
#include <numbers>

// Only + - * / and the square root are exact everywhere, so all is made of these, with a double's
// digits to spare. The series are the plain ones: x - x³/3! + x⁵/5! ...

namespace engine {

namespace {

constexpr double Pi = std::numbers::pi;

double SineNearZero(double x) {
    double s = x * x;
    return x * (1 - s / 6 * (1 - s / 20 * (1 - s / 42 * (1 - s / 72))));
}

double CosineNearZero(double x) {
    double s = x * x;
    return 1 - s / 2 * (1 - s / 12 * (1 - s / 30 * (1 - s / 56 * (1 - s / 90))));
}

double SineFromQuarter(double radians, int quarter) {
    // Beyond that, the quarters no longer count exactly. A remainder is exact everywhere.
    if (!(std::abs(radians) < 1e6)) {
        radians = std::fmod(radians, 2 * Pi);
    }
    if (std::isnan(radians)) {
        return radians;
    }
    double turns = std::floor(radians * (2 / Pi) + 0.5);
    double rest = radians - turns * (Pi / 2);
    switch ((static_cast<std::int64_t>(turns) + quarter) & 3) {
        case 0:
            return SineNearZero(rest);
        case 1:
            return CosineNearZero(rest);
        case 2:
            return -SineNearZero(rest);
        default:
            return -CosineNearZero(rest);
    }
}

// For slopes from 0 to 1.
double ArcTangent(double slope) {
    bool steep = slope > 0.41421356;  // an eighth of the way to upright
    double x = steep ? (slope - 1) / (slope + 1) : slope;
    double s = x * x;
    double sum = 0;
    for (int n = 19; n > 0; n -= 2) {
        sum = 1.0 / n - s * sum;
    }
    return x * sum + (steep ? Pi / 4 : 0);
}

double PowerOfTwo(double power) {
    if (std::isnan(power)) {
        return power;
    }
    power = std::clamp(power, -200., 200.);  // beyond a float's range on both sides
    double whole = std::floor(power + 0.5);
    double x = (power - whole) * std::numbers::ln2;
    double sum = 1;
    for (int n = 8; n > 0; n--) {
        sum = 1 + x * (1.0 / n) * sum;
    }
    return sum * std::bit_cast<double>((1023 + static_cast<std::int64_t>(whole)) << 52);
}

}  // namespace

float Sin(float radians) {
    return static_cast<float>(SineFromQuarter(radians, 0));
}
float Cos(float radians) {
    return static_cast<float>(SineFromQuarter(radians, 1));
}

float Atan2(float y, float x) {
    double width = std::abs(static_cast<double>(x));
    double height = std::abs(static_cast<double>(y));
    double longer = std::max(width, height);
    if (longer == 0) {
        return 0;
    }
    double angle = ArcTangent(std::min(width, height) / longer);
    angle = height > width ? Pi / 2 - angle : angle;
    angle = x < 0 ? Pi - angle : angle;
    return static_cast<float>(y < 0 ? -angle : angle);
}

float Asin(float sine) {
    double s = std::clamp(sine, -1.f, 1.f);
    return Atan2(sine, static_cast<float>(std::sqrt((1 - s) * (1 + s))));
}

float Exp(float power) {
    return static_cast<float>(PowerOfTwo(power * std::numbers::log2e));
}
float Exp2(float power) {
    return static_cast<float>(PowerOfTwo(power));
}

std::int64_t RoundHalfEven(double value) {
    constexpr double Most = 9223372036854774784.;  // the largest double that fits
    return std::isnan(value)
               ? 0
               : static_cast<std::int64_t>(std::clamp(std::nearbyint(value), -Most, Most));
}

}  // namespace engine
