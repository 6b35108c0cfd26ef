# Compiles Standard.h once for all checkouts. The compile cache takes the result's path and content
# into account, so a header inside each tree would keep the trees from sharing anything.
function(UseStandardHeader)
    string(TOUPPER "${CMAKE_BUILD_TYPE}" type)
    separate_arguments(flags UNIX_COMMAND "${CMAKE_CXX_FLAGS} ${CMAKE_CXX_FLAGS_${type}}")
    get_directory_property(options COMPILE_OPTIONS)
    set(compile ${CMAKE_CXX_COMPILER} -std=c++20 ${flags} ${options} -x c++-header)

    # The name says what went in: another compiler, flag or library gets a file of its own.
    execute_process(COMMAND ${CMAKE_CXX_COMPILER} --version OUTPUT_VARIABLE version
        COMMAND_ERROR_IS_FATAL ANY)
    execute_process(COMMAND ${compile} -E cmake/Standard.h WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
        OUTPUT_VARIABLE text COMMAND_ERROR_IS_FATAL ANY)
    string(SHA1 key "${version} ${compile} ${text}")
    string(SUBSTRING ${key} 0 12 key)
    set(folder $ENV{HOME}/.cache/velmora/${key})
    set(header ${folder}/Standard.pch)

    # Several checkouts may come here at once: one makes the file, and it appears whole. The compiler
    # asks for the source again whenever it reads the result, so that lies there too and not in a
    # checkout, which may go.
    file(MAKE_DIRECTORY ${folder})
    file(LOCK ${folder}/lock GUARD FUNCTION)
    if(NOT EXISTS ${header})
        message(STATUS "Compiling the standard library's headers into ${header}")
        file(COPY ${CMAKE_SOURCE_DIR}/cmake/Standard.h DESTINATION ${folder})
        execute_process(
            COMMAND ${compile} -Xclang -fno-pch-timestamp -fpch-instantiate-templates
                Standard.h -o Standard.new
            WORKING_DIRECTORY ${folder} COMMAND_ERROR_IS_FATAL ANY)
        file(RENAME ${folder}/Standard.new ${header})
    endif()

    add_compile_options("SHELL:-include-pch ${header}")
    # Should somebody empty the cache, the next build comes here again.
    set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${header})
endfunction()

UseStandardHeader()
