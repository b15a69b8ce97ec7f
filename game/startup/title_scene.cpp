// The title, where the game starts.

#include <fmt/format.h>

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/draw/label.h"
#include "engine/files/places.h"
#include "engine/files/settings.h"
#include "engine/object/clock.h"
#include "engine/routine/called.h"
#include "engine/ui/touch_area.h"
#include "game/assets/asset_bundles.h"
#include "game/cafe/screens.h"
#include "game/frame/the_game.h"
#include "game/frame/web_window.h"
#include "game/login_bonus/screens.h"
#include "game/sound/character_voices.h"
#include "game/sound/cue_sounds.h"
#include "game/startup/game_login.h"
#include "game/startup/loading_screen.h"
#include "game/startup/screens.h"
#include "game/uikit/side_bands.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe_kinds.h"
#include "state/common/debug.h"
#include "state/player/player.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/reply/server.h"
#include "state/reply/web_pages.h"
#include "state/story/tutorial_progress.h"
#include "state/story/tutorials.h"
#include "wire/api/login_bonus.h"
#include "wire/api/pages.h"
#include "wire/result_codes.h"

namespace game {
namespace {

using wire::ResponseCode;

bool IsFirstTutorial() {
  return state::ThePlayer().tutorial->AreFirstStepsLeft();
}

// During a long download, the café's characters introduce themselves; otherwise there are tips to read.
LoadingScreen& CreateLoading(GameLogin* login) {
  // The first tutorial counts as long even if everything is already downloaded.
  const bool is_long = IsFirstTutorial() || !AssetBundles::WasDownloaded(Extent::WholeGame);
  return is_long ? LoadingScreen::CreateFirst(login) : LoadingScreen::CreateLarge(login);
}

}  // namespace

// --- the screen ---

class TitleOpening : public Component {
 public:
  // Shows the notice and then the title, each fading in from black.
  Routine ShowOpening();
  // Ends the notice early.
  void SkipNotice() {
    // The clock is already past 0, so the wait in ShowOpening ends at its next check. The shorter
    // time then applies to the fades that follow, 0.2 seconds instead of 1.
    notice_end_ = 0;
    fade_time_ = 0.2f;
  }
  bool IsOpen() const { return is_open_; }

  // The id by which friends find the player, and the game's version.
  void ShowPlayer(std::string_view token) {
    LabelId_->SetText(fmt::format("ID:{}", token));
    LabelId_->SetEnabled(true);
    LabelVersion_->SetText(fmt::format("Version {}", state::Server::kAppVersionName));
    LabelVersion_->SetEnabled(true);
  }
  Curtain& curtain() const { return *curtain_; }

 private:
  void EnableButtons(bool on) {
    for (const auto& button : Buttons_) button->SetEnabled(on);
  }

  FIELDS(Ref<Object>, LogoObject_, HeadsUpObject_, ObjectButtonGameStart_);
  FIELDS(Ref<TouchArea>, TapPanel_);
  FIELDS(std::vector<Ref<TouchArea>>, Buttons_);
  FIELDS(Ref<Label>, LabelVersion_, LabelId_);

  // Created by ShowOpening, so curtain() must not be called before that. EnterGame keeps to this,
  // as taps are accepted only after the opening and the login.
  Ref<Curtain> curtain_;
  double notice_end_ = 0;
  float fade_time_ = 1;  // seconds
  bool is_open_ = false;
};
COMPONENT(TitleOpening)

Routine TitleOpening::ShowOpening() {
  constexpr double kNotice = 5;  // seconds
  curtain_ = Curtain::Create();
  // Black at once, so that the setup below is hidden and the first Uncover has something to fade
  // from.
  curtain_->Darken(0);
  SideBands::Create();
  LabelVersion_->SetEnabled(false);
  LabelId_->SetEnabled(false);
  EnableButtons(false);
  LogoObject_->SetActive(false);
  HeadsUpObject_->SetActive(true);
  // The panel must take taps already during the notice, or it could not be skipped; the buttons
  // stay off until the title is shown.
  TapPanel_->SetEnabled(true);
  co_await curtain_->Uncover(fade_time_);

  notice_end_ = TheClock().Time() + kNotice;
  // Reads the member afresh at each check, which is how SkipNotice can shorten a wait that has
  // begun. Unskipped, a notice that starts at 12 seconds ends just after 17.
  co_await Until([this] { return TheClock().Time() > notice_end_; });
  co_await curtain_->Darken(fade_time_);
  // Under the dark curtain the notice is exchanged for the logo, and taps are off until the title
  // is fully visible.
  TapPanel_->SetEnabled(false);
  HeadsUpObject_->SetActive(false);
  LogoObject_->SetActive(true);
  co_await Seconds(0.5f);

  co_await curtain_->Uncover(fade_time_);
  TapPanel_->SetEnabled(true);
  EnableButtons(true);
  ObjectButtonGameStart_->SetActive(true);
  // Set last, because from here on a tap on the panel means starting the game and no longer
  // skipping.
  is_open_ = true;
}

// --- the scene ---

// Logs the player in, then waits for a tap, which downloads what has changed and opens the café.
class TitleScene : public SceneFor<ShowTitle> {
 public:
  // Clears the state of whoever played before, since the title can be reached again from a running
  // game.
  void Show(ShowTitle) override { state::ThePlayer().Reset(); }
  void OnStart() override {
    login_ = object().Add<GameLogin>();
    Start(Open());
  }

