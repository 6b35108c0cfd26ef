#include "engine/base/Database.h"

#include <fcntl.h>
#include <sqlite3.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <stdexcept>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"

namespace engine {

namespace {

struct DatabaseFault : std::runtime_error {
    DatabaseFault(int code, const std::string& what) : std::runtime_error(what), code(code) {}
    int code;
};

[[noreturn]] void Throw(sqlite3* connection) {
    throw DatabaseFault(sqlite3_errcode(connection), sqlite3_errmsg(connection));
}

using Statement = std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)>;

Statement Prepare(sqlite3* connection, const std::string& text) {
    sqlite3_stmt* statement = nullptr;
    if (sqlite3_prepare_v2(connection, text.c_str(), -1, &statement, nullptr) != SQLITE_OK) {
        Throw(connection);
    }
    return {statement, sqlite3_finalize};
}

void Bind(sqlite3_stmt* statement, int place, const Json& value) {
    if (value.IsNull()) {
        sqlite3_bind_null(statement, place);
    } else if (value == Json(true) || value == Json(false)) {
        sqlite3_bind_int(statement, place, value.Bool());
    } else if (value == Json(value.Whole())) {
        sqlite3_bind_int64(statement, place, value.Whole());
    } else if (value.IsNumber()) {
        sqlite3_bind_double(statement, place, value.Real());
    } else {
        const std::string text = value.Text();
        sqlite3_bind_text64(statement, place, text.data(), text.size(), SQLITE_TRANSIENT,
                            SQLITE_UTF8);
    }
}

Json ReadColumn(sqlite3_stmt* row, int column) {
    switch (sqlite3_column_type(row, column)) {
        case SQLITE_NULL:
            return {};
        case SQLITE_INTEGER:
            return sqlite3_column_int64(row, column);
        case SQLITE_FLOAT:
            return sqlite3_column_double(row, column);
        default: {
            const auto* bytes = static_cast<const char*>(sqlite3_column_blob(row, column));
            return std::string(bytes ? bytes : "", sqlite3_column_bytes(row, column));
        }
    }
}

// Other threads and programs wait for it, too: with LOCK_SH only those who want it alone.
class FolderLock {
public:
    FolderLock(const std::filesystem::path& folder, int kind)
        : number(open(folder.empty() ? "." : folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)) {
        flock(number, kind);
    }
    ~FolderLock() { close(number); }
    FolderLock(const FolderLock&) = delete;

private:
    int number;
};

}  // namespace

Database::Database(const std::filesystem::path& file)
    : file(file), connection(nullptr, sqlite3_close) {
    std::error_code ignored;  // whatever is wrong, the opening will tell
    std::filesystem::create_directories(file.parent_path(), ignored);
    const auto isWhole = [this] {
        try {
            Open();
            return true;
        } catch (const DatabaseFault& fault) {
            if (fault.code != SQLITE_NOTADB && fault.code != SQLITE_CORRUPT) {
                throw;
            }
            connection.reset();
            return false;
        }
    };
    // Whoever opens it while it is put aside would take the journal of the new one for its own.
    if (const FolderLock opening(file.parent_path(), LOCK_SH); isWhole()) {
        return;
    }
    // Of several who find it damaged, the second would put aside what the first has begun anew.
    const FolderLock alone(file.parent_path(), LOCK_EX);
    if (!isWhole()) {
        PutAside();
        Open();
    }
}

void Database::Open() {
    constexpr int PatienceMilliseconds = 30'000;
    sqlite3* opened = nullptr;
    const mode_t usual = umask(0077);  // there are tokens in it
    const int result = sqlite3_open(file.c_str(), &opened);
    umask(usual);
    connection.reset(opened);
    if (result != SQLITE_OK) {
        Throw(opened);
    }
    sqlite3_busy_timeout(opened, PatienceMilliseconds);
    Run("BEGIN IMMEDIATE");
}

void Database::Make(const std::string& tables) {
    if (sqlite3_exec(connection.get(), tables.c_str(), nullptr, nullptr, nullptr) != SQLITE_OK) {
        Throw(connection.get());
    }
}

void Database::PutAside() {
    connection.reset();
    std::filesystem::path aside = file;
    aside += Format(".damaged-{0}", Clock::Now());
    std::filesystem::rename(file, aside);
    Log::Error("{0} is damaged; it is kept as {1}", file.native(), aside.native());
}

Json::Items Database::Ask(const std::string& text, const Json::Items& values) {
    const Statement statement = Prepare(connection.get(), text);
    for (std::size_t i = 0; i < values.size(); ++i) {
        Bind(statement.get(), static_cast<int>(i) + 1, values[i]);
    }
    Json::Items rows;
    int result;
    while ((result = sqlite3_step(statement.get())) == SQLITE_ROW) {
        Json row = Json::Object();
        for (int column = 0; column < sqlite3_column_count(statement.get()); ++column) {
            row.Set(sqlite3_column_name(statement.get(), column),
                    ReadColumn(statement.get(), column));
        }
        rows.push_back(std::move(row));
    }
    if (result != SQLITE_DONE) {
        Throw(connection.get());
    }
    return rows;
}

Json Database::First(const std::string& statement, const Json::Items& values) {
    Json::Items rows = Ask(statement, values);
    return rows.empty() ? Json() : std::move(rows.front());
}

void Database::Run(const std::string& statement, const Json::Items& values) {
    Ask(statement, values);
}

std::int64_t Database::LastId() const {
    return sqlite3_last_insert_rowid(connection.get());
}

void Database::Commit() {
    Run("COMMIT");
    Run("BEGIN IMMEDIATE");
}

}  // namespace engine
