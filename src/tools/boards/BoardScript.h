#pragma once

#include <functional>
#include <string>

#include "engine/data/Outline.h"
#include "match3/levels/files/LevelData.h"
#include "tools/boards/BrokenPieces.h"

namespace tools {

// Plays a board without a window, as fast as the machine can: a level in letters, what is done on
// it, and how it must look then. docs/boards.md tells how such a file is written.
class BoardScript {
public:
    // `print` gets every line that is worth reading.
    using Print = std::function<void(const std::string& line)>;

    BoardScript(engine::Outline outline, Print print);
    ~BoardScript();

    // False when something isn't as the file says; the print tells where.
    bool Play();

private:
    void Do(const engine::OutlineLine& action);
    void Expect(const engine::OutlineLine& line);
    // The rows below a line with those that are there.
    void Compare(const engine::OutlineLine& line, const std::vector<std::string>& there);
    void Settle();
    void PrintField();
    void Fail(int line, const std::string& what);

    engine::Outline outline;
    Print print;
    match3::FieldData data;
    BrokenPieces broken;
    bool asExpected = true;
};

// The file with its picture of the board after each action printed; the program's exit code.
int PlayBoardFile(const std::string& file);

}  // namespace tools
