#include "engine/canvas/Image.h"
#include "events/kinds/ItemShopEventItem.h"
#include "events/windows/UITasksForLevelPartWithGifts.h"

namespace events {

// Beside what a won level has brought: the toy that was found in it.
class ToyShopCompleteLevelPart : public UITasksForLevelPartWithGifts {
    REFLECTED(UITasksForLevelPartWithGifts)

    engine::Ref<engine::Image> figure;
    std::vector<engine::PictureName> skinsName;  // what it shows, by the number of the toy

    void OpenWindow() override {
        UITasksForLevelPartWithGifts::OpenWindow();
        const auto* collection = dynamic_cast<const ItemShopEventPart*>(m_RewardPart.Get());
        if (collection && !collection->ReceivedToys().empty()) {
            figure->picture = skinsName.at(collection->ReceivedToys().back());
        }
    }
};

FIELDS(ToyShopCompleteLevelPart, figure, skinsName)

}  // namespace events
