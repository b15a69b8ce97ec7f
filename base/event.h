#pragma once
// Something that happens, and who wants to hear of it.

#include <functional>
#include <list>
#include <memory>
#include <optional>
#include <utility>

namespace base {

//   base::Event<int> changed;
//   int id = changed.Add(Bind(this, &Header::ShowCount));
//   changed(3);
// Listeners are called in the order in which they came. From inside a call anybody may be added (and is heard
// from the next time on) or removed (and isn't called any more). Copies of an event start without listeners.
template <typename... Args>
class Event {
 public:
  using Listener = std::function<void(Args...)>;

  Event() = default;
  Event(const Event&) {}
  Event& operator=(const Event&) { return *this; }
  Event(Event&&) = default;
  Event& operator=(Event&&) = default;

  // Returns the number by which Remove knows it.
  int Add(Listener listener) {
    entries_.push_back({++last_id_, std::move(listener), {}});
    return last_id_;
  }
  // Hears it for as long as the token is kept:  hears_ = dish->Changed.Hear(Bind(this, &Cell::Show));
  [[nodiscard]] std::shared_ptr<void> Hear(Listener listener) {
    const auto token = std::make_shared<char>();
    Add(std::move(listener));
    entries_.back().token = token;
    Sweep();
    return token;
  }
  void Remove(int id) {
    for (Entry& entry : entries_) {
      if (entry.id == id) entry.id = kGone;
    }
    Sweep();
  }
  void Clear() {
    for (Entry& entry : entries_) entry.id = kGone;
    Sweep();
  }
  bool empty() const { return entries_.empty(); }

  void operator()(Args... args) {
    ++calling_;
    const int newest = last_id_;
    for (Entry& entry : entries_) {
      if (!entry.IsGone() && entry.id <= newest) entry.listener(args...);
    }
    --calling_;
    Sweep();
  }

 private:
  static constexpr int kGone = 0;
  struct Entry {
    int id;
    Listener listener;
    std::optional<std::weak_ptr<void>> token;
    bool IsGone() const { return id == kGone || (token && token->expired()); }
  };

  void Sweep() {
    if (calling_ == 0) entries_.remove_if([](const Entry& entry) { return entry.IsGone(); });
  }

  std::list<Entry> entries_;  // a listener must not move while it runs
  int last_id_ = 0;
  int calling_ = 0;
};

}  // namespace base
