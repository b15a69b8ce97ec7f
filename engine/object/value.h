#pragma once
// Conversion of texts in layouts to values, and copying of values with their object.

#include <concepts>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/object/easing.h"
#include "engine/object/enum_names.h"
#include "engine/object/geometry.h"
#include "engine/object/object.h"

namespace engine {

class Description;

// The context of a text in a layout: resolves references and collects mistakes.
class TextContext {
 public:
  virtual ~TextContext() = default;
  // The object that the text belongs to.
  virtual Object& object() const = 0;
  // Resolves "#Name", "#this" or "#Row2/Icon". Returns null after reporting a mistake.
  virtual Object* Find(std::string_view reference) = 0;
  // The parent of an object in the same layout; null at its root.
  virtual Object* Around(const Object& object) { return object.parent(); }
  virtual bool HasLayout(std::string_view path) = 0;
  virtual void Mistake(std::string_view text) = 0;
  // Called if no component on `object`, or above it, has this method.
  virtual void LacksMethod(const Object& object, std::string_view method);
};

// The original for copies: the path of a layout, or an existing object.
struct Template {
  std::string path;
  Ref<Object> object;
  explicit operator bool() const { return !path.empty() || object; }
};

// --- parsing; on failure they report a mistake, return false and leave the value unchanged ---
bool ReadValue(std::string_view text, bool& value, TextContext& context);
bool ReadValue(std::string_view text, int64_t& value, TextContext& context);
bool ReadValue(std::string_view text, double& value, TextContext& context);
bool ReadValue(std::string_view text, Vec2& value, TextContext& context);
bool ReadValue(std::string_view text, Vec3& value, TextContext& context);
// "w,h" around (0, 0), or "x,y,w,h" around (x, y).
bool ReadValue(std::string_view text, Rect& value, TextContext& context);
bool ReadValue(std::string_view text, Colour& value, TextContext& context);
bool ReadValue(std::string_view text, std::string& value, TextContext& context);
bool ReadValue(std::string_view text, Template& value, TextContext& context);
bool ReadValue(std::string_view text, Ref<Object>& value, TextContext& context);

// The name of an easing curve: "sine-in-out".
bool ReadValue(std::string_view text, Ease& value, TextContext& context);
// A position in a box: "top-left" is (-1, 1).
bool ReadPlace(std::string_view text, Vec2& place, TextContext& context);
// Degrees around z, or around x,y,z.
bool ReadTurn(std::string_view text, Vec3& turn, TextContext& context);
bool ReadScale(std::string_view text, Vec3& scale, TextContext& context);

// "#RRGGBB", "#RRGGBBAA" or one of the game's colours: "cocoa", "soft" …
bool FindColour(std::string_view text, Colour& colour);
// The name of a class, without its namespace.
std::string ClassName(const std::type_info& type);

namespace details {

template <typename V>
inline constexpr bool is_ref = false;
template <typename T>
inline constexpr bool is_ref<Ref<T>> = true;
template <typename V>
inline constexpr bool is_list = false;
template <typename V>
inline constexpr bool is_list<std::vector<V>> = true;

// Splits a list: references and events are separated by blanks, everything else by "|". In a list of lists,
// the outer one always uses "|".
std::vector<std::string_view> Pieces(std::string_view text, bool between_blanks);
void SayNotAMember(std::string_view text, const std::type_info& type, TextContext& context);
void SayNoComponent(std::string_view text, const std::type_info& type, TextContext& context);

}  // namespace details

template <std::integral V>
bool ReadValue(std::string_view text, V& value, TextContext& context) {
  int64_t number;
  if (!ReadValue(text, number, context)) return false;
  value = static_cast<V>(number);
  return true;
}

inline bool ReadValue(std::string_view text, float& value, TextContext& context) {
  double number;
  if (!ReadValue(text, number, context)) return false;
  value = static_cast<float>(number);
  return true;
}

template <typename V>
  requires std::is_enum_v<V>
bool ReadValue(std::string_view text, V& value, TextContext& context) {
  if (FindMember(text, value)) return true;
  details::SayNotAMember(text, typeid(V), context);
  return false;
}

template <typename T>
bool ReadValue(std::string_view text, Ref<T>& value, TextContext& context) {
  Ref<Object> object;
  if (!ReadValue(text, object, context)) return false;
  T* component = object->Get<T>();
  if (!component) {
    details::SayNoComponent(text, typeid(T), context);
    return false;
  }
  value = component;
  return true;
}

template <typename V>
bool ReadValue(std::string_view text, std::optional<V>& value, TextContext& context) {
  V read{};
  if (!ReadValue(text, read, context)) return false;
  value = std::move(read);
  return true;
}

// Valid items of a list are kept even if others are invalid.
template <typename V>
bool ReadValue(std::string_view text, std::vector<V>& values, TextContext& context) {
  values.clear();
  bool all_right = true;
  for (const std::string_view piece : details::Pieces(text, details::is_ref<V>)) {
    V value{};
    if (ReadValue(piece, value, context)) {
      values.push_back(std::move(value));
    } else {
      all_right = false;
    }
  }
  return all_right;
}

// Maps the objects and components of an original to those of its copy.
class Copies {
 public:
  void Add(const Tracked& original, Tracked& copy) { copies_[&original] = &copy; }
  // Maps a reference to the copy. References to objects outside the original are kept.
  template <typename T>
  Ref<T> operator()(const Ref<T>& original) const {
    T* target = original.get();
    const auto copy = copies_.find(target);
    return copy == copies_.end() ? original : Ref<T>(dynamic_cast<T*>(copy->second));
  }

 private:
  std::unordered_map<const Tracked*, Tracked*> copies_;
};

// Types that need more than `=` to be copied have a method CopyFrom.
template <typename V>
void CopyValue(const V& from, V& to, const Copies& copies) {
  if constexpr (requires { to.CopyFrom(from, copies); }) {
    to.CopyFrom(from, copies);
  } else if constexpr (details::is_ref<V>) {
    to = copies(from);
  } else if constexpr (std::is_same_v<V, Template>) {
    to = {from.path, copies(from.object)};
  } else if constexpr (details::is_list<V> && !std::is_same_v<V, std::vector<bool>>) {
    to.resize(from.size());
    for (size_t i = 0; i < from.size(); ++i) CopyValue(from[i], to[i], copies);
  } else {
    to = from;
  }
}

}  // namespace engine
