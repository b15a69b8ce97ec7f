#pragma once
// Lets layouts fill fields and call methods of a component class.
//
//   class OkWindow : public WindowBase {
//    public:
//     static void Describe(Description& d);
//     …
//   };
// and in its .cpp:
//   COMPONENT(OkWindow)
//   void OkWindow::Describe(Description& d) {
//     WindowBase::Describe(d);
//     d.Fields<&OkWindow::LabelYes_>();      // <OkWindow LabelYes="#Label_Yes"/>
//     d.Handlers<&OkWindow::OnYes>();   // <button click="OnYes"/>
//   }
//
// Layouts use the member's name without the "_" at its end. Field, Optional and Handler set another name.
//
// The type of a field determines how its text is parsed. Described fields are also what is copied with an
// object:
//   bool int float std::string Vec2 Vec3 Colour    yes, 3, 0.5, text, 10,20, 10,20,0, #5A3428 or cocoa
//   an enum class                                  the name of a member
//   Ref<Object>, Ref<any component>                #Name
//   std::vector of these, or of such vectors       #A #B | #C    1|2|3
//   Event<…>                                       OnEnd
//   Template                                       Gacha/Banner, or #Name of a living object
//   std::vector of records with a Describe         elements inside, named after the field
//
// Most classes don't need Describe: see marks.h.
//
// The code needn't test a Ref that a layout has to fill. If the layout is older than the code and lacks it,
// an error is logged and an invisible, empty object is used instead.

#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/object/event.h"

namespace engine {

namespace details {

template <auto Member>
constexpr std::string_view NameOf() {
  std::string_view name = __PRETTY_FUNCTION__;  // … [Member = &game::Stove::dish_]
  name = name.substr(0, name.rfind(']'));
  name.remove_prefix(name.rfind(':') + 1);
  if (name.ends_with('_')) name.remove_suffix(1);
  return name;
}

// What layouts do with values of one type. Each function gets the address of the value.
struct ValueType {
  bool (*read)(std::string_view text, void* value, TextContext& context) = nullptr;
  void (*copy)(const void* from, void* to, const Copies& copies) = nullptr;
  // For lists of records, which have elements instead of a text: adds a record and returns its address.
  void* (*append)(void* list) = nullptr;
  const Description& (*record)() = nullptr;
  // For references; see FillGaps.
  bool (*is_absent)(const void* reference) = nullptr;
  void (*stand_in)(void* reference, Object& hidden) = nullptr;
};

// Any method of a component; cast back to its real type before it is called.
using AnyMethod = void (Component::*)();

template <typename T, typename Member>
std::type_identity<T> OwnerOf(Member T::*);

}  // namespace details

class Description {
 public:
  // Members that keep their own names in layouts: d.Fields<&Stove::dish_, &Stove::heat_>();
  template <auto... Members>
  void Fields() {
    (Field(details::NameOf<Members>(), Members), ...);
  }
  template <auto... Members>
  void Optionals() {
    (Optional(details::NameOf<Members>(), Members), ...);
  }
  template <auto... Methods>
  void Handlers() {
    (Handler(details::NameOf<Methods>(), Methods), ...);
  }

  // A field with the name `name` in layouts. The text must outlive the program's layouts, so use a literal.
  template <typename T, typename V>
    requires(!std::is_function_v<V>)
  void Field(std::string_view name, V T::*member) {
    AddField({name, PlaceOf(member), &TypeOf<V>(), details::is_ref<V>});
  }

  // A reference that layouts may leave out. The code must test it before each use.
  template <typename T, typename V>
  void Optional(std::string_view name, Ref<V> T::*member) {
    AddField({name, PlaceOf(member), &TypeOf<Ref<V>>()});
  }

