#include <algorithm>

#include "engine/base/FindIn.h"
#include "engine/scene/Time.h"
#include "engine/script/Script.h"
#include "social/teams/TeamsController.h"

// What a player does in teams, for scripts, without the windows.

namespace tools {

using engine::Script;
using engine::ScriptError;
using social::ChatMessageItem;
using social::TeamsController;
using Types = social::ChatMessageTypes;

static TeamsController& Teams() {
    return TeamsController::Instance();
}

static const std::string& NameIn(Script::Words words) {
    if (words.size() < 2) {
        throw ScriptError("a name or a text is missing");
    }
    return words[1].text;
}

static void Found(Script&, Script::Words words) {
    const bool isClosed = words.size() > 2 && words[2].text == "closed";
    Teams().CreateTeam(NameIn(words), "", 0,
                       isClosed ? social::TeamType::Closed : social::TeamType::Opened, 35, {});
}

static void Join(Script& script, Script::Words words) {
    std::optional<TeamsController::Teams> found;
    Teams().FindTeams(NameIn(words), [&found](const auto& teams) { found = teams; });
    script.StepUntil([&found] { return found.has_value(); }, "the list of teams");
    if (found->empty()) {
        throw ScriptError("there is no team of that name");
    }
    Teams().JoinTeam(found->front().id);
}

static void Say(Script&, Script::Words words) {
    Teams().SendChatMessage(Types::TEXT_MESSAGE_TYPE, NameIn(words));
}

static const ChatMessageItem& Heard(const std::string& subject) {
    const auto* message =
        engine::FindIn(Teams().ChatMessages(), subject, &ChatMessageItem::subject);
    if (!message) {
        throw ScriptError("nobody has said that in the team");
    }
    return *message;
}

static void LetIn(Script&, Script::Words) {
    const ChatMessageItem& asked = Heard(Types::JOINED_WANTS_TYPE);
    Teams().AddTeamMember(asked.id, std::to_string(asked.userId), true);
}

static void SendAway(Script&, Script::Words) {
    const auto* team = Teams().CurrentTeam();
    const auto members = team ? team->memberItems : std::vector<social::TeamMemberItem>();
    const auto other = std::ranges::find_if(
        members, [team](const auto& member) { return member.id != team->createrId; });
    if (other == members.end()) {
        throw ScriptError("nobody else sits there");
    }
    Teams().KickTeamMember(*other);
}

static void Do(Script& script, Script::Words words) {
    constexpr double UntilTheServerKnows = 2;
    static const std::pair<const char*, void (*)(Script&, Script::Words)> deeds[] = {
        {"found", Found},
        {"join", Join},
        {"say", Say},
        {"let-in", LetIn},
        {"send-away", SendAway},
        {"ask", [](Script&, Script::Words) { Teams().AskLives(); }},
        {"help", [](Script&, Script::Words) { Teams().Help(Heard(Types::REQUEST_LIVES_TYPE)); }},
        {"invite", [](Script&, Script::Words) { Teams().InviteByShare(); }},
        {"leave", [](Script&, Script::Words) { Teams().LeaveTeam(); }}};
    const auto deed = std::ranges::find_if(
        deeds, [&](const auto& one) { return !words.empty() && words[0].text == one.first; });
    if (deed == std::end(deeds)) {
        throw ScriptError("say what to do in the team");
    }
    deed->second(script, words);
    script.Step(engine::Time::StepsFor(UntilTheServerKnows));
    Teams().GetChatMessages();
    script.Step(engine::Time::StepsFor(UntilTheServerKnows));
}

static const engine::ScriptCommand team("team DEED NAME",
                                        "found, join or say something, ask for lives, help, let-in "
                                        "or send-away somebody, invite, or leave, as "
                                        "the windows of teams do: team join Teacups",
                                        Do);

static const engine::ScriptValue values[] = {
    {"team",
     [] {
         const auto* mine = Teams().CurrentTeam();
         return mine ? std::string(mine->name) + " " + std::to_string(mine->memberItems.size())
                     : "none";
     }},
    {"chat", [] {
         const auto& messages = Teams().ChatMessages();
         return messages.empty() ? "" : messages.back().subject + " " + messages.back().text;
     }}};

}  // namespace tools
