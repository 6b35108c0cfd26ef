#include "engine/base/Device.h"

#include <ifaddrs.h>
#include <malloc.h>
#include <net/if.h>
#include <sys/utsname.h>
#include <unistd.h>

#include <cstdlib>
#include <fstream>
#include <random>

#include "engine/base/BeginAnew.h"
#include "engine/base/Crypto.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/base/Text.h"

namespace engine {

std::string Device::Locale() {
    if (!setLocale.empty()) {
        return setLocale;
    }
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        std::string value = std::getenv(name) ? std::getenv(name) : "";
        value = value.substr(0, value.find_first_of(".@"));
        if (!value.empty()) {
            return value == "C" || value == "POSIX" ? "iv" : value;
        }
    }
    return "iv";
}

int Device::Memory() {
    std::int64_t bytes = std::int64_t(sysconf(_SC_PHYS_PAGES)) * sysconf(_SC_PAGESIZE);
    return setMemory ? setMemory : static_cast<int>(bytes >> 20);
}

// The second number is what lies in memory, in pages.
float Device::UsedMemory() {
    long all = 0, there = 0;
    std::ifstream("/proc/self/statm") >> all >> there;
    return static_cast<float>(there * sysconf(_SC_PAGESIZE)) / 1048576.f;
}

std::int64_t Device::AllocatedMemory() {
    const struct mallinfo2 heap = mallinfo2();
    return static_cast<std::int64_t>(heap.uordblks + heap.hblkhd);
}

constexpr const char* KeptDeviceId = "DeviceId";

void Device::HaveOwnId() {
    if (!Preferences::Has(KeptDeviceId)) {
        std::random_device chance;
        Preferences::SetText(KeptDeviceId, Format("{0}-{1}-{2}", chance(), chance(), chance()));
        Preferences::Flush();
    }
}

std::string Device::Id() {
    if (!setId.empty()) {
        return setId;
    }
    const std::string machine = Trim(Files::Read("/etc/machine-id").value_or(""));
    if (machine.empty()) {
        HaveOwnId();
    }
    const std::string id = Preferences::GetText(KeptDeviceId, machine);
    return Crypto::Hex(Crypto::HmacSha1(id, "Velmora"));
}

std::string Device::Model() {
    std::string product = Trim(Files::Read("/sys/class/dmi/id/product_name").value_or(""));
    utsname system{};
    uname(&system);
    return product.empty() ? system.machine : product;
}

std::string Device::System() {
    utsname system{};
    uname(&system);
    return Format("{0} {1}", system.sysname, system.release);
}

bool Device::HasNetwork() {
    if (setNetwork) {
        return *setNetwork;
    }
    ifaddrs* all = nullptr;
    getifaddrs(&all);
    bool connected = false;
    for (ifaddrs* one = all; one; one = one->ifa_next) {
        bool isRunning = (one->ifa_flags & IFF_UP) && (one->ifa_flags & IFF_RUNNING);
        connected = connected || (isRunning && !(one->ifa_flags & IFF_LOOPBACK));
    }
    freeifaddrs(all);
    return connected;
}

void Device::OpenLink(const std::string& link) {
    bool isHarmless =
        link.starts_with("https://") || link.starts_with("http://") || link.starts_with("mailto:");
    if (!isHarmless) {
        Log::Error("No link can be opened but to web pages and mail: {0}", link);
    } else if (linkOpener) {
        linkOpener(link);
    }
}

static const BeginAnew machine([] {
    Device::SetId("");
    Device::SetLocale("");
    Device::SetMemory(0);
    Device::SetLaunchLink("");
    Device::SetLinkOpener(nullptr);
});

}  // namespace engine
