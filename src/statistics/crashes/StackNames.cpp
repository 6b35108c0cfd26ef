/*
 * Turns addresses of an earlier run into function names. The constructor reads the memory map into
 * regions; NameOf finds the region of an address, makes an offset into its file of it, and asks
 * that file's ProgramFile, which is opened at the first need and then kept. ProgramFile maps the
 * file, gathers the functions from its ELF symbol tables, sorted by start, and searches them. Its
 * names and tables point into the mapping, so they last only as long as it does.
 */
#include "statistics/crashes/StackNames.h"

#include <cxxabi.h>
#include <elf.h>
#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <span>
#include <sstream>

#include "engine/base/Format.h"

namespace statistics {

// The functions of a program or a library. The file may be anything: whatever leads out of it
// counts as nothing.
class ProgramFile {
public:
    ProgramFile() = default;
    ProgramFile(const std::string& file, std::uint64_t inode, std::time_t then) {
        const int opened = open(file.c_str(), O_RDONLY | O_CLOEXEC);
        struct stat state{};
        // Inode and time of change must fit the run that crashed, since another build has other
        // functions at the same addresses. If anything fails here, bytes stays null and no
        // function is ever found.
        if (opened >= 0 && fstat(opened, &state) == 0 && state.st_ino == inode &&
            state.st_mtime <= then && state.st_size > 0) {
            size = static_cast<std::size_t>(state.st_size);
            void* place = mmap(nullptr, size, PROT_READ, MAP_PRIVATE, opened, 0);
            bytes = place == MAP_FAILED ? nullptr : static_cast<const char*>(place);
        }
        // The mapping stays valid without the descriptor.
        close(opened);
        if (bytes) {
            ReadFunctions();
        }
    }
    ~ProgramFile() {
        if (bytes) {
            munmap(const_cast<char*>(bytes), size);
        }
    }
    // A copy would unmap the same memory a second time.
    ProgramFile(const ProgramFile&) = delete;

    // Null when none is known there.
    const char* FunctionAt(std::uint64_t offset) const {
        std::uint64_t address = 0;
        for (const Elf64_Phdr& part : parts) {
            // Symbols count in addresses, not in file offsets. For a part with p_offset 0x1000 and
            // p_vaddr 0x2000, offset 0x1234 becomes address 0x2234.
            if (part.p_type == PT_LOAD && offset >= part.p_offset &&
                offset - part.p_offset < part.p_filesz) {
                address = offset - part.p_offset + part.p_vaddr;
            }
        }
        // The function before the first one that starts later is the only candidate; an address in
        // the gap behind its end belongs to none.
        auto after = std::ranges::upper_bound(functions, address, {}, &Function::start);
        if (after == functions.begin() ||
            address - std::prev(after)->start >= std::prev(after)->size) {
            return nullptr;
        }
        return std::prev(after)->name;
    }

private:
    struct Function {
        std::uint64_t start, size;
        const char* name;
    };

    template <class T>
    std::span<const T> Table(std::uint64_t offset, std::uint64_t count) const {
        // Dividing the room that is left, rather than multiplying count, cannot overflow. With 100
        // bytes left and symbols of 24 bytes, 4 fit, and a table of 5 counts as empty.
        const bool fits = offset <= size && count <= (size - offset) / sizeof(T);
        return fits ? std::span(reinterpret_cast<const T*>(bytes + offset), count)
                    : std::span<const T>();
    }

    void ReadFunctions() {
        const auto header = Table<Elf64_Ehdr>(0, 1);
        if (header.empty() || !std::string_view(bytes, size).starts_with(ELFMAG) ||
            header[0].e_ident[EI_CLASS] != ELFCLASS64) {
            return;
        }
        parts = Table<Elf64_Phdr>(header[0].e_phoff, header[0].e_phnum);
        const auto sections = Table<Elf64_Shdr>(header[0].e_shoff, header[0].e_shnum);
        for (const Elf64_Shdr& section : sections) {
            const bool hasNames = section.sh_type == SHT_SYMTAB || section.sh_type == SHT_DYNSYM;
            if (hasNames && section.sh_link < sections.size()) {
                const Elf64_Shdr& names = sections[section.sh_link];
                Add(Table<Elf64_Sym>(section.sh_offset, section.sh_size / sizeof(Elf64_Sym)),
                    Table<char>(names.sh_offset, names.sh_size));
            }
        }
        std::ranges::sort(functions, {}, &Function::start);
    }

    void Add(std::span<const Elf64_Sym> symbols, std::span<const char> names) {
        // Only with a zero at the very end does each name that starts in the table also end in it.
        if (names.empty() || names.back() != 0) {
            return;
        }
        for (const Elf64_Sym& symbol : symbols) {
            if (ELF64_ST_TYPE(symbol.st_info) == STT_FUNC && symbol.st_size > 0 &&
                symbol.st_name < names.size()) {
                functions.push_back({symbol.st_value, symbol.st_size, &names[symbol.st_name]});
            }
        }
    }

    const char* bytes = nullptr;
    std::size_t size = 0;
    std::span<const Elf64_Phdr> parts;
    std::vector<Function> functions;
};

// "55d0c000-55d0d000 r-xp 0001000 08:01 1234    /usr/bin/velmora"
StackNames::StackNames(std::string_view memory, std::time_t then) : then(then) {
    std::istringstream lines{std::string(memory)};
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        Region region{};
        char dash = 0;
        std::string rights, device;
        // The numbers are hexadecimal except the inode. The rest of the line is the file, so a
        // path with spaces stays whole; memory without a file leaves it empty and is dropped.
        words >> std::hex >> region.start >> dash >> region.end >> rights >> region.offset >>
            device >> std::dec >> region.inode >> std::ws;
        std::getline(words, region.file);
        if (!region.file.empty()) {
            regions.push_back(std::move(region));
        }
    }
}

// Here and not in the header, because the map can destroy a ProgramFile only where that type is
// complete.
StackNames::~StackNames() = default;

const ProgramFile& StackNames::Open(const Region& region) {
    // A file that could not be read is kept too, as a ProgramFile without functions, and so is not
    // tried again.
    std::unique_ptr<ProgramFile>& program = programs[region.file];
    if (!program) {
        program = std::make_unique<ProgramFile>(region.file, region.inode, then);
    }
    return *program;
}

// Demangling fails for plain C names such as abort, which are then given as they are. Its result
// comes from malloc, hence std::free.
static std::string Readable(const char* name) {
    constexpr std::size_t Longest = 200;
    int status = 0;
    std::unique_ptr<char, void (*)(void*)> readable(
        abi::__cxa_demangle(name, nullptr, nullptr, &status), std::free);
    return std::string(readable ? readable.get() : name).substr(0, Longest);
}

std::string StackNames::NameOf(std::uint64_t address) {
    for (const Region& region : regions) {
        if (address < region.start || address >= region.end) {
            continue;
        }
        // In the region of the example above, 0x55d0c234 becomes 0x234 + 0x1000 = 0x1234.
        const std::uint64_t offset = address - region.start + region.offset;
        const char* function = Open(region).FunctionAt(offset);
        // The program itself lies first.
        const std::string file = std::filesystem::path(region.file).filename();
        const std::string prefix = region.file == regions[0].file ? "" : file + ": ";
        return function ? prefix + Readable(function) : engine::Format("{0}: {1:X}", file, offset);
    }
    return engine::Format("?: {0:X}", address);
}

}  // namespace statistics
