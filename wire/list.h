#pragma once
// A record's list field.

#include <initializer_list>
#include <memory>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

namespace wire {

// A list that may be absent, which is not the same as empty: an absent list in a reply changes nothing, an
// empty one says that the player has none. Records in it are shared, so that who takes one from a reply
// keeps that very record. Walking over an absent list finds nothing.
template <typename T>
class List {
 public:
  using Element =
      std::conditional_t<std::is_class_v<T> && !std::is_same_v<T, std::string>, std::shared_ptr<T>, T>;

  List() = default;  // absent
  List(std::vector<Element> elements) : elements_(std::move(elements)), there_(true) {}
  List(std::initializer_list<Element> elements) : elements_(elements), there_(true) {}

  // True when the list is there, be it empty.
  explicit operator bool() const { return there_; }

  bool empty() const { return elements_.empty(); }
  size_t size() const { return elements_.size(); }
  auto begin() const { return elements_.begin(); }
  auto end() const { return elements_.end(); }
  const Element& operator[](size_t i) const { return elements_[i]; }
  const std::vector<Element>& Elements() const { return elements_; }
  bool operator==(const List&) const = default;

  // From then on the list is there.
  void push_back(Element element) {
    there_ = true;
    elements_.push_back(std::move(element));
  }
  // Makes it there and empty.
  void clear() {
    there_ = true;
    elements_.clear();
  }

 private:
  std::vector<Element> elements_;
  bool there_ = false;
};

}  // namespace wire
