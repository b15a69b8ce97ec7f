# Checks that every include follows the allowed directions:
#   base <- engine, wire <- state <- game; wire <- server, tools
# state/ and tools/ may only use the parts of the engine that need no window.
set(may_base base)
set(may_engine engine base)
set(may_wire wire base)
set(may_state state engine/files engine/net engine/object engine/phone engine/routine wire base)
set(may_game game state engine wire base)
set(may_server server wire base)
set(may_tools tools engine/figure engine/layout engine/files wire base)

# The floors of a room, from the bottom up: a folder may include those listed before it, and files outside of
# folders may include everything. To open a screen of a higher folder, include that folder's screens.h, or let
# the higher folder set a callback.
set(floors_of_server store rules answers)
set(floors_of_game
    net api assets sound uikit frame figures cafe_map  # what all screens stand on
    purchase startup story sharing missions cooking layout_edit login_bonus menu avatar cards characters friends gacha
    tutorial orders puzzle presents cafe  # the subjects
    debug show)  # for developers
foreach(top server game)
  set(others ${may_${top}})
  list(REMOVE_ITEM others ${top})
  set(below "")
  foreach(floor ${floors_of_${top}})
    list(APPEND below ${top}/${floor})
    set(may_${top}/${floor} ${below} ${others})
  endforeach()
endforeach()

set(wrong "")
foreach(top base engine wire state game server tools)
  file(GLOB_RECURSE files RELATIVE ${ROOT} ${ROOT}/${top}/*.h ${ROOT}/${top}/*.cpp)
  foreach(file ${files})
    set(room ${top})
    if(file MATCHES "^game/[^/]+/screens\\.h$")
      set(room game/frame)  # all may include it, so it may only use the lowest floors
    elseif(file MATCHES "^((game|server)/[^/]+)/")
      set(room ${CMAKE_MATCH_1})
    endif()
    if(NOT may_${room})
      string(APPEND wrong "${file}: ${room}/ has no floor yet; name it in cmake/arrows.cmake\n")
      continue()
    endif()
    string(REPLACE ";" "|" may "${may_${room}}")
    file(STRINGS ${ROOT}/${file} includes REGEX "^#include \"")
    foreach(line ${includes})
      string(REGEX REPLACE "^#include \"([^\"]+)\".*" "\\1" path "${line}")
      if(NOT path MATCHES "^(${may})/" AND NOT (top STREQUAL "game" AND path MATCHES "^game/([^/]+/screens|names)\\.h$"))
        string(APPEND wrong "${file}: ${room}/ may not include \"${path}\"; see cmake/arrows.cmake\n")
      endif()
    endforeach()
  endforeach()
endforeach()
if(wrong)
  message(FATAL_ERROR "${wrong}")
endif()
