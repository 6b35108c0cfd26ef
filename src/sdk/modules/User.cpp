#include "sdk/modules/User.h"

#include <array>
#include <utility>

#include "engine/base/Clock.h"

namespace sdk {

using engine::Json;

FIELDS(User, id, name, aid, level, coins, pl, referrer_id, ref_score, taken_score, gv, fb, gp, gc,
       fcm, createdAt, updatedAt)

namespace {

template <class T>
using Told = std::pair<const char*, T User::*>;

constexpr std::array Texts{
    Told<std::string>{"name", &User::name}, Told<std::string>{"aid", &User::aid},
    Told<std::string>{"pl", &User::pl},     Told<std::string>{"fb", &User::fb},
    Told<std::string>{"gp", &User::gp},     Told<std::string>{"gc", &User::gc},
    Told<std::string>{"fcm", &User::fcm}};
constexpr std::array Numbers{Told<int>{"level", &User::level}, Told<int>{"coins", &User::coins},
                             Told<int>{"ref_score", &User::ref_score}, Told<int>{"gv", &User::gv}};

}  // namespace

User User::Changes() {
    User changes;
    for (const auto& [name, number] : Numbers) {
        changes.*number = NotSet;
    }
    return changes;
}

bool User::IsNew() const {
    return updatedAt - createdAt < engine::Clock::Day * 1000 && referrer_id.empty();
}

Json User::Profile() const {
    Json profile = Json::Object();
    for (const auto& [name, text] : Texts) {
        if (!(this->*text).empty()) {
            profile.Set(name, this->*text);
        }
    }
    for (const auto& [name, number] : Numbers) {
        if (this->*number != NotSet) {
            profile.Set(name, this->*number);
        }
    }
    return profile;
}

void User::Take(const User& changes) {
    for (const auto& [name, text] : Texts) {
        if (!(changes.*text).empty()) {
            this->*text = changes.*text;
        }
    }
    for (const auto& [name, number] : Numbers) {
        if (changes.*number != NotSet) {
            this->*number = changes.*number;
        }
    }
}

}  // namespace sdk
