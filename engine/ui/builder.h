#pragma once
// Creates objects from the elements of a layout.

#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/layout/layout.h"
#include "engine/object/description.h"

namespace engine {

// Creates the objects of one layout. Reports mistakes with their position and leaves out what is wrong.
class Builder {
 public:
  struct Rules {
    std::function<bool(std::string_view path)> has_layout;
    std::function<void(LayoutMistake)> say;
    // For static pictures of a layout: no code of the game runs and nothing moves. Called for objects with a
    // `sample`.
    std::function<void(const LayoutNode& node, Object& object)> show_sample;
  };

  explicit Builder(const Rules& rules) : rules_(rules) {}
  Builder(const Builder&) = delete;

  // Returns all root objects, with their fields filled, but still inactive.
  const std::vector<Object*>& Build(const Layout& layout, Object* parent);
  // Activates them and calls OnLayout.
  void Awake();

 private:
  // A component, or a record in one, whose element hasn't been read yet.
  struct Unread {
    const LayoutNode* node;
    Ref<Component> component;
  };
  class Context;

  // `depth` is the sum of the depths around it.
  void Make(const LayoutNode& node, Object& object, int depth);
  void MakeChild(const LayoutNode& node, Object& parent, int depth);
  void Place(const LayoutNode& node, Context& context);
  // `made`: components created by elements of the same object.
  void AddComponent(const LayoutNode& node, Object& object, std::vector<Component*>& made);
  // Returns null after reporting a mistake.
  const ClassType* FindClass(const LayoutNode& node, std::string_view name);
  void Fill(const Description& description, void* owner, const LayoutNode& node, Context& context);
  bool IsShown(const LayoutNode& node);
  bool IsStill() const { return rules_.show_sample != nullptr; }
  void Say(const LayoutNode& node, std::string text) const { rules_.say(MistakeAt(node, std::move(text))); }

  const Rules& rules_;
  std::vector<Object*> roots_;
  std::vector<bool> are_shown_;
  std::vector<Unread> unread_;
};

}  // namespace engine
