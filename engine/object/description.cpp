/*
 * Keeps the registry of component classes and turns the text of an event, such as "OnTab(2)
 * OnEnd", into calls tied to components. Classes enter through Register during static
 * initialisation and are then found by element name or by a component's actual type. ReadCalls
 * splits the text, searches a target for each call and lets the handler's `tie` read the values
 * and check the arguments. FillGaps serves layouts that leave needed references empty.
 */
#include "engine/object/description.h"

#include <algorithm>
#include <typeindex>
#include <unordered_map>

#include "base/log.h"
#include "base/text.h"

namespace engine {

namespace {

// `by_name` has the class that layouts get for a name, while `by_type` also keeps classes that
// were replaced there, so their components still find their descriptions. The names are views, so
// their text must outlive the registry.
struct Classes {
  std::unordered_map<std::string_view, ClassType> by_name;
  std::unordered_map<std::type_index, ClassType> by_type;
  std::unordered_map<std::string_view, bool> replaced;
};

// Filled before main.
Classes& AllClasses() {
  // Created on first use, because static initialisers of other source files may register classes
  // before this one's have run.
  static Classes classes;
  return classes;
}

// The context of methods that the code refers to by name. Mistakes are logged; references can't be resolved.
class CodeContext : public TextContext {
 public:
  explicit CodeContext(Component& target) : target_(target) {}
  Object& object() const override { return target_.object(); }
  Object* Find(std::string_view) override { return nullptr; }
  bool HasLayout(std::string_view) override { return true; }
  void Mistake(std::string_view text) override { base::LogError("{}: {}", ClassName(typeid(target_)), text); }

