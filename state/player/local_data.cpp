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
#include "state/names.h"

namespace game {
namespace {

#define ENTRY(record, field) \
  std::pair {                \
    #field, &record::field   \
  }

template <typename Record>
struct File;

template <>
struct File<Local_DialogState> {
  static constexpr const char* kName = "dialogstate";
  // By CafeDefine::DialogSkipView.
  static constexpr std::array kEntries = {
      ENTRY(Local_DialogState, TrayServiceAccept),
      ENTRY(Local_DialogState, DishDonateWithFurnitureStoraging),
      ENTRY(Local_DialogState, CustomerOutWithModeChange),
      ENTRY(Local_DialogState, ReadStoryAccept),
      ENTRY(Local_DialogState, SaveFurnitureLayout),
      ENTRY(Local_DialogState, SaveAvatar),
      ENTRY(Local_DialogState, StockCooking),
  };
};

template <>
struct File<Local_Option> {
  static constexpr const char* kName = "option";
  static constexpr std::tuple kEntries = {
      ENTRY(Local_Option, Management_Notice),
      ENTRY(Local_Option, PuzzleStamina_Notice),
      ENTRY(Local_Option, Cooking_Notice),
      ENTRY(Local_Option, TrayService_Notice),
      ENTRY(Local_Option, Customer_Notice),
      ENTRY(Local_Option, Friend_Notice),
      ENTRY(Local_Option, Event_Notice),
      ENTRY(Local_Option, SE_Volume),
      ENTRY(Local_Option, BGM_Volume),
      ENTRY(Local_Option, Voice_Volume),
      ENTRY(Local_Option, IsOnDisableNoticeTime),
      ENTRY(Local_Option, StartTime_Hour),
      ENTRY(Local_Option, StartTime_Minute),
      ENTRY(Local_Option, EndTime_Hour),
      ENTRY(Local_Option, EndTime_Minute),
  };
};

template <typename Record>
std::filesystem::path PathOf() {
  return DataFolder() / "localdata" / File<Record>::kName;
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
    const auto take = [&](const auto& entry) { values.at(entry.first).convert(record.*entry.second); };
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
  now ? write() : StartWork(write);
}

bool Local_DialogState::*FlagOf(CafeDefine::DialogSkipView question) {
  return File<Local_DialogState>::kEntries.at(static_cast<size_t>(question)).second;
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

template const Local_Option& LocalData::GetData();
template const Local_DialogState& LocalData::GetData();
template void LocalData::UpdateData(const Local_Option&);
template void LocalData::UpdateData(const Local_DialogState&);

void LocalData::Save() {
  Write<Local_DialogState>(true);
  Write<Local_Option>(true);
}

void LocalData::Init() {
  Held<Local_DialogState>() = Read<Local_DialogState>();
  Held<Local_Option>() = Read<Local_Option>();
}

bool GetDialogState(CafeDefine::DialogSkipView question) {
  return LocalData::GetData<Local_DialogState>().*FlagOf(question);
}

void SetDialogState(CafeDefine::DialogSkipView question) {
  Local_DialogState state = LocalData::GetData<Local_DialogState>();
  state.*FlagOf(question) = true;
  LocalData::UpdateData(state);
}

}  // namespace game
