#pragma once
// Objects that exist as long as a variable.

#include <type_traits>

#include "engine/object/object.h"

namespace engine {

// Destroys a component's object, or an object, at the end of its scope. In a routine this also happens if the
// routine is stopped:
//
//   const Temporary<CustomerBanner> banner(InstantiateAs<CustomerBanner>(layout));
//   co_await banner->Show(order);
template <typename T>
class Temporary {
 public:
  explicit Temporary(Ref<T> target) : target_(target) {}
  Temporary(const Temporary&) = delete;
  Temporary& operator=(const Temporary&) = delete;
  ~Temporary() {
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
