#pragma once

#include <cstdint>
#include <functional>
#include <optional>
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
    static float UsedMemory();              // by this program, in megabytes
    static std::int64_t AllocatedMemory();  // ... for what it keeps just now, in bytes

    // The same in every run. Nobody can tell from it which machine it is.
    static std::string Id();
    // From now on these preferences are a device of their own, and not this machine.
    static void HaveOwnId();
    static void SetId(std::string id) { setId = std::move(id); }

    static std::string Model();   // "ThinkPad X1", or at least the processor's family
    static std::string System();  // "Linux 6.1.0"

    // Whether it is connected to anything but itself.
    static bool HasNetwork();
    static void SetNetwork(bool connected) { setNetwork = connected; }

    // The link by which the player opened the game; empty when there was none.
    static const std::string& LaunchLink() { return launchLink; }
    static void SetLaunchLink(std::string link) { launchLink = std::move(link); }

    // Leaves a web page or a letter to the program that the player uses for it. Other links are
    // refused: they could start anything.
    static void OpenLink(const std::string& link);

    // Has the application end after this step.
    static void Quit() { quitting = true; }
    static bool IsQuitting() { return quitting; }

    static void SetLinkOpener(std::function<void(const std::string&)> opener) {
        linkOpener = std::move(opener);
    }

private:
    static inline bool quitting = false;
    static inline std::string setLocale;
    static inline int setMemory = 0;
    static inline std::string setId;
    static inline std::optional<bool> setNetwork;
    static inline std::string launchLink;
    static inline std::function<void(const std::string&)> linkOpener;
};

}  // namespace engine