  // A field whose text has its own format: d.Field<ReadPlace>("pivot", &Widget::pivot_);
  template <auto Read, typename T, typename V>
  void Field(std::string_view name, V T::*member) {
    static constexpr details::ValueType type{
        .read = [](std::string_view text, void* value,
                   TextContext& context) { return ReadWith(Read, text, *static_cast<V*>(value), context); },
        .copy = CopyAs<V>};
    AddField({name, PlaceOf(member), &type});
  }

  // A field with a getter and a setter: d.Field<&Label::font, &Label::SetFont>("font");
  template <auto Get, auto Set>
  void Field(std::string_view name) {
    using T = typename decltype(details::OwnerOf(Set))::type;
    using V = std::decay_t<std::invoke_result_t<decltype(Get), const T&>>;
    static constexpr details::ValueType type{
        .read =
            [](std::string_view text, void* owner, TextContext& context) {
              V value{};
              const bool right = ReadValue(text, value, context);
              if (right) (Cast<T>(owner).*Set)(std::move(value));
              return right;
            },
        .copy =
            [](const void* from, void* to, const Copies& copies) {
              V value{};
              CopyValue<V>((Cast<T>(from).*Get)(), value, copies);
              (Cast<T>(to).*Set)(std::move(value));
            }};
    AddField({name, 0, &type});
  }

  // A field with its own functions for reading and copying, given as lambdas without captures. `read` reports
  // the mistake before it returns false.
  template <typename T, typename Read, typename Copy>
  void Field(std::string_view name, Read, Copy) {
    static constexpr details::ValueType type{
        .read = [](std::string_view text, void* owner, TextContext& context) -> bool {
          return Read()(Cast<T>(owner), text, context);
        },
        .copy = [](const void* from, void* to, const Copies&) { Copy()(Cast<T>(from), Cast<T>(to)); }};
    AddField({name, 0, &type});
  }

  // All fields of a member that is a record, as if they were the owner's own.
  template <typename T, typename Record>
  void FieldsOf(Record T::*member) {
    for (FieldType field : Of<Record>().fields()) {
      field.place += PlaceOf(member);
      AddField(field);
    }
  }

  // A method that events can call by this name. Its parameters get the values given in the layout, as in
  // `OnTab(2)`, then the event's own arguments.
  template <typename T, typename Result, typename... Params>
  void Handler(std::string_view name, Result (T::*method)(Params...));

  // --- for the engine ---
  // Owners are passed as Component*, or as records.
  struct FieldType {
    std::string_view name;
    ptrdiff_t place;  // offset from the start of its owner
    const details::ValueType* type;
    bool is_needed = false;  // true if layouts have to fill this reference

    void* In(void* owner) const { return static_cast<char*>(owner) + place; }
    const void* In(const void* owner) const { return static_cast<const char*>(owner) + place; }
  };
  struct HandlerType {
    std::string_view name;
    details::AnyMethod method;
    // Returns null after reporting a mistake.
    std::shared_ptr<details::NamedCall> (*tie)(Component& target, details::AnyMethod method,
                                               std::span<const std::string_view> values,
                                               std::span<const std::type_info* const> arguments,
                                               TextContext& context);
  };

  template <typename T>
  static const Description& Of() {
    static const Description description = [] {
      Description made;
      T::Describe(made);
      made.AddMarks<T>(details::MarkAt<details::kLastLine>());
      return made;
    }();
    return description;
  }
  // "LoadType" also finds "loadType". Returns null if there is none.
  const FieldType* FindField(std::string_view name) const;
  const HandlerType* FindHandler(std::string_view name) const;
  void Copy(const void* from, void* to, const Copies& copies) const;
  const std::vector<FieldType>& fields() const { return fields_; }

