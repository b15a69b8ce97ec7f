#pragma once
// Objects that exist as long as a variable.

#include "engine/object/object.h"

namespace engine {

// Destroys a component's object, or an object, at the end of its scope. In a routine this also happens if the
// routine is stopped:
//
//   const Passing<CustomerBanner> banner(InstantiateAs<CustomerBanner>(layout));
//   co_await banner->Show(order);
template <typename T>
class Passing {
 public:
  explicit Passing(Ref<T> target) : target_(target) {}
  Passing(const Passing&) = delete;
  Passing& operator=(const Passing&) = delete;
  ~Passing() {
    if (!target_) return;
    if constexpr (std::is_same_v<T, Object>) {
      target_->Destroy();
    } else {
      target_->object().Destroy();
    }
  }
  T* operator->() const { return target_.get(); }

 private:
  Ref<T> target_;
};

}  // namespace engine
