#pragma once
// How a record is written down, once for the game, the server and the tools:
//
//   // One ingredient that the player holds.
//   RECORD(UserFood) {
//     WIRE(uint64_t, id);
//     WIRE(uint64_t, food_id);
//     WIRE(int32_t, num);
//   };
//
// WIRE declares the member `_food_id` and, with it, the key "food_id" and its place among the fields. No
// record has code of its own for reading or writing: wire/type.h knows the fields of each, and JSON, packed
// files, forms and dumps are made from that.
//
// Records are plain values: UserFood{1, 7, 30}, UserFood{._food_id = 7, ._num = 30}. A new one holds zeros,
// empty texts and absent lists.
//
// Kinds of fields: uint64_t int32_t uint32_t float bool std::string base::DateTime base::Span,
// List<uint64_t> List<std::string>, and in replies std::shared_ptr<R> and List<R> of a record R.

#include <cstddef>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

#include "base/ticks.h"
#include "wire/id.h"
#include "wire/list.h"

namespace wire {

enum class Role {
  Structure,      // part of replies
  Table,          // also the rows of the master table of this name
  Reply,          // answers the request of its API id, or comes beside other answers
  UnmappedReply,  // has the API id of another reply, and so is never read from one
  Request,        // a call of the server
  Page,           // a web page of the server
  Common,         // fields that all requests or pages share
};

// What stands in a record's first line.
struct Head {
  std::string_view name;
  Role role = Role::Structure;
  int32_t api_id = 0;         // requests and replies
  std::string_view url = {};  // requests and pages: the path below the server's address
};

// The records and fields are numbered in the order in which they are written. Only wire/type.cpp, which
// gathers them, reads the numbers.
template <int N>
struct Place {};
template <int N>
struct RecordAt {};
struct Field;
template <typename Type>
constexpr Field FieldOf(std::string_view key, size_t offset);

}  // namespace wire

#define RECORD(name) WIRE_RECORD(name, ::wire::Role::Structure)
#define TABLE(name) WIRE_RECORD(name, ::wire::Role::Table)
#define REPLY(name, api_id) WIRE_RECORD(name, ::wire::Role::Reply, api_id)
#define UNMAPPED_REPLY(name, api_id) WIRE_RECORD(name, ::wire::Role::UnmappedReply, api_id)
#define REQUEST(name, api_id, url) WIRE_RECORD(name, ::wire::Role::Request, api_id, url)
#define PAGE(name, url) WIRE_RECORD(name, ::wire::Role::Page, 0, url)
#define COMMON(name) WIRE_RECORD(name, ::wire::Role::Common)

// A field, and what a new record holds in it if that isn't zero, empty or absent.
#define WIRE(type, key, ...) WIRE_KEY(type, key, #key __VA_OPT__(, ) __VA_ARGS__)

// A field whose key can't be its name.
#define WIRE_KEY(type, name, key, ...)                                             \
  template <typename Self>                                                         \
  static constexpr auto FieldAt(::wire::Place<__COUNTER__>, const Self*) {         \
    return ::wire::FieldOf<decltype(Self::_##name)>(key, offsetof(Self, _##name)); \
  }                                                                                \
  type _##name {                                                                   \
    __VA_ARGS__                                                                    \
  }

#define WIRE_RECORD(name, ...)                 \
  struct name;                                 \
  constexpr ::wire::Head HeadOf(const name*) { \
    return {#name, __VA_ARGS__};               \
  }                                            \
  template <>                                  \
  struct RecordAt<__COUNTER__> {               \
    using Type = name;                         \
  };                                           \
  struct name
