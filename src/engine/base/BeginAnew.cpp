#include "engine/base/BeginAnew.h"

#include <vector>

namespace engine {

static std::vector<void (*)()>& Beginnings() {
    static std::vector<void (*)()> all;
    return all;
}

BeginAnew::BeginAnew(void (*begin)()) {
    Beginnings().push_back(begin);
}

void BeginAnew::Everything() {
    for (auto begin : Beginnings()) {
        begin();
    }
}

}  // namespace engine
