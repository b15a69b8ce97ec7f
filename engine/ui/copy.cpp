/*
 * Copies a tree of objects in two passes. The first makes the new objects and components and notes
 * which original each one stands for; the second fills in the fields with the help of these pairs,
 * so that a reference to something later in the tree is found too. The copy stays inactive until
 * its fields are filled, and only then gets its OnLayout calls.
 */
#include "engine/ui/copy.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/object/description.h"

namespace engine {
namespace {

class Copier {
 public:
  Object& Copy(const Object& original, Object* parent) {
    Object& copy = Object::Make(original.name(), parent);
    copy.SetActive(false);
    MakeSame(original, copy);
    for (const auto& [from, to] : components_) {
      if (const ClassType* type = ClassType::Of(*from)) type->description().Copy(from, to, copies_);
      to->SetEnabled(from->enabled());
    }
    copy.SetActive(original.IsActiveItself());
    for (const auto& [from, to] : components_) to->OnLayout();
    return copy;
  }

 private:
  void MakeSame(const Object& from, Object& to) {
    copies_.Add(from, to);
    to.SetPosition(from.position());
    to.SetTurn(from.turn());
    to.SetScale(from.scale());
    to.SetAlpha(from.alpha());
    for (const auto& component : from.components()) AddSame(*component, to);
    for (const auto& child : from.children()) {
      Object& copy = Object::Make(child->name(), &to);
      copy.SetActive(child->IsActiveItself());
      MakeSame(*child, copy);
    }
  }

  // Adding one component can bring others along, as a DragItem brings a TouchArea. One of the same
  // type that has no original yet is used; if all are taken, as for a second component of that
  // type, another is added.
  void AddSame(const Component& from, Object& object) {
    // Another component may already have added it.
    for (const auto& component : object.components()) {
      const bool is_taken =
          std::ranges::find(components_, component.get(), &Pair::second) != components_.end();
      if (&component->type() == &from.type() && !is_taken) return Take(from, *component);
    }
    Take(from, object.Add(from.type()));
  }

  void Take(const Component& from, Component& to) {
    copies_.Add(from, to);
    components_.emplace_back(&from, &to);
  }

  using Pair = std::pair<const Component*, Component*>;
  Copies copies_;
  std::vector<Pair> components_;
};

}  // namespace

Object& CopyObject(const Object& original, Object* parent) {
  return Copier().Copy(original, parent);
}

}  // namespace engine
