#include "server/modules/ModuleUsers.h"

namespace server {

using engine::Json;

// Who has invited whom.
static const Command referralCommands[] = {
    {"referral.add", Who::Module,
     [](Call& call) -> Reply {
         if (!ModuleUsers(*call.book).Invite(ModuleUsers::IdIn(call), call.data["id"].Text())) {
             throw Refusal(1, "nobody can have invited this player");
         }
         return Json("added");
     }},
    {"referral.list", Who::Module,
     [](Call& call) -> Reply {
         return ModuleUsers(*call.book).DescribeInvited(ModuleUsers::IdIn(call));
     }},
    {"referral.remove", Who::Module,
     [](Call& call) -> Reply {
         ModuleUsers(*call.book).Forget(call.data["id"].Text(), ModuleUsers::IdIn(call));
         return Json("removed");
     }},
    {"referral.take", Who::Module, [](Call& call) -> Reply {
         ModuleUsers(*call.book)
             .Reward(call.data["id"].Text(), ModuleUsers::IdIn(call), call.data["score"].Whole());
         return Json("taken");
     }}};

}  // namespace server
