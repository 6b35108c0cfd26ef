/*
 * Finds the input handler for a booster by its name, through a table built on the first call. The
 * "booster" script command and the board files share it, so both know the same names and give the
 * same error.
 */
#include "tools/boards/BoosterNamed.h"

#include <map>
#include <stdexcept>

#include "levelscreen/input/BoosterHandlerVisitor.h"

namespace tools {

match3::IHandlerVisitor& BoosterNamed(const std::string& name) {
    static const std::map<std::string, core::BoosterType> boosters{
        {"hammer", core::BoosterType::Hammer},
        {"glove", core::BoosterType::Glove},
        {"rockets", core::BoosterType::CrossRocket}};
    auto found = boosters.find(name);
    if (found == boosters.end()) {
        throw std::invalid_argument("hammer, glove or rockets is missing");
    }
    return levelscreen::BoosterHandlerVisitor::For(found->second);
}

}  // namespace tools
