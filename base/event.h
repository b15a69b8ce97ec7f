#pragma once
// An event and its listeners.

#include <algorithm>
#include <functional>
#include <list>
#include <memory>
#include <optional>
#include <utility>

namespace base {

//   base::Event<int> changed;
//   changed.Add(Bind(this, &Header::ShowCount));
//   changed(3);
// Listeners are called in the order in which they were added. Listeners may be added and removed during a
// call: a new one is called from the next time on, a removed one isn't called any more. Copies of an event
// start without listeners.
template <typename... Args>
class Event {
 public:
  using Listener = std::function<void(Args...)>;

  Event() = default;
  Event(const Event&) {}
  Event& operator=(const Event&) { return *this; }
  Event(Event&&) = default;
  Event& operator=(Event&&) = default;

  // Adds a listener for the lifetime of the event, or until Clear.
  void Add(Listener listener) { entries_.push_back({std::move(listener), {}}); }
  // Adds a listener for as long as the token is kept: hears_ = dish->Changed.Hear(Bind(this, &Cell::Show));
  [[nodiscard]] std::shared_ptr<void> Hear(Listener listener) {
    const auto token = std::make_shared<char>();
    entries_.push_back({std::move(listener), token});
    Sweep();
    return token;
  }
  // Removes all listeners.
  void Clear() {
    for (Entry& entry : entries_) entry.token.emplace();
    Sweep();
  }
  // True if there are no listeners.
  bool empty() const { return std::ranges::all_of(entries_, &Entry::IsGone); }

  void operator()(Args... args) {
    ++calling_;
    auto entry = entries_.begin();
    for (size_t left = entries_.size(); left > 0; --left, ++entry) {  // without those added during the call
      if (!entry->IsGone()) entry->listener(args...);
    }
    --calling_;
    Sweep();
  }

 private:
  struct Entry {
    Listener listener;
    std::optional<std::weak_ptr<void>> token;  // once it has expired, the listener is removed
    bool IsGone() const { return token && token->expired(); }
  };

  void Sweep() {
    if (calling_ == 0) entries_.remove_if([](const Entry& entry) { return entry.IsGone(); });
  }

  std::list<Entry> entries_;  // a list, because a listener must not move while it runs
  int calling_ = 0;
};

}  // namespace base
