#pragma once
// Makes records from a stream of values. JSON and packed data both pour into it.

#include <cstddef>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "wire/type.h"

namespace wire {

// What the stream consists of. Texts must live until the reader is done.
struct KeyText {
  std::string_view text;
};
struct Bytes {
  std::string_view bytes;
};
enum class Mark { StartMap, EndMap, StartList, EndList };
using StreamPart =
    std::variant<std::nullptr_t, bool, int64_t, uint64_t, double, std::string_view, Bytes, KeyText, Mark>;

// Fills one record from a map. Strict: a value that its field can't hold is a fault. Keys without a field are
// passed over; fields without a key stay as a new record has them.
class Filler {
 public:
  // With tidy keys, white space around a key doesn't count, and a key that comes twice is a fault.
  explicit Filler(bool tidy_keys) : tidy_keys_(tidy_keys) {}

  // What follows is the inside of the map that fills `record`, a new one of `type`.
  void Start(const Type& type, void* record);
  // The next part of the stream. False on a fault.
  template <typename Value>
  bool Take(Value value);
  bool Take(KeyText key);
  bool Take(Mark mark);

  // Where it stands, for example "UserFood.num".
  std::string Place() const;

 private:
  struct Level {
    const Type* type;
    void* record;
    const Field* next;             // whose key should come now, for senders keep the order
    const Field* field = nullptr;  // whose value comes now; null under a key without a field
    bool in_list = false;          // inside the field's list
  };

  void Enter(const Type& type, void* record);
  bool IsNewKey(std::string_view key);

  const bool tidy_keys_;
  std::vector<Level> levels_;
  std::vector<std::string_view> keys_;  // with tidy keys: those of the outermost map
  int ignored_ = 0;                     // open maps and lists under a key without a field
};

// Reads a list of maps, each a record. It is all or nothing: after a fault the records are worthless.
class Reader {
 public:
  // Of the type given; without one, each map's "class_code" names its type, and maps with unknown ones are
  // passed over.
  explicit Reader(const Type* type = nullptr, bool tidy_keys = false) : type_(type), filler_(tidy_keys) {}

  // The next part of the stream. False on a fault.
  template <typename Value>
  bool Take(Value value);
  bool Take(KeyText key);
  bool Take(Mark mark);

  // Valid once the stream has ended without a fault.
  std::vector<AnyRecord> TakeRecords() { return std::move(records_); }
  // For the log, after a fault: "record 3, UserFood.num".
  std::string Place() const;

 private:
  enum class State { Waiting, Filling, PassingOver };

  bool Open(const Type* type);
  template <typename Part>
  bool PassOn(Part part);

  const Type* type_;
  Filler filler_;
  std::vector<AnyRecord> records_;
  int depth_ = 0;  // 1 inside the list, 2 inside a record
  State state_ = State::Waiting;
  bool at_class_code_ = false;
  std::vector<StreamPart> waiting_;  // what came before the record's class_code
};

}  // namespace wire
