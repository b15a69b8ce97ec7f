#pragma once
// List fields of records.

#include <initializer_list>
#include <memory>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

namespace wire {

// A list that may be absent, which is different from empty: an absent list in a reply changes nothing, an
// empty one means that the player has none. Its records are shared, so records taken from a reply are not
// copied. Iterating over an absent list is allowed and finds nothing.
template <typename T>
class List {
 public:
  using Element =
      std::conditional_t<std::is_class_v<T> && !std::is_same_v<T, std::string>, std::shared_ptr<T>, T>;

  List() = default;  // absent
  List(std::vector<Element> elements) : elements_(std::move(elements)), there_(true) {}
  List(std::initializer_list<Element> elements) : elements_(elements), there_(true) {}

  // True if the list is present, even if it is empty.
  explicit operator bool() const { return there_; }

  bool empty() const { return elements_.empty(); }
  size_t size() const { return elements_.size(); }
  auto begin() const { return elements_.begin(); }
  auto end() const { return elements_.end(); }
  // Throws if the list is shorter.
  const Element& operator[](size_t i) const { return elements_.at(i); }
  const std::vector<Element>& Elements() const { return elements_; }
  bool operator==(const List&) const = default;

  // Makes the list present.
  void push_back(Element element) {
    there_ = true;
    elements_.push_back(std::move(element));
  }
  // Makes the list present and empty.
  void clear() {
    there_ = true;
    elements_.clear();
  }

 private:
  std::vector<Element> elements_;
  bool there_ = false;
};

}  // namespace wire
