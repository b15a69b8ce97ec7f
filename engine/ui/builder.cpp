/*
 * Turns a layout into objects in separate passes. Build first creates the objects and components,
 * noting each component with its node in unread_, and only then reads the attributes into fields,
 * so that a reference can name an object that stands later in the layout. Awake must follow Build:
 * it activates the roots and then calls OnLayout. With a show_sample rule the result is a still
 * picture, for which components of the game and moving elements are left out.
 */
#include "engine/ui/builder.h"

#include <fmt/format.h>

#include <algorithm>
#include <span>

#include "base/text.h"
#include "engine/draw/widget.h"
#include "engine/ui/screen_place.h"
#include "engine/ui/touch_area.h"

namespace engine {
namespace {

// These tags create an object of their own; other elements become components of the object around
// them.
constexpr std::string_view kObjects[] = {"object", "panel", "sprite",    "texture", "label",
                                         "figure", "grid",  "particles", "line",    "web"};
// Attributes that the builder reads itself.
constexpr std::string_view kOwn[] = {"name",   "at",    "anchor", "scale", "turn",  "alpha",
                                     "active", "depth", "seen",   "twin",  "class", "sample"};
// Elements that are left out of static pictures.
constexpr std::string_view kMoving[] = {"tween", "animator", "camera", "body", "scroll", "input"};
// Attributes without which an element shows nothing.
constexpr std::pair<std::string_view, std::string_view> kNeeded[] = {
    {"texture", "size"}, {"web", "size"}, {"grid", "cell"}};

bool IsIn(std::span<const std::string_view> names, std::string_view name) {
  return std::ranges::find(names, name) != names.end();
}

bool IsObject(const LayoutNode& node) {
  return IsIn(kObjects, node.tag);
}

// Classes of the game start with a capital letter, built-in elements don't. The name must not be
// empty, as its first letter is read unchecked.
bool IsOfTheGame(std::string_view name) {
  return name[0] >= 'A' && name[0] <= 'Z';
}

std::string Called(const LayoutNode& node) {
  return IsOfTheGame(node.tag) ? node.tag : fmt::format("<{}>", node.tag);
}

// Lets a conditional expression yield an empty string by reference, one that outlives the function
// using it.
const std::string kNothing;

}  // namespace

// The context of one element while its attributes are read.
class Builder::Context : public TextContext {
 public:
  Context(Builder& builder, const LayoutNode& node, Object& object)
      : builder_(builder), node_(&node), object_(object) {}

  // Moves the reported position to a nested record, while references are still resolved from the
  // same object.
  void Enter(const LayoutNode& node) { node_ = &node; }
  const LayoutNode& node() const { return *node_; }

  Object& object() const override { return object_; }

  // Drops the first character and follows the rest as a path. For "this/list/icon" it starts at
  // the element's object, looks for "list" below it and then for "icon" below that. "this" is
  // special only in first place.
  Object* Find(std::string_view reference) override {
    Object* found = nullptr;
    bool is_first = true;
    for (const std::string_view name : base::Split(reference.substr(1), '/')) {
      found = !is_first ? FindBelow(*found, name) : name == "this" ? &object_ : FindAround(name);
      is_first = false;
      if (!found) break;
    }
    if (!found) Mistake(fmt::format("no object \"{}\"", reference));
    return found;
  }

  // A root counts as having nothing around it, so a search never climbs out of this layout into
  // the parent given to Build.
  Object* Around(const Object& object) override {
    const bool is_root = std::ranges::find(builder_.roots_, &object) != builder_.roots_.end();
    return is_root ? nullptr : object.parent();
  }

  bool HasLayout(std::string_view path) override { return builder_.rules_.has_layout(path); }
  void Mistake(std::string_view text) override { builder_.Say(*node_, std::string(text)); }

  void LacksMethod(const Object& object, std::string_view method) override {
    // Still pictures contain no components of the game, so a missing method is expected there.
    if (!builder_.IsStill()) TextContext::LacksMethod(object, method);
  }

 private:
  static Object* FindBelow(const Object& object, std::string_view name) {
    // Starts at the children, so that an object isn't found as its own descendant.
    for (const auto& child : object.children()) {
      if (Object* found = child->Find(name)) return found;
    }
    return nullptr;
  }

