#pragma once
// Creates objects from layouts.

#include <string>
#include <string_view>
#include <vector>

#include "engine/object/value.h"

namespace engine {

// Creates the objects of a layout, such as "uikit/YesNoWindow", and returns its root, named
// "YesNoWindow(Clone)". During this call every component gets OnCreate, then its fields are filled, then it
// gets OnLayout. Each file is read only once; the path ignores case. For an unknown layout, logs an error and
// returns an empty object.
Object& Instantiate(std::string_view path, Object* parent = nullptr);

// Copies an existing object and everything below it in its current state; references inside it refer to the
// copy. Its name also gets "(Clone)". Without a parent it becomes a root.
Object& Instantiate(const Object& original, Object* parent = nullptr);

// Instantiates the template, whether it is a layout or an object.
Object& Instantiate(const Template& original, Object* parent = nullptr);

// The first T on an object of a layout or below it, or on the object called `name`. If there is none, logs an
// error and adds an empty one.
template <typename T>
T& PartOf(Object& object, std::string_view name = {});

// Creates the objects of a layout, or a copy, and returns its T in the same way; never null.
template <typename T, typename Original>
T* InstantiateAs(const Original& original, Object* parent = nullptr) {
  return &PartOf<T>(Instantiate(original, parent));
}

// Creates the root objects of a scene: "Title" is the layout scenes/Title. Keeps existing objects; see
// World::EndScene.
std::vector<Object*> LoadScene(std::string_view name);

// Returns the mistakes in a layout, as "file:line: mistake". Its objects are created and destroyed without
// being activated.
std::vector<std::string> CheckLayout(std::string_view path);

// Adds a layout from elsewhere, such as an asset bundle, under its own path. Replaces an earlier one.
void AddLayout(std::string_view path, std::string xml);

// --- details ---

namespace details {
Component& AddMissing(Object& object, std::string_view name, const ComponentType& type,
                      const std::type_info& id);
}

template <typename T>
T& PartOf(Object& object, std::string_view name) {
  const Object* bearer = name.empty() ? &object : object.Find(name);
  T* found = bearer ? bearer->GetBelow<T>() : nullptr;
  return found ? *found
               : static_cast<T&>(details::AddMissing(object, name, ComponentType::Of<T>(), typeid(T)));
}

}  // namespace engine
