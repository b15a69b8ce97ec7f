#pragma once
// From layouts to living objects.

#include <string>
#include <string_view>
#include <vector>

#include "engine/object/value.h"

namespace engine {

// Makes the objects of a layout, such as "uikit/DialogYesNo", and gives its root, named
// "DialogYesNo(Clone)". Inside this call every component hears OnCreate, then its fields are filled, then it
// hears OnLayout. Each file is read once and kept; the path is compared without case. An unknown layout is a
// line in the log and an empty object.
Object& Instantiate(std::string_view path, Object* parent = nullptr);

// Copies a living object with all below it: values as they are now, references inside the copy lead into the
// copy. Its name gets "(Clone)" too. Without a parent it becomes a root.
Object& Instantiate(const Object& original, Object* parent = nullptr);

// Whichever of the two the template is.
Object& Instantiate(const Template& original, Object* parent = nullptr);

// The first T on an object of a layout or below it; with a name, on the object of that name. If the layout
// lacks it, that is an error line, and the object gets an empty one.
template <typename T>
T& PartOf(Object& object, std::string_view name = {});

// Makes the objects of a layout, or a copy, and gives its T in the same way: never null.
template <typename T, typename Original>
T* InstantiateAs(const Original& original, Object* parent = nullptr) {
  return &PartOf<T>(Instantiate(original, parent));
}

// Makes the root objects of a scene: "Title" is the layout scenes/Title. What stood there before stays; see
// World::EndScene.
std::vector<Object*> LoadScene(std::string_view name);

// What is wrong with a layout, as "file:line: mistake". Its objects are made and ended without awaking.
std::vector<std::string> CheckLayout(std::string_view path);

// Adds a layout from elsewhere, such as an asset bundle, under a path of its own; it replaces an earlier one.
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