 private:
  // Adds the marks (FIELDS and HANDLER) of a class up to a line.
  template <typename T, typename Last>
  void AddMarks(Last last) {
    if constexpr (requires { T::template Mark<T>(*this, last); }) {
      using Found = decltype(T::template Mark<T>(*this, last));
      AddMarks<T>(typename Found::Before());
      T::template Mark<T>(*this, last);
    }
  }
  template <typename V>
  static constexpr bool IsRecordList() {
    if constexpr (details::is_list<V>) {
      return requires(Description& d) { V::value_type::Describe(d); };
    } else {
      return false;
    }
  }
  template <typename V>
  static const details::ValueType& TypeOf() {
    static constexpr details::ValueType type = [] {
      details::ValueType made{.copy = CopyAs<V>};
      if constexpr (IsRecordList<V>()) {
        made.record = &Of<typename V::value_type>;
        made.append = [](void* list) -> void* { return &static_cast<V*>(list)->emplace_back(); };
      } else {
        made.read = [](std::string_view text, void* value, TextContext& context) {
          return ReadValue(text, *static_cast<V*>(value), context);
        };
      }
      if constexpr (details::is_ref<V>) {
        made.is_absent = [](const void* reference) { return !*static_cast<const V*>(reference); };
        made.stand_in = [](void* reference, Object& hidden) { StandIn(*static_cast<V*>(reference), hidden); };
      }
      return made;
    }();
    return type;
  }
  template <typename V>
  static void CopyAs(const void* from, void* to, const Copies& copies) {
    const V& original = *static_cast<const V*>(from);
    V& copy = *static_cast<V*>(to);
    if constexpr (IsRecordList<V>()) {
      copy.resize(original.size());
      const Description& record = Of<typename V::value_type>();
      for (size_t i = 0; i < original.size(); ++i) record.Copy(&original[i], &copy[i], copies);
    } else {
      CopyValue(original, copy, copies);
    }
  }
  template <typename Read, typename V>
  static bool ReadWith(bool (*read)(std::string_view, Read&, TextContext&), std::string_view text, V& value,
                       TextContext& context) {
    Read made{};
    const bool right = read(text, made, context);
    if (right) value = std::move(made);
    return right;
  }
  // Computes a member's offset without an object, which the sanitizers would report.
  template <typename T, typename V>
  __attribute__((no_sanitize("undefined"))) static ptrdiff_t PlaceOf(V T::*member) {
    T* const owner = reinterpret_cast<T*>(alignof(T) * 4096);
    const void* start = owner;
    if constexpr (std::is_base_of_v<Component, T>) start = static_cast<const Component*>(owner);
    return reinterpret_cast<const char*>(&(owner->*member)) - static_cast<const char*>(start);
  }
  template <typename T, typename Void>
  static auto& Cast(Void* owner) {
    if constexpr (std::is_base_of_v<Component, T>) {
      using Base = std::conditional_t<std::is_const_v<Void>, const Component, Component>;
      using Derived = std::conditional_t<std::is_const_v<Void>, const T, T>;
      return *static_cast<Derived*>(static_cast<Base*>(owner));
    } else {
      return *static_cast<std::conditional_t<std::is_const_v<Void>, const T, T>*>(owner);
    }
  }
  template <typename T>
  static void StandIn(Ref<T>& part, Object& hidden) {
    if constexpr (std::is_same_v<T, Object>) {
      part = Object::Make("", &hidden);
    } else if constexpr (std::is_default_constructible_v<T>) {
      part = hidden.Get<T>();
      if (part) return;
      part = hidden.Add<T>();
      FillGaps(*part, &hidden);
    }
  }
  // A class may describe a field of its base class again to replace it.
  void AddField(const FieldType& field);

  std::vector<FieldType> fields_;
  std::vector<HandlerType> handlers_;
};

// A class that layouts can use by name.
struct ClassType {
  std::string_view name;
  const ComponentType* type;
  const std::type_info* id;
  const Description& (*description)();
  bool (*fits)(const Component&);  // true if the component is of this class or derived from it

