/*
 * Turns the texts of layouts into values; the type of the target picks the overload. The templates
 * in value.h build on these: integers go through int64_t, float through double, and Ref<T> through
 * Ref<Object>. Texts are parsed into locals first and assigned at the end, which is how a bad text
 * leaves the old value alone. The TextContext looks up objects and layouts and receives the
 * messages, which are worded here.
 */
#include "engine/object/value.h"

#include <cxxabi.h>
#include <fmt/format.h>

#include <cstdlib>
#include <memory>

#include "base/text.h"

namespace engine {

namespace {

// `what` ends the message, as in: "abc" is no whole number.
template <typename Number>
bool ReadNumber(std::string_view text, Number& value, TextContext& context, std::string_view what) {
  const auto number = base::ReadNumber<Number>(text);
  if (!number) {
    context.Mistake(fmt::format("\"{}\" is no {}", text, what));
    return false;
  }
  value = *number;
  return true;
}

// Returns how many numbers there are; 0 if there are more than `most` or one is invalid.
size_t ParseNumbers(std::string_view text, float* numbers, size_t most) {
  const std::vector<std::string_view> pieces = base::Split(text, ',');
  // Tested before the loop, because `numbers` has room for only `most` values.
  if (pieces.size() > most) return 0;
  for (size_t i = 0; i < pieces.size(); ++i) {
    const auto number = base::ReadNumber<float>(base::Trim(pieces[i]));
    // Earlier numbers are already written at this point, so callers must check the count before
    // they use the array.
    if (!number) return 0;
    numbers[i] = *number;
  }
  return pieces.size();
}

constexpr std::pair<std::string_view, Colour> kColours[] = {
    {"white", {1, 1, 1}},
    {"black", {0, 0, 0}},
    {"clear", {0, 0, 0, 0}},
    {"cocoa", kCocoa},
    {"soft", Colour::FromRgba(0x8A5A4AFF)},
    {"red", Colour::FromRgba(0xE8405FFF)},
    {"orange", Colour::FromRgba(0xD9622BFF)},
    {"green", Colour::FromRgba(0x2F8A70FF)},
    {"gold", Colour::FromRgba(0xFFE07AFF)},
};

constexpr std::pair<std::string_view, Vec2> kPlaces[] = {
    {"center", place::center},
    {"left", place::left},
    {"right", place::right},
    {"top", place::top},
    {"bottom", place::bottom},
    {"top-left", place::top_left},
    {"top-right", place::top_right},
    {"bottom-left", place::bottom_left},
    {"bottom-right", place::bottom_right},
};

}  // namespace

void TextContext::LacksMethod(const Object&, std::string_view method) {
  // The default message doesn't say which object it was; a context can override this to use it.
  Mistake(fmt::format("no component has the method \"{}\"", method));
}

bool ReadValue(std::string_view text, bool& value, TextContext& context) {
  // Only these two words count: "true" or "1" is a mistake.
  if (text != "yes" && text != "no") {
    context.Mistake(fmt::format("\"{}\" is neither yes nor no", text));
    return false;
  }
  value = text == "yes";
  return true;
}

bool ReadValue(std::string_view text, int64_t& value, TextContext& context) {
  return ReadNumber(text, value, context, "whole number");
}

bool ReadValue(std::string_view text, double& value, TextContext& context) {
  return ReadNumber(text, value, context, "number");
}

bool ReadValue(std::string_view text, Vec2& value, TextContext& context) {
  float numbers[2] = {};
  const size_t count = ParseNumbers(text, numbers, 2);
  if (count == 0) {
    context.Mistake(fmt::format("\"{}\" is no pair", text));
    return false;
  }
  // With a single number count - 1 is 0, so it is used twice: "5" gives (5, 5), and "5,7" gives
  // (5, 7).
  value = {numbers[0], numbers[count - 1]};
  return true;
}

bool ReadValue(std::string_view text, Vec3& value, TextContext& context) {
  float numbers[3] = {};
  // z may be omitted and is then 0: "10,20" gives (10, 20, 0). The count 0 of an invalid text
  // fails the same test as a single number.
  if (ParseNumbers(text, numbers, 3) < 2) {
    context.Mistake(fmt::format("\"{}\" is no point x,y,z", text));
    return false;
  }
  value = {numbers[0], numbers[1], numbers[2]};
  return true;
}

bool ReadValue(std::string_view text, Rect& value, TextContext& context) {
  float numbers[4] = {};
  const size_t count = ParseNumbers(text, numbers, 4);
  if (count != 2 && count != 4) {
    context.Mistake(fmt::format("\"{}\" is no box w,h or x,y,w,h", text));
    return false;
  }
  // The size is the last two numbers in both forms. "100,40" gives x -50 and y -20; "10,5,100,40"
  // shifts that centred box to x -40 and y -15.
  const float width = numbers[count - 2], height = numbers[count - 1];
  value = {-width / 2, -height / 2, width, height};
  if (count == 4) value.x += numbers[0], value.y += numbers[1];
  return true;
}

bool ReadValue(std::string_view text, Colour& value, TextContext& context) {
  if (FindColour(text, value)) return true;
  context.Mistake(fmt::format("\"{}\" is no colour", text));
  return false;
}

bool ReadValue(std::string_view text, std::string& value, TextContext&) {
  // A layout writes a line break as a backslash and an n; these two characters become one real
  // line break.
  value = base::Replace(std::string(text), "\\n", "\n");
  return true;
}

bool ReadValue(std::string_view text, Template& value, TextContext& context) {
  // A leading # selects an existing object, everything else is the path of a layout. The path is
  // only checked here, not loaded.
  if (text.starts_with('#')) return ReadValue(text, value.object, context);
  if (!context.HasLayout(text)) {
    context.Mistake(fmt::format("no layout \"{}\"", text));
    return false;
  }
  value.path = text;
  return true;
}

bool ReadValue(std::string_view text, Ref<Object>& value, TextContext& context) {
  if (!text.starts_with('#')) {
    context.Mistake(fmt::format("\"{}\" is no #Name", text));
    return false;
  }
  Object* object = context.Find(text);
  // Find has already reported the mistake if it returns null, so no second message is added.
  if (object) value = object;
  return object;
}

bool ReadValue(std::string_view text, Ease& value, TextContext& context) {
  const Ease ease = FindEase(text);
  // An unknown name gives an Ease that tests as false; it must not replace the old curve.
  if (ease) value = ease;
  if (!ease) context.Mistake(fmt::format("there is no curve \"{}\"", text));
  return ease;
}

bool ReadTurn(std::string_view text, Vec3& turn, TextContext& context) {
  // The comma decides: "30" turns around z only and gives (0, 0, 30), while "10,20,30" is read as
  // all three axes.
  if (text.find(',') != text.npos) return ReadValue(text, turn, context);
  float angle;
  if (!ReadValue(text, angle, context)) return false;
  turn = {0, 0, angle};
  return true;
}

bool ReadScale(std::string_view text, Vec3& scale, TextContext& context) {
  // Read as a pair, so one number scales both directions: "2" gives (2, 2, 1) and "2,3" gives (2,
  // 3, 1). Three numbers are a mistake.
  Vec2 size;
  if (!ReadValue(text, size, context)) return false;
  scale = {size, 1};
  return true;
}

// Tries the names first, by exact comparison, then the hex form without its #. It reports nothing,
// so a caller can test a text without a context; ReadValue adds the message.
bool FindColour(std::string_view text, Colour& colour) {
  for (const auto& [name, value] : kColours) {
    if (name != text) continue;
    colour = value;
    return true;
  }
  const auto found = text.starts_with('#') ? Colour::FromHex(text.substr(1)) : std::nullopt;
  if (found) colour = *found;
  return found.has_value();
}

// Accepts only the names in kPlaces; a pair of numbers such as "-1,1" is a mistake.
bool ReadPlace(std::string_view text, Vec2& place, TextContext& context) {
  for (const auto& [name, found] : kPlaces) {
    if (name != text) continue;
    place = found;
    return true;
  }
  context.Mistake(fmt::format("\"{}\" is no place of a box", text));
  return false;
}

std::string ClassName(const std::type_info& type) {
  // __cxa_demangle allocates its result with malloc, hence std::free. It returns null on failure,
  // and then the raw name is used.
  const std::unique_ptr<char, void (*)(void*)> full(
      abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), std::free);
  const std::string_view name = full ? full.get() : type.name();
  // "engine::Label" becomes "Label". Without a colon rfind returns npos, and npos + 1 wraps to 0,
  // which keeps the whole name. The copy is needed because `full` frees the characters on return.
  return std::string(name.substr(name.rfind(':') + 1));
}

namespace details {

// The results are views, so the text must outlive them.
std::vector<std::string_view> Pieces(std::string_view text, bool between_blanks) {
  std::vector<std::string_view> pieces;
  for (const std::string_view piece : base::Split(text, between_blanks ? ' ' : '|')) {
    const std::string_view trimmed = base::Trim(piece);
    // Between blanks an empty piece only comes from extra blanks and is dropped. Between bars it
    // is kept as an item of its own.
    if (!between_blanks || !trimmed.empty()) pieces.push_back(trimmed);
  }
  return pieces;
}

// Used for enums: the text "middle" for an enum Align gives: Align has no "middle".
void SayNotAMember(std::string_view text, const std::type_info& type, TextContext& context) {
  context.Mistake(fmt::format("{} has no \"{}\"", ClassName(type), text));
}

// Used when the reference was resolved but the object lacks the component, as in: "#Title" has no
// Label.
void SayNoComponent(std::string_view text, const std::type_info& type, TextContext& context) {
  context.Mistake(fmt::format("\"{}\" has no {}", text, ClassName(type)));
}

}  // namespace details

}  // namespace engine
