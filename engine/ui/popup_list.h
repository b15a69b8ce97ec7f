#pragma once
// Drop-down lists.

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/draw/label.h"
#include "engine/object/event.h"

namespace engine {

// Shows one of several entries, and all of them after a touch: <popuplist>. The opened list is an object
// "Drop-down List" with its own panel; it closes after a choice or a touch outside.
class PopupList : public Component {
 public:
  static void Describe(Description& d);

  // Sent after every change of the value, by the player or by SetValue.
  Event<> change;

  const std::vector<std::string>& items() const { return items_; }
  void SetItems(std::vector<std::string> items) { items_ = std::move(items); }
  const std::string& value() const { return value_; }
  void SetValue(std::string_view value);
  // Index of the value among the items; -1 if it isn't one of them.
  int Index() const;

  bool IsOpen() const { return static_cast<bool>(list_); }
  void Open();
  void Close();

  void OnCreate() override;
  void OnLayout() override { ShowValue(); }
  void OnDisable() override { Close(); }
  void OnDestroy() override { Close(); }

 private:
  void ShowValue();
  void Choose(size_t index);

  std::vector<std::string> items_;
  std::string value_;
  Ref<Label> label_;
  Ref<Object> list_;
};

}  // namespace engine
