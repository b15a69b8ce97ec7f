// A window with pages: from the menu to a dish and back.

#include <string>

#include "engine/draw/sprite.h"
#include "game/uikit/windows/cafe_window.h"

namespace game {

// Both pages show the picture of a dish. The menu shows the last one that was opened.
struct ShowPicture {
  WindowLayout kLayout;
  std::string picture;
};
constexpr WindowLayout kMenu{"show/Menu"}, kDish{"show/Dish"};

// Opens the first one.
class MenuShow : public Component {
 public:
  void OnLayout() override {
    auto& window = *Get<CafeWindow>();
    window.Init();
    window.Show(ShowPicture{kMenu});
  }
};
COMPONENT(MenuShow)

class PicturePage : public PageFor<ShowPicture> {
 public:
  Routine Show(ShowPicture what) override {
    if (!what.picture.empty()) Picture_->SetPicture(what.picture);
    co_return;
  }

  HANDLER(OnDish, std::string picture) {
    window_->Remember(ShowPicture{kMenu, picture});
    window_->Show(ShowPicture{kDish, picture});
  }

 private:
  FIELDS(Ref<Sprite>, Picture_);
};
COMPONENT(PicturePage)

}  // namespace game
