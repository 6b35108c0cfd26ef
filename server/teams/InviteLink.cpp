#include "server/Command.h"

namespace server {

// Where an invitation into a team leads.
static const Command inviteLink("link", Who::Anybody, [](Call&) {
    return Reply(200,
                 "<!doctype html><meta charset='utf-8'><title>Velmora</title>"
                 "<h1>There's room on this blanket.</h1>"
                 "<p>Copy the address of this page, and start the game with it:</p>"
                 "<pre>./play --link 'ADDRESS'</pre>");
});

}  // namespace server
