#include "engine/base/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <cstring>
#include <utility>

#include "engine/base/Log.h"

namespace engine {

namespace {

namespace fs = std::filesystem;

class OpenFile {
public:
    OpenFile(const fs::path& file, int flags, mode_t mode = 0)
        : number(open(file.c_str(), flags | O_CLOEXEC, mode)) {}
    ~OpenFile() { Close(); }
    OpenFile(const OpenFile&) = delete;

    operator int() const { return number; }
    bool Close() { return number < 0 || close(std::exchange(number, -1)) == 0; }

private:
    int number;
};

bool WriteAll(int file, std::string_view text) {
    while (!text.empty()) {
        ssize_t written = write(file, text.data(), text.size());
        if (written < 0 && errno != EINTR) {
            return false;
        }
        text.remove_prefix(std::max<ssize_t>(written, 0));
    }
    return true;
}

bool WriteToDisk(const fs::path& file, std::string_view text, mode_t mode) {
    OpenFile opened(file, O_WRONLY | O_CREAT | O_EXCL, mode);
    return opened >= 0 && WriteAll(opened, text) && fsync(opened) == 0 && opened.Close();
}

// Two threads or two runs of the game may write the same file at once.
fs::path TemporaryName(const fs::path& file) {
    static std::atomic<int> count = 0;
    fs::path name = file;
    do {
        name = file;
        name += Format(".{0}-{1}.new", getpid(), ++count);
    } while (access(name.c_str(), F_OK) == 0);
    return name;
}

}  // namespace

std::optional<std::string> Files::Read(const fs::path& file) {
    OpenFile opened(file, O_RDONLY);
    struct stat about{};
    if (opened < 0 || fstat(opened, &about) != 0) {
        return std::nullopt;
    }
    // The size is a first guess: some files have none, or grow meanwhile.
    std::string text(about.st_size + 1, '\0');
    std::size_t length = 0;
    while (true) {
        ssize_t part = read(opened, text.data() + length, text.size() - length);
        if (part < 0 && errno != EINTR) {
            return std::nullopt;
        }
        if (part == 0) {
            text.resize(length);
            return text;
        }
        length += std::max<ssize_t>(part, 0);
        if (length == text.size()) {
            text.resize(length * 2);
        }
    }
}

bool Files::Write(const fs::path& file, std::string_view text, FileAccess access) {
    std::error_code ignored;
    fs::path folder = file.has_parent_path() ? file.parent_path() : ".";
    fs::create_directories(folder, ignored);

    fs::path temporary = TemporaryName(file);
    if (!WriteToDisk(temporary, text, access == FileAccess::OwnerOnly ? 0600 : 0666) ||
        rename(temporary.c_str(), file.c_str()) != 0) {
        int reason = errno;
        unlink(temporary.c_str());
        Log::Error("{0} can't be written: {1}", file.native(), std::strerror(reason));
        return false;
    }
    // The new name too must survive a power cut. Some file systems can't promise that.
    fsync(OpenFile(folder, O_RDONLY | O_DIRECTORY));
    return true;
}

void Files::RemoveUnfinished(const fs::path& file) {
    std::error_code error;
    for (fs::directory_iterator at(file.parent_path(), error), end; !error && at != end;
         at.increment(error)) {
        std::string name = at->path().filename();
        if (name.starts_with(file.filename().native() + ".") && name.ends_with(".new")) {
            unlink(at->path().c_str());
        }
    }
}

bool Files::StaysBelow(const fs::path& path) {
    return path.is_relative() && std::ranges::find(path, "..") == path.end();
}

std::vector<fs::path> Files::List(const fs::path& folder, std::string_view ending) {
    std::vector<fs::path> files;
    std::error_code error;
    for (fs::recursive_directory_iterator at(folder, error), end; !error && at != end;
         at.increment(error)) {
        if (at->path().native().ends_with(ending) && at->is_regular_file(error)) {
            files.push_back(at->path());
        }
    }
    std::ranges::sort(files);
    return files;
}

}  // namespace engine
