# All libraries come from the distribution; cmake/packages.txt lists their packages.
find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)
find_package(GTest REQUIRED)
find_package(box2d REQUIRED)

function(library name)
  pkg_check_modules(${name} REQUIRED IMPORTED_TARGET ${ARGN})
endfunction()

library(window sdl2 SDL2_image SDL2_mixer)
library(letters freetype2)
library(pictures libwebp)
library(transfer libcurl)
library(packing libcrypto zlib)
library(markup pugixml)
library(formatting fmt)
library(database sqlite3)
library(web libmicrohttpd)
library(drawing librsvg-2.0 cairo)

add_library(libraries INTERFACE)
target_link_libraries(libraries INTERFACE
  PkgConfig::window PkgConfig::letters PkgConfig::pictures PkgConfig::transfer PkgConfig::packing PkgConfig::markup
  PkgConfig::formatting PkgConfig::database box2d::box2d Threads::Threads)
target_compile_definitions(libraries INTERFACE MSGPACK_NO_BOOST RAPIDJSON_HAS_STDSTRING=1)

# Libraries that only one room needs.
set(libraries_of_server PkgConfig::web)
set(libraries_of_tools PkgConfig::drawing)
