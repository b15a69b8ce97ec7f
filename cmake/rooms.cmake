# Each folder is an OBJECT library (a room), so that components are linked even if only layouts use them. A
# room's name is its path with "_" instead of "/".

add_custom_target(arrows COMMAND ${CMAKE_COMMAND} -DROOT=${CMAKE_SOURCE_DIR} -P ${CMAKE_SOURCE_DIR}/cmake/arrows.cmake
                  COMMENT "Checking who includes whom" VERBATIM)

# ccache can't share precompiled headers between checkouts. If you use several, switch them off.
function(precompile target)
  if(NOT BRAMMELDEN_PRECOMPILE)
    return()
  endif()
  if(target STREQUAL "base")
    target_precompile_headers(base PRIVATE base/precompiled.h)
  else()
    target_precompile_headers(${target} REUSE_FROM base)
  endif()
endfunction()

function(room path)
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${path}/*.cpp)
  list(FILTER sources EXCLUDE REGEX "/main\\.cpp$")
  string(REPLACE "/" "_" name ${path})
  string(REGEX REPLACE "/.*" "" top ${path})
  add_library(${name} OBJECT ${sources})
  target_include_directories(${name} PRIVATE ${CMAKE_SOURCE_DIR})
  target_link_libraries(${name} PRIVATE libraries ${libraries_of_${top}})
  add_dependencies(${name} arrows)
  precompile(${name})
  set_target_properties(${name} PROPERTIES UNITY_BUILD ${BRAMMELDEN_UNITY})
  list(FILTER sources INCLUDE REGEX "server/answers/")  # several define functions with the same names
                                                        # Touch and Get
  set_source_files_properties(${sources} PROPERTIES SKIP_UNITY_BUILD_INCLUSION ON)
  set_property(GLOBAL APPEND PROPERTY rooms_of_${top} ${name})
endfunction()

function(rooms_below top)
  file(GLOB folders CONFIGURE_DEPENDS LIST_DIRECTORIES true RELATIVE ${CMAKE_SOURCE_DIR} ${top}/*)
  foreach(folder ${folders})
    if(IS_DIRECTORY ${CMAKE_SOURCE_DIR}/${folder})
      room(${folder})
    endif()
  endforeach()
endfunction()

function(link_rooms target)
  target_include_directories(${target} PRIVATE ${CMAKE_SOURCE_DIR})
  target_link_libraries(${target} PRIVATE libraries)
  foreach(top ${ARGN})
    get_property(names GLOBAL PROPERTY rooms_of_${top})
    foreach(name ${names})
      target_link_libraries(${target} PRIVATE ${name})
    endforeach()
    target_link_libraries(${target} PRIVATE ${libraries_of_${top}})
  endforeach()
  precompile(${target})
endfunction()

# name_folders(FILE): defines the paths of this checkout for the only source that needs them, see
# tests/folders.h.
function(name_folders file)
  set_source_files_properties(${file} PROPERTIES COMPILE_DEFINITIONS
                              "SOURCE_FOLDER=\"${CMAKE_SOURCE_DIR}\";BUILD_FOLDER=\"${CMAKE_BINARY_DIR}\"")
endfunction()

# program(NAME MAIN ROOMS top...): a program from these rooms, built into bin/.
function(program name main)
  cmake_parse_arguments(PARSE_ARGV 2 arg "" "" "ROOMS")
  get_filename_component(folder ${main} DIRECTORY)
  set(sources ${main})
  if(folder MATCHES "^(bench|restless)$")  # these folders aren't rooms, because only their program uses them
    file(GLOB sources CONFIGURE_DEPENDS ${folder}/*.cpp)
  endif()
  add_executable(${name} ${sources})
  link_rooms(${name} ${arg_ROOMS})
  if(folder STREQUAL "bench")
    name_folders(${main})
  endif()
endfunction()

# tests(TOP [SHARDS n] ROOMS top...): builds all sources in tests/TOP into one program, which ctest runs in n
# parallel parts.
function(tests top)
  cmake_parse_arguments(PARSE_ARGV 1 arg "" "SHARDS" "ROOMS")
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS tests/${top}/*.cpp)
  add_executable(test-${top} ${sources} tests/main.cpp)
  link_rooms(test-${top} ${arg_ROOMS})
  target_link_libraries(test-${top} PRIVATE GTest::gmock)
  name_folders(tests/main.cpp)
  if(NOT arg_SHARDS)
    add_test(NAME ${top} COMMAND test-${top} --gtest_brief=1)
    return()
  endif()
  foreach(shard RANGE 1 ${arg_SHARDS})
    math(EXPR index "${shard} - 1")
    add_test(NAME ${top}-${shard} COMMAND test-${top} --gtest_brief=1)
    set_tests_properties(${top}-${shard} PROPERTIES ENVIRONMENT
                         "GTEST_TOTAL_SHARDS=${arg_SHARDS};GTEST_SHARD_INDEX=${index}")
  endforeach()
endfunction()

# fuzz(NAME ROOM top...): fuzzes tests/fuzz/NAME.cpp, starting with the files in tests/fuzz/NAME, and measures
# the coverage of ROOM. ctest runs it for five seconds. To run it longer:
#   build/check/bin/fuzz-NAME -max_total_time=600 FOLDER tests/fuzz/NAME
function(fuzz name room)
  if(NOT BRAMMELDEN_SANITIZE)
    return()
  endif()
  target_compile_options(${room} PRIVATE -fsanitize=fuzzer-no-link)
  # The precompiled headers were compiled without that option.
  set_target_properties(${room} PROPERTIES DISABLE_PRECOMPILE_HEADERS ON)
  add_executable(fuzz-${name} tests/fuzz/${name}.cpp)
  link_rooms(fuzz-${name} ${room} ${ARGN})
  target_link_options(fuzz-${name} PRIVATE -fsanitize=fuzzer)
  set(found ${CMAKE_BINARY_DIR}/fuzz/${name})
  file(MAKE_DIRECTORY ${found})
  add_test(NAME fuzz-${name} COMMAND fuzz-${name} -max_total_time=5 -verbosity=0 ${found}
           ${CMAKE_SOURCE_DIR}/tests/fuzz/${name})
endfunction()
