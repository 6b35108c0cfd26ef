#include "statistics/crashes/CrashRecord.h"

#include <sys/stat.h>

#include <algorithm>
#include <sstream>
#include <string>
#include <vector>

#include "engine/base/Files.h"
#include "engine/base/Text.h"
#include "statistics/crashes/StackNames.h"

namespace statistics {

using engine::Json;
using Stack = std::vector<std::string>;

// They only pass on that something is wrong.
static void RemoveMessengers(Stack& stack) {
    constexpr std::string_view Messengers[] = {"engine::Log::", "engine::ReportFault",
                                               "OnTerminate", "CrashReporter::"};
    const auto isMessenger = [&](const std::string& call) {
        return std::ranges::any_of(Messengers, [&](std::string_view name) {
            return call.find(name) != std::string::npos;
        });
    };
    constexpr std::ptrdiff_t Nearest = 16;
    const auto end = stack.begin() + std::min(std::ssize(stack), Nearest);
    const auto last = std::find_if(std::make_reverse_iterator(end), stack.rend(), isMessenger);
    stack.erase(stack.begin(), last.base());
}

static std::string FirstOfGame(const Stack& stack) {
    const auto found = std::ranges::find_if(stack, [](const std::string& call) {
        return call.find(": ") == std::string::npos && !call.starts_with("std::") &&
               !call.starts_with("__");
    });
    return found == stack.end() ? "" : *found;
}

static Stack NamesOf(const std::vector<std::uint64_t>& addresses, std::string_view memory,
                     const std::filesystem::path& file) {
    struct stat state{};
    stat(file.c_str(), &state);
    StackNames names(memory, state.st_mtime);
    Stack stack;
    for (const std::uint64_t address : addresses) {
        // All but the innermost say where they go on, which may be the next function already.
        stack.push_back(names.NameOf(address - (stack.empty() ? 0 : 1)));
    }
    RemoveMessengers(stack);
    return stack;
}

Json CrashRecord::Read(const std::filesystem::path& file, Names look) {
    const std::string text = engine::Files::Read(file).value_or("");
    Json record = Json::Object({{"id", file.stem().native()}});
    Json steps = Json::List();
    std::vector<std::uint64_t> addresses;
    std::size_t start = 0;
    while (start < text.size()) {
        const std::size_t end = std::min(text.find('\n', start), text.size());
        const std::string line = text.substr(start, end - start);
        const std::size_t space = std::min(line.find(' '), line.size());
        const std::string name = line.substr(0, space);
        const std::string value = line.substr(std::min(space + 1, line.size()));
        if (name == "at") {
            addresses.push_back(std::strtoull(value.c_str(), nullptr, 16));
        } else if (name == "step") {
            steps.Add(value);
        } else if (name == "time") {
            record.Set(name, engine::ParseNumber<std::int64_t>(value).value_or(0));
        } else if (name.find('-') == std::string::npos) {
            record.Set(name, value);
        } else {
            break;  // from here on it is the memory
        }
        start = end + 1;
    }
    const std::string_view memory = std::string_view(text).substr(std::min(start, text.size()));
    const Stack stack = NamesOf(addresses, look == Names::Look ? memory : "", file);
    Json calls = Json::List();
    for (const std::string& call : stack) {
        calls.Add(call);
    }
    record.Set("steps", steps);
    record.Set("where", look == Names::Look ? FirstOfGame(stack) : "");
    record.Set("stack", calls);
    return record;
}

}  // namespace statistics
