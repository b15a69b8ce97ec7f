#include "engine/phone/web_page.h"

#include "base/log.h"
#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/net/http.h"
#include "engine/object/description.h"
#include "engine/phone/manner.h"
#include "engine/phone/other_programs.h"
#include "engine/routine/worker.h"
#include "engine/ui/scroll.h"
#include "engine/ui/touch_area.h"

namespace engine {
namespace {

struct Look {
  float font, above, indent;  // units
  uint32_t colour;
};
// By PageParagraph::Kind.
constexpr Look kLooks[] = {
    {30, 0, 0, 0xC4572FFF}, {25, 26, 0, 0x8A5A3BFF}, {21, 14, 0, 0x5A3428FF}, {21, 12, 22, 0x5A3428FF}};
constexpr uint32_t kLinkColour = 0xB3541EFF;
constexpr float kMargin = 16;

// Up to the first "/" after the host.
std::string_view HostOf(std::string_view address) { return address.substr(0, address.find('/', address.find("://") + 3)); }

}  // namespace

ELEMENT("web", WebPage)
void WebPage::Describe(Description& d) { Widget::Describe(d); }

void WebPage::Load(std::string address) {
  StopRoutines();
  address_ = address;
  if (MannerOf(Service::Pages) != Manner::Silent) Start(Fetch(std::move(address)));
}

Routine WebPage::Fetch(std::string address) {
  const HttpReply reply = co_await OnWorker([address] { return HttpConnection().Get(address); });
  if (reply.IsOk() && MannerOf(Service::Pages) == Manner::Works) {
    Show(ReadPage(reply.bytes));
  } else {
    base::LogWarning("{}: {}", address, reply.error);
    Show({{.text = "ページをひらけませんでした。"}, {.text = "もう一度ためす", .link = address}});
  }
}

void WebPage::Show(const std::vector<PageParagraph>& page) {
  if (paper_) paper_->DestroyNow();
  const Rect box = Box();
  Object& paper = Object::Make("Paper", &object());
  paper_ = paper;
  paper.Add<Panel>().SetClip(box);
  const float left = box.x + kMargin, width = box.width - 2 * kMargin;
  float top = box.y + box.height - kMargin;
  for (const PageParagraph& paragraph : page) {
    const Look& look = kLooks[static_cast<size_t>(paragraph.kind)];
    if (&paragraph != &page.front()) top -= look.above;
    Object& line = Object::Make("Paragraph", &paper);
    line.SetPosition({left + look.indent, top});
    Label& label = line.Add<Label>();
    label.SetPivot(place::top_left);
    label.SetFont(look.font);
    label.SetMarkup(false);
    label.SetSize({width - look.indent, 0});
    label.SetGrow(true);
    label.SetText(paragraph.kind == PageParagraph::Kind::Item ? "・" + paragraph.text : paragraph.text);
    label.SetColour(Colour::FromRgba(paragraph.link.empty() ? look.colour : kLinkColour));
    if (!paragraph.link.empty()) {
      line.Add<TouchArea>().click.Add(Bind(this, &WebPage::Follow, paragraph.link));
    }
    top -= label.DrawnSize().y;
  }
  paper.Add<Scroll>();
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