 private:
  Component& target_;
};

struct Target {
  Component* component;
  const Description::HandlerType* handler;
};

// The first component whose class describes the method wins; both pointers are null if there is
// none.
Target FindOn(const Object& object, std::string_view method) {
  for (const auto& component : object.components()) {
    const ClassType* type = ClassType::Of(*component);
    const Description::HandlerType* handler = type ? type->description().FindHandler(method) : nullptr;
    if (handler) return {component.get(), handler};
  }
  return {};
}

// Splits at blanks, except inside brackets.
std::vector<std::string_view> SplitCalls(std::string_view text) {
  std::vector<std::string_view> calls;
  size_t begin = 0;
  int depth = 0;
  // Goes one step past the end, so that the last call is added too: "OnTab(1, 2) OnEnd" gives
  // "OnTab(1, 2)" and "OnEnd".
  for (size_t i = 0; i <= text.size(); ++i) {
    if (i < text.size()) depth += text[i] == '(' ? 1 : text[i] == ')' ? -1 : 0;
    if (i < text.size() && (text[i] != ' ' || depth > 0)) continue;
    if (i > begin) calls.push_back(text.substr(begin, i - begin));
    begin = i + 1;
  }
  return calls;
}

// Ties one call. A plain method is searched on the context's object and then on those that Around
// returns, until one has it; "#Name.Method" is searched on the named object only. Returns null if
// the call can't be tied.
std::shared_ptr<details::NamedCall> ReadCall(std::string_view text,
                                             std::span<const std::type_info* const> arguments,
                                             TextContext& context) {
  std::string_view method = text;
  std::vector<std::string_view> values;
  if (const size_t bracket = text.find('('); bracket != text.npos) {
    if (!text.ends_with(')')) {
      context.Mistake(fmt::format("\"{}\" lacks a bracket", text));
      return nullptr;
    }
    method = text.substr(0, bracket);
    // The text between the brackets: in "OnTab(2,5)" the bracket is at 5 and the size is 10, so 3
    // characters, "2,5", are split.
    values = base::Split(text.substr(bracket + 1, text.size() - bracket - 2), ',');
  }

  Target target{};
  const Object* first = &context.object();
  if (method.starts_with('#')) {
    // The values are already cut off, so the dot in "(0.5)" can't be found here. Without a dot,
    // the whole text is the object's name and the method is empty.
    const size_t dot = method.rfind('.');
    first = context.Find(method.substr(0, dot));
    if (!first) return nullptr;
    method = dot == method.npos ? std::string_view() : method.substr(dot + 1);
    target = FindOn(*first, method);
  } else {
    for (const Object* object = first; object && !target.component; object = context.Around(*object)) {
      target = FindOn(*object, method);
    }
  }
  if (!target.component) {
    context.LacksMethod(*first, method);
    return nullptr;
  }
  return target.handler->tie(*target.component, target.handler->method, values, arguments, context);
}

}  // namespace

std::vector<std::string> FillGaps(Component& component, Object* hidden) {
  std::vector<std::string> gaps;
  const ClassType* type = ClassType::Of(component);
  if (!type) return gaps;
  for (const Description::FieldType& field : type->description().fields()) {
    // `is_needed` must be tested first, because types other than references may have no
    // `is_absent`.
    if (!field.is_needed || !field.type->is_absent(field.In(&component))) continue;
    if (!hidden) {
      hidden = &Object::Make("", &component.object());
      hidden->SetActive(false);
    }
    field.type->stand_in(field.In(&component), *hidden);
    gaps.emplace_back(field.name);
  }
  return gaps;
}

const Description::FieldType* Description::FindField(std::string_view name) const {
  // Returned only if no name matches exactly. With fields "loadType" and "LoadType", a search for
  // "LoadType" gives the second, although the first is similar.
  const FieldType* similar = nullptr;
  for (const FieldType& field : fields_) {
    if (field.name == name) return &field;
    if (IsSameButForCapital(field.name, name)) similar = &field;
  }
  return similar;
}

const Description::HandlerType* Description::FindHandler(std::string_view name) const {
  for (const HandlerType& handler : handlers_) {
    if (handler.name == name) return &handler;
  }
  return nullptr;
}

void Description::Copy(const void* from, void* to, const Copies& copies) const {
  // For a component, both addresses must be those of its Component base, since the offsets are
  // counted from there.
  for (const FieldType& field : fields_) field.type->copy(field.In(from), field.In(to), copies);
}

void Description::AddField(const FieldType& field) {
  const auto known = std::ranges::find(fields_, field.name, &FieldType::name);
  // A field described again is overwritten in its old position, so each name is read, copied and
  // filled once. The cast gives both branches the type void.
  known == fields_.end() ? fields_.push_back(field) : void(*known = field);
}

const ClassType* ClassType::Find(std::string_view name) {
  const auto& classes = AllClasses().by_name;
  const auto found = classes.find(name);
  return found == classes.end() ? nullptr : &found->second;
}

const ClassType* ClassType::Of(const Component& component) {
  const auto& classes = AllClasses().by_type;
  // Compares the exact class: a component of an unregistered class gives null even if its base
  // class is registered.
  const auto found = classes.find(typeid(component));
  return found == classes.end() ? nullptr : &found->second;
}

namespace details {

void Register(const ClassType& type, bool replace) {
  Classes& classes = AllClasses();
  // A class registered under a second name keeps its first entry here.
  classes.by_type.emplace(*type.id, type);
  // The order in which source files register classes is undefined, so a replacement must also win over a
  // later original.
  if (replace) {
    // If the replacement for "button" comes second, it overwrites the original; if it comes first,
    // `replaced` keeps the original out.
    classes.by_name.insert_or_assign(type.name, type);
    classes.replaced[type.name] = true;
  } else if (!classes.replaced[type.name]) {
    classes.by_name.insert_or_assign(type.name, type);
  }
}

// Ties a method for code instead of a layout. Only the target itself is searched, and as no values
// are given, the event's arguments must supply all parameters.
std::shared_ptr<NamedCall> FindCall(Component& target, std::string_view method,
                                    std::span<const std::type_info* const> arguments) {
  CodeContext context(target);
  const ClassType* type = ClassType::Of(target);
  const Description::HandlerType* handler = type ? type->description().FindHandler(method) : nullptr;
  if (!handler) {
    context.Mistake(fmt::format("describes no method \"{}\"", method));
    return nullptr;
  }
  return handler->tie(target, handler->method, {}, arguments, context);
}

NamedCalls ReadCalls(std::string_view text, std::span<const std::type_info* const> arguments,
                     TextContext& context) {
  NamedCalls calls;
  for (const std::string_view call : SplitCalls(text)) {
    // A call that can't be tied is left out; the others still work.
    if (auto tied = ReadCall(call, arguments, context)) calls.push_back(std::move(tied));
  }
  return calls;
}

// The given values fill the first parameters and the event's arguments the rest, in order and with
// exactly the same types. With parameters (int, float) and one value, the float needs argument 0
// to be a float. Surplus arguments are ignored.
bool Fits(std::span<const std::type_info* const> params, size_t values,
          std::span<const std::type_info* const> arguments, TextContext& context) {
  if (values > params.size()) {
    context.Mistake(fmt::format("the method takes {} values, not {}", params.size(), values));
    return false;
  }
  for (size_t i = values; i < params.size(); ++i) {
    if (i - values < arguments.size() && *arguments[i - values] == *params[i]) continue;
    context.Mistake(fmt::format("value {} of the method is missing", i + 1));
    return false;
  }
  return true;
}

}  // namespace details

}  // namespace engine
