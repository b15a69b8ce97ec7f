/*
 * Edits text with the keyboard. While a field is selected, letters_ and cursor_ hold the text as
 * code points, and Type writes it back to value_ as UTF-8 after each key; the input method's
 * unfinished text goes into the label alone. OnFrame first deselects on a touch elsewhere, then
 * hands the typed keys to Type. Events may run code that deselects or destroys the field, hence
 * the checks after them.
 */
#include "engine/ui/text_input.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <vector>

#include "base/text.h"
#include "engine/draw/camera.h"
#include "engine/draw/sprite.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/phone/other_programs.h"
#include "engine/ui/touches.h"

namespace engine {
namespace {

constexpr Colour kGrey = Colour::FromRgba(0xB3A196FF);
constexpr float kBlink = 0.5f;  // seconds

Ref<TextInput> selected;

std::string Utf8(std::u32string_view letters) {
  std::string text;
  for (const char32_t letter : letters) base::AppendLetter(text, letter);
  return text;
}

}  // namespace

ELEMENT("input", TextInput)

void TextInput::Describe(Description& d) {
  d.Fields<&TextInput::label_, &TextInput::hint_, &TextInput::value_, &TextInput::limit_, &TextInput::kind_,
           &TextInput::submit, &TextInput::change, &TextInput::deselect, &TextInput::colour_>();
}

void TextInput::OnCreate() {
  GetOrAdd<TouchArea>().click.Add(Bind(this, &TextInput::PlaceCursor));
}

void TextInput::OnLayout() {
  if (!label_) return;
  // Taken before Show can paint the label grey for the hint.
  if (!colour_) colour_ = label_->colour();
  label_->SetMarkup(false);
  Show();
}

void TextInput::SetValue(std::string_view value) {
  if (value == value_) return;
  value_ = value;
  letters_ = base::Letters(value);
  cursor_ = letters_.size();
  Show();
  change();
}

// --- selection ---

TextInput* TextInput::Selected() {
  return selected.get();
}

void TextInput::Select() {
  if (IsSelected() || !enabled() || !object().IsActive()) return;
  // The old field must end its typing before BeginTyping below, or its EndTyping would come after
  // it.
  if (selected) selected->Deselect();
  selected = this;
  selected_in_ = TheClock().Frame();
  letters_ = base::Letters(value_);
  cursor_ = letters_.size();
  if (auto* frame = Get<Sprite>(); frame && frame->name() == "input")
    frame->ShowInstead(FindPicture("input_on"), {});

  if (label_) {
    // Placed below the label's object, so that positions from GapBefore hold for the cursor
    // without conversion.
    Sprite& bar = Object::Make("Cursor", &label_->object()).Add<Sprite>();
    bar.SetPicture("white");
    bar.SetColour(*colour_);
    bar.SetSize({3, label_->font() * 1.2f});
    bar.SetDepth(label_->depth());
    bar_ = bar.object();
  }
  const View view = Camera::ViewOf(object());
  const Rect box = Get<TouchArea>()->Box();
  const Vec2 low = view.ToPixel((object().ToWorld() * Vec3{box.x, box.y}).xy());
  TheInput().BeginTyping({low.x, low.y, box.width * view.scale, box.height * view.scale});
  Show();
}

void TextInput::Deselect() {
  if (!IsSelected()) return;
  // Cleared first, so that Show draws the unselected field, and a further Deselect from a listener
  // or OnDisable returns at once.
  selected = nullptr;
  TheInput().EndTyping();
  if (bar_) bar_->Destroy();
  if (auto* frame = Get<Sprite>()) frame->ShowInstead(nullptr, {});
  Show();
  OnDeselect();
}

void TextInput::PlaceCursor() {
  Select();
  if (!IsSelected() || !label_) return;
  // Place the cursor at the gap nearest to the finger.
  Vec2 finger;
  const View view = Camera::ViewOf(object());
  if (!label_->object().ToWorld().FromScreen(view.ToWorld(TheTouch().position), finger)) return;
  float least = std::numeric_limits<float>::max();
  for (size_t gap = 0; gap <= letters_.size(); ++gap) {
    const Vec2 away = label_->GapBefore(gap) - finger;
    // A gap 30 units aside in the same line counts 30 and beats one 10 units straight above, which
    // counts 40.
    const float distance = std::abs(away.x) + 4 * std::abs(away.y);  // the line counts most
    if (distance >= least) continue;
    least = distance;
    cursor_ = gap;
  }
  Show();
}

// --- typing ---

void TextInput::OnFrame(float) {
  if (!IsSelected() || selected_in_ == TheClock().Frame()) return;  // this Tab belongs to the previous field
  for (const Touch& touch : TheInput().touches()) {
    if (touch.phase != Touch::Phase::Began || Touches::AreaAt(touch.position) == Get<TouchArea>()) continue;
    return Deselect();
  }
  for (const Typed& typed : TheInput().typed()) {
    Type(typed);
    // Once a key has deselected the field, the remaining ones are dropped.
    if (!IsSelected()) return;
  }
  // Unfinished text isn't among the typed keys, so it is compared with what the label shows.
  if (TheInput().composition() != shown_) Show();
  blinking_ += TheClock().UnscaledDelta();
  if (bar_) bar_->SetAlpha(std::fmod(blinking_, 2 * kBlink) < kBlink ? 1 : 0);
}

void TextInput::Type(const Typed& typed) {
  const std::string before = value_;
  // A listener called by Press may destroy the field; the Ref is then null, and no member may be
  // touched.
  const Ref<TextInput> self = this;
  if (typed.key == Key::None) {
    Insert(typed.text);
  } else {
    Press(typed.key);
  }
  if (!self) return;
  // letters_ counts only while selected. After Enter or Back, value_ is already current from the
  // key before, or a listener has set it.
  value_ = IsSelected() ? Utf8(letters_) : value_;
  Show();
  if (value_ != before) change();
}

void TextInput::Insert(std::string_view text) {
  std::u32string added;
  for (char32_t letter : base::Letters(text)) {
    // Full-width digits, as Japanese input methods produce them, become ASCII digits.
    if (kind_ == Kind::Number && letter >= U'０' && letter <= U'９') letter = letter - U'０' + U'0';
    const bool is_digit = letter >= U'0' && letter <= U'9';
    if (kind_ == Kind::Number ? !is_digit : letter < U' ' && !(letter == U'\n' && kind_ == Kind::Lines))
      continue;
    added += letter;
  }
  // Fitting takes long for each letter too many, and whole documents are pasted by mistake.
  if (limit_ > 0) added.resize(std::min(added.size(), static_cast<size_t>(limit_)));
  const auto fits = [&] {
    return limit_ <= 0 || base::Utf16Length(Utf8(letters_ + added)) <= static_cast<size_t>(limit_);
  };
  while (!added.empty() && !fits()) added.pop_back();
  letters_.insert(cursor_, added);
  cursor_ += added.size();
}

void TextInput::Press(Key key) {
  switch (key) {
    case Key::Enter:
      if (kind_ == Kind::Lines) return Insert("\n");
      // Comes first, so that a field selected by a listener of `submit` stays selected.
      Deselect();
      return submit();
    case Key::Tab:
      return SelectNext();
    case Key::Back:
      return Deselect();
    case Key::Erase:
      if (cursor_ > 0) letters_.erase(--cursor_, 1);
      return;
    case Key::Delete:
      if (cursor_ < letters_.size()) letters_.erase(cursor_, 1);
      return;
    case Key::Left:
      cursor_ -= cursor_ > 0 ? 1 : 0;
      return;
    case Key::Right:
      cursor_ += cursor_ < letters_.size() ? 1 : 0;
      return;
    case Key::Up:
    case Key::Begin:
      cursor_ = 0;
      return;
    case Key::Down:
    case Key::End:
      cursor_ = letters_.size();
      return;
    case Key::Paste:
      return Insert(PastedText());
    case Key::Cut:
    case Key::Copy:
      // There is no marked range, so Cut and Copy take the whole text. Cutting a password clears
      // it without copying.
      if (kind_ != Kind::Password) CopyText(Utf8(letters_));
      if (key == Key::Cut) letters_.clear(), cursor_ = 0;
      return;
    default:
      return;
  }
}

void TextInput::SelectNext() {
  Object* window = &object();
  while (window->parent()) window = window->parent();
  std::vector<TextInput*> fields = window->GetAllBelow<TextInput>();
  // Tab skips fields that Select would refuse, and the first follows the last. A lone field stays
  // selected.
  std::erase_if(fields,
                [](const TextInput* field) { return !field->enabled() || !field->object().IsActive(); });
  const auto self = std::ranges::find(fields, this);
  if (self != fields.end()) (std::next(self) == fields.end() ? fields.front() : *std::next(self))->Select();
}

void TextInput::Show() {
  if (!label_ || !colour_) return;
  const bool is_selected = IsSelected();
  std::u32string letters = base::Letters(value_);
  size_t cursor = cursor_;
  if (is_selected) {
    shown_ = TheInput().composition();
    letters = letters_;
    letters.insert(cursor, base::Letters(shown_));
    if (!shown_.empty()) cursor += static_cast<size_t>(std::max(0, TheInput().composition_cursor()));
  }
  // One dot per letter keeps the numbers of the gaps, so PlaceCursor works for passwords too.
  if (kind_ == Kind::Password) letters.assign(letters.size(), U'●');
  const bool shows_hint = letters.empty() && !is_selected;
  label_->SetText(shows_hint ? hint_ : Utf8(letters));
  label_->SetColour(shows_hint ? kGrey : *colour_);
  // Starts the blinking anew, so the cursor is visible right after each key.
  blinking_ = 0;
  if (bar_) bar_->SetPosition(label_->GapBefore(std::min(cursor, letters.size())));
}

}  // namespace engine