  // A tap anywhere skips the notice, or starts the game.
  HANDLER(OnTap) { View_->IsOpen() ? OnGameStart() : View_->SkipNotice(); }
  HANDLER(OnGameStart) {
    // During the login TakeTap fails, so the tap is only remembered, and LogIn acts on it at the
    // end. At other times this clears the wish.
    wants_to_start_ = is_logging_in_;
    if (TakeTap()) Start(EnterGame());
  }
  // Deletes everything that was downloaded.
  HANDLER(OnCache) {
    if (TakeTap()) Start(ClearCache());
  }
  // Takes over a café from another machine.
  HANDLER(OnTransfer) {
    if (TakeTap()) Start(Transfer());
  }

 private:
  Routine Open();
  Routine LogIn();
  // Shows messages before the game. True if the player wants to transfer a café from another machine.
  RoutineOf<bool> TellNews();
  Routine Transfer();
  Routine EnterGame();
  Routine ClearCache();

  // Only one action runs at a time. Returns true, and blocks others from now on, if none is running.
  bool TakeTap() { return std::exchange(enable_tap_, false); }

  FIELDS(Ref<TitleOpening>, View_);
  Ref<GameLogin> login_;
  // False from the start, so nothing begins before the first login is through. Whoever takes the
  // tap must set this again on each way back to the title, or the title stops reacting; paths that
  // leave the scene or reboot do not.
  bool enable_tap_ = false;
  bool is_logging_in_ = false, wants_to_start_ = false;  // a tap that comes too early counts later
};
COMPONENT(TitleScene)

Routine TitleScene::Open() {
  // Music and login wait for the opening, so the windows of the login cannot cover the notice.
  co_await View_->ShowOpening();
  TheCueSounds().Init();
  TheCueSounds().PlayBgmInAppTitle();
  state::Tutorials::FreeButtons();
  co_await LogIn();
}

Routine TitleScene::LogIn() {
  is_logging_in_ = true;
  for (;;) {
    // Repeats for as long as the server asks for a newer app or is in maintenance, showing the
    // matching page before each new try. Any other code leaves the loop.
    const ResponseCode code = co_await login_->LogIn();
    if (code == ResponseCode::AccountUpdatedApp) {
      co_await WebWindow::OpenOutside(state::WebPages::Store());
      co_await Seconds(2);
    } else if (code == ResponseCode::AccountLoginDeniedByMaintenance) {
      co_await WebWindow::OpenPage(wire::RequestWebViewMaintenanceIndex{});
    } else {
      break;
    }
  }
  const state::User& user = *state::ThePlayer().user;
  View_->ShowPlayer(user.status.user_token);
  // Waits until the window is closed, so that the messages of TellNews come after it and not on
  // top.
  if (user.must_read_terms) co_await Closed(game::Open(ShowTermsOfService{}));
  const bool transfers = co_await TellNews();
  // Both flags must change before the handlers below are called: OnTransfer and OnGameStart go
  // through TakeTap, and with is_logging_in_ still set, OnGameStart would remember its own tap
  // again.
  enable_tap_ = true;
  is_logging_in_ = false;
  const bool starts = std::exchange(wants_to_start_, false);
  // A transfer wins over an early tap. That tap has been cleared by then, so it does not start the
  // game after the second login.
  if (transfers) {
    OnTransfer();
  } else if (starts) {
    OnGameStart();
  }
}

RoutineOf<bool> TitleScene::TellNews() {
  // Only a warning: the player may go on, and the other messages still follow.
  if (!state::SavedLogin::IsKept()) {
    co_await Closed(
        OkWindow::Open(
            fmt::format("設定のフォルダーに書きこめません。\n{}\n\nこのまま遊ぶと、次にひらいたとき、\n"
                        "このお店にもどれません。",
                        engine::ShortPath(engine::ConfigFolder())))
            .SetError());
  }
  // No reason means that no new café was made, so there is nothing to tell and nothing to
  // transfer.
  if (login_->WhyAnew().empty()) co_return false;
  // Tells where the unreadable settings were put, then goes on to the news about the new café.
  if (const auto& settings = engine::TheSettings().Damaged(); !settings.empty()) {
    co_await Closed(
        OkWindow::Open(fmt::format("設定ファイルを読めませんでした。\nここに、とってあります。\n{}\n\n"
                                   "読めるようにして、名前を\nsettings.json にもどすと、\n"
                                   "前のお店にもどれます。",
                                   engine::ShortPath(settings)))
            .SetError());
    co_await WindowWait();
  }
  const std::string news = login_->WhyAnew() + "\nあたらしいお店を用意しました。";
  // Without a way back the question would be pointless, so the player only confirms the news.
  if (!login_->CanComeBack()) {
    co_await Closed(OkWindow::Open(news));
    co_return false;
  }
  co_return co_await SaysYes(YesNoWindow::Open(news + "\n\n引継ぎコードで、前のお店を\n呼びもどしますか？"));
}

Routine TitleScene::Transfer() {
  // On success the login runs again for the café taken over, and it enables the taps at its end.
  // Only a cancelled transfer has to enable them here.
  if (co_await Ask(AskForTransfer{})) co_return co_await LogIn();
  enable_tap_ = true;
}

// --- into the game ---

Routine TitleScene::EnterGame() {
  const float size = co_await login_->ListDownloads();
  // With nothing to download, the game starts without a question. Otherwise the size is shown with
  // two decimals, 85.5 as 85.50MB.
  if (size > 0) {
    const std::string question = fmt::format(
        "データのダウンロードを開始します。\nWi-Fiでのダウンロードを推奨いたします。\nダウンロードサイズ:約{:"
        ".2f}MB",
        size);
    if (!co_await SaysYes(YesNoWindow::Open(question))) {
      enable_tap_ = true;
      co_return;
    }
  }
  CharacterVoices::PlayTitleCallVoiceFromFirstCharacterRandom();

  Curtain& curtain = View_->curtain();
  // The loading screen is built behind the dark curtain, which is lifted at once when the screen
  // reports that it has appeared; so the player never sees it half loaded.
  co_await curtain.Darken(state::kSceneFadeTime);
  LoadingScreen& loading = CreateLoading(login_.get());
  co_await loading.Appeared();
  curtain.Uncover(0);

  const auto bonuses = co_await loading.LoadAll();
  // Null when there is nothing to show. Otherwise the bonuses open in place of the café, and this
  // routine ends here.
  if (bonuses && state::Debug::is_login_bonus_play) {
    game::Open(ShowLoginBonuses{bonuses});
    co_return;
  }
  // The counterpart of FreeButtons in Open. In the first tutorial the buttons are not held.
  if (!IsFirstTutorial()) state::Tutorials::HoldButtons();
  game::Open(ShowCafe{.has_news = true});
}

// --- starting over ---

Routine TitleScene::ClearCache() {
  constexpr std::string_view kQuestion =
      "読み込み済みのデータをクリアして\n再度読み込みます\n\n[FF0000]"
      "再読み込みには\n数分以上かかることがあります[-]";
  if (!co_await SaysYes(YesNoWindow::Open(kQuestion))) {
    enable_tap_ = true;
    co_return;
  }
  // The taps stay blocked from here to the reboot, so no download can start while the cache is
  // being deleted.
  co_await Seconds(0.5f);
  TheGame::CacheClear();
  TheGame::Reboot();
}

}  // namespace game
