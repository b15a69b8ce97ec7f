/*
 * Loads a page and builds it as a column of objects that scrolls. Load starts Fetch, which gets
 * the bytes on a worker and passes the parsed paragraphs, or an error, to Show. Show replaces the
 * old column and has AddParagraph stack the paragraphs downwards. A tapped link arrives in Follow,
 * which may call Load again; links are resolved against address_, which Load sets before the page
 * has arrived.
 */
#include "engine/phone/web_page.h"

#include <algorithm>
#include <memory>
#include <string_view>
#include <utility>

#include "base/log.h"
#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/draw/sprite.h"
#include "engine/net/http.h"
#include "engine/object/description.h"
#include "engine/phone/manner.h"
#include "engine/phone/other_programs.h"
#include "engine/routine/worker.h"
#include "engine/ui/scroll.h"
#include "engine/ui/touch_area.h"

namespace engine {
namespace {

using Kind = PageParagraph::Kind;

constexpr float kMargin = 24;

float FontOf(Kind kind) {
  return kind == Kind::Title ? 32 : kind == Kind::Heading ? 25 : 22;
}

// The gap above a paragraph.
float GapOf(Kind kind) {
  return kind == Kind::Heading ? kMargin * 1.4f : kMargin * 0.7f;
}

// Everything before the first "/" after the host.
std::string_view HostOf(std::string_view address) {
  // With a scheme of five letters, "://" is at 5 and the search for the next "/" begins at 8. If
  // there is none, the whole address is returned. The scheme is part of the result, so the same
  // host with another scheme counts as different.
  return address.substr(0, address.find('/', address.find("://") + 3));
}

// As large as the box allows, but not larger than the picture itself. Adds nothing without a picture.
void AddSprite(Object& parent, const PicturePtr& picture, Vec2 place, Vec2 box, bool keeps_shape = true) {
  if (!picture) return;
  Object& object = Object::Make("Picture", &parent);
  object.SetPosition({place.x, place.y, 0});
  Sprite& sprite = object.Add<Sprite>();
  sprite.SetPicture(picture);
  const Vec2 natural = sprite.NaturalSize();
  // A picture of 128 x 64 in a box of 64 x 64 gets min(1, 0.5, 1) = 0.5 and is drawn as 64 x 32.
  const float share = std::min({1.f, box.x / natural.x, box.y / natural.y});
  sprite.SetSize(keeps_shape ? natural * share : box);
}

}  // namespace

ELEMENT("web", WebPage)
void WebPage::Describe(Description& d) {
  Widget::Describe(d);
  d.Fields<&WebPage::accent_, &WebPage::line_, &WebPage::mark_, &WebPage::row_, &WebPage::arrow_>();
  d.Optionals<&WebPage::person_>();
}

void WebPage::Load(std::string address) {
  // Ends a fetch that is still waiting, so that its late reply can't replace the newer page.
  StopRoutines();
  address_ = address;
  is_there_ = false;
  if (MannerOf(Service::Pages) != Manner::Silent) Start(Fetch(std::move(address)));
}

Routine WebPage::Fetch(std::string address) {
  const auto line = std::make_shared<HttpConnection>();
  // The worker's function shares the connection and has its own copy of the address, so it needs
  // nothing from this routine, which may be stopped during the request.
  const HttpReply reply = co_await OnWorker([line, address] { return line->Get(address); });
  is_there_ = reply.IsOk() && MannerOf(Service::Pages) == Manner::Works;
  if (is_there_) {
    Show(ReadPage(reply.bytes));
  } else {
    // Don't log the part after "?": with it, others could log in as this player.
    base::LogWarning("{}: {}", address.substr(0, address.find('?')), reply.error);
    Show({{.text = "ひらけませんでした。もう一度ためす", .link = address}});  // fits into small pages, too
  }
}

void WebPage::Show(const std::vector<PageParagraph>& page) {
  if (paper_) paper_->DestroyNow();
  const Rect box = Box();
  Object& text = Object::Make("Text", &object());
  paper_ = text;
  text.Add<Panel>().SetClip(box);
  float top = box.y + box.height;
  for (const PageParagraph& paragraph : page) top = AddParagraph(text, paragraph, top);
  text.Add<Scroll>();

  if (!person_) return;
  // Remember the layout's picture before the first exchange, so that a later page without its own
  // gets it back.
  if (!usual_person_) usual_person_ = person_->picture();
  const bool has_own = !page.empty() && page[0].kind == Kind::Title && !page[0].picture.empty();
  person_->SetPicture(has_own ? FindPicture(page[0].picture) : usual_person_);
  // Text may end beside the person's head, but not lower; links use the full width.
  const Rect body = person_->Box();
  const Vec3 feet = person_->object().position() - object().position();
  // Text may reach over the outer part of the person's box: with feet.x = 200 and body.x = -100
  // the box begins at 100, but the limit is 150.
  const float left = feet.x + body.x / 2, head = feet.y + body.y + body.height;
  person_->object().SetActive(std::ranges::none_of(text.GetAllBelow<Label>(), [&](const Label* words) {
    const Vec3 corner = words->object().parent()->position() + words->object().position();
    const Vec2 size = words->NaturalSize();
    const bool is_link = words->object().parent()->Get<TouchArea>();
    return (is_link || corner.x + size.x > left) && corner.y - size.y < head;
  }));
}

float WebPage::AddParagraph(Object& text, const PageParagraph& paragraph, float top) {
  const bool is_title = paragraph.kind == Kind::Title, is_link = !paragraph.link.empty();
  top -= GapOf(paragraph.kind);
  PicturePtr mark = paragraph.kind == Kind::Heading ? mark_ : nullptr;
  if (!is_title && !paragraph.picture.empty()) mark = FindPicture(paragraph.picture);
  // A heading's mark takes 30 + 12 = 42 units from the text's width, another picture 64 + 12 = 76.
  const float mark_size = !mark ? 0 : mark == mark_ ? 30 : 64;
  const float indent = mark ? mark_size + 12 : is_link ? 6 : 0, arrow_size = is_link && arrow_ ? 30 : 0;
  const float width = Box().width - 2 * kMargin;

  Object& line = Object::Make("Paragraph", &text);
  Object& words = Object::Make("Words", &line);
  Label& label = words.Add<Label>();
  label.SetDepth(1);
  label.SetFont(FontOf(paragraph.kind));
  if (paragraph.kind == Kind::Heading) label.SetColour(accent_);
  label.SetMarkup(false);
  label.SetPivot(place::top_left);
  label.SetAlign(is_title ? Label::Align::Center : Label::Align::Left);
  label.SetSize({width - indent - arrow_size, 0});
  label.SetGrow(true);
  label.SetText(paragraph.text);

  // Links are high enough for a finger.
  const float edge = is_link ? kMargin * 0.7f : 0;
  // Measured only now, because the drawn height depends on the font, width and text set above. A
  // link with a picture of 64 and less text than that becomes 64 + 2 * 16.8 = 97.6 high.
  const float height = std::max(label.DrawnSize().y, mark_size) + 2 * edge;
  // The line's origin is its middle, so all positions below are relative to that.
  line.SetPosition({Box().Center().x, top - height / 2});
  words.SetPosition({indent - width / 2, label.DrawnSize().y / 2, 0});
  if (is_link) {
    AddSprite(line, row_, {}, {width + kMargin, height}, false);
    AddSprite(line, arrow_, {(width - arrow_size) / 2 + 4, 2}, {arrow_size, arrow_size});
    TouchArea& area = line.Add<TouchArea>();
    area.SetSize({width + kMargin, height});
    area.click.Add(Bind(this, &WebPage::Follow, paragraph.link));
  }
  AddSprite(line, mark, {(mark_size - width) / 2, 0}, {mark_size, mark_size});
  if (is_title) AddSprite(line, line_, {0, -height / 2 - 12}, {width, 12}, false);
  // The line below a title covers 6 to 18 units under it, which fits into this margin of 24.
  return top - height - (is_title ? kMargin : 0);
}

void WebPage::Follow(std::string link) {
  const std::string address = FollowLink(address_, link);
  if (!message.empty()) {
    message(address);
  } else if (HostOf(address) == HostOf(address_)) {
    Load(address);
  } else {
    OpenLink(address);
  }
}

}  // namespace engine
