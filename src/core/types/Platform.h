#pragma once

namespace core {

// The kinds of machines that data tells apart, by the numbers that older files have.
enum class Platform { IPhone = 8, Android = 11, Linux = 13 };

constexpr Platform ThisPlatform = Platform::Linux;

}  // namespace core
