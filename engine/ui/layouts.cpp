/*
 * Finds layouts in one shared library, builds their objects and wakes them. Copies of objects and
 * templates take the same route to a "(Clone)" name. Mistakes go through the `say` rule: building
 * logs them, while checking collects them for its caller. Failures give a usable object or an
 * empty list, not an exception.
 */
#include "engine/ui/layouts.h"

#include <set>
#include <utility>

#include "base/content.h"
#include "base/log.h"
#include "engine/ui/builder.h"
#include "engine/ui/copy.h"

namespace engine {
namespace {

// All layouts of the game and their rules.
class Library {
 public:
  Library() : reader_(base::ContentFolder() / "share/layouts") {
    rules_.has_layout = [this](std::string_view path) { return reader_.Has(path); };
    rules_.say = [this](const LayoutMistake& mistake) { Say(mistake); };
  }

  std::vector<Object*> Build(std::string_view path, Object* parent) {
    const Layout* layout = reader_.Find(path);
    // Taken before the check for null, so that a layout that failed to load still tells why.
    for (const LayoutMistake& mistake : reader_.TakeMistakes()) Say(mistake);
    if (!layout) {
      base::LogError("there is no layout \"{}\"", path);
      return {};
    }
    Builder builder(rules_);
    const std::vector<Object*> roots = builder.Build(*layout, parent);
    // Waking comes after the whole layout is built, so that components find each other in place.
    builder.Awake();
    return roots;
  }

  // Works with a copy of the rules that has its own `say`, so mistakes found while building aren't
  // logged or marked as said. The set sorts them and drops repeated ones. Awake is left out, and
  // the roots are destroyed at once.
  std::vector<std::string> Check(std::string_view path) {
    std::set<LayoutMistake> mistakes;
    Builder::Rules rules = rules_;
    rules.say = [&](LayoutMistake mistake) { mistakes.insert(std::move(mistake)); };
    const Layout* layout = reader_.Find(path);
    for (LayoutMistake& mistake : reader_.TakeMistakes()) rules.say(std::move(mistake));
    if (layout) {
      Builder builder(rules);
      for (Object* root : builder.Build(*layout, nullptr)) root->DestroyNow();
    }
    std::vector<std::string> texts;
    for (const LayoutMistake& mistake : mistakes) texts.push_back(mistake.ToText());
    return texts;
  }

  void Add(std::string_view path, std::string xml) { reader_.Add(path, std::move(xml)); }

 private:
  // Logs each mistake only once.
  void Say(const LayoutMistake& mistake) {
    // `second` is true only if the mistake wasn't in the set yet.
    if (said_.insert(mistake).second) base::LogError("{}", mistake.ToText());
  }

  LayoutReader reader_;
  Builder::Rules rules_;
  std::set<LayoutMistake> said_;
};

// Made at the first use, so the content folder isn't needed before that.
Library& TheLibrary() {
  static Library library;
  return library;
}

Object& NamedAsCopy(Object& object) {
  object.SetName(object.name() + "(Clone)");
  return object;
}

}  // namespace

Object& Instantiate(std::string_view path, Object* parent) {
  // Only the first root is renamed and returned; further ones stay under the parent.
  const std::vector<Object*> roots = TheLibrary().Build(path, parent);
  return NamedAsCopy(roots.empty() ? Object::Make("", parent) : *roots[0]);
}

Object& Instantiate(const Object& original, Object* parent) {
  return NamedAsCopy(CopyObject(original, parent));
}

Object& Instantiate(const Template& original, Object* parent) {
  // An object in the template wins over its path.
  return original.object ? Instantiate(*original.object, parent) : Instantiate(original.path, parent);
}

// Lets PartOf return a reference in any case. The component goes on the object itself, or on the
// child called `name`, which is made if it doesn't exist.
Component& details::AddMissing(Object& object, std::string_view name, const ComponentType& type,
                               const std::type_info& id) {
  // An object without a name says little in the log, so the nearest ancestor with a name stands in
  // for it.
  const Object* known = &object;
  while (known->name().empty() && known->parent()) known = known->parent();
  base::LogError("{} lacks its {}", known->name(), name.empty() ? ClassName(id) : name);
  Object* bearer = name.empty() ? &object : object.Find(name);
  if (!bearer) {
    bearer = &Object::Make(std::string(name), &object);
    // A child made up here stays hidden; one that existed keeps its state.
    bearer->SetActive(false);
  }
  Component& made = bearer->Add(type);
  FillGaps(made);
  return made;
}

std::vector<Object*> LoadScene(std::string_view name) {
  return TheLibrary().Build("scenes/" + std::string(name), nullptr);
}

std::vector<std::string> CheckLayout(std::string_view path) {
  return TheLibrary().Check(path);
}

void AddLayout(std::string_view path, std::string xml) {
  TheLibrary().Add(path, std::move(xml));
}

}  // namespace engine
