#pragma once

#include <string>

namespace engine {

// What the machine says of itself and its owner. Tests and scripts say it in its place.
class Device {
public:
    // "de_DE", "zh_TW"; "iv" when nothing is known.
    static std::string Locale();
    static void SetLocale(std::string locale) { setLocale = std::move(locale); }

    static int Memory();  // in megabytes
    static void SetMemory(int megabytes) { setMemory = megabytes; }

private:
    static inline std::string setLocale;
    static inline int setMemory = 0;
};

}  // namespace engine
