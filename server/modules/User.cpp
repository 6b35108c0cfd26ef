#include "server/modules/ModuleUsers.h"

namespace server {

using engine::Json;

static const Command userCommands[] = {
    {"user.my", Who::Module,
     [](Call& call) -> Reply { return ModuleUsers(*call.book).Describe(ModuleUsers::IdIn(call)); }},
    {"user.save", Who::Module,
     [](Call& call) -> Reply {
         ModuleUsers(*call.book).Save(ModuleUsers::IdIn(call), call.data);
         return Json("saved");
     }},
    {"user.find", Who::Module, [](Call& call) -> Reply {
         return ModuleUsers(*call.book).Describe(call.data["ids"][std::size_t{0}].Text());
     }}};

}  // namespace server
