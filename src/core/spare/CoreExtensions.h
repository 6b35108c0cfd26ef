#pragma once

#include <system_error>

namespace core {

struct CoreExtensions {
    // The system's number for what went wrong; 0 when the exception has none.
    static int HRResult(const std::exception& exception) {
        auto* error = dynamic_cast<const std::system_error*>(&exception);
        return error ? error->code().value() : 0;
    }

    static bool IsDiskFull(const std::exception& exception) {
        auto* error = dynamic_cast<const std::system_error*>(&exception);
        return error && error->code() == std::errc::no_space_on_device;
    }
};

}  // namespace core
