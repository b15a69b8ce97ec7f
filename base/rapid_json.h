#pragma once
// RapidJSON, the same for all: with vector instructions where the processor has them. They make it look up to
// 15 bytes ahead, so a text that is read in place or up to its '\0' must have that much room behind it.

#ifdef __SSE2__
#define RAPIDJSON_SSE2
#endif
#include <rapidjson/document.h>
#include <rapidjson/error/en.h>
#include <rapidjson/prettywriter.h>
#include <rapidjson/reader.h>
#include <rapidjson/stringbuffer.h>
