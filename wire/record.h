#pragma once
// How to define a record, once for the game, the server and the tools:
//
//   // One ingredient that the player holds.
//   RECORD(UserFood) {
//     WIRE(Id<struct UserFood>, id);
//     WIRE(Id<struct Food>, food_id);
//     WIRE(int32_t, num);
//   };
//
// WIRE declares the member `_food_id` with the key "food_id" and its position among the fields. Records need
// no code of their own for reading and writing: wire/type.h knows the fields of each record, and JSON,
// MessagePack, forms and dumps are generated from that.
//
// Records are plain values: UserFood{1, 7, 30}, UserFood{._food_id = 7, ._num = 30}. By default they contain
// zeros, empty texts and absent lists.
//
// Types of fields: Id<R> of a record R, uint64_t int64_t int32_t uint32_t float bool std::string
// base::DateTime base::Duration, List<uint64_t> List<std::string>, and in replies std::shared_ptr<R> and
// List<R>.

#include <cstddef>
#include <cstdint>
#include <string_view>

#include "base/ticks.h"
#include "wire/id.h"
#include "wire/list.h"

namespace wire {

enum class Role {
  Structure,      // part of replies
  Table,          // also the rows of the master table of this name
  Reply,          // answers the request with its API id, or is sent along with other replies
  UnmappedReply,  // has the same API id as another reply, so replies are never parsed as this type
  Request,        // a request to the server
  Page,           // a web page of the server
  Common,         // fields shared by all requests or pages
};

// The information in the first line of a record.
struct Head {
  std::string_view name;
  Role role = Role::Structure;
  int32_t api_id = 0;         // requests and replies
  std::string_view url = {};  // requests and pages: the path below the server's address
};

// Records and fields are numbered in the order of their definition. Only wire/type.cpp, which collects them,
// uses the numbers.
template <int N>
struct Place {};
template <int N>
struct RecordAt {};
struct Field;
template <typename Type>
constexpr Field FieldOf(std::string_view name, std::string_view key, size_t offset);

}  // namespace wire

#define RECORD(name) WIRE_RECORD(name, ::wire::Role::Structure)
#define TABLE(name) WIRE_RECORD(name, ::wire::Role::Table)
#define REPLY(name, api_id) WIRE_RECORD(name, ::wire::Role::Reply, api_id)
#define UNMAPPED_REPLY(name, api_id) WIRE_RECORD(name, ::wire::Role::UnmappedReply, api_id)
#define REQUEST(name, api_id, url) WIRE_RECORD(name, ::wire::Role::Request, api_id, url)
#define PAGE(name, url) WIRE_RECORD(name, ::wire::Role::Page, 0, url)
#define COMMON(name) WIRE_RECORD(name, ::wire::Role::Common)

// A field, and optionally its default value.
#define WIRE(type, key, ...) WIRE_KEY(type, key, #key __VA_OPT__(, ) __VA_ARGS__)

// A field whose key differs from its name.
#define WIRE_KEY(type, name, key, ...)                                                    \
  template <typename Self>                                                                \
  static constexpr auto FieldAt(::wire::Place<__COUNTER__>, const Self*) {                \
    return ::wire::FieldOf<decltype(Self::_##name)>(#name, key, offsetof(Self, _##name)); \
  }                                                                                       \
  type _##name {                                                                          \
    __VA_ARGS__                                                                           \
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
