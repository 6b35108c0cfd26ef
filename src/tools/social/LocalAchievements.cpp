#include "game/achievements/ISocialServicePlatform.h"
#include "tools/social/AchievementNote.h"
#include "tools/social/LocalPeople.h"

// The games service of this machine. Its server keeps what everybody has achieved.

namespace tools {

using engine::Json;
using AchievementData = game::AchievementsData::AchievementData;

namespace {

class LocalAchievements : public game::ISocialServicePlatform {
public:
    bool IsAuthenticated() const override { return person.has_value(); }

    void Authenticate(game::ByHand isManually, Done done) override {
        const auto take = [this, done](std::optional<LocalPeople::Person> who) {
            person = who;
            done(who.has_value());
        };
        const auto known = LocalPeople::Remembered(Service);
        if (known || isManually == game::ByHand::No) {
            take(known);
        } else {
            LocalPeople::AskWho(Service, take);
        }
    }
    void SignOut() override {
        LocalPeople::Forget(Service);
        person = std::nullopt;
    }
    std::string GetLocalUserId() const override { return person ? person->id : ""; }

    void ReportScore(std::int64_t score, const std::string& board, Done done) override {
        Ask({"POST", "scores", {}, Json::Object({{"board", board}, {"score", score}}).Write()},
            [done](const Json& answer) { done(!answer.IsNull()); });
    }
    void ReportProgress(const AchievementData& achievement, Done done) override {
        const std::string id = achievement.GplayId;
        Ask({"POST", "achievements", {}, Json::Object({{"id", id}}).Write()},
            [done, id](const Json& answer) {
                if (answer["isNew"].Bool()) {
                    AchievementNote::Show(id);
                }
                done(!answer.IsNull());
            });
    }
    void ShowAchievements() override { Ask({"GET", "achievements"}, &AchievementsPage::Open); }

private:
    static constexpr const char* Service = "googleplay";

    // Null: there was no good answer.
    void Ask(engine::HttpRequest request, std::function<void(const Json&)> heard) {
        request.url = "games/" + request.url;
        request.headers = {"Authorization: Token " + person->token};
        LocalPeople::Ask(request, [heard](const Json& answer, const std::string& error) {
            heard(error.empty() ? answer : Json());
        });
    }

    std::optional<LocalPeople::Person> person;
};

}  // namespace

static const bool isTheGamesService = [] {
    game::ISocialServicePlatform::Make = [] { return std::make_unique<LocalAchievements>(); };
    return true;
}();

}  // namespace tools
