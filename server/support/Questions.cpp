#include <sys/stat.h>

#include "engine/base/Files.h"
#include "engine/base/Regex.h"
#include "server/Settings.h"
#include "server/support/Answers.h"
#include "server/support/Desk.h"
#include "server/support/Visitor.h"

namespace server {

using engine::Json;

// Seconds since 1970: whoever changes the file makes a newer version.
static std::int64_t VersionOf(const std::filesystem::path& file) {
    struct stat facts{};
    return stat(file.c_str(), &facts) == 0 ? facts.st_mtime : 0;
}

static const Command greet("api/v2/support.init", Who::Account, [](Call& call) -> Reply {
    const Json::Items tickets = Desk(*call.book).TicketsOf(DemandVisitor(call));
    std::int64_t unread = 0;
    for (const Json& ticket : tickets) {
        unread += ticket["unread"].Whole();
    }
    const std::string language = call.data["language"].Text();
    const Json faq = Json::Object({{"url", DeskAddress(call) + "faq.read/" + language},
                                   {"modified", VersionOf(Answers::FileFor(language))}});
    return Json::Object({{"faqData", faq},
                         {"isNeedCache", true},
                         {"messagesUnread", unread},
                         {"tickets", tickets.size()}});
});

static const Command tellAnswers("api/v2/faq.read", Who::Anybody, [](Call& call) -> Reply {
    return Answers(Answers::FileFor(call.rest)).Describe(DeskAddress(call) + "picture/");
});

static const Command givePicture("api/v2/picture", Who::Anybody, [](Call& call) -> Reply {
    static const engine::Regex name("^[A-Za-z0-9_-]+\\.png$");
    const auto bytes =
        name.IsIn(call.rest)
            ? engine::Files::Read(Settings::Get().content / "tools/support/pictures" / call.rest)
            : std::nullopt;
    return bytes ? Reply(200, *bytes) : Reply(404, "there is no such picture");
});

static Reply Vote(Call& call, bool isHelpful) {
    const User user = DemandVisitor(call);
    Desk(*call.book).Vote(user, call.data["id"].Text(), isHelpful);
    return Json::Object();
}

static const Command opinions[] = {
    {"api/v2/faq.like", Who::Account, [](Call& call) { return Vote(call, true); }},
    {"api/v2/faq.dislike", Who::Account, [](Call& call) { return Vote(call, false); }},
    {"api/v2/faq.view", Who::Account, [](Call& call) -> Reply {
         DemandVisitor(call);
         Desk(*call.book).View(call.data["id"].Text());
         return Json::Object();
     }}};

}  // namespace server
