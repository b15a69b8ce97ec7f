/*
 * Keeps each record of local settings in memory and mirrors it to a MessagePack file of its own.
 * File<Record> describes a record by its file name and its pairs of key and field, and the generic
 * code packs and reads it from that. The first access reads the file; after that, a changed record
 * is packed at once and written by a worker. Save writes on the calling thread instead.
 */
#include "state/player/local_data.h"

#include <array>
#include <atomic>
#include <exception>
#include <filesystem>
#include <map>
#include <msgpack.hpp>
#include <mutex>
#include <string>
#include <tuple>
#include <utility>

#include "base/files.h"
#include "base/log.h"
#include "engine/files/places.h"
#include "engine/routine/worker.h"

namespace state {
namespace {

// Pairs a key in the file with the field it fills. Files already on disk hold these keys, so after
// renaming one its old value is no longer found and the default applies.
#define ENTRY(record, field, key) \
  std::pair {                     \
    key, &record::field           \
  }

// Left undefined, so that a record without a description of its own doesn't compile.
template <typename Record>
struct File;

// All fields here are bool, so the entries fit an array that FlagOf can index at run time; the
// other records mix types and need a tuple.
template <>
struct File<SkippedQuestions> {
  static constexpr const char* kName = "dialogstate";
  // By SkippableQuestion.
  static constexpr std::array kEntries = {
      ENTRY(SkippedQuestions, tray_service_accept, "TrayServiceAccept"),
      ENTRY(SkippedQuestions, dish_donate_with_furniture_storing, "DishDonateWithFurnitureStoraging"),
      ENTRY(SkippedQuestions, customer_out_with_mode_change, "CustomerOutWithModeChange"),
      ENTRY(SkippedQuestions, read_story_accept, "ReadStoryAccept"),
      ENTRY(SkippedQuestions, save_furniture_layout, "SaveFurnitureLayout"),
      ENTRY(SkippedQuestions, save_avatar, "SaveAvatar"),
      ENTRY(SkippedQuestions, stock_cooking, "StockCooking"),
      ENTRY(SkippedQuestions, cooking_help, "CookingHelp"),
  };
};

template <>
struct File<ChosenOptions> {
  static constexpr const char* kName = "option";
  static constexpr std::tuple kEntries = {
      ENTRY(ChosenOptions, management_notice, "Management_Notice"),
      ENTRY(ChosenOptions, puzzle_stamina_notice, "PuzzleStamina_Notice"),
      ENTRY(ChosenOptions, cooking_notice, "Cooking_Notice"),
      ENTRY(ChosenOptions, tray_service_notice, "TrayService_Notice"),
      ENTRY(ChosenOptions, customer_notice, "Customer_Notice"),
      ENTRY(ChosenOptions, friend_notice, "Friend_Notice"),
      ENTRY(ChosenOptions, event_notice, "Event_Notice"),
      ENTRY(ChosenOptions, se_volume, "SE_Volume"),
      ENTRY(ChosenOptions, bgm_volume, "BGM_Volume"),
      ENTRY(ChosenOptions, voice_volume, "Voice_Volume"),
      ENTRY(ChosenOptions, is_on_disable_notice_time, "IsOnDisableNoticeTime"),
      ENTRY(ChosenOptions, start_time_hour, "StartTime_Hour"),
      ENTRY(ChosenOptions, start_time_minute, "StartTime_Minute"),
      ENTRY(ChosenOptions, end_time_hour, "EndTime_Hour"),
      ENTRY(ChosenOptions, end_time_minute, "EndTime_Minute"),
  };
};

template <>
struct File<SeenNews> {
  static constexpr const char* kName = "seen";
  static constexpr std::tuple kEntries = {
      ENTRY(SeenNews, footprint, "Footprint"),
      ENTRY(SeenNews, user_id, "UserId"),
      ENTRY(SeenNews, level, "Level"),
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
  // Starts with the defaults, so a key that the file lacks leaves its field at the default.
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
    // The defaults then apply to the whole record: fields taken before the fault are given up too.
    base::LogWarning("{} is damaged: {}", PathOf<Record>().string(), fault.what());
    return {};
  }
}

// The single copy of a record, read from disk on first use. Set and ReadAgain assign to it in
// place, so references from Get stay valid and show the new values.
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
  // Packed here on the caller's thread, so the worker never touches the live record. Each write
  // takes a number: if 1, 2 and 3 are waiting, 1 and 2 find `newest` at 3 and return, and only 3
  // reaches the disk.
  const auto write = [bytes = Pack(Held<Record>()), number = ++newest] {
    const std::lock_guard lock(writing);
    if (number != newest) return;
    if (!base::WriteFile(PathOf<Record>(), bytes)) {
      base::LogError("Can't write {}", PathOf<Record>().string());
    }
  };
  // A direct write waits for one in progress, and its higher number makes older ones still in the
  // queue return.
  now ? write() : engine::StartWork(write);
}

// The enum's values must follow the order of kEntries; `at` throws for a number beyond its eight
// entries.
bool SkippedQuestions::*FlagOf(SkippableQuestion question) {
  return File<SkippedQuestions>::kEntries.at(static_cast<size_t>(question)).second;
}

}  // namespace

template <typename Record>
const Record& LocalData::Get() {
  return Held<Record>();
}

template <typename Record>
void LocalData::Set(const Record& record) {
  if (Held<Record>() == record) return;
  Held<Record>() = record;
  Write<Record>(false);
}

// The template bodies are in this file, so other files can only link to the instances named here.
// A new record needs both lines, a File<> of its own, and a place in Save and ReadAgain.
template const ChosenOptions& LocalData::Get();
template const SkippedQuestions& LocalData::Get();
template const SeenNews& LocalData::Get();
template void LocalData::Set(const ChosenOptions&);
template void LocalData::Set(const SkippedQuestions&);
template void LocalData::Set(const SeenNews&);

void LocalData::Save() {
  Write<SkippedQuestions>(true);
  Write<ChosenOptions>(true);
  Write<SeenNews>(true);
}

void LocalData::ReadAgain() {
  Held<SkippedQuestions>() = Read<SkippedQuestions>();
  Held<ChosenOptions>() = Read<ChosenOptions>();
  Held<SeenNews>() = Read<SeenNews>();
}

bool IsQuestionSkipped(SkippableQuestion question) {
  return LocalData::Get<SkippedQuestions>().*FlagOf(question);
}

void SkipQuestion(SkippableQuestion question) {
  SkippedQuestions state = LocalData::Get<SkippedQuestions>();
  state.*FlagOf(question) = true;
  LocalData::Set(state);
}

}  // namespace state
