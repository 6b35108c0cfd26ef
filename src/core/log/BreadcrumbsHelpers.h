#pragma once

#include <string>

namespace core {

// Where the player is, in short texts for the log when something goes wrong. Everybody may ask; who
// knows it says so in a file of his own:
//
//     static const BreadcrumbsHelpers::Answer level(BreadcrumbsHelpers::level, [] { ... });
class BreadcrumbsHelpers {
public:
    static std::string GetLevelInfo() { return Ask(level); }
    static std::string QuestsInfo() { return Ask(quests); }
    static std::string SceneInfo() { return Ask(scenes); }

    using Tell = std::string (*)();
    struct Answer {
        Answer(Tell& question, Tell answer) { question = answer; }
    };
    static inline constinit Tell level = nullptr;
    static inline constinit Tell quests = nullptr;
    static inline constinit Tell scenes = nullptr;

private:
    static std::string Ask(Tell who) { return who ? who() : ""; }
};

}  // namespace core
