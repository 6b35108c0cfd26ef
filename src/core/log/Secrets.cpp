/*
 * Replaces private parts of a text by fixed marks, one pattern after another, each working on the
 * result of the one before. What surrounds them stays readable: a link keeps its part before the
 * question mark, and a named value keeps its name.
 */
#include "core/log/Secrets.h"

#include "engine/base/Regex.h"

namespace core {

using engine::Regex;

std::string Secrets::Hide(std::string_view text) {
    // Never destroyed: the log speaks while the program ends.
    static const Regex& links = *new Regex(R"((\w+://[^\s?"']+)\?[^\s"']+)");
    static const Regex& mail = *new Regex(R"([\w.+%-]+@[\w-]+(\.[\w-]+)*)");
    // The short names are those of the account's server.
    static const Regex& named = *new Regex(
        R"re(((?:"(?:tk|ctk|ltk|rtk|code|fb|gp|gc|tid|pid|fcm|korvane|receipt)"|)re"
        R"re((?:token|password|secret|session|authorization|signature|api-?key)["']?)\s*[:=]\s*))re"
        R"re((?:"(?:[^"\\]|\\.)*+(?:"|$)|'[^']*+(?:'|$)|\{[^}]*+(?:\}|$)|)re"
        R"re((?:(?:session|bearer|basic|token)\s+)?[^\s,"'}\]]++))re",
        engine::RegexCase::Ignored);
    // A run of at least 24 such characters with a digit among them; long words without digits
    // stay.
    static const Regex& longWords = *new Regex(R"((?<![\w+=-])(?=[\w+=-]*\d)[\w+=-]{24,})");
    // "/home/user/logs" becomes "~/logs".
    static const Regex& home = *new Regex(R"((?<![\w/])/(home|Users)/[^/\s]+)");
    std::string hidden = links.Replace(text, "$1?(hidden)");
    hidden = mail.Replace(hidden, "(e-mail)");
    hidden = named.Replace(hidden, "$1\"***\"");
    hidden = home.Replace(hidden, "~");
    // Comes last because "=" belongs to its characters: earlier it could swallow a name together
    // with its value.
    return longWords.Replace(hidden, "(hidden)");
}

}  // namespace core
