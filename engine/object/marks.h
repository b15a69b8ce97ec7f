#pragma once
// What layouts fill and call, marked where it is declared:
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
// That says as much as Describe would in description.h, and is for classes on which no other is built: those
// that build on one see its Describe, but not its marks.

namespace engine {

class Description;

namespace details {

// Where a mark stands in its file. Of all marks of a class, a call with MarkAt<line> reaches the last one up
// to that line: it is the nearest base.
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
