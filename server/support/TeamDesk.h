#pragma once

#include <string>
#include <vector>

#include "server/support/Desk.h"

namespace server {

// The other side of the support desk, where the team reads and answers:
//
//     server letters                    those that aren't closed, whoever waits longest first
//     server letters 12                 all of one, with what the game says of the device
//     server letters 12 reply "Dear…"   Emil's answer
//     server letters 12 close           the player may give stars from now on
//     server letters questions          what players think of the answers
class TeamDesk {
public:
    explicit TeamDesk(engine::Database& book) : desk(book) {}

    // What is to be read on the terminal. Throws with a sentence for whoever typed it.
    std::string Answer(const std::vector<std::string>& words);

    // Emil signs, in the language of whoever gets the answer.
    static std::string SignatureFor(const engine::Json& ticket);

private:
    std::string ListLetters();
    std::string ListQuestions();
    std::string Show(const engine::Json& ticket);

    Desk desk;
};

}  // namespace server
