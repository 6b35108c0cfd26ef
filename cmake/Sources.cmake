# Every .cpp below a folder, told from the project's root. The next build finds a new file itself.
function(ListSources result folder)
    file(GLOB_RECURSE files CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR}
        ${CMAKE_SOURCE_DIR}/${folder}/*.cpp)
    set(${result} ${files} PARENT_SCOPE)
endfunction()

# Up to 8 files of a folder compiled together halve the time of a full build, but such a batch takes
# 4 times as long as one file. So the first build puts all files in batches, and those that change
# later leave theirs: scripts/build puts a "-" after them in batches.txt.
option(UNITY "Compile the files in batches" OFF)
if(UNITY)
    set(batchList ${CMAKE_BINARY_DIR}/batches.txt)
    if(NOT EXISTS ${batchList})
        foreach(folder src server tests bench)
            ListSources(files ${folder})
            list(JOIN files "\n" text)
            file(APPEND ${batchList} "${text}\n")
        endforeach()
    endif()
    set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${batchList})

    file(STRINGS ${batchList} files)
    foreach(file ${files})
        get_filename_component(folder ${file} DIRECTORY)
        math(EXPR number "0${count-${folder}} / 8")
        math(EXPR count-${folder} "0${count-${folder}} + 1")
        # A marked file keeps its place in the count, or all batches after it would change too.
        set(batch-${file} ${CMAKE_BINARY_DIR}/batches/${folder}/${number}.cpp)
    endforeach()
endif()

# Replaces the files that are in a batch by that batch.
function(UseBatches result)
    set(files)
    set(batches)
    foreach(file ${ARGN})
        if(DEFINED batch-${file})
            string(APPEND text-${batch-${file}} "#include \"${file}\"\n")
            list(APPEND batches ${batch-${file}})
        else()
            list(APPEND files ${file})
        endif()
    endforeach()
    list(REMOVE_DUPLICATES batches)
    foreach(batch ${batches})
        file(CONFIGURE OUTPUT ${batch} CONTENT "${text-${batch}}" @ONLY)
    endforeach()
    set(${result} ${files} ${batches} PARENT_SCOPE)
endfunction()

function(AddPart name kind)
    UseBatches(files ${ARGN})
    # CMake wants at least one file, also while a folder is still empty.
    file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/Empty.cpp CONTENT "")
    list(APPEND files ${CMAKE_BINARY_DIR}/Empty.cpp)
    if(kind STREQUAL "PROGRAM")
        add_executable(${name} ${files})
    else()
        add_library(${name} ${kind} ${files})
    endif()
    target_include_directories(${name} PRIVATE src .)
endfunction()
