#include "engine/base/Fault.h"

#include <cxxabi.h>

#include <atomic>
#include <cstdlib>
#include <exception>
#include <memory>
#include <typeinfo>

#include "engine/base/BeginAnew.h"
#include "engine/base/FaultCount.h"
#include "engine/base/Log.h"
#include "engine/base/Ref.h"

namespace engine {

static std::atomic<int> faults = 0;
static const BeginAnew noFaults([] { faults = 0; });

int CountFaults() {
    return faults;
}

void CountFault() {
    ++faults;
}

bool Try(std::string_view whose, const std::function<void()>& call) {
    try {
        call();
        return true;
    } catch (...) {
        ReportFault(whose);
        return false;
    }
}

void ReportFault(std::string_view whose) {
    CountFault();
    try {
        throw;
    } catch (const std::exception& error) {
        Log::Error("{0}: {1}", whose, error.what());
    } catch (...) {
        Log::Error("{0}: an unknown exception", whose);
    }
}

static std::string TypeNameOf(const Referable& one) {
    const char* name = typeid(one).name();
    int status = 0;
    std::unique_ptr<char, void (*)(void*)> readable(
        abi::__cxa_demangle(name, nullptr, nullptr, &status), std::free);
    return readable ? readable.get() : name;
}

void ReportFaultOfListener(const Referable* listener) {
    ReportFault("A listener, " + (listener ? TypeNameOf(*listener) : "nobody's"));
}

}  // namespace engine
