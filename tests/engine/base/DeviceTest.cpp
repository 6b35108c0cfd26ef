#include "engine/base/Device.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <string>

namespace engine {

TEST(Device, SpeaksAsTheFirstVariableThatIsSetSays) {
    struct Case {
        const char *all, *one, *locale;
    };
    const char* before = std::getenv("LC_ALL");
    const std::string all = before ? before : "";
    const char* messages = std::getenv("LC_MESSAGES");
    const std::string one = messages ? messages : "";
    for (const Case& is : {Case{"", "de_DE.UTF-8", "de_DE"}, Case{"zh_CN", "de_DE", "zh_CN"},
                           Case{"C.UTF-8", "de_DE", "iv"}}) {
        setenv("LC_ALL", is.all, 1);
        setenv("LC_MESSAGES", is.one, 1);
        EXPECT_EQ(Device::Locale(), is.locale);
    }
    setenv("LC_ALL", all.c_str(), 1);
    setenv("LC_MESSAGES", one.c_str(), 1);
}

}  // namespace engine
