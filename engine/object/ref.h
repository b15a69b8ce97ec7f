#pragma once
// Weak references to objects and components.

#include <cstdint>
#include <type_traits>
#include <utility>

namespace engine {

// Base class of everything that a Ref can point to. Main thread only.
class Tracked {
 public:
  Tracked(const Tracked&) = delete;
  Tracked& operator=(const Tracked&) = delete;

 protected:
  Tracked();
  virtual ~Tracked();
  // From now on every Ref to this reads as null, although the memory still exists.
  void Vanish();

 private:
  template <typename T>
  friend class Ref;
  static bool IsAlive(uint32_t place, uint32_t generation);

  uint32_t place_;
  uint32_t generation_;
};

// A weak reference: reads as null as soon as its target is destroyed. As small as a pointer and a number,
// cheap to copy, never owns. Test it before each use in a later frame.
template <typename T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target) : target_(target) {
    if (target) {
      const Tracked& tracked = *target;
      place_ = tracked.place_;
      generation_ = tracked.generation_;
    }
  }
  Ref(T& target) : Ref(&target) {}
  template <typename U>
    requires std::is_convertible_v<U*, T*>
  Ref(const Ref<U>& other) : Ref(other.get()) {}

  // The target, or null if it was destroyed.
  T* get() const { return target_ && Tracked::IsAlive(place_, generation_) ? target_ : nullptr; }
  // Only after a test.
  T* operator->() const { return get(); }
  T& operator*() const { return *get(); }
  explicit operator bool() const { return get() != nullptr; }
  bool operator==(const Ref& other) const { return get() == other.get(); }
  bool operator==(const T* other) const { return get() == other; }
  bool operator==(std::nullptr_t) const { return get() == nullptr; }

 private:
  T* target_ = nullptr;
  uint32_t place_ = 0;
  uint32_t generation_ = 0;
};

// A callback to a method, which does nothing once its object or component is destroyed:
//   button.click.Add(Bind(this, &Shop::OnBuy, 3));
// The method may omit the last parameters of the callback.
template <typename T, typename Base, typename Result, typename... Params, typename... Given>
  requires std::is_base_of_v<Base, T>
auto Bind(T* target, Result (Base::*method)(Params...), Given... given) {
  return [ref = Ref<T>(target), method, given...](auto&&... rest) {
    T* alive = ref.get();
    if (!alive) return;
    if constexpr (sizeof...(Params) == sizeof...(Given)) {
      (alive->*method)(given...);
    } else {
      (alive->*method)(given..., std::forward<decltype(rest)>(rest)...);
    }
  };
}

// The same for a lambda that uses `this`:  Load(path, Guard(this, [this](Picture p) { Show(p); }));
template <typename T, typename Function>
auto Guard(T* target, Function function) {
  return [ref = Ref<T>(target), function = std::move(function)](auto&&... args) mutable {
    if (ref) function(std::forward<decltype(args)>(args)...);
  };
}

}  // namespace engine
