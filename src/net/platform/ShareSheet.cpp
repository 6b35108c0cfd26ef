#include "net/platform/ShareSheet.h"

#include "engine/base/BeginAnew.h"

namespace net {

static bool isOpen = false;
static const engine::BeginAnew sheet([] { isOpen = false; });

bool ShareSheet::Show(const Letter& letter, std::function<void()> returned) {
    if (!Open) {
        return false;
    }
    if (isOpen) {
        returned();
        return true;
    }
    isOpen = true;
    Open(letter, [returned] {
        isOpen = false;
        returned();
    });
    return true;
}

}  // namespace net
