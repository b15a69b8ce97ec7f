#pragma once
// Includes RapidJSON with the same settings everywhere: with vector instructions if the processor has them.
// These read up to 15 bytes ahead, so a text that is parsed in place or up to its '\0' needs that much memory
// behind it.

#ifdef __SSE2__
#define RAPIDJSON_SSE2
#endif
#include <rapidjson/document.h>
#include <rapidjson/error/en.h>
#include <rapidjson/prettywriter.h>
#include <rapidjson/reader.h>
#include <rapidjson/stringbuffer.h>
