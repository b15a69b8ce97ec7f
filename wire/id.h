#pragma once
// Typed ids of records. Any number can become an id, but an id becomes a number only if the code says so:
// uint64_t{id}. It never becomes the id of another type.

#include <fmt/core.h>

#include <compare>
#include <cstdint>
#include <functional>

namespace wire {

template <typename Record>
class Id {
 public:
  constexpr Id() = default;
  constexpr Id(uint64_t number) : number_(number) {}
  constexpr explicit operator uint64_t() const { return number_; }
  constexpr explicit operator bool() const { return number_ != 0; }
  constexpr auto operator<=>(const Id&) const = default;

 private:
  uint64_t number_ = 0;
};

// The id of a row whose table is told by another value, as in (Wealth::Cards, card._id).
class AnyId {
 public:
  constexpr AnyId(uint64_t number) : number_(number) {}
  template <typename Record>
  constexpr AnyId(Id<Record> id) : number_(id) {}
  constexpr operator uint64_t() const { return number_; }
  template <typename Record>
  constexpr operator Id<Record>() const {
    return number_;
  }

 private:
  uint64_t number_;
};

}  // namespace wire

template <typename R>
struct std::hash<wire::Id<R>> {
  size_t operator()(wire::Id<R> id) const { return std::hash<uint64_t>()(uint64_t{id}); }
};
template <typename R>
struct fmt::formatter<wire::Id<R>> : fmt::formatter<uint64_t> {
  template <typename C>
  auto format(wire::Id<R> id, C& context) const {
    return fmt::formatter<uint64_t>::format(uint64_t{id}, context);
  }
};
