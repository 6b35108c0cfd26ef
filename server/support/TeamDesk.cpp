#include "server/support/TeamDesk.h"

#include <ctime>
#include <map>
#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"

namespace server {

using engine::Format;
using engine::Json;
using sdk::MessageRole;

static Json DeviceOf(const Json& ticket) {
    return Json::Parse(ticket["device"].Text()).value_or(Json());
}

std::string TeamDesk::SignatureFor(const Json& ticket) {
    static const std::map<std::string, std::string> names{{"ru", "Эмиль"}, {"zh", "埃米尔"}};
    const auto name = names.find(engine::Lower(DeviceOf(ticket)["language"].Text()).substr(0, 2));
    return name == names.end() ? "Emil" : name->second;
}

// --- what is shown

static std::string Date(const Json& milliseconds) {
    const std::time_t seconds = milliseconds.Whole() / 1000;
    char text[32];
    std::strftime(text, sizeof(text), "%Y-%m-%d %H:%M", std::gmtime(&seconds));
    return text;
}

static const char* NameOfStatus(const Json& status) {
    constexpr const char* Names[] = {"?",         "new",    "open",     "answered", "on hold",
                                     "passed on", "solved", "rejected", "closed"};
    const std::int64_t number = status.Whole();
    return Names[number > 0 && number < std::ssize(Names) ? number : 0];
}

static const char* NameOfType(const Json& type) {
    constexpr const char* Names[] = {"anything", "purchases", "a technical matter",
                                     "the game", "an update", "something else"};
    const std::int64_t number = type.Whole();
    return Names[number > 0 && number < std::ssize(Names) ? number : 0];
}

std::string TeamDesk::ListLetters() {
    std::string text;
    for (const Json& ticket : desk.OpenTickets()) {
        const Json device = DeviceOf(ticket);
        text +=
            Format("{0}  {1}  {2}  {3}: {4}\n", ticket["id"].Whole(), Date(ticket["updated"]),
                   NameOfStatus(ticket["status"]), ticket["name"].Text(), ticket["subject"].Text());
        text += Format("    {0}, {1}, version {2}, {3}\n", device["deviceModel"].Text(),
                       device["osVersion"].Text(), device["appVersion"].Text(),
                       device["language"].Text());
    }
    return text.empty() ? "Nobody waits for an answer.\n" : text;
}

std::string TeamDesk::ListQuestions() {
    std::string text;
    for (const Json& one : desk.Opinions()) {
        text += Format("{0}: read {1} times, helped {2}, didn't help {3}\n", one["question"].Text(),
                       one["views"].Whole(), one["likes"].Whole(), one["dislikes"].Whole());
    }
    return text.empty() ? "Nobody has read an answer yet.\n" : text;
}

std::string TeamDesk::Show(const Json& ticket) {
    std::string text =
        Format("Letter {0}: {1}\nFrom {2} <{3}>, about {4}, {5}", ticket["id"].Whole(),
               ticket["subject"].Text(), ticket["name"].Text(), ticket["email"].Text(),
               NameOfType(ticket["type"]), NameOfStatus(ticket["status"]));
    if (const std::string question = ticket["question"].Text(); !question.empty()) {
        text += Format("\nThis answer didn't help: {0}", question);
    }
    text += "\n\n";
    const Json device = DeviceOf(ticket);
    for (const auto& [fact, value] : device.GetMembers()) {
        if (!value.IsNull()) {
            text += Format("    {0}: {1}\n", fact, value.Text());
        }
    }
    for (const Json& message : desk.Messages(ticket["id"].Whole())) {
        const bool isPlayers = message["role"].Whole() == static_cast<int>(MessageRole::User);
        text += Format("\n--- {0}, {1}\n{2}\n",
                       isPlayers ? ticket["name"].Text() : SignatureFor(ticket),
                       Date(message["time"]), message["text"].Text());
    }
    return text;
}

// --- what is done

// Players write anything; a terminal would obey some of it.
static std::string WithoutOrders(const std::string& text) {
    static const engine::Regex orders(R"([^\P{Cc}\n])");
    return orders.Replace(text, "");
}

std::string TeamDesk::Answer(const std::vector<std::string>& words) {
    if (words.size() == 1) {
        return WithoutOrders(ListLetters());
    }
    if (words.size() == 2 && words[1] == "questions") {
        return WithoutOrders(ListQuestions());
    }
    const std::int64_t number = engine::ParseNumber<std::int64_t>(words[1]).value_or(0);
    const Json ticket = desk.Ticket(number);
    if (ticket.IsNull()) {
        throw std::invalid_argument(Format("there is no letter {0}", words[1]));
    }
    if (words.size() == 4 && words[2] == "reply" && !engine::Trim(words[3]).empty()) {
        desk.Reply(number, words[3]);
    } else if (words.size() == 3 && words[2] == "close") {
        desk.Close(number);
    } else if (words.size() != 2) {
        throw std::invalid_argument(
            "letters takes nothing, \"questions\", or the number of a letter; after that: reply "
            "TEXT, or close");
    }
    return WithoutOrders(Show(desk.Ticket(number)));
}

}  // namespace server
