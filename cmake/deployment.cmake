# Settings that differ between deployments of the game: cmake -DBRAMMELDEN_…=…

set(BRAMMELDEN_SERVERS http://127.0.0.1:8095/ CACHE STRING
    "Addresses of the game servers in the order of their table, with spaces between; the first is the local one")

set_source_files_properties(state/reply/server.cpp PROPERTIES COMPILE_DEFINITIONS
  SERVER_ADDRESSES="${BRAMMELDEN_SERVERS}")
