#pragma once
// Declares the fields and methods that layouts use, where they are defined in the class:
//
//   class TakeoutOrderItem : public Component {
//    public:
//     HANDLER(OnClose) { object().Destroy(); }         // void OnClose()
//     HANDLER(OnTab, int tab);                         // void OnTab(int tab)
//
//    private:
//     FIELDS(Ref<Label>, LabelName_, LabelTime_);      // Ref<Label> LabelName_, LabelTime_
//   };
//
// This is equivalent to Describe in description.h, but only for classes that no other class derives from:
// derived classes inherit Describe, but not these marks.

namespace engine {

class Description;

namespace details {

// The position of a mark in its file. Overload resolution for MarkAt<line> finds the last mark of the class
// up to that line, because it is the nearest base class.
template <int line>
struct MarkAt : MarkAt<line - 1> {
  using Before = MarkAt<line - 1>;
};
template <>
struct MarkAt<0> {};
constexpr int kLastLine = 600;

}  // namespace details

}  // namespace engine

#define FIELDS(type, ...)                                     \
  ENGINE_MARK(template Fields<ENGINE_MEMBERS(__VA_ARGS__)>()) \
  type __VA_ARGS__

#define HANDLER(name, ...)                      \
  ENGINE_MARK(template Handlers<&Self::name>()) \
  void name(__VA_ARGS__)

// --- details ---

#define ENGINE_MARK(...)                                                                       \
  friend ::engine::Description;                                                                \
  template <typename Self, typename Described>                                                 \
  static ::engine::details::MarkAt<__LINE__> Mark(Described& described,                        \
                                                  ::engine::details::MarkAt<__LINE__> place) { \
    static_assert(__LINE__ <= ::engine::details::kLastLine);                                   \
    described.__VA_ARGS__;                                                                     \
    return place;                                                                              \
  }

// a, b, c  ->  &Self::a, &Self::b, &Self::c; up to fifteen
#define ENGINE_MEMBERS(...) ENGINE_AGAIN(ENGINE_AGAIN(ENGINE_AGAIN(ENGINE_MEMBER(__VA_ARGS__))))
#define ENGINE_MEMBER(name, ...) &Self::name __VA_OPT__(, ENGINE_NEXT ENGINE_NOTHING()(__VA_ARGS__))
#define ENGINE_NEXT() ENGINE_MEMBER
#define ENGINE_NOTHING
#define ENGINE_AGAIN(...) ENGINE_ONCE(ENGINE_ONCE(ENGINE_ONCE(ENGINE_ONCE(__VA_ARGS__))))
#define ENGINE_ONCE(...) __VA_ARGS__
