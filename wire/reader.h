#pragma once
// Creates records from a stream of values, used for both JSON and MessagePack.

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

#include "wire/type.h"

namespace wire {

// The parts of the stream. Texts must live until the reader is done.
struct KeyText {
  std::string_view text;
};
struct Bytes {
  std::string_view bytes;
};
enum class Mark { StartMap, EndMap, StartList, EndList };
using StreamPart =
    std::variant<std::nullptr_t, bool, int64_t, uint64_t, double, std::string_view, Bytes, KeyText, Mark>;

// Fills one record from a map. A value that doesn't fit its field is an error. Keys without a field are
// ignored; fields without a key keep their default value.
class Filler {
 public:
  // With `tidy_keys`, white space around keys is ignored, and a repeated key is an error.
  explicit Filler(bool tidy_keys) : tidy_keys_(tidy_keys) {}

  // Begins a map: the following parts fill `record`, a new record of `type`.
  void Start(const Type& type, void* record);
  // Takes the next part of the stream. Returns false on an error.
  template <typename Value>
  bool Take(Value value);
  bool Take(KeyText key);
  bool Take(Mark mark);

  // The current position, for example "UserFood.num".
  std::string Place() const;

 private:
  struct Level {
    const Type* type;
    void* record;
    const Field* next;             // field whose key is expected next, because senders keep the order
    const Field* field = nullptr;  // field whose value comes next; null after an unknown key
    bool in_list = false;          // inside the field's list
  };

  void Enter(const Type& type, void* record);
  bool IsNewKey(std::string_view key);

  const bool tidy_keys_;
  std::vector<Level> levels_;
  std::vector<std::string_view> keys_;  // with tidy keys: the keys seen in the outermost map
  int ignored_ = 0;                     // open maps and lists below an unknown key
};

// Reads a list of maps, each of which is a record. After an error, none of the records may be used.
class Reader {
 public:
  // Reads records of the given type. Without one, each map's "class_code" determines its type, and maps with
  // an unknown one are skipped.
  explicit Reader(const Type* type = nullptr, bool tidy_keys = false) : type_(type), filler_(tidy_keys) {}

  // Takes the next part of the stream. Returns false on an error.
  template <typename Value>
  bool Take(Value value);
  bool Take(KeyText key);
  bool Take(Mark mark);

  // Only after the stream has ended without an error.
  std::vector<AnyRecord> TakeRecords() { return std::move(records_); }
  // For the log, after an error: "record 3, UserFood.num".
  std::string Place() const;

 private:
  enum class State { Waiting, Filling, PassingOver };

  bool Open(const Type* type);
  template <typename Part>
  bool PassOn(Part part);

  const Type* type_;
  Filler filler_;
  std::vector<AnyRecord> records_;
  int depth_ = 0;  // 1 in the list, 2 in a record
  State state_ = State::Waiting;
  bool at_class_code_ = false;
  std::vector<StreamPart> waiting_;  // parts that came before the record's class_code
};

}  // namespace wire
