/*
 * Gathers the object tree into groups of widgets and touch targets, then sorts and draws them.
 * Walk opens a new group at each camera or panel that it enters and files what lies below into it.
 * Groups for sheets are drawn before those for the screen, which may show these sheets. The
 * screen's pass comes last also because it leaves its groups in sorted_, where TargetsAt looks for
 * touches.
 */
#include "engine/draw/renderer.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <tuple>

#include "engine/draw/device.h"
#include "engine/object/world.h"

namespace engine {
namespace {

Placement PlacementOf(const Matrix& to_world, const View& view) {
  // The world's y points up and the canvas's y points down, so y is negated here and the shift is
  // taken from the opposite edge: 100 of 720 becomes 620.
  const auto flip = [&](Vec3 v) { return Vec2{v.x * view.scale, -v.y * view.scale}; };
  const Vec2 shift = view.ToPixel(to_world.shift.xy());
  return {flip(to_world.right), flip(to_world.up), {shift.x, view.size.y - shift.y}};
}

// True if it is scaled to nothing or seen edge-on.
bool IsFlat(const Matrix& m) {
  // The area that the two axes span on the screen; it is 0 when they are parallel or one has no
  // length.
  return std::abs(m.right.x * m.up.y - m.right.y * m.up.x) < 1e-9f;
}

Pixels ReadPicture(int width, int height) {
  Pixels pixels(width, height);
  // Reads from the current render target, so callers must set it first and reset it afterwards.
  SDL_RenderReadPixels(TheDevice().renderer, nullptr, SDL_PIXELFORMAT_RGBA32, pixels.Row(0), width * 4);
  return pixels;
}

void BeginPicture(Sheet& target) {
  SDL_Renderer* device = TheDevice().renderer;
  target.HasChanged();
  SDL_SetRenderTarget(device, target.texture());
  SDL_SetRenderDrawColor(device, 0, 0, 0, 0);
  SDL_RenderClear(device);
}

}  // namespace

// --- gathering ---

void Renderer::Begin(const View& view) {
  used_ = 0;
  place_ = 0;
  // The new group is its own model here, so nothing is copied, and the lines below must set each
  // inherited field.
  Group& first = AddGroup(0);
  first.target = nullptr;
  first.camera_order = 0;
  first.order = kNoPanel;
  first.view = view;
  first.clip = Clip::Whole(view.size);
}

Renderer::Group& Renderer::AddGroup(size_t like) {
  // Groups are kept from frame to frame and reused; used_ tells how many are valid now.
  if (used_ == groups_.size()) groups_.emplace_back();
  Group& group = groups_[used_];
  if (like != used_) {
    const Group& model = groups_[like];
    group.target = model.target;
    group.camera_order = model.camera_order;
    group.order = model.order;
    group.view = model.view;
    group.clip = model.clip;
  }
  ++used_;
  group.place = ++place_;
  group.items.clear();
  group.touchables.clear();
  return group;
}

// A camera brings its own view, clip and camera order, but keeps the panel order around it, and
// the target too if it has none.
void Renderer::EnterCamera(const Camera& camera, size_t in) {
  Group& group = AddGroup(in);
  group.view = camera.view();
  group.clip = Clip::Whole(group.view.size);
  group.camera_order = camera.order();
  if (camera.target()) group.target = camera.target()->parts[0].sheet.get();
}

void Renderer::EnterPanel(const Panel& panel, size_t in) {
  Group& group = AddGroup(in);
  // At this point group.order is still the copied order of the surrounding group, which is what
  // OrderInside needs.
  group.order = panel.OrderInside(group.order);
  if (panel.clip()) group.clip.Narrow(*panel.clip(), PlacementOf(panel.object().ToWorld(), group.view));
}

void Renderer::Walk(const Object& object, size_t in) {
  if (!object.IsActiveItself()) return;
  const Camera* camera = nullptr;
  const Panel* panel = nullptr;
  const Widget* widget = nullptr;
  // A first pass, because a camera or panel must open its group before the object's own widgets
  // are filed.
  for (const auto& component : object.components()) {
    switch (component->role()) {
      case Component::Role::Camera:
        camera = static_cast<const Camera*>(component.get());
        break;
      case Component::Role::Panel:
        panel = static_cast<const Panel*>(component.get());
        break;
      case Component::Role::Widget:
        widget = static_cast<const Widget*>(component.get());
        break;
      default:
        break;
    }
  }
  // Returning here hides everything below as well, whereas a disabled widget hides just itself.
  if ((camera && !camera->enabled()) || (panel && !panel->enabled())) return;
  if (!camera && IsFlat(object.ToWorld())) return;
  // The camera goes first, so that the panel's group inherits its view.
  if (camera) {
    EnterCamera(*camera, in);
    in = used_ - 1;
  }
  if (panel) {
    EnterPanel(*panel, in);
    in = used_ - 1;
  }

  // Counts up in the order of the walk. At equal depth, later objects are thus drawn above earlier
  // ones and children above their parents.
  ++place_;
  for (const auto& component : object.components()) {
    if (!component->enabled()) continue;
    if (component->role() == Component::Role::Widget) {
      auto& shown = static_cast<Widget&>(*component);
      groups_[in].items.push_back({&shown, shown.depth(), place_});
    } else if (component->role() == Component::Role::TouchTarget) {
      auto& target = static_cast<TouchTarget&>(*component);
      // Beside a widget, a touch target takes the widget's depth, so touches follow what is seen
      // on top.
      groups_[in].touchables.push_back({target, widget ? widget->depth() : target.depth(), place_});
    }
  }
  for (const auto& child : object.children()) Walk(*child, in);
}

// --- drawing ---

bool Renderer::Draw() {
  // Reset before anything is drawn; is_lacking is read after the last drawing to tell whether the
  // frame was complete.
  TheDevice().uploads_left = Device::kUploads;
  TheDevice().is_lacking = false;
  ++TheDevice().frame;
  Begin(View::OfScreen());
  for (const auto& root : TheWorld().roots()) Walk(*root, 0);
  DrawTargets();
  const bool is_new = DrawGroups(nullptr);
  is_complete_ = !TheDevice().is_lacking;
  Sheet::MakeRoom(Device::kRoom);
  return is_new;
}

void Renderer::DrawTargets() {
  std::vector<Sheet*> targets;
  for (size_t i = 0; i < used_; ++i) {
    Sheet* target = groups_[i].target;
    // Lists each sheet once, as several groups may share it and BeginPicture erases it.
    if (target && std::ranges::find(targets, target) == targets.end()) targets.push_back(target);
  }
  for (Sheet* target : targets) {
    BeginPicture(*target);
    DrawGroups(target);
  }
  SDL_SetRenderTarget(TheDevice().renderer, nullptr);
}

bool Renderer::DrawGroups(const Sheet* target) {
  sorted_.clear();
  for (size_t i = 0; i < used_; ++i) {
    Group& group = groups_[i];
    // Groups with touch targets alone are kept, because TargetsAt needs them.
    if (group.target != target || (group.items.empty() && group.touchables.empty())) continue;
    sorted_.push_back(&group);
  }
  // The place differs between groups, so equal orders still sort the same way each time.
  std::ranges::sort(sorted_, {},
                    [](const Group* g) { return std::tuple(g->camera_order, g->order, g->place); });

  for (Group* group : sorted_) {
    const auto order = [](const Item& item) { return std::tuple(item.depth, item.place); };
    // Items arrive in order of place, so they need sorting just when depths differ from that
    // order.
    if (!std::ranges::is_sorted(group->items, {}, order)) std::ranges::sort(group->items, {}, order);
    canvas_.Begin(group->clip);
    for (const Item& item : group->items) {
      const Object& object = item.widget->object();
      const float alpha = object.TotalAlpha();
      if (alpha <= 0) continue;
      canvas_.Place(PlacementOf(object.ToWorld(), group->view), alpha);
      item.widget->Draw(canvas_);
    }
  }
  Shapes& shapes = canvas_.shapes();
  // The screen's shapes go to ground_, whose answer becomes the result of Draw. A sheet's shapes
  // are drawn at once, and those of an unwatched screen are dropped.
  if (!target && is_watched) return ground_.Draw(shapes);
  if (target) shapes.Draw(0, shapes.End());
  shapes.Clear();
  return false;
}

// --- reading ---

Pixels Renderer::Photograph() {
  const Screen& screen = TheScreen();
  return ReadPicture(screen.width(), screen.height());
}

Pixels Renderer::Photograph(const Camera& camera) {
  const View view = camera.view();
  const int width = static_cast<int>(view.size.x), height = static_cast<int>(view.size.y);
  const auto sheet = camera.target() ? camera.target()->parts[0].sheet : Sheet::ForTarget(width, height);
  // A separate renderer leaves the groups of this one alone, so touches still match the screen.
  Renderer once;
  once.Begin(view);
  // A camera without a target inherits this sheet from group 0, so DrawGroups finds its groups.
  once.groups_[0].target = sheet.get();
  once.Walk(camera.object(), 0);
  BeginPicture(*sheet);
  once.DrawGroups(sheet.get());
  // Must happen before the target is reset, or it would read the screen.
  Pixels pixels = ReadPicture(width, height);
  SDL_SetRenderTarget(TheDevice().renderer, nullptr);
  return pixels;
}

std::vector<TouchTarget*> Renderer::TargetsAt(Vec2 pixel) const {
  std::vector<TouchTarget*> found;
  // Backwards, so the group drawn last, on top, is asked first.
  for (auto group = sorted_.rbegin(); group != sorted_.rend(); ++group) {
    const View& view = (*group)->view;
    if (!(*group)->clip.Contains({pixel.x, view.size.y - pixel.y})) continue;
    const Vec2 world = view.ToWorld(pixel);
    std::vector<const Touchable*> hit;
    for (const Touchable& touchable : (*group)->touchables) {
      const TouchTarget* target = touchable.target.get();
      // Checked again here, since objects may have changed after the groups were gathered.
      if (target && target->enabled() && target->object().IsActive() && target->Contains(world)) {
        hit.push_back(&touchable);
      }
    }
    std::ranges::sort(hit, {}, [](const Touchable* t) {
      // Smaller z comes first, then greater depth, then the later place. Negation reverses the
      // order: depths 2 and 5 become -2 and -5, so 5 leads. Widening first keeps the negation from
      // overflowing.
      return std::tuple(t->target->object().WorldPosition().z, -int64_t{t->depth}, -t->place);
    });
    for (const Touchable* touchable : hit) found.push_back(touchable->target.get());
  }
  return found;
}

Renderer& TheRenderer() {
  static Renderer renderer;
  return renderer;
}

std::vector<TouchTarget*> TargetsAt(Vec2 pixel) {
  return TheRenderer().TargetsAt(pixel);
}

}  // namespace engine
