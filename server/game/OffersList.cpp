#include <cmath>

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/FieldText.h"
#include "server/Command.h"
#include "server/ReadFile.h"
#include "server/Settings.h"

namespace server {

using engine::Json;

// --- for whom

// From one number to another; 0 0 is any.
struct Bounds {
    REFLECTED()
    double from = 0;
    double to = 0;
};
FIELDS(Bounds, from, to)

// A group of players. Its id is a number.
struct PlayerSegment {
    REFLECTED()
    std::string id;
    bool paid = false;                     // those who have paid, else those who never did
    Bounds days;                           // since they last paid, or since they began
    Bounds last, largest, average, total;  // what they paid, in dollars
    int spendPrediction = 0;               // 1: those who are thought to pay, 2: the others, 0: all

    Json Write() const;
};
FIELDS(PlayerSegment, id, paid, days, last, largest, average, total, spendPrediction)

Json PlayerSegment::Write() const {
    constexpr int Always = 100'000;
    Json json =
        Json::Object({{"id", id}, {"isDepositor", paid}, {"spendPrediction", spendPrediction}});
    auto set = [&json](const std::string& name, const Bounds& bounds) {
        json.Set(name + "min", bounds.from);
        json.Set(name + "max", bounds.to);
    };
    if (paid) {
        set("ldt", days);
        set("ldv", last);
        set("mdv", largest);
        set("avch", average);
        set("tdv", total);
    } else {
        set("reg", days.to > 0 ? days : Bounds{days.from, Always});
    }
    return json;
}

// --- what, and where

// Where the game shows one: in the park, in the bank (in place of a product of it, or beside them),
// to whoever has no life left, and beside the windows after a level.
enum class Place { None, Game, Bank, BankPack, NoLives, OutOfMoves, TryAgain, Dice };
NAMES(Place, Game, Bank, BankPack, NoLives, OutOfMoves, TryAgain, Dice)

// So much of something, or for somebody.
struct Share {
    REFLECTED()
    std::string id;
    int amount = 0;
};
FIELDS(Share, id, amount)

static Json WriteAll(const std::vector<Share>& shares) {
    Json all = Json::List();
    for (const Share& share : shares) {
        all.Add(Json::Object({{"id", share.id}, {"amount", share.amount}}));
    }
    return all;
}

struct Ware {
    REFLECTED()
    double price = 0;     // in dollars
    int coins = -1;       // or in coins; 0: a present
    std::string instead;  // the product whose price is crossed out, or so many coins
    int saves = 0;        // so many per cent
    std::vector<Share> gives;

    Json Write(const std::string& key) const;
};
FIELDS(Ware, price, coins, instead, saves, gives)

Json Ware::Write(const std::string& key) const {
    return Json::Object(
        {{"type", coins < 0 ? "$" : "coins"},
         {"rewards", WriteAll(gives)},
         {"percent", saves},
         {"productKey", Json::Object({{"key", key},
                                      {"android", "velmora.offer." + key},
                                      {"$android", engine::Format("{0:F2}", price)}})},
         {"previousProductKey", Json::Object({{"key", instead}})}});
}

struct Offer : Ware {
    REFLECTED()
    std::string id;
    std::string look;  // content/ui_main/offers
    std::vector<Place> at;
    int version = 1;  // with a higher one it is new to everybody
    int priority = 0;
    bool once = false;

    double hours = 0;   // from when the player first sees it
    std::string until;  // or to a date
    int limit = 0;

    int level = 0;  // that the player has reached
    std::vector<std::string> segments;
    std::vector<Share> priorities;  // for segments
    int daysWithoutPurchase = 0;
    int daysNeverPaid = 0;
    Bounds spent;
    std::string after;  // the product that they have bought before

    std::vector<Ware> packs;  // each is bought by itself; what the offer itself gives comes on top
    bool anyPack = false;     // ... after the first one, not after the last

    std::string Fault() const { return until.empty() || ReadDate(until) ? "" : BadDate; }
    Json Write() const;
};
FIELDS(Offer, id, look, at, price, coins, instead, saves, gives, version, priority, once, hours,
       until, limit, level, segments, priorities, daysWithoutPurchase, daysNeverPaid, spent, after,
       packs, anyPack)

Json Offer::Write() const {
    Json json = Ware::Write(id);
    json.Set("id", id);
    json.Set("asset", look);
    std::vector<std::string> places;
    for (Place place : at) {
        if (place != Place::None) {  // which couldn't be read
            places.push_back(engine::NameOf(place));
        }
    }
    json.Set("location", engine::Join(places, ","));
    json.Set("reset", version);
    json.Set("priority", priority);
    json.Set("purchase", once ? "one-time" : "");
    json.Set("duration", std::llround(hours * 3600));
    json.Set("end", std::to_string(std::llround(ReadDate(until).value_or(0) * 1000)));
    json.Set("limit", limit);
    json.Set("price", std::max(coins, 0));
    json.Set("previousPrice", instead);
    json.Set("lvl", level);
    json.Set("pSegments", WriteAll(priorities));
    json.Set("mdwp", daysWithoutPurchase);
    json.Set("dwpfl", daysNeverPaid);
    json.Set("wastedMoney", spent.from);
    json.Set("wastedMoneyTo", spent.to);
    json.Set("purchasedOffer", after);
    Json forWhom = Json::List();
    for (const std::string& segment : segments) {
        forWhom.Add(segment);
    }
    json.Set("segments", forWhom);
    if (!packs.empty()) {
        Json group = Json::List();
        for (const Ware& pack : packs) {
            Json one = pack.Write(engine::Format("{0}_{1}", id, group.GetItems().size()));
            one.Set("amount", std::max(pack.coins, 0));
            group.Add(one);
        }
        json.Set("type", "group");
        json.Set("group", group);
        json.Set("checkAny", anyPack);
    }
    return json;
}

struct OfferList {
    REFLECTED()
    std::vector<PlayerSegment> segments;
    std::vector<Offer> offers;
};
FIELDS(OfferList, segments, offers)

static const Command listOffers("offers.list", Who::Anybody, [](Call&) -> Reply {
    const auto known = ReadFile<OfferList>(Settings::Get().offers);
    Json segments = Json::List();
    for (const PlayerSegment& segment : known.segments) {
        segments.Add(segment.Write());
    }
    Json list = Json::List();
    for (const Offer& offer : known.offers) {
        if (offer.Fault().empty()) {
            list.Add(offer.Write());
        }
    }
    return Json::Object({{"segments", segments}, {"list", list}});
});

}  // namespace server
