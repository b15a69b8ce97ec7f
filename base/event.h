#pragma once
// Something that happens, and who wants to hear of it.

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
// Listeners are called in the order in which they came. From inside a call anybody may come (and hears it
// from the next time on) or go (and isn't called any more). Copies of an event start without listeners.
template <typename... Args>
class Event {
 public:
  using Listener = std::function<void(Args...)>;

  Event() = default;
  Event(const Event&) {}
  Event& operator=(const Event&) { return *this; }
  Event(Event&&) = default;
  Event& operator=(Event&&) = default;

  // Hears it for as long as the event lives, or until Clear.
  void Add(Listener listener) { entries_.push_back({std::move(listener), {}}); }
  // Hears it for as long as the token is kept:  hears_ = dish->Changed.Hear(Bind(this, &Cell::Show));
  [[nodiscard]] std::shared_ptr<void> Hear(Listener listener) {
    const auto token = std::make_shared<char>();
    entries_.push_back({std::move(listener), token});
    Sweep();
    return token;
  }
  // All listeners go.
  void Clear() {
    for (Entry& entry : entries_) entry.token.emplace();
    Sweep();
  }
  // Nobody hears it.
  bool empty() const { return std::ranges::all_of(entries_, &Entry::IsGone); }

  void operator()(Args... args) {
    ++calling_;
    auto entry = entries_.begin();
    for (size_t left = entries_.size(); left > 0; --left, ++entry) {  // who comes meanwhile isn't among them
      if (!entry->IsGone()) entry->listener(args...);
    }
    --calling_;
    Sweep();
  }

 private:
  struct Entry {
    Listener listener;
    std::optional<std::weak_ptr<void>> token;  // once it has expired, the listener is gone
    bool IsGone() const { return token && token->expired(); }
  };

  void Sweep() {
    if (calling_ == 0) entries_.remove_if([](const Entry& entry) { return entry.IsGone(); });
  }

  std::list<Entry> entries_;  // a listener must not move while it runs
  int calling_ = 0;
};

}  // namespace base
