#pragma once
// Events that objects send, and the methods they call.

#include <memory>
#include <span>
#include <string_view>
#include <typeinfo>
#include <utility>
#include <vector>

#include "base/event.h"
#include "engine/object/value.h"

namespace engine {

namespace details {

struct Argument {
  const std::type_info* type;
  const void* value;
};

// A method bound to its component and to values from a layout.
class NamedCall {
 public:
  virtual ~NamedCall() = default;
  virtual void Run(std::span<const Argument> arguments) const = 0;
  virtual std::shared_ptr<NamedCall> CopyFor(const Copies& copies) const = 0;
};
using NamedCalls = std::vector<std::shared_ptr<NamedCall>>;

// The method of this name for an event with these arguments; null after logging a mistake.
std::shared_ptr<NamedCall> FindCall(Component& target, std::string_view method,
                                    std::span<const std::type_info* const> arguments);
// Parses "OnClose" or "#Other.OnTab(2)", several separated by blanks.
NamedCalls ReadCalls(std::string_view text, std::span<const std::type_info* const> arguments,
                     TextContext& context);

}  // namespace details

//   button.click.Add(Bind(this, &Shop::OnBuy));
//   button.click.Set(*this, "OnTap");                  // replaces all others; the method must be described
// Like base::Event, but a listener can also be given by name, in code or in a layout. Such a listener does
// nothing once its target is destroyed, and is copied with the object.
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

  void Add(Component& target, std::string_view method) { Add(details::FindCall(target, method, kArguments)); }
  // Replaces all listeners.
  void Set(Listener listener) {
    Clear();
    Add(std::move(listener));
  }
  void Set(Component& target, std::string_view method) {
    Clear();
    Add(target, method);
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
    named_.clear();
    for (const Named& named : original.named_) Add(named.call->CopyFor(copies));
  }

 private:
  struct Named {
    std::shared_ptr<details::NamedCall> call;
    std::shared_ptr<void> hears;
  };
  static constexpr const std::type_info* kTypes[] = {&typeid(Args)..., nullptr};
  static constexpr std::span<const std::type_info* const> kArguments{kTypes, sizeof...(Args)};

  void Add(std::shared_ptr<details::NamedCall> call) {
    if (!call) return;
    auto hears = this->Hear([call](Args... args) {
      const details::Argument arguments[] = {{&typeid(Args), &args}..., {}};
      call->Run({arguments, sizeof...(Args)});
    });
    named_.push_back({std::move(call), std::move(hears)});
  }

  std::vector<Named> named_;
};

template <typename... Args>
bool ReadValue(std::string_view text, Event<Args...>& event, TextContext& context) {
  return event.Read(text, context);
}

}  // namespace engine
