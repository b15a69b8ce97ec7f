#pragma once
// Texts of layouts as values of the code, and what a value becomes in the copy of an object.

#include <concepts>
#include <optional>
#include <string>
#include <string_view>
#include <typeinfo>
#include <unordered_map>
#include <vector>

#include "engine/object/easing.h"
#include "engine/object/enum_names.h"
#include "engine/object/matrix.h"
#include "engine/object/object.h"

namespace engine {

class Description;

// Where a text stands: finds what it names, and hears of its mistakes.
class TextContext {
 public:
  virtual ~TextContext() = default;
  // The object on which it is written.
  virtual Object& object() const = 0;
  // What "#Name", "#this" or "#Row2/Icon" means there. Null after a mistake was named.
  virtual Object* Find(std::string_view reference) = 0;
  // The object around one of the same layout; null at its root.
  virtual Object* Around(const Object& object) { return object.parent(); }
  virtual bool HasLayout(std::string_view path) = 0;
  virtual void Mistake(std::string_view text) = 0;
  // No component on `object`, or above it, has this method.
  virtual void LacksMethod(const Object& object, std::string_view method);
};

// What an object is copied from: the path of a layout, or a living object.
struct Template {
  std::string path;
  Ref<Object> object;
  explicit operator bool() const { return !path.empty() || object; }
};

// --- from a text; false after a mistake was named, and then the value is as before ---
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

// The name of a curve: "sine-in-out".
bool ReadValue(std::string_view text, Ease& value, TextContext& context);
// A place of a box: "top-left" is (-1, 1).
bool ReadPlace(std::string_view text, Vec2& place, TextContext& context);
// Degrees round z, or round x,y,z; and a size as one number or x,y.
bool ReadTurn(std::string_view text, Vec3& turn, TextContext& context);
bool ReadScale(std::string_view text, Vec3& scale, TextContext& context);

// "#RRGGBB", "#RRGGBBAA" or one of the game's colours: "cocoa", "soft" …
bool FindColour(std::string_view text, Colour& colour);
// A class as people call it: without its namespace.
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

// The pieces of a list: references and events stand between blanks, all others between "|". The outer of two
// lists always has "|".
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

// Of a list, the right pieces count also when others are wrong.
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

// Which object or component of a copy stands for which of the original.
class Copies {
 public:
  void Add(const Tracked& original, Tracked& copy) { copies_[&original] = &copy; }
  // What a reference of the original becomes in the copy: what lies outside stays.
  template <typename T>
  Ref<T> operator()(const Ref<T>& original) const {
    T* target = original.get();
    const auto copy = copies_.find(target);
    return copy == copies_.end() ? original : Ref<T>(dynamic_cast<T*>(copy->second));
  }

 private:
  std::unordered_map<const Tracked*, Tracked*> copies_;
};

// Values that know more about their copy than `=` have a method CopyFrom.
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
