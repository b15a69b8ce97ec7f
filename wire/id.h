#pragma once
// Typed ids of records. An id converts from and to any number, but not to the id of another type.

#include <fmt/core.h>

#include <concepts>
#include <cstdint>
#include <functional>
#include <type_traits>

namespace wire {

template <typename Record>
class Id {
 public:
  constexpr Id() = default;
  constexpr Id(uint64_t number) : number_(number) {}
  constexpr operator uint64_t() const { return number_; }

 private:
  uint64_t number_ = 0;
};

template <typename A, typename B>
  requires(!std::same_as<A, B>)
bool operator==(Id<A>, Id<B>) = delete;

}  // namespace wire

template <typename R, template <typename> typename Q, template <typename> typename P>
struct std::basic_common_reference<wire::Id<R>, uint64_t, Q, P> {
  using type = uint64_t;
};
template <typename R, template <typename> typename Q, template <typename> typename P>
struct std::basic_common_reference<uint64_t, wire::Id<R>, Q, P> {
  using type = uint64_t;
};
template <typename R>
struct std::hash<wire::Id<R>> : std::hash<uint64_t> {};
template <typename R>
struct fmt::formatter<wire::Id<R>> : fmt::formatter<uint64_t> {
  template <typename C>
  auto format(wire::Id<R> id, C& context) const {
    return fmt::formatter<uint64_t>::format(id, context);
  }
};
