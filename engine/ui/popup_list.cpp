/*
 * Shows the chosen entry in a label and builds the drop-down list afresh each time it opens. A
 * click on the touch area calls Open; a click on a row calls Choose, which closes the list and
 * sets the value. `list_` refers to the open list and is the only sign that it is open. Rows are
 * bound to an index, not to a text.
 */
#include "engine/ui/popup_list.h"

#include <algorithm>

#include "engine/draw/camera.h"
#include "engine/draw/panel.h"
#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/scroll.h"
#include "engine/ui/touch_area.h"
#include "engine/ui/tween.h"

namespace engine {
namespace {

constexpr float kRow = 50, kFont = 20;
constexpr Vec2 kMargin{16, 14};  // between the list's edge and its rows
constexpr size_t kMostRows = 9;  // visible at once; longer lists scroll

Sprite& AddSprite(Object& parent, const char* picture, Vec2 size) {
  Sprite& sprite = Object::Make(picture, &parent).Add<Sprite>();
  sprite.SetPicture(picture);
  sprite.SetSize(size);
  return sprite;
}

}  // namespace

ELEMENT("popuplist", PopupList)

void PopupList::Describe(Description& d) {
  d.Fields<&PopupList::items_, &PopupList::value_, &PopupList::label_, &PopupList::change>();
}

void PopupList::OnCreate() {
  // Open measures this area to place the list, so there must be one.
  GetOrAdd<TouchArea>().click.Add(Bind(this, &PopupList::Open));
}

void PopupList::SetValue(std::string_view value) {
  // Setting the same value again sends no `change`.
  if (value == value_) return;
  value_ = value;
  ShowValue();
  change();
}

void PopupList::ShowValue() {
  if (label_) label_->SetText(value_);
}

int PopupList::Index() const {
  const auto found = std::ranges::find(items_, value_);
  return found == items_.end() ? -1 : static_cast<int>(found - items_.begin());
}

void PopupList::Choose(size_t index) {
  // Closed first, so that whoever hears `change` finds no open list.
  Close();
  // The items may have been replaced by fewer while the list was open.
  if (index < items_.size()) SetValue(std::string(items_[index]));
}

void PopupList::Close() {
  if (list_) list_->Destroy();
  // IsOpen is false from here on, so the list can be opened again at once.
  list_ = nullptr;
}

void PopupList::Open() {
  if (!enabled() || items_.empty() || IsOpen()) return;
  // Add the list outside of clipped panels, so that it isn't cut off.
  Object* around = &object();
  for (Object* above = around; above; above = above->parent()) {
    const auto* panel = above->Get<Panel>();
    if (panel && !panel->clip()) around = above;
    if (panel) break;
  }
  Object& list = Object::Make("Drop-down List", around);
  list_ = list;
  // Ten above the panel around it: 15 over a panel of depth 5, and 10 if there is none.
  list.Add<Panel>().SetDepth(Panel::Of(object()) ? Panel::Of(object())->depth() + 10 : 10);

  const Rect box = Get<TouchArea>()->Box();
  // Three items give 150 and a sheet 178 high; twelve are cut to nine rows, giving 450 and 478.
  const float rows = static_cast<float>(std::min(items_.size(), kMostRows)) * kRow;
  const Vec2 size{std::max(box.width, 120.f), rows + 2 * kMargin.y};
  const Matrix& place = object().ToWorld();
  const Vec3 below = place * Vec3{box.x + box.width / 2, box.y};
  // The middle of the screen is 0. On a screen 1136 high the bottom is -568, so a list of 178
  // under a box that ends at -400 would reach -578 and opens upwards instead.
  const bool fits_below = below.y - size.y > -TheScreen().Area().y / 2;
  list.SetWorldPosition(fits_below ? below : place * Vec3{box.x + box.width / 2, box.y + box.height});

  TouchArea& elsewhere = Object::Make("Elsewhere", &list).Add<TouchArea>();
  // Much larger than the screen, because it is centred on the list and not on the screen.
  elsewhere.SetSize(Screen::kDesign * 4);
  elsewhere.press.Add(Bind(this, &PopupList::Close));

  Object& sheet = AddSprite(list, "dropdown_list", size).object();
  // The sheet hangs from the list's origin, or stands on it, so the growth below starts at the
  // edge of the box.
  sheet.SetPosition({0, fits_below ? -size.y / 2 : size.y / 2});
  // Takes touches on the margins, which would otherwise reach the area behind and close the list.
  sheet.Add<TouchArea>();
  Object& window = Object::Make("Rows", &sheet);
  window.Add<Panel>().SetClip(Rect{-size.x / 2, -rows / 2, size.x, rows});
  for (size_t i = 0; i < items_.size(); ++i) {
    Object& row = Object::Make("Row", &window);
    // Counted from the top of the window: three rows lie at 50, 0 and -50. Rows after the ninth
    // start out below it, where the clip hides them.
    row.SetPosition({0, rows / 2 - (static_cast<float>(i) + 0.5f) * kRow});
    TouchArea& area = row.Add<TouchArea>();
    area.SetSize({size.x, kRow});
    area.click.Add(Bind(this, &PopupList::Choose, i));
    if (items_[i] == value_) AddSprite(row, "dropdown_mark", {size.x - kMargin.x, kRow - 4});
    Label& label = Object::Make("Label", &row).Add<Label>();
    label.SetText(items_[i]);
    label.SetFont(kFont);
    label.SetLines(1);
    label.SetSize({size.x - 2 * kMargin.x, kRow});
  }
  if (items_.size() > kMostRows) window.Add<Scroll>();

  auto& growth = list.Add<TweenScale>();
  growth.SetFrom(Vec3{1, 0.3f, 1});
  growth.SetTime(0.12f);
  growth.SetEase(ease::BackOut);
  growth.Play();
}

}  // namespace engine
