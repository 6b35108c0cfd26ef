#pragma once

#include <filesystem>
#include <memory>
#include <string>

#include "engine/base/Json.h"

struct sqlite3;

namespace engine {

// A file with tables (SQLite), for what several programs write at once. Whoever opens it has it
// alone until Commit(), others wait; without that nothing has changed.
//
//     Database book(file);
//     book.Make("CREATE TABLE IF NOT EXISTS orders (id TEXT PRIMARY KEY, price INTEGER)");
//     book.Run("INSERT INTO orders VALUES (?, ?)", {id, 300});
//     book.Commit();
//     for (const Json& order : book.Ask("SELECT * FROM orders WHERE price > ?", {200})) ...
//
// They throw with a sentence when the file can't be read or written.
class Database {
public:
    // A damaged file is put aside under another name, and reported.
    explicit Database(const std::filesystem::path& file);

    void Make(const std::string& tables);  // any number of statements

    // Values stand for the question marks, in their order. A row is an object.
    Json::Items Ask(const std::string& statement, const Json::Items& values = {});
    Json First(const std::string& statement, const Json::Items& values = {});  // null: no row
    void Run(const std::string& statement, const Json::Items& values = {});
    std::int64_t LastId() const;  // of the row that was added last

    void Commit();  // and goes on

private:
    void Open();
    void PutAside();

    std::filesystem::path file;
    std::unique_ptr<sqlite3, int (*)(sqlite3*)> connection;
};

}  // namespace engine
