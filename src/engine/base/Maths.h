#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <numbers>

namespace engine {

// Functions that give the same bits on every machine, which the library's don't. Rules, layout and
// movement use these; right to a float's last digit or so.
float Sin(float radians);
float Cos(float radians);
float Atan2(float y, float x);
float Asin(float sine);
float Exp(float power);
float Exp2(float power);

// Data and objects have degrees, the functions above radians.
constexpr float DegreesInRadian = 180 / std::numbers::pi_v<float>;

// 0.5 goes to 0, 1.5 and 2.5 to 2.
std::int64_t RoundHalfEven(double value);

inline float Clamp01(float value) {
    return std::clamp(value, 0.f, 1.f);
}

// Goes round from 0 to the length, also from below 0.
inline float Repeat(float value, float length) {
    return std::clamp(value - std::floor(value / length) * length, 0.f, length);
}

}  // namespace engine
