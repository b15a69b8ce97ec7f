#pragma once
// Keyframes.

#include <algorithm>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/text.h"
#include "engine/object/value.h"

namespace engine {

// Parses "0:1 0.5:1.2": values at given seconds. In between, they are interpolated along a curve if possible.
template <typename Value>
class Keys {
 public:
  bool IsEmpty() const { return keys_.empty(); }

  // There must be at least one key. Before the first and after the last key, returns their value.
  Value At(float time, Ease ease) const {
    size_t next = 0;
    while (next < keys_.size() && keys_[next].time <= time) ++next;
    if (next == 0) return keys_.front().value;
    const Key& from = keys_[next - 1];
    if constexpr (!std::is_same_v<Value, bool> && requires(Value v) { Mix(v, v, 0.f); }) {
      if (next < keys_.size()) {
        const Key& to = keys_[next];
        return Mix(from.value, to.value, ease((time - from.time) / (to.time - from.time)));
      }
    }
    return from.value;
  }

  // `read` parses a single value.
  bool Read(std::string_view text, bool (*read)(std::string_view, Value&, TextContext&),
            TextContext& context) {
    for (const std::string_view key : base::Split(text, ' ')) {
      if (key.empty()) continue;
      const size_t colon = std::min(key.find(':'), key.size());
      Key made;
      if (colon == key.size()) {
        context.Mistake("a key is second:value");
        return false;
      }
      if (!ReadValue(key.substr(0, colon), made.time, context)) return false;
      if (!read(key.substr(colon + 1), made.value, context)) return false;
      keys_.push_back(std::move(made));
    }
    return true;
  }

 private:
  struct Key {
    float time = 0;
    Value value{};
  };
  std::vector<Key> keys_;
};

template <typename Value>
bool ReadValue(std::string_view text, Keys<Value>& keys, TextContext& context) {
  return keys.Read(
      text, [](std::string_view t, Value& v, TextContext& c) { return ReadValue(t, v, c); }, context);
}

}  // namespace engine
