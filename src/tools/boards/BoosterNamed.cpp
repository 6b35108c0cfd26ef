#include "tools/boards/BoosterNamed.h"

#include <map>
#include <stdexcept>

#include "match3/input/BoosterHandlerVisitor.h"

namespace tools {

match3::IHandlerVisitor& BoosterNamed(const std::string& name) {
    static const std::map<std::string, match3::BoosterType> boosters{
        {"hammer", match3::BoosterType::Hammer},
        {"glove", match3::BoosterType::Glove},
        {"rockets", match3::BoosterType::CrossRocket}};
    auto found = boosters.find(name);
    if (found == boosters.end()) {
        throw std::invalid_argument("hammer, glove or rockets is missing");
    }
    return match3::BoosterHandlerVisitor::For(found->second);
}

}  // namespace tools
