/*
 * Wraps the count in ReturnLizards and hands it to the level's logic, which applies it; without
 * level logic nothing happens.
 */
#include "match3/products/Match3ReturnLizzardSource.h"

#include "match3/levels/Goods.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(Match3ReturnLizzardSource)

void Match3ReturnLizzardSource::DoAction(int count) {
    if (LevelLogic* logic = SessionAssistant::Logic()) {
        logic->ApplyGoods(ReturnLizards(count));
    }
}

}  // namespace match3
