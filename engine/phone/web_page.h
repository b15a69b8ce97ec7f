#pragma once
// Pages of the game's server on the screen.

#include "engine/draw/sprite.h"
#include "engine/object/event.h"
#include "engine/phone/page_text.h"

namespace engine {

// Shows the text of a page, and scrolls it: <web>. Links to the page's own server open here, others in the
// browser. The layout gives it its looks:
//
//   <web name="Page" size="580,926" accent="#D9506A" line="divider" mark="icon_heart" row="row"
//   arrow="arrow_right"/>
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

  Colour accent_ = Colour::FromRgba(0x5A3428FF);  // of headings
  PicturePtr line_;                               // below the title
  PicturePtr mark_;                               // before headings
  PicturePtr row_, arrow_;                        // behind links, and at their end
  // Who stands beside the end of a short page, unless its title names another picture.
  Ref<Sprite> person_;
  PicturePtr usual_person_;

  std::string address_;
  Ref<Object> paper_;
};

}  // namespace engine
