/*
 * Keeps the scene's tree, placement and activity consistent. Ownership moves as unique_ptr between
 * a parent or the world's roots and the world's lists of ended things, so code that is still
 * running on an ended object keeps its memory. Placement is lazy: setters only mark a subtree as
 * moved, and matrix and opacity are computed when someone asks. Activity is eager: a change runs
 * down the tree at once and calls the hooks on the way.
 */
#include "engine/object/object.h"

#include <algorithm>

#include "engine/object/world.h"

namespace engine {

Object& Object::Make(std::string name, Object* parent) {
  auto made = std::make_unique<Object>(std::move(name));
  Object& object = *made;
  object.parent_ = parent;
  (parent ? parent->children_ : TheWorld().roots_).push_back(std::move(made));
  // active_in_tree_ starts as false, so this call is what switches the new object on if its parent
  // is active.
  object.UpdateActivity();
  return object;
}

// --- the tree ---

std::unique_ptr<Object> Object::Release() {
  // The list must be chosen before parent_ is cleared. The caller gets the ownership: dropping the
  // result would delete the whole subtree.
  auto& siblings = parent_ ? parent_->children_ : TheWorld().roots_;
  const auto place = siblings.begin() + static_cast<ptrdiff_t>(Index());
  std::unique_ptr<Object> self = std::move(*place);
  siblings.erase(place);
  parent_ = nullptr;
  return self;
}

void Object::SetParent(Object* parent) {
  // Refuses a parent that is this object or lies below it, because the subtree would then own
  // itself and be cut off from the roots.
  for (const Object* above = parent; above; above = above->parent_) {
    if (above == this) return;
  }
  std::unique_ptr<Object> self = Release();
  parent_ = parent;
  (parent ? parent->children_ : TheWorld().roots_).push_back(std::move(self));
  moved_ = false;
  MarkMoved();
  UpdateActivity();
}

size_t Object::Index() const {
  const auto& siblings = parent_ ? parent_->children_ : TheWorld().roots_;
  return static_cast<size_t>(std::ranges::find(siblings, this, &std::unique_ptr<Object>::get) -
                             siblings.begin());
}

void Object::SetIndex(size_t index) {
  auto& siblings = parent_ ? parent_->children_ : TheWorld().roots_;
  const auto begin = siblings.begin();
  const auto from = begin + static_cast<ptrdiff_t>(Index());
  // An index past the end means the last place.
  const auto to = begin + static_cast<ptrdiff_t>(std::min(index, siblings.size() - 1));
  // The others keep their order: in a b c d, moving b to index 3 gives a c d b, and moving d to
  // index 1 gives a d b c.
  if (from < to) std::rotate(from, from + 1, to + 1);
  if (to < from) std::rotate(to, from, from + 1);
}

Object* Object::Find(std::string_view name) {
  if (name_ == name) return this;
  for (const auto& child : children_) {
    if (Object* found = child->Find(name)) return found;
  }
  return nullptr;
}

// --- placement ---

void Object::SetPosition(Vec3 position) {
  if (position == position_) return;
  position_ = position;
  MarkMoved();
}

void Object::SetTurn(Vec3 degrees) {
  if (degrees == turn_) return;
  turn_ = degrees;
  MarkMoved();
}

void Object::SetScale(Vec3 scale) {
  if (scale == scale_) return;
  scale_ = scale;
  MarkMoved();
}

void Object::SetAlpha(float alpha) {
  if (alpha == alpha_) return;
  alpha_ = alpha;
  MarkMoved();
}

void Object::MarkMoved() {
  // Whatever is below a marked object is marked too, so the walk can stop here and repeated
  // changes in a frame stay cheap.
  if (moved_) return;
  moved_ = true;
  for (const auto& child : children_) child->MarkMoved();
}

void Object::Update() const {
  if (!moved_) return;
  moved_ = false;
  to_world_ = Matrix::Place(position_, turn_, scale_);
  total_alpha_ = alpha_;
  if (!parent_) return;
  to_world_ = parent_->ChildrenToWorld() * to_world_;
  // Asking for the parent's opacity also updates the parent, even one that doesn't carry its
  // children. So no object is up to date below a marked one, which MarkMoved relies on.
  total_alpha_ *= parent_->TotalAlpha();
}

const Matrix& Object::ToWorld() const {
  Update();
  return to_world_;
}

// Skips objects that don't carry their children, up to the nearest one that does. If there is
// none, the children are placed directly in the world.
const Matrix& Object::ChildrenToWorld() const {
  static constexpr Matrix kNone;
  const Object* object = this;
  while (object && !object->carries_children_) object = object->parent_;
  return object ? object->ToWorld() : kNone;
}

void Object::SetCarriesChildren(bool yes) {
  carries_children_ = yes;
  // Only the base of the children changes; the object's own matrix stays valid and isn't marked.
  for (const auto& child : children_) child->MarkMoved();
}

float Object::TotalAlpha() const {
  Update();
  return total_alpha_;
}

void Object::SetWorldPosition(Vec3 position) {
  Vec2 local = position.xy();
  // Without a parent, world and local coordinates are the same. If FromScreen fails, the object
  // stays where it is; z is not converted.
  if (parent_ && !parent_->ChildrenToWorld().FromScreen(position.xy(), local)) return;
  SetPosition({local, position_.z});
}

// --- activity ---

void Object::SetActive(bool active) {
  if (active == active_) return;
  active_ = active;
  UpdateActivity();
}

void Object::UpdateActivity() {
  const bool now = active_ && !ended_ && (!parent_ || parent_->active_in_tree_);
  // Children depend only on their own flags and this one, so without a change here there is none
  // below.
  if (now == active_in_tree_) return;
  active_in_tree_ = now;
  // By index, because a hook may add components and children.
  for (size_t i = 0; i < components_.size(); ++i) {
    // Refers to the component itself, not to its slot, and so stays valid when a hook makes the
    // vector grow.
    Component& component = *components_[i];
    if (now) {
      if (!component.started_) TheWorld().waiting_.push_back(component);
      component.OnEnable();
    } else {
      component.OnDisable();
      component.StopRoutines();
    }
    // The hook switched the object again. That nested call has already dealt with the components
    // and children, so going on would apply an outdated state.
    if (active_in_tree_ != now) return;
  }
  for (size_t i = 0; i < children_.size(); ++i) children_[i]->UpdateActivity();
}

// --- components ---

Component& Object::Add(const ComponentType& type) {
  components_.push_back(type.make());
  Component& component = *components_.back();
  // The constructor has already run without these, so OnCreate is the first method that can reach
  // the object.
  component.object_ = this;
  component.type_ = &type;
  World& world = TheWorld();
  if (type.hooks & ComponentType::Frame) world.frames_.push_back(component);
  if (type.hooks & ComponentType::AfterFrame) world.after_frames_.push_back(component);
  if (active_in_tree_) world.waiting_.push_back(component);
  component.OnCreate();
  if (active_in_tree_) component.OnEnable();
  return component;
}

void Object::Remove(Component& component) {
  const auto place = std::ranges::find(components_, &component, &std::unique_ptr<Component>::get);
  if (place == components_.end()) return;
  // Taken out before the hooks run, so they no longer find it with Get. It stays allocated in
  // ended_components_, because a component may remove itself from its own method.
  std::unique_ptr<Component> ended = std::move(*place);
  components_.erase(place);
  if (active_in_tree_) ended->OnDisable();
  ended->StopRoutines();
  ended->Vanish();
  ended->OnDestroy();
  TheWorld().ended_components_.push_back(std::move(ended));
}

// --- the end ---

void Object::Destroy() {
  TheWorld().to_destroy_.push_back(this);
}

void Object::DestroyNow() {
  // Ending an object also ends everything below it, so a later call for any of those does nothing.
  if (ended_) return;
  // Leaves the tree first, so that hooks searching the scene don't find it. `self` keeps it alive
  // while End runs.
  std::unique_ptr<Object> self = Release();
  End();
  TheWorld().ended_objects_.push_back(std::move(self));
}

void Object::End() {
  ended_ = true;
  // Switches the whole subtree off before anything vanishes: in OnDisable, references within it
  // still work. In the second pass each object and component reads as null before its OnDestroy.
  UpdateActivity();
  const auto end = [](const auto& self, Object& object) -> void {
    object.ended_ = true;
    object.Vanish();
    for (const auto& component : object.components_) {
      component->StopRoutines();
      component->Vanish();
      component->OnDestroy();
    }
    for (const auto& child : object.children_) self(self, *child);
  };
  end(end, *this);
}

void Object::KeepAcrossScenes() {
  if (parent_) SetParent(nullptr);
  kept_ = true;
}

}  // namespace engine
