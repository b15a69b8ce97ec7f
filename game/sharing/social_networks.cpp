#include "game/sharing/social_networks.h"

#include <cstdlib>
#include <string_view>

#include "engine/object/clock.h"
#include "engine/object/global_data.h"
#include "game/frame/cup_overlay.h"
#include "game/frame/life_cycle.h"
#include "game/uikit/windows/answers.h"
#include "state/story/bb_text.h"

namespace game {
namespace {

constexpr double kPatience = 15;  // seconds, after the player has come back

// The turning cup while a network works, which may lead the player out of the game and back.
struct Waiting {
  ~Waiting() {
    if (cup) cup->Dispose();
  }
  Errand errand;
  Ref<CupOverlay> cup = CupOverlay::Create(CupOverlay::CupWords::Connect);
};

// The folder, shortened and without mark-up.
std::string AlbumText() {
  const char* home = std::getenv("HOME");
  std::string folder = SocialNetwork::Album();
  if (home && *home && folder.starts_with(home)) folder.replace(0, std::string_view(home).size(), "~");
  return state::BBText::Literal(folder);
}

}  // namespace

SocialNetworks& TheSocialNetworks() {
  return GlobalData<SocialNetworks>();
}

void SocialNetworks::OnCreate() {
  for (auto& network : networks_) network = object().Add<SocialNetwork>();
}

void SocialNetworks::OnPause(bool paused) {
  give_up_ = paused ? std::numeric_limits<double>::infinity() : TheClock().Time() + kPatience;
}

// The answer of a network; false if it takes too long.
RoutineOf<bool> SocialNetworks::InTime(Outcome answer) {
  const Waiting sign;
  give_up_ = std::numeric_limits<double>::infinity();
  co_await Until([=, this] { return answer.IsThere() || TheClock().Time() > give_up_; });
  co_return answer.IsThere() && answer.Value();
}

RoutineOf<bool> SocialNetworks::LoginAndPost(NetworkName type, std::string text,
                                             std::filesystem::path picture) {
  SocialNetwork& network = *networks_[static_cast<size_t>(type)];
  if (!network.IsLoggedIn() && !co_await InTime(network.LogIn())) {
    co_await Closed(OkWindow::Open("アルバムを、ひらけませんでした。"));
    co_return false;
  }
  const bool is_posted = co_await InTime(network.Post(text, picture));
  if (is_posted) {
    co_await Closed(OkWindow::Open("アルバムへの投稿に成功しました。\n" + AlbumText()));
  } else {
    if (type == NetworkName::Twitter) network.LogOut();
    co_await Closed(OkWindow::Open("アルバムへの投稿に失敗しました。"));
  }
  co_return is_posted;
}

}  // namespace game
