#pragma once
// What can be clicked, changed or ended on the screen, and what happens then.

#include <memory>
#include <span>
#include <tuple>
#include <typeinfo>

#include "base/event.h"
#include "engine/object/value.h"

namespace engine {

namespace details {

struct Argument {
  const std::type_info* type;
  const void* value;
};

// A method tied to its component and to values from a layout.
class NamedCall {
 public:
  virtual ~NamedCall() = default;
  virtual void Run(std::span<const Argument> arguments) const = 0;
  virtual std::shared_ptr<NamedCall> CopyFor(const Copies& copies) const = 0;
};
using NamedCalls = std::vector<std::shared_ptr<NamedCall>>;

// The method of that name for an event with such arguments; null after a line in the log.
std::shared_ptr<NamedCall> FindCall(Component& target, std::string_view method,
                                    std::span<const std::type_info* const> arguments);
// "OnClose", "#Other.OnTab(2)", several between blanks.
NamedCalls ReadCalls(std::string_view text, std::span<const std::type_info* const> arguments,
                     TextContext& context);

}  // namespace details

//   button.click.Add(Bind(this, &Shop::OnBuy));
//   button.click.Set(*this, "OnTap");                  // instead of all others; a method that Describe names
// Listeners are called in the order in which they came; they do nothing once their target is gone. From
// inside a call anybody may be added (and is heard from the next time on) or removed. A copy keeps the
// listeners that were given by name, here or in a layout, and lacks the others.
template <typename... Args>
class Event : public base::Event<Args...> {
 public:
  Event() = default;
  Event(Event&&) = default;
  Event& operator=(Event&&) = default;
  Event(const Event& original) : base::Event<Args...>() { CopyFrom(original, {}); }
  Event& operator=(const Event& original) {
    if (this != &original) Clear(), CopyFrom(original, {});
    return *this;
  }

  using base::Event<Args...>::Add;
  using typename base::Event<Args...>::Listener;

  // Returns the number by which Remove knows it.
  int Add(Component& target, std::string_view method) {
    return Add(details::FindCall(target, method, kArguments));
  }
  // The only listener from now on.
  int Set(Listener listener) {
    Clear();
    return Add(std::move(listener));
  }
  int Set(Component& target, std::string_view method) {
    Clear();
    return Add(target, method);
  }
  void Remove(int id) {
    base::Event<Args...>::Remove(id);
    std::erase_if(named_, [id](const Named& named) { return named.id == id; });
  }
  void Clear() {
    base::Event<Args...>::Clear();
    named_.clear();
  }

  // --- for layouts ---
  bool Read(std::string_view text, TextContext& context) {
    const details::NamedCalls calls = details::ReadCalls(text, kArguments, context);
    for (const auto& call : calls) Add(call);
    return !calls.empty();
  }
  void CopyFrom(const Event& original, const Copies& copies) {
    for (const Named& named : std::exchange(named_, {})) base::Event<Args...>::Remove(named.id);
    for (const Named& named : original.named_) Add(named.call->CopyFor(copies));
  }

 private:
  struct Named {
    int id;
    std::shared_ptr<details::NamedCall> call;
  };
  static constexpr const std::type_info* kTypes[] = {&typeid(Args)..., nullptr};
  static constexpr std::span<const std::type_info* const> kArguments{kTypes, sizeof...(Args)};

  int Add(std::shared_ptr<details::NamedCall> call) {
    if (!call) return 0;
    const int id = Add([call](Args... args) {
      const details::Argument arguments[] = {{&typeid(Args), &args}..., {}};
      call->Run({arguments, sizeof...(Args)});
    });
    named_.push_back({id, std::move(call)});
    return id;
  }

  std::vector<Named> named_;
};

template <typename... Args>
bool ReadValue(std::string_view text, Event<Args...>& event, TextContext& context) {
  return event.Read(text, context);
}

}  // namespace engine
