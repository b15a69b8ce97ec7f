#pragma once
// Pages of the game's server on the screen.

#include "engine/draw/widget.h"
#include "engine/object/event.h"
#include "engine/phone/page_text.h"

namespace engine {

// Shows the text of a page, and scrolls it: <web>. Links to the page's own server open here, others in the
// browser. A layout may name pictures: what links stand on, and the sign at their right end.
class WebPage : public Widget {
 public:
  static void Describe(Description& d);

  // The page appears some frames later; one that can't be had says so. An earlier one stays until then.
  void Load(std::string address);
  const std::string& address() const { return address_; }
  // Where somebody listens, a tap on a link tells its address instead of opening it.
  Event<const std::string&> message;

  void Draw(Canvas&) override {}
  void OnDisable() override { StopRoutines(); }

 private:
  Routine Fetch(std::string address);
  void Show(const std::vector<PageParagraph>& page);
  // Gives the place where the next one begins.
  float AddParagraph(Object& text, const PageParagraph& paragraph, float top);
  void Follow(std::string link);

  std::string address_, row_, arrow_;
  Colour paper_colour_ = Colour::FromRgba(0xFFFCF3FF);
  Ref<Object> paper_;
};

}  // namespace engine
