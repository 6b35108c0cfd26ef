#pragma once

namespace engine {

// A static value outlives the game that set it. Whoever keeps one says in its own file how it
// begins anew, so that many games can be played in one process, each as if it were the first:
//
//     static const BeginAnew levelLists([] { _levelsBalance.reset(); });
//
// They run in no told order, when no world is there any more.
class BeginAnew {
public:
    explicit BeginAnew(void (*begin)());

    static void Everything();
};

}  // namespace engine