  // Returns null for an unknown name. Elements have lower-case names, such as "button".
  static const ClassType* Find(std::string_view name);
  static const ClassType* Of(const Component& component);
};

// For each reference that the layout had to fill but didn't, creates an empty component, on `hidden` or on a
// new object if that is null. Returns the names of these fields.
std::vector<std::string> FillGaps(Component& component, Object* hidden = nullptr);

// Makes a class available to layouts by its name. Write it next to the class.
#define COMPONENT(Class) \
  static const bool Class##_is_known = (::engine::details::Register<Class>(#Class), true);
// Uses a class for an element of the engine, instead of the engine's own class:
//   REPLACE_ELEMENT("button", GameButton)
#define REPLACE_ELEMENT(element, Class) \
  static const bool Class##_is_element = (::engine::details::Register<Class>(element, true), true);
// The engine's own class for an element.
#define ELEMENT(element, Class) \
  static const bool Class##_is_element = (::engine::details::Register<Class>(element, false), true);

// --- details ---

namespace details {

void Register(const ClassType& type, bool replace);

template <typename T>
void Register(std::string_view name, bool replace = false) {
  static_assert(!std::is_abstract_v<T>);
  Register({name, &ComponentType::Of<T>(), &typeid(T), &Description::Of<T>,
            [](const Component& component) { return dynamic_cast<const T*>(&component) != nullptr; }},
           replace);
}

// True if a method gets all its arguments; otherwise reports the mistake.
bool Fits(std::span<const std::type_info* const> params, size_t values,
          std::span<const std::type_info* const> arguments, TextContext& context);

template <typename Result, typename... Params>
class MethodCall final : public NamedCall {
 public:
  using Method = Result (Component::*)(Params...);
  using Values = std::tuple<std::decay_t<Params>...>;

  static std::shared_ptr<NamedCall> Tie(Component& target, AnyMethod method,
                                        std::span<const std::string_view> values,
                                        std::span<const std::type_info* const> arguments,
                                        TextContext& context) {
    const std::type_info* const needed[] = {&typeid(Params)..., nullptr};
    if (!Fits({needed, sizeof...(Params)}, values.size(), arguments, context)) return nullptr;
    auto call = std::make_shared<MethodCall>();
    call->target_ = target;
    call->method_ = reinterpret_cast<Method>(method);
    call->given_ = values.size();
    size_t i = 0;
    const bool right = std::apply(
        [&](auto&... value) {
          return (true && ... && (i >= values.size() || ReadValue(values[i++], value, context)));
        },
        call->values_);
    return right ? call : nullptr;
  }

  void Run(std::span<const Argument> arguments) const override {
    Component* target = target_.get();
    if (!target) return;
    Values values = values_;
    size_t i = 0;
    std::apply(
        [&](auto&... value) {
          ((i++ >= given_ ? Take(arguments[i - 1 - given_], value) : void()), ...);
          (target->*method_)(value...);
        },
        values);
  }

  std::shared_ptr<NamedCall> CopyFor(const Copies& copies) const override {
    auto copy = std::make_shared<MethodCall>(*this);
    copy->target_ = copies(target_);
    [&]<size_t... i>(std::index_sequence<i...>) {
      (CopyValue(std::get<i>(values_), std::get<i>(copy->values_), copies), ...);
    }(std::index_sequence_for<Params...>());
    return copy;
  }

 private:
  template <typename V>
  static void Take(const Argument& argument, V& value) {
    value = *static_cast<const V*>(argument.value);
  }

  Ref<Component> target_;
  Method method_ = nullptr;
  size_t given_ = 0;
  Values values_;
};

}  // namespace details

template <typename T, typename Result, typename... Params>
void Description::Handler(std::string_view name, Result (T::*method)(Params...)) {
  using Call = details::MethodCall<Result, Params...>;
  std::erase_if(handlers_, [name](const HandlerType& handler) { return handler.name == name; });
  const auto of_component = static_cast<typename Call::Method>(method);
  handlers_.push_back({name, reinterpret_cast<details::AnyMethod>(of_component), Call::Tie});
}

}  // namespace engine
