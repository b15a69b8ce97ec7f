#pragma once
// Shows pages of the game's server.

#include <string>
#include <vector>

#include "engine/draw/sprite.h"
#include "engine/object/event.h"
#include "engine/phone/page_text.h"

namespace engine {

// Shows the text of a page and scrolls it: <web>. Links to the page's own server open here, others in the
// browser. The layout sets its appearance:
//
//   <web name="Page" size="580,926" accent="#D9506A" line="divider" mark="icon_heart" row="row"
//   arrow="arrow_right"/>
class WebPage : public Widget {
 public:
  static void Describe(Description& d);

  // Loads a page, which appears some frames later; on failure, shows an error. The previous page stays
  // visible until then.
  void Load(std::string address);
  const std::string& address() const { return address_; }
  // Whether the page has arrived. False if it couldn't be loaded, or if the object was switched off
  // meanwhile.
  bool IsThere() const { return is_there_; }
  // If this has a listener, it gets the address of a tapped link, and the link isn't opened.
  Event<const std::string&> message;

  void Draw(Canvas&) override {}
  void OnDisable() override { StopRoutines(); }

 private:
  Routine Fetch(std::string address);
  void Show(const std::vector<PageParagraph>& page);
  // Returns the position of the next paragraph.
  float AddParagraph(Object& text, const PageParagraph& paragraph, float top);
  void Follow(std::string link);

  Colour accent_ = kCocoa;  // of headings
  PicturePtr line_;         // below the title
  PicturePtr mark_;         // before headings
  PicturePtr row_, arrow_;  // ground of links, and the sign at their end
  // The person beside the end of a short page, unless the title names another picture.
  Ref<Sprite> person_;
  PicturePtr usual_person_;

  std::string address_;
  bool is_there_ = false;
  Ref<Object> paper_;
};

}  // namespace engine
