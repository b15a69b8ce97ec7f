#include "state/player/local_data.h"

#include <array>
#include <atomic>
#include <msgpack.hpp>
#include <mutex>
#include <tuple>
#include <utility>

#include "base/files.h"
#include "base/log.h"
#include "engine/files/places.h"
#include "engine/routine/worker.h"

namespace state {
namespace {

#define ENTRY(record, field, key) \
  std::pair {                     \
    key, &record::field           \
  }

template <typename Record>
struct File;

template <>
struct File<LocalDialogState> {
  static constexpr const char* kName = "dialogstate";
  // By CafeDefine::DialogSkipView.
  static constexpr std::array kEntries = {
      ENTRY(LocalDialogState, tray_service_accept, "TrayServiceAccept"),
      ENTRY(LocalDialogState, dish_donate_with_furniture_storing, "DishDonateWithFurnitureStoraging"),
      ENTRY(LocalDialogState, customer_out_with_mode_change, "CustomerOutWithModeChange"),
      ENTRY(LocalDialogState, read_story_accept, "ReadStoryAccept"),
      ENTRY(LocalDialogState, save_furniture_layout, "SaveFurnitureLayout"),
      ENTRY(LocalDialogState, save_avatar, "SaveAvatar"),
      ENTRY(LocalDialogState, stock_cooking, "StockCooking"),
      ENTRY(LocalDialogState, cooking_help, "CookingHelp"),
  };
};

template <>
struct File<LocalOption> {
  static constexpr const char* kName = "option";
  static constexpr std::tuple kEntries = {
      ENTRY(LocalOption, management_notice, "Management_Notice"),
      ENTRY(LocalOption, puzzle_stamina_notice, "PuzzleStamina_Notice"),
      ENTRY(LocalOption, cooking_notice, "Cooking_Notice"),
      ENTRY(LocalOption, tray_service_notice, "TrayService_Notice"),
      ENTRY(LocalOption, customer_notice, "Customer_Notice"),
      ENTRY(LocalOption, friend_notice, "Friend_Notice"),
      ENTRY(LocalOption, event_notice, "Event_Notice"),
      ENTRY(LocalOption, se_volume, "SE_Volume"),
      ENTRY(LocalOption, bgm_volume, "BGM_Volume"),
      ENTRY(LocalOption, voice_volume, "Voice_Volume"),
      ENTRY(LocalOption, is_on_disable_notice_time, "IsOnDisableNoticeTime"),
      ENTRY(LocalOption, start_time_hour, "StartTime_Hour"),
      ENTRY(LocalOption, start_time_minute, "StartTime_Minute"),
      ENTRY(LocalOption, end_time_hour, "EndTime_Hour"),
      ENTRY(LocalOption, end_time_minute, "EndTime_Minute"),
  };
};

template <>
struct File<LocalSeen> {
  static constexpr const char* kName = "seen";
  static constexpr std::tuple kEntries = {
      ENTRY(LocalSeen, footprint, "Footprint"),
      ENTRY(LocalSeen, user_id, "UserId"),
      ENTRY(LocalSeen, level, "Level"),
  };
};

template <typename Record>
std::filesystem::path PathOf() {
  return engine::DataFolder() / "localdata" / File<Record>::kName;
}

// A map from names to values.
template <typename Record>
std::string Pack(const Record& record) {
  msgpack::sbuffer buffer;
  msgpack::packer packer(buffer);
  packer.pack_map(std::tuple_size_v<decltype(File<Record>::kEntries)>);
  std::apply([&](const auto&... entry) { (packer.pack(entry.first).pack(record.*entry.second), ...); },
             File<Record>::kEntries);
  return {buffer.data(), buffer.size()};
}

template <typename Record>
Record Read() {
  const auto bytes = base::ReadFile(PathOf<Record>());
  if (!bytes) return {};
  Record record;
  try {
    const auto unpacked = msgpack::unpack(bytes->data(), bytes->size());
    const auto values = unpacked->template as<std::map<std::string, msgpack::object>>();
    const auto take = [&](const auto& entry) {  // files of older versions lack some
      if (const auto value = values.find(entry.first); value != values.end())
        value->second.convert(record.*entry.second);
    };
    std::apply([&](const auto&... entry) { (take(entry), ...); }, File<Record>::kEntries);
    return record;
  } catch (const std::exception& fault) {
    base::LogWarning("{} is damaged: {}", PathOf<Record>().string(), fault.what());
    return {};
  }
}

template <typename Record>
Record& Held() {
  static Record record = Read<Record>();
  return record;
}

// Sliders change a record many times a second: only the newest one needs to reach the disk.
template <typename Record>
void Write(bool now) {
  static std::mutex writing;
  static std::atomic<int> newest = 0;
  const auto write = [bytes = Pack(Held<Record>()), number = ++newest] {
    const std::lock_guard lock(writing);
    if (number != newest) return;
    if (!base::WriteFile(PathOf<Record>(), bytes)) {
      base::LogError("Can't write {}", PathOf<Record>().string());
    }
  };
  now ? write() : engine::StartWork(write);
}

bool LocalDialogState::*FlagOf(CafeDefine::DialogSkipView question) {
  return File<LocalDialogState>::kEntries.at(static_cast<size_t>(question)).second;
}

}  // namespace

template <typename Record>
const Record& LocalData::GetData() {
  return Held<Record>();
}

template <typename Record>
void LocalData::UpdateData(const Record& record) {
  if (Held<Record>() == record) return;
  Held<Record>() = record;
  Write<Record>(false);
}

template const LocalOption& LocalData::GetData();
template const LocalDialogState& LocalData::GetData();
template const LocalSeen& LocalData::GetData();
template void LocalData::UpdateData(const LocalOption&);
template void LocalData::UpdateData(const LocalDialogState&);
template void LocalData::UpdateData(const LocalSeen&);

void LocalData::Save() {
  Write<LocalDialogState>(true);
  Write<LocalOption>(true);
  Write<LocalSeen>(true);
}

void LocalData::Init() {
  Held<LocalDialogState>() = Read<LocalDialogState>();
  Held<LocalOption>() = Read<LocalOption>();
  Held<LocalSeen>() = Read<LocalSeen>();
}

bool GetDialogState(CafeDefine::DialogSkipView question) {
  return LocalData::GetData<LocalDialogState>().*FlagOf(question);
}

void SetDialogState(CafeDefine::DialogSkipView question) {
  LocalDialogState state = LocalData::GetData<LocalDialogState>();
  state.*FlagOf(question) = true;
  LocalData::UpdateData(state);
}

}  // namespace state
