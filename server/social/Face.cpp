#include "server/social/Face.h"

#include <algorithm>

#include "engine/base/Harmless.h"
#include "server/social/People.h"

namespace server {

using engine::Json;

// What the player has typed under that name: it is in the save.
static std::string TypedBy(const Json& save, const std::string& key) {
    const Json::Items& inputs = save["userData"]["userInputs"].GetItems();
    const auto input = std::ranges::find_if(
        inputs, [&key](const Json& each) { return each["key"].Text() == key; });
    return input == inputs.end() ? "" : (*input)["name"].Text();
}

Face Face::Of(Call& call, std::int64_t id) {
    constexpr int PictureOfFriendsNetwork = -1;
    constexpr std::size_t LongestName = 50;
    Players players(*call.book);
    if (const Town::Neighbour* one = Town::Get().WithId(id)) {
        return {Town::Get().Say(one->name, players.LanguageOf(*call.player)), std::to_string(id),
                PictureOfFriendsNetwork};
    }
    const std::optional<Player> player = players.WithId(id);
    const Json save = Json::Parse(player ? player->state : "").value_or(Json());
    const std::optional<ServiceIdentity> person = People(*call.book).PlayedBy(id);
    const std::string name = TypedBy(save, "name");
    return {engine::Harmless(name.empty() && person ? person->name : name, LongestName),
            person ? person->id : "", Json(TypedBy(save, "aid")).Whole()};
}

}  // namespace server
