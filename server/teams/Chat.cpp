#include <algorithm>
#include <map>

#include "engine/base/Clock.h"
#include "server/Command.h"
#include "server/social/Face.h"
#include "server/teams/Moving.h"
#include "server/town/TownBlankets.h"
#include "social/teams/ChatMessageTypes.h"
#include "social/teams/TeamsGameServerConstants.h"

namespace server {

using engine::Json;
using engine::Clock::Now;
using Message = TeamChat::Message;
using Types = social::ChatMessageTypes;

// --- reading

// Some have told their name only since they wrote.
static Json CardOf(const Message& message, const Face& face) {
    Json card = Json::Parse(message.text).value_or(Json::Object());
    card.Set("n", face.name);
    card.Set("fb", face.person);
    card.Set("aid", face.avatar);
    return card;
}

// Who has helped is the server's to say: two who help at once know nothing of each other.
static std::string LivesRequest(Call& call, const Message& message, const Face& face) {
    Json helps = Json::List();
    for (const std::int64_t helper : TeamChat(*call.book).HelpersOf(message)) {
        helps.Add(std::to_string(helper));
    }
    Json request = CardOf(message, face);
    request.Set("th", static_cast<std::int64_t>(helps.GetItems().size()));
    request.Set("helps", helps);
    return request.Write();
}

static std::string TextOf(Call& call, const Message& message, const Face& face) {
    if (message.subject == Types::REQUEST_LIVES_TYPE) {
        return LivesRequest(call, message, face);
    }
    if (message.subject == Types::JOINED_GROUP_TYPE || message.subject == Types::LEFT_GROUP_TYPE ||
        message.subject == Types::JOINED_WANTS_TYPE) {
        return CardOf(message, face).Write();
    }
    return Town::Get().WithId(message.sender)
               ? Town::Get().Say(message.text, Players(*call.book).LanguageOf(*call.player))
               : message.text;
}

static Json Tell(Call& call, const Message& message, const Face& face) {
    return Json::Object({{"id", message.id},
                         {"t", message.time * 1000},
                         {"s", message.subject},
                         {"m", TextOf(call, message, face)},
                         {"uid", message.sender},
                         {"name", face.name},
                         {"fb", face.person},
                         {"aid", face.avatar}});
}

static bool IsOver(const Message& message) {
    const std::int64_t lasts =
        Town::Get().WithId(message.sender) ? TownBlankets::RequestLasts : TeamChat::RequestLasts;
    return message.subject == Types::REQUEST_LIVES_TYPE && message.time + lasts < Now();
}

// Whoever reads there knows who sits there.
static Message WhoTheyAre(const Team& team, const std::vector<Message>& messages) {
    return {.sender = team.founder,
            .subject = Types::TEXT_MESSAGE_TYPE,
            .text =
                "The town sits on this blanket. It gives lives and wins levels, but it can't "
                "answer what you write.",
            .time = messages.empty() ? Now() : messages.front().time};
}

static const Command readChat("team.chat.messages", Who::Player, [](Call& call) -> Reply {
    const Team team = Teams(*call.book).Demand(*call.player);
    TownBlankets(*call.book).PlanToday(team);
    TeamChat chat(*call.book);
    std::vector<Message> messages = chat.Read(team);
    if (team.IsTowns()) {
        messages.insert(messages.begin(), WhoTheyAre(team, messages));
    }
    std::erase_if(messages, IsOver);
    Json rows = Json::List();
    std::map<std::int64_t, Face> faces;  // each costs a look into a save
    for (const Message& message : messages) {
        if (!faces.contains(message.sender)) {
            faces[message.sender] = Face::Of(call, message.sender);
        }
        rows.Add(Tell(call, message, faces[message.sender]));
    }
    return Json::Object({{"messages", rows}, {"lastMessageTime", chat.Mark(team)}});
});

// Whoever asks of another team than the one where they sit has missed something.
static Reply IsThereNews(Call& call) {
    Moving::HearTown(call);
    const Team team = Teams(*call.book).Demand(*call.player);
    if (team.id != call.data["teamId"].Whole()) {
        throw Refusal(social::TeamsGameServerConstants::ERROR_USER_NOT_FOUND,
                      "the player sits in another team");
    }
    TownBlankets(*call.book).PlanToday(team);
    return Json(TeamChat(*call.book).Mark(team) != call.data["lastMessageTime"].Whole());
}

static const Command news("team.chat.have-a-new-message", Who::Player, IsThereNews);

// --- writing

// Members write in their team; in a closed one also who would like to sit there, once.
static Team WhereToWrite(Call& call, const std::string& subject) {
    Teams teams(*call.book);
    if (subject != Types::JOINED_WANTS_TYPE) {
        return teams.Demand(*call.player);
    }
    const std::optional<Team> team = teams.WithId(call.data["teamId"].Whole());
    const Json::Items askers = team ? teams.AskersOf(*team) : Json::Items();
    if (std::ranges::none_of(askers, [&](const Json& asker) {
            return asker["player"].Whole() == call.player->id;
        })) {
        throw Refusal(1, "the player hasn't asked there");
    }
    return *team;
}

// Each game says it before it happens, and then it may not: so the server does, see Moving.
static bool IsToldByServer(const std::string& subject) {
    return subject == Types::JOINED_GROUP_TYPE || subject == Types::LEFT_GROUP_TYPE ||
           subject == Types::KICKED_GROUP_TYPE;
}

static std::string TextIn(const Call& call) {
    constexpr std::size_t Longest = 2000;
    const std::string text = call.data["text"].Text();
    if (text.size() > Longest) {
        throw Refusal(2, "nobody would read so much");
    }
    return text;
}

static const Command write("team.chat.send", Who::Player, [](Call& call) -> Reply {
    Message message{.sender = call.player->id,
                    .subject = call.data["subject"].Text(),
                    .text = TextIn(call),
                    .time = Now()};
    const Team team = WhereToWrite(call, message.subject);
    if (IsToldByServer(message.subject)) {
        return Json();
    }
    message.team = team.id;
    TeamChat chat(*call.book);
    const bool asksForLives = message.subject == Types::REQUEST_LIVES_TYPE;
    if (asksForLives && chat.HasJustSaid(message)) {
        return Json();  // the first answer got lost: the lives are on their way
    }
    if (asksForLives || message.subject == Types::JOINED_WANTS_TYPE) {
        chat.DeleteOf(team, message.sender, message.subject);
    }
    message.id = chat.Write(message);
    if (asksForLives) {
        TownBlankets(*call.book).Give(team, message);
    }
    return Json();
});

// --- lives

static void Help(Call& call, const Team& team, const Message& request) {
    TeamChat chat(*call.book);
    const std::vector<std::int64_t> helpers = chat.HelpersOf(request);
    if (request.sender == call.player->id || helpers.size() >= TeamChat::HelpersForALife ||
        std::ranges::find(helpers, call.player->id) != helpers.end()) {
        return;
    }
    chat.Help(request, call.player->id, Now());
    Teams(*call.book).CountHelp(*call.player);
    TownBlankets(*call.book).Thank(team, request);
}

// A request is all that can be changed: by helping, or by its owner, who has taken the lives.
static const Command change("team.chat.edit", Who::Player, [](Call& call) -> Reply {
    const Team team = Teams(*call.book).Demand(*call.player);
    std::optional<Message> request = TeamChat(*call.book).Find(call.data["id"].Whole());
    if (!request || request->team != team.id || request->subject != Types::REQUEST_LIVES_TYPE) {
        throw Refusal(1, "nobody asks for that any more");
    }
    if (call.data["type"].Text() == "giftHelp") {
        Help(call, team, *request);
    } else if (request->sender == call.player->id) {
        request->text = TextIn(call);
        TeamChat(*call.book).Change(*request);
    }
    return Json();
});

// Everybody's game takes away a request that has been met.
static bool MayDelete(Call& call, const Team& team, const Message& message) {
    const bool isMet = message.subject == Types::REQUEST_LIVES_TYPE &&
                       TeamChat(*call.book).HelpersOf(message).size() >= TeamChat::HelpersForALife;
    return message.sender == call.player->id || team.founder == call.player->id || isMet;
}

static const Command remove("team.chat.del", Who::Player, [](Call& call) -> Reply {
    const Team team = Teams(*call.book).Demand(*call.player);
    const std::optional<Message> message = TeamChat(*call.book).Find(call.data["id"].Whole());
    if (message && message->team == team.id) {
        if (!MayDelete(call, team, *message)) {
            throw Refusal(1, "somebody else has written that");
        }
        TeamChat(*call.book).Delete(*message);
    }
    return Json();
});

}  // namespace server
