#pragma once
// The scene: a tree of named, placed objects with components.

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/object/component.h"
#include "engine/object/geometry.h"

namespace engine {

struct ComponentType;

// A node of the scene. Its parent owns it, and the running scene owns the roots; everybody else holds a Ref.
// Main thread only.
class Object final : public Tracked {
 public:
  // Creates an active object at its parent's origin; without a parent, a root of the running scene.
  static Object& Make(std::string name, Object* parent = nullptr);

  const std::string& name() const { return name_; }
  void SetName(std::string name) { name_ = std::move(name); }

  // --- the tree ---
  Object* parent() const { return parent_; }
  // In drawing order. Do not add or remove children while iterating.
  const std::vector<std::unique_ptr<Object>>& children() const { return children_; }
  // Moves it to another parent, as the last child; null makes it a root. Its position, rotation and scale
  // keep their values, so it moves on the screen.
  void SetParent(Object* parent);
  // Its index among its parent's children.
  size_t Index() const;
  void SetIndex(size_t index);
  // The first object of this name, depth first, starting with itself. Includes inactive objects.
  Object* Find(std::string_view name);

  // --- placement, relative to the parent ---
  Vec3 position() const { return position_; }
  Vec3 turn() const { return turn_; }
  Vec3 scale() const { return scale_; }
  void SetPosition(Vec3 position);
  void SetTurn(Vec3 degrees);
  void SetScale(Vec3 scale);
  // The transformation to the world: design units of the screen, or of the map for objects seen by a map
  // camera.
  const Matrix& ToWorld() const;
  Vec3 WorldPosition() const { return ToWorld().shift; }
  void SetWorldPosition(Vec3 position);
  // With false, its transformation doesn't apply to its children: they are placed relative to its parent.
  // Used by cameras.
  void SetCarriesChildren(bool yes);

  // Opacity from 0 to 1; multiplied with that of its children.
  float alpha() const { return alpha_; }
  void SetAlpha(float alpha);
  float TotalAlpha() const;

  // --- activity ---
  // If switched off, it and everything below it aren't drawn, updated or touched, and their routines end.
  void SetActive(bool active);
  bool IsActiveItself() const { return active_; }
  bool IsActive() const { return active_in_tree_; }

  // --- components ---
  template <typename T>
  T& Add();
  Component& Add(const ComponentType& type);
  // The first component of type T, or null.
  template <typename T>
  T* Get() const;
  template <typename T>
  T& GetOrAdd();
  // The same for this object or the nearest one above it, or for this object and those below it (depth first,
  // including inactive ones).
  template <typename T>
  T* GetAbove() const;
  template <typename T>
  T* GetBelow() const;
  template <typename T>
  std::vector<T*> GetAllBelow() const;
  const std::vector<std::unique_ptr<Component>>& components() const { return components_; }
  // Removes a component at the end of the frame; references to it read as null immediately.
  void Remove(Component& component);

  // --- the end ---
  // Destroys it and everything below it after this frame has been drawn. Until then it still works, and
  // references stay valid.
  void Destroy();
  // Destroys it immediately: OnDisable and OnDestroy run, and references read as null. Its memory is freed at
  // the end of the frame, so an object may call this on itself.
  void DestroyNow();
  // Keeps a root object across scene changes.
  void KeepAcrossScenes();

  // Don't use: only World creates objects.
  explicit Object(std::string name) : name_(std::move(name)) {}
  ~Object() override = default;

 private:
  friend class World;

  std::unique_ptr<Object> Release();
  const Matrix& ChildrenToWorld() const;
  void UpdateActivity();
  void MarkMoved();
  void Update() const;
  void End();

  std::string name_;
  Object* parent_ = nullptr;
  std::vector<std::unique_ptr<Object>> children_;
  std::vector<std::unique_ptr<Component>> components_;
  Vec3 position_, turn_, scale_{1, 1, 1};
  float alpha_ = 1;
  bool active_ = true;
  bool active_in_tree_ = false;
  bool ended_ = false;
  bool kept_ = false;
  bool carries_children_ = true;
  mutable bool moved_ = true;  // if set, it is also set for everything below it
  mutable float total_alpha_ = 1;
  mutable Matrix to_world_;
};

// --- details ---

// What the engine knows about a component class without an instance.
struct ComponentType {
  enum Hook : uint8_t { Frame = 1, AfterFrame = 2 };

  template <typename T>
  static const ComponentType& Of() {
    static const ComponentType type{[]() -> std::unique_ptr<Component> { return std::make_unique<T>(); },
                                    Hooks<T>()};
    return type;
  }

  std::unique_ptr<Component> (*make)();
  uint8_t hooks;

 private:
  template <typename T>
  static constexpr uint8_t Hooks() {
    uint8_t hooks = 0;
    if (!std::is_same_v<decltype(&T::OnFrame), void (Component::*)(float)>) hooks |= Frame;
    if (!std::is_same_v<decltype(&T::OnAfterFrame), void (Component::*)(float)>) hooks |= AfterFrame;
    return hooks;
  }
};

template <typename T>
T& Object::Add() {
  return static_cast<T&>(Add(ComponentType::Of<T>()));
}

template <typename T>
T* Object::Get() const {
  for (const auto& component : components_) {
    if (auto* found = dynamic_cast<T*>(component.get())) return found;
  }
  return nullptr;
}

template <typename T>
T& Object::GetOrAdd() {
  T* found = Get<T>();
  return found ? *found : Add<T>();
}

template <typename T>
T* Object::GetAbove() const {
  for (const Object* object = this; object; object = object->parent_) {
    if (T* found = object->Get<T>()) return found;
  }
  return nullptr;
}

template <typename T>
T* Object::GetBelow() const {
  if (T* found = Get<T>()) return found;
  for (const auto& child : children_) {
    if (T* found = child->template GetBelow<T>()) return found;
  }
  return nullptr;
}

template <typename T>
std::vector<T*> Object::GetAllBelow() const {
  std::vector<T*> found;
  const auto walk = [&](const auto& self, const Object& object) -> void {
    for (const auto& component : object.components_) {
      if (auto* match = dynamic_cast<T*>(component.get())) found.push_back(match);
    }
    for (const auto& child : object.children_) self(self, *child);
  };
  walk(walk, *this);
  return found;
}

template <typename T>
T* Component::Get() const {
  return object_->Get<T>();
}

template <typename T>
T& Component::GetOrAdd() const {
  return object_->GetOrAdd<T>();
}

}  // namespace engine
