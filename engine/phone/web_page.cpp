#include "engine/phone/web_page.h"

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

constexpr Colour kTitleGround = Colour::FromRgba(0xFFE3A8FF), kLinkGround = Colour::FromRgba(0xD5F1FAFF),
                 kLetters = Colour::FromRgba(0x5A3428FF);
constexpr float kMargin = 24, kArrow = 30;

float FontOf(Kind kind) {
  return kind == Kind::Title ? 32 : kind == Kind::Heading ? 25 : 22;
}

// Up to the first "/" after the host.
std::string_view HostOf(std::string_view address) {
  return address.substr(0, address.find('/', address.find("://") + 3));
}

Sprite& AddPicture(Object& object, std::string_view picture, const Rect& box) {
  Object& place = Object::Make("Picture", &object);
  place.SetPosition(box.Center());
  Sprite& sprite = place.Add<Sprite>();
  sprite.SetPicture(picture);
  sprite.SetSize({box.width, box.height});
  return sprite;
}

void AddGround(Object& object, const Rect& box, Colour colour, float round) {
  Sprite& sprite = AddPicture(object, "white", box);
  sprite.SetColour(colour);
  sprite.SetRound(round);
}

}  // namespace

ELEMENT("web", WebPage)
void WebPage::Describe(Description& d) {
  Widget::Describe(d);
  d.Field("row", &WebPage::row_);
  d.Field("arrow", &WebPage::arrow_);
  d.Field("paper", &WebPage::paper_colour_);
}

void WebPage::Load(std::string address) {
  StopRoutines();
  address_ = address;
  if (MannerOf(Service::Pages) != Manner::Silent) Start(Fetch(std::move(address)));
}

Routine WebPage::Fetch(std::string address) {
  const auto line = std::make_shared<HttpConnection>();
  const HttpReply reply = co_await OnWorker([line, address] { return line->Get(address); });
  if (reply.IsOk() && MannerOf(Service::Pages) == Manner::Works) {
    Show(ReadPage(reply.bytes));
  } else {
    // What stands behind the "?" may let others in as this player.
    base::LogWarning("{}: {}", address.substr(0, address.find('?')), reply.error);
    Show({{.text = "ページをひらけませんでした。"}, {.text = "もう一度ためす", .link = address}});
  }
}

void WebPage::Show(const std::vector<PageParagraph>& page) {
  if (paper_) paper_->DestroyNow();
  const Rect box = Box();
  Object& paper = Object::Make("Paper", &object());
  paper_ = paper;
  AddGround(paper, box, paper_colour_, 0);
  Object& text = Object::Make("Text", &paper);
  text.Add<Panel>().SetClip(box);
  float top = box.y + box.height;
  for (const PageParagraph& paragraph : page) top = AddParagraph(text, paragraph, top);
  text.Add<Scroll>();
}

float WebPage::AddParagraph(Object& text, const PageParagraph& paragraph, float top) {
  const Rect box = Box();
  const bool is_title = paragraph.kind == Kind::Title, is_link = !paragraph.link.empty();
  Object& line = Object::Make("Paragraph", &text);
  Label& label = line.Add<Label>();
  label.SetDepth(1);
  label.SetFont(FontOf(paragraph.kind));
  label.SetColour(kLetters);
  label.SetMarkup(false);
  label.SetPivot(place::top);
  label.SetAlign(is_title ? Label::Align::Center : Label::Align::Left);
  const bool has_arrow = is_link && !arrow_.empty();
  label.SetSize({box.width - 2 * kMargin - (has_arrow ? kArrow : 0), 0});
  label.SetGrow(true);
  label.SetText(paragraph.text);

  // The ground of titles goes from edge to edge, that of links is as large as a finger needs it.
  const float edge = is_title ? kMargin * 1.5f : is_link ? kMargin * 0.7f : 0;
  top -= is_title ? 0 : paragraph.kind == Kind::Heading ? kMargin * 1.5f : kMargin * 0.7f;
  const float height = label.DrawnSize().y + 2 * edge;
  const float left = has_arrow ? -kArrow / 2 : 0;
  line.SetPosition({box.Center().x + left, top - edge});
  const float width = box.width - (is_title ? 0 : kMargin);
  const Rect ground{-left - width / 2, edge - height, width, height};
  if (is_link && !row_.empty()) {
    AddPicture(line, row_, ground);
  } else if (is_title || is_link) {
    AddGround(line, ground, is_title ? kTitleGround : kLinkGround, is_title ? 0 : 16);
  }
  if (has_arrow) {
    const float middle = ground.Center().y - kArrow / 2, end = ground.x + width - 1.5f * kArrow;
    AddPicture(line, arrow_, {end, middle, kArrow, kArrow});
  }
  if (is_link) line.Add<TouchArea>().click.Add(Bind(this, &WebPage::Follow, paragraph.link));
  return top - height;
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
