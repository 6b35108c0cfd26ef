#pragma once

#include "engine/draw/Picture.h"
#include "game/products/UIBaseProduct.h"

namespace rewards {

// Stands for a chapter of the story, with that chapter's picture.
class UIChapterRewardProduct : public game::UIBaseProduct {
    REFLECTED(game::UIBaseProduct)

    std::string bundleName;
    std::string fullPath;

    // Looked up when somebody first asks; null as long as its bundle isn't loaded.
    const engine::Picture* ChapterImage();

private:
    const engine::Picture* chapterImage = nullptr;
};

}  // namespace rewards
