if(NOT CMAKE_CXX_COMPILER_ID STREQUAL "Clang" OR CMAKE_CXX_COMPILER_VERSION VERSION_LESS 19)
    message(FATAL_ERROR
        "Velmora needs clang 19 or newer (Debian's package clang-19), not ${CMAKE_CXX_COMPILER}: "
        "g++ 12 destroys temporaries in co_await statements twice, which crashes routines.")
endif()

set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)

add_compile_options(
    # A seed must play the same on every processor.
    -ffp-contract=off
    # Failures and stacks name files from the project's root, also when another checkout compiled
    # them.
    -ffile-prefix-map=../../= -fdebug-compilation-dir=.
    -Wall -Wextra -Werror
    # The field tables take offsets in classes with base classes.
    -Wno-invalid-offsetof
    # Designated initialisers leave the rest at its default.
    -Wno-missing-field-initializers
    # std::stable_sort in libstdc++ 12 calls a function that it deprecates itself.
    -Wno-deprecated-declarations
    # REFLECTED overrides without saying so, in classes that do say so elsewhere.
    -Wno-inconsistent-missing-override)
# The addresses that each start has to set are told in a few bits each, in place of 24 bytes.
add_link_options(-fuse-ld=lld -Wl,-z,pack-relative-relocs)

# One cache serves every checkout: paths below the tree's root count as relative.
find_program(Ccache ccache)
if(Ccache)
    set(CMAKE_CXX_COMPILER_LAUNCHER
        env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime,locale
        ${Ccache})
endif()
