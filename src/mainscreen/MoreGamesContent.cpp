#include "analytics/AnalyticsController.h"
#include "analytics/DTOMoreGames.h"
#include "core/util/InstantiateExtension.h"
#include "core/util/Settings.h"
#include "engine/base/Device.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "game/LevelLines.h"
#include "shop/store/StoreLink.h"

namespace mainscreen {

using analytics::IMoreGamesHandler;
using settings::ItemInfo;

static const std::string& GetUrl(const ItemInfo& game) {
    return shop::StoreLink(game.urlAndroid, game.urlIos, game.urlSite);
}

static std::vector<ItemInfo> AllGames() {
    auto* database = core::Settings::Find<settings::MoreGamesDatabase>();
    return database ? database->items : std::vector<ItemInfo>();
}

static analytics::DTOMoreGames Report(const std::string& selected) {
    game::LevelLines* lines = game::LevelLines::Instance();
    return {lines ? lines->GetMatch3Level() : 0, selected, AllGames()};
}

// One of the makers' other games. A tap leads to its page.
class MoreGamesComponent : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> picture;
    engine::Ref<engine::Label> title;

    void SetData(const ItemInfo& item) {
        _item = item;
        picture->picture = item.imageLink;
        title->SetText(item.name);
    }

    void GoToURL() {
        analytics::AnalyticsController::Call(&IMoreGamesHandler::MoreGamesAction,
                                             Report(_item.name));
        engine::Device::OpenLink(GetUrl(_item));
    }

private:
    ItemInfo _item;
};

FIELDS(MoreGamesComponent, picture, title)
METHODS(MoreGamesComponent, GoToURL)

// A row for each of them that is in this store.
class MoreGamesContent : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<MoreGamesComponent> _itemTemplate;

    void WhenCreated() override {
        for (const ItemInfo& game : AllGames()) {
            if (!GetUrl(game).empty()) {
                core::InstantiateExtension::InstantiateClone(*_itemTemplate,
                                                             core::Sibling::SetAsLastSibling)
                    .SetData(game);
            }
        }
    }

    void WhenEnabled() override {
        analytics::AnalyticsController::Call(&IMoreGamesHandler::MoreGamesOpen, Report(""));
    }
};

FIELDS(MoreGamesContent, _itemTemplate)

}  // namespace mainscreen
