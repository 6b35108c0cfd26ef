/*
 * Gives the log levels their names and lists the reflected fields of the settings.
 */
#include "core/log/LogSettings.h"

namespace core {

using engine::LogLevel;

NAMES(LogLevel, Info, Warning, Error)
FIELDS(LogSettings, enable, sessionsCount, supportLogTypes)

}  // namespace core
