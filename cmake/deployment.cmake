# What one deployment of the game has otherwise than the next: cmake -DBRAMMELDEN_…=…

set(BRAMMELDEN_MASTER_DATA_KEY A6C6E158A1DC58F51EDA816228FCE67FA2BD580024F3305B1C4D9BCB0226A6A2 CACHE STRING
    "64 hexadecimal digits under which the master files are enciphered")

set_source_files_properties(wire/master_file.cpp PROPERTIES COMPILE_DEFINITIONS
  MASTER_DATA_KEY="${BRAMMELDEN_MASTER_DATA_KEY}")
