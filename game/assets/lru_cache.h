#pragma once
// A cache that drops the least recently used value.

#include <cstddef>
#include <list>
#include <unordered_map>
#include <utility>

#include "game/names.h"

namespace game {

// Holds up to `capacity` values, at least one. Clean-up of dropped values belongs in their destructor.
template <typename Key, typename Value>
class LruCache {
 public:
  explicit LruCache(size_t capacity) : capacity_(capacity) {}

  size_t Count() const { return items_.size(); }
  bool Exist(const Key& key) const { return places_.contains(key); }
  // Null for an unknown key. Counts as a use.
  Value* Find(const Key& key) {
    const auto place = places_.find(key);
    if (place == places_.end()) return nullptr;
    items_.splice(items_.end(), items_, place->second);
    return &place->second->second;
  }
  // Replaces an older value of this key. Otherwise, if the cache is full, drops the least recently used one.
  void Add(Key key, Value value) {
    Remove(key);
    if (items_.size() >= capacity_ && !items_.empty()) Remove(items_.front().first);
    items_.emplace_back(key, std::move(value));
    places_.emplace(std::move(key), std::prev(items_.end()));
  }
  void Remove(const Key& key) {
    const auto place = places_.find(key);
    if (place == places_.end()) return;
    const auto item = place->second;
    places_.erase(place);
    items_.erase(item);
  }
  void Clear() {
    places_.clear();
    items_.clear();
  }

 private:
  using Items = std::list<std::pair<Key, Value>>;

  size_t capacity_;
  Items items_;  // least recently used first
  std::unordered_map<Key, typename Items::iterator> places_;
};

}  // namespace game
