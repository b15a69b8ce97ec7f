# What one deployment of the game has otherwise than the next: cmake -DBRAMMELDEN_…=…

set(BRAMMELDEN_MASTER_DATA_KEY A6C6E158A1DC58F51EDA816228FCE67FA2BD580024F3305B1C4D9BCB0226A6A2 CACHE STRING
    "64 hexadecimal digits under which the master files are enciphered")
set(BRAMMELDEN_SERVERS http://127.0.0.1:8095/ CACHE STRING
    "Addresses of the game servers in the order of their table, with spaces between; the first is the local one")

set_source_files_properties(wire/master_file.cpp PROPERTIES COMPILE_DEFINITIONS
  MASTER_DATA_KEY="${BRAMMELDEN_MASTER_DATA_KEY}")
set_source_files_properties(game/frame/server.cpp PROPERTIES COMPILE_DEFINITIONS
  SERVER_ADDRESSES="${BRAMMELDEN_SERVERS}")
