#include "state/player/player_profile.h"

#include "engine/files/settings.h"

namespace game {

static constexpr std::string_view ACCOUNT_ID = "AccountID", ACCOUNT_TOKEN = "AccountToken",
                                  LAST_REVISION = "LastRevision", SERVER_INDEX = "Index";

void PlayerProfile::Load() {
  const engine::Settings& settings = engine::TheSettings();
  AccountID = settings.GetText(ACCOUNT_ID);
  AccountToken = settings.GetText(ACCOUNT_TOKEN);
  LastRevision = settings.GetText(LAST_REVISION);
}

void PlayerProfile::KeepAccount(uint64_t id, std::string token) {
  if (AccountID.empty()) {
    engine::TheSettings().Reload();
    Load();
    if (!AccountID.empty()) return;
  }
  AccountID = std::to_string(id);
  AccountToken = std::move(token);
  engine::Settings& settings = engine::TheSettings();
  settings.SetText(ACCOUNT_ID, AccountID);
  settings.SetText(ACCOUNT_TOKEN, AccountToken);
  settings.SetText(LAST_REVISION, LastRevision);
  settings.Flush();
}

void PlayerProfile::SaveRivision() {
  engine::TheSettings().SetText(LAST_REVISION, LastRevision);
  engine::TheSettings().Flush();
}

void PlayerProfile::LoadServerIndex() {
  ServerIndex = engine::TheSettings().GetInt(SERVER_INDEX);
}

void PlayerProfile::SaveServerIndex() {
  engine::TheSettings().SetInt(SERVER_INDEX, ServerIndex);
  engine::TheSettings().Flush();
}

void PlayerProfile::ClearAll() {
  engine::TheSettings().Clear();
  engine::TheSettings().Flush();
  AccountID.clear();
  AccountToken.clear();
  LastRevision.clear();
}

}  // namespace game