  // Widens the search step by step from the object to its root, then to the other roots, so the
  // nearest match wins when a name occurs several times.
  Object* FindAround(std::string_view name) {
    for (Object* above = &object_; above; above = Around(*above)) {
      if (Object* found = above->Find(name)) return found;
    }
    for (Object* root : builder_.roots_) {
      if (Object* found = root->Find(name)) return found;
    }
    return nullptr;
  }

  Builder& builder_;
  const LayoutNode* node_;
  Object& object_;
};

// Keeps pointers to the nodes, so the layout must stay alive and unmoved until Awake has finished.
const std::vector<Object*>& Builder::Build(const Layout& layout, Object* parent) {
  for (const LayoutNode& node : layout.roots) {
    if (!IsObject(node)) {
      Say(node, fmt::format("{} stands in no object", Called(node)));
      continue;
    }
    // Keep it inactive until all objects are created.
    Object& root = Object::Make(node.Get("name"), parent);
    root.SetActive(false);
    roots_.push_back(&root);
    // Runs parallel to roots_: it remembers the wanted state that Awake applies, since each root
    // is inactive until then.
    are_shown_.push_back(IsShown(node));
    Make(node, root, 0);
  }

  for (const auto& [node, component] : unread_) {
    Context context(*this, *node, component->object());
    Fill(ClassType::Of(*component)->description(), component.get(), *node, context);
    if (!IsOfTheGame(node->tag)) continue;
    for (const std::string& gap : FillGaps(*component))
      Say(*node, fmt::format("{} lacks its {}", node->tag, gap));
  }
  return roots_;
}

void Builder::Awake() {
  // Collected before activation, and as Refs: activation or an OnLayout may destroy components,
  // whose Refs are then null and skipped. Components added meanwhile aren't in this list.
  std::vector<Ref<Component>> made;
  for (const Object* root : roots_) {
    for (Component* component : root->GetAllBelow<Component>()) made.emplace_back(component);
  }
  // All roots get their state before the first OnLayout, so that call can rely on it for the whole
  // layout.
  for (size_t i = 0; i < roots_.size(); ++i) roots_[i]->SetActive(are_shown_[i]);
  for (const Ref<Component>& component : made) {
    if (component) component->OnLayout();
  }
  for (const auto& [node, component] : unread_) {
    if (IsStill() && component && !node->Get("sample").empty())
      rules_.show_sample(*node, component->object());
  }
}

void Builder::MakeChild(const LayoutNode& node, Object& parent, int depth) {
  Object* around = &parent;
  // An anchored child gets an unnamed object between it and its parent. That one carries the
  // ScreenPlace, which leaves the child's own position free as an offset from the anchor.
  if (const std::string& anchor = node.Get("anchor"); !anchor.empty()) {
    around = &Object::Make("", &parent);
    Vec2 place;
    Context context(*this, node, parent);
    if (ReadPlace(anchor, place, context)) around->Add<ScreenPlace>().SetPlace(place);
  }
  Object& object = Object::Make(node.Get("name"), around);
  object.SetActive(IsShown(node));
  Make(node, object, depth);
}

// In still pictures "seen" overrides "active": with seen "yes" and active "no", the object is
// visible there but hidden in the game. After a mistake, the object is shown.
bool Builder::IsShown(const LayoutNode& node) {
  const std::string& seen = IsStill() ? node.Get("seen") : kNothing;
  const std::string& shown = seen.empty() ? node.Get("active") : seen;
  if (shown != "" && shown != "yes" && shown != "no")
    Say(node, fmt::format("\"{}\" is neither yes nor no", shown));
  return shown != "no";
}

void Builder::Make(const LayoutNode& node, Object& object, int depth) {
  Context context(*this, node, object);
  int own_depth = 0;
  if (const std::string& text = node.Get("depth"); !text.empty()) ReadValue(text, own_depth, context);
  // Depths add up on the way down: 2 around it and 3 of its own give 5, also for its children. A
  // panel restarts at 0.
  depth = node.tag == "panel" ? 0 : depth + own_depth;

  Place(node, context);
  // Only reports the gap; the element is created all the same.
  for (const auto& [tag, attribute] : kNeeded) {
    if (node.tag == tag && node.Get(attribute).empty())
      Say(node, fmt::format("<{}> needs a {}", tag, attribute));
  }
  // An object without a size is only a position.
  std::vector<Component*> made;
  if (node.tag != "object" || !node.Get("size").empty()) AddComponent(node, object, made);
  for (const LayoutNode& child : node.children) {
    if (IsObject(child)) {
      MakeChild(child, object, depth);
    } else {
      AddComponent(child, object, made);
    }
  }
  // Done after the child elements are handled, so it also reaches widgets and touch areas that
  // another component has added.
  for (const auto& component : object.components()) {
    if (auto* widget = dynamic_cast<Widget*>(component.get())) widget->SetDepth(depth);
    if (auto* area = dynamic_cast<TouchArea*>(component.get())) area->SetDepth(depth);
  }
}

void Builder::Place(const LayoutNode& node, Context& context) {
  Object& object = context.object();
  for (const auto& [name, text] : node.attributes) {
    if (text.empty()) continue;
    Vec2 at;
    Vec3 value;
    float alpha;
    if (name == "at" && ReadValue(text, at, context)) object.SetPosition(at);
    if (name == "turn" && ReadTurn(text, value, context)) object.SetTurn(value);
    if (name == "scale" && ReadScale(text, value, context)) object.SetScale(value);
    if (name == "alpha" && ReadValue(text, alpha, context)) object.SetAlpha(alpha);
  }
}

const ClassType* Builder::FindClass(const LayoutNode& node, std::string_view name) {
  const ClassType* type = ClassType::Find(name);
  if (!type)
    Say(node,
        IsOfTheGame(name) ? fmt::format("no class {}", name) : fmt::format("unknown element <{}>", name));
  return type;
}

void Builder::AddComponent(const LayoutNode& node, Object& object, std::vector<Component*>& made) {
  // Returning before the class lookup means that a still picture needs no class of the game to be
  // known.
  if (IsStill() && (IsOfTheGame(node.tag) || IsIn(kMoving, node.tag))) return;
  // The class of a tween depends on its kind.
  const std::string name = node.tag == "tween" ? "tween " + node.Get("kind") : node.tag;
  const ClassType* element = FindClass(node, name);
  if (!element) return;
  const std::string& built_on_it = IsStill() ? kNothing : node.Get("class");
  const ClassType* type = built_on_it.empty() ? nullptr : FindClass(node, built_on_it);
  // If the class is unknown, the plain element takes its place, so its attributes can still be
  // read.
  if (!type) type = element;

  // A button has already created its touch area when <touch> is read.
  const auto brought = std::ranges::find_if(object.components(), [&](const auto& component) {
    // Only a component that no element has claimed is reused. After a button, the first touch
    // element takes over the button's area; a second one gets a new component.
    return &component->type() == type->type && std::ranges::find(made, component.get()) == made.end();
  });
  Component& component = brought == object.components().end() ? object.Add(*type->type) : **brought;
  if (!element->fits(component)) Say(node, fmt::format("{} is not built on <{}>", built_on_it, name));
  made.push_back(&component);
  // The attributes wait until all objects exist; Build reads them.
  unread_.push_back({&node, component});
}

// Reads attributes into the fields of `owner`, which must be of the type that `description`
// describes, and calls itself for records in lists, such as the moves in an animator's state.
void Builder::Fill(const Description& description, void* owner, const LayoutNode& node, Context& context) {
  const bool is_object = IsObject(node);
  for (const auto& [name, text] : node.attributes) {
    // An empty attribute leaves the field's default. Names like "scale" are skipped only on object
    // elements, where Make and Place have handled them; on a component they can be fields.
    if (text.empty() || name == "class" || name == "sample" || (is_object && IsIn(kOwn, name))) continue;
    if (node.tag == "tween" && name == "kind") continue;
    const Description::FieldType* field = description.FindField(name);
    if (field && field->type->read) {
      // A field set through a null reader is impossible here: types without one fall through to
      // the mistake below.
      field->type->read(text, field->In(owner), context);
    } else if (!(IsStill() && IsOfTheGame(name))) {
      Say(node, fmt::format("{} has no \"{}\"", Called(node), name));
    }
  }
  // The children of an object element were already turned into objects or components by Make.
  if (is_object) return;
  for (const LayoutNode& child : node.children) {
    const Description::FieldType* list = description.FindField(child.tag);
    if (list && list->type->append) {
      context.Enter(child);
      // The record is filled completely before the next one is appended, so a list that moves its
      // records when it grows can't leave this pointer dangling.
      Fill(list->type->record(), list->type->append(list->In(owner)), child, context);
      context.Enter(node);
    } else {
      Say(child, fmt::format("{} has no \"{}\"", Called(node), child.tag));
    }
  }
}

}  // namespace engine
