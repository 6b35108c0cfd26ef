/*
 * Takes a title and three bonus amounts, keeps them in the window's fields and shows them, the
 * amounts as coins.
 */
#include "levelscreen/spare/UIMatch3ToScreenWindow.h"

#include "engine/base/Format.h"

namespace levelscreen {

FIELDS(UIMatch3ToScreenWindow, text, levelBonusCount, moveBonusCount, timerBonusCount, titleText,
       levelBonus, moveBonus, timerBonus)

static void ShowBonus(shop::UICurrencyItem& item, float count) {
    // Only a count of exactly 0 hides the item; a negative one would still show. Setting this on
    // every call brings an item back when a later count isn't 0.
    item.Object().SetActive(count != 0);
    item.SetType(core::SoftCurrencyType::Coins);
    item.SetText(engine::NumberText(count));
}

void UIMatch3ToScreenWindow::SetData(const std::string& title, float level, float moves,
                                     float timer) {
    text = title;
    levelBonusCount = level;
    moveBonusCount = moves;
    timerBonusCount = timer;
    titleText->SetText(title);
    ShowBonus(*levelBonus, level);
    ShowBonus(*moveBonus, moves);
    ShowBonus(*timerBonus, timer);
}

}  // namespace levelscreen
