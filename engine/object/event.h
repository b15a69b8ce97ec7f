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
// As base::Event, but a listener can also be given by name, here or in a layout. Such a one does nothing once
// its target is gone, and goes along into copies.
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
  // The only listener from now on.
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
