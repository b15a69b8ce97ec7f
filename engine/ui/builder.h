#pragma once
// Objects from the elements of a layout.

#include <functional>
#include <set>

#include "engine/layout/layout.h"
#include "engine/object/description.h"

namespace engine {

// Makes the objects of one layout. Mistakes don't stop it: it names each with its place and leaves out what
// is wrong.
class Builder {
 public:
  struct Rules {
    // Classes, and fields and methods as "Class.Name", that layouts name and the program doesn't have yet.
    std::set<std::string, std::less<>> later;
    std::function<bool(std::string_view path)> has_layout;
    std::function<void(LayoutMistake)> say;
    // For pictures of a layout as it stands in the file: nothing of the game runs and nothing moves. Objects
    // with a `sample` go to this.
    std::function<void(const LayoutNode& node, Object& object)> show_sample;
  };

  explicit Builder(const Rules& rules) : rules_(rules) {}
  Builder(const Builder&) = delete;

  // All root objects, with their fields filled, but asleep.
  const std::vector<Object*>& Build(const Layout& layout, Object* parent);
  // Switches them on and tells their components.
  void Awake();

 private:
  // A component, or a record in one, whose element is still to be read.
  struct Unread {
    const LayoutNode* node;
    Ref<Component> component;
  };
  class Context;

  // What `depth` adds up to around it.
  void Make(const LayoutNode& node, Object& object, int depth);
  void MakeChild(const LayoutNode& node, Object& parent, int depth);
  void Place(const LayoutNode& node, Context& context);
  // `made`: those that elements of the same object have made.
  void AddComponent(const LayoutNode& node, Object& object, std::vector<Component*>& made);
  // Null after a mistake was named, or if the class comes later.
  const ClassType* FindClass(const LayoutNode& node, std::string_view name, const Object& object);
  void Fill(const Description& description, void* owner, const LayoutNode& node, Context& context);
  bool IsShown(const LayoutNode& node);
  bool IsStill() const { return rules_.show_sample != nullptr; }
  bool ComesLater(std::string_view name) const { return rules_.later.contains(name); }
  void Say(const LayoutNode& node, std::string text) const { rules_.say(MistakeAt(node, std::move(text))); }

  const Rules& rules_;
  std::vector<Object*> roots_;
  std::vector<bool> are_shown_;
  std::vector<Unread> unread_;
  std::set<const Object*> lacking_;   // carry a component that comes later
  std::vector<Ref<Object>> to_hide_;  // buttons that nothing would answer
};

}  // namespace engine
