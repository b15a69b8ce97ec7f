/*
 * Builds the catalogue of record types on the first lookup and answers later lookups from it.
 * RECORD and WIRE give records and fields consecutive numbers; the templates here probe these at
 * compile time, gather each record's fields into a static array and supply functions to create and
 * delete it. The Catalogue constructor then collects the types, indexes them by name, path and API
 * id, and links nested fields to their types. Nothing changes after that, so the pointers handed
 * out stay valid.
 */
#include "wire/type.h"

#include <algorithm>
#include <array>
#include <stdexcept>
#include <string>
#include <unordered_map>
#include <vector>

#include "wire/records.h"

namespace wire {

template <typename T>
constexpr Nested kNested = {};

// The null pointer only selects HeadOf by its type. A single record behaves like a list of at most
// one, so callers can loop with count and at over both forms; at ignores the index here.
template <typename T>
constexpr Nested kNested<std::shared_ptr<T>> = {
    .name = HeadOf(static_cast<const T*>(nullptr)).name,
    .there = [](const void* field) { return *static_cast<const std::shared_ptr<T>*>(field) != nullptr; },
    .count = [](const void* field) -> size_t {
      return *static_cast<const std::shared_ptr<T>*>(field) ? 1 : 0;
    },
    .at = [](const void* field, size_t) -> const void* {
      return static_cast<const std::shared_ptr<T>*>(field)->get();
    },
    .clear = [](void* field) { static_cast<std::shared_ptr<T>*>(field)->reset(); },
    .add =
        [](void* field, std::shared_ptr<void> record) {
          *static_cast<std::shared_ptr<T>*>(field) = std::static_pointer_cast<T>(std::move(record));
        },
};

// The index for at must be below count. The cast in add is unchecked, so the record must be of the
// type called name; it keeps the shared ownership and its deleter.
template <typename T>
constexpr Nested kNested<List<T>> = {
    .name = HeadOf(static_cast<const T*>(nullptr)).name,
    .there = [](const void* field) { return static_cast<bool>(*static_cast<const List<T>*>(field)); },
    .count = [](const void* field) { return static_cast<const List<T>*>(field)->size(); },
    .at = [](const void* field, size_t i) -> const void* {
      return (*static_cast<const List<T>*>(field))[i].get();
    },
    .clear = [](void* field) { static_cast<List<T>*>(field)->clear(); },
    .add =
        [](void* field, std::shared_ptr<void> record) {
          static_cast<List<T>*>(field)->push_back(std::static_pointer_cast<T>(std::move(record)));
        },
};

// The fallback, which covers lists of records. A new plain field type needs its own specialisation
// below, or it counts as Records too.
template <typename T>
constexpr Kind kKind = Kind::Records;
template <typename T>
constexpr Kind kKind<std::shared_ptr<T>> = Kind::Record;
template <>
constexpr Kind kKind<uint64_t> = Kind::U64;
template <typename R>
constexpr Kind kKind<Id<R>> = Kind::U64;
template <>
constexpr Kind kKind<int64_t> = Kind::I64;
template <>
constexpr Kind kKind<int32_t> = Kind::I32;
template <>
constexpr Kind kKind<uint32_t> = Kind::U32;
template <>
constexpr Kind kKind<float> = Kind::F32;
template <>
constexpr Kind kKind<bool> = Kind::Flag;
template <>
constexpr Kind kKind<std::string> = Kind::Text;
template <>
constexpr Kind kKind<base::DateTime> = Kind::Date;
template <>
constexpr Kind kKind<base::Duration> = Kind::Duration;
template <>
constexpr Kind kKind<List<uint64_t>> = Kind::Numbers;
template <>
constexpr Kind kKind<List<std::string>> = Kind::Texts;

template <typename T>
constexpr Field FieldOf(std::string_view name, std::string_view key, size_t offset) {
  // Must be decided at compile time: List<uint64_t> also matches kNested<List<T>>, which would
  // then look for the head of a uint64_t.
  if constexpr (kKind<T> == Kind::Record || kKind<T> == Kind::Records) {
    return {name, key, kKind<T>, offset, &kNested<T>};
  } else {
    return {name, key, kKind<T>, offset};
  }
}

// Counts the fields that WIRE has numbered N, N + 1 … in the record.
template <typename Record, int N>
constexpr int CountFields() {
  // Stops at the first number without a field, so nothing else may use up a number between the
  // WIRE lines of a record. For a record at 40 with six fields at 41 to 46, the count from 41
  // stops at 47 and gives 6.
  if constexpr (requires { Record::FieldAt(Place<N>(), static_cast<const Record*>(nullptr)); }) {
    return 1 + CountFields<Record, N + 1>();
  } else {
    return 0;
  }
}
template <typename Record, int First, int... I>
constexpr auto GatherFields(std::integer_sequence<int, I...>) {
  return std::array<Field, sizeof...(I)>{
      Record::FieldAt(Place<First + I>(), static_cast<const Record*>(nullptr))...};
}
// Not const, because the catalogue later sets Field::type in these arrays. A Type contains only a
// span of them, so its copies see the change too.
template <typename Record, int First>
std::array kFields =
    GatherFields<Record, First>(std::make_integer_sequence<int, CountFields<Record, First>()>());

template <typename Record>
void* New() {
  return new Record();
}
template <typename Record>
void Delete(void* record) {
  delete static_cast<Record*>(record);
}

// Collects the records by the numbers that RECORD and WIRE assign.
struct Catalogue {
  std::vector<Type> types;
  std::unordered_map<std::string_view, const Type*> by_name, by_url;
  std::unordered_map<uint32_t, const Type*> by_api_id;

  Catalogue() {
    // Here __COUNTER__ is one more than the highest number used so far in this source, so the
    // sequence reaches each record included above.
    AddAll(std::make_integer_sequence<int, __COUNTER__>());
    for (const Type& type : types) {
      // The pointer stays right because AddAll has already filled types; adding elements later
      // could move them.
      by_name[type.Name()] = &type;
      if (type.Role() == Role::Request || type.Role() == Role::Page) by_url[type.Url()] = &type;
      if (type.Role() != Role::Reply) continue;
      // emplace keeps the first entry, so a second reply with the same API id is noticed instead
      // of replacing it.
      const auto [other, is_new] = by_api_id.emplace(type.ApiId(), &type);
      if (!is_new)
        throw std::logic_error(std::string(type.Name()) + " has the number of " +
                               std::string(other->second->Name()));
    }
    // A second pass, since a record can contain one that is indexed after it. The lookup throws if
    // the nested type isn't in the catalogue.
    for (Type& type : types) {
      for (Field& field : type.fields_) {
        if (field.nested) field.type = by_name.at(field.nested->name);
      }
    }
  }

  template <int... Places>
  void AddAll(std::integer_sequence<int, Places...>) {
    static constexpr Type kTypes[] = {TypeAt<Places>()...};
    for (const Type& type : kTypes) {
      // Numbers that belong to fields give an empty Type with a null new_, which is skipped.
      if (type.new_) types.push_back(type);
    }
  }

  template <int N>
  static constexpr Type TypeAt() {
    Type type;
    if constexpr (requires { typename RecordAt<N>::Type; }) {
      using Record = typename RecordAt<N>::Type;
      type.head_ = HeadOf(static_cast<const Record*>(nullptr));
      type.fields_ = kFields<Record, N + 1>;
      type.new_ = New<Record>;
      type.delete_ = Delete<Record>;
    }
    return type;
  }
};

// The local static is built once, on first use, even with several threads. If the constructor
// throws, the exception reaches that caller and the next call tries again.
static const Catalogue& All() {
  static const Catalogue catalogue;
  return catalogue;
}

template <typename Map, typename Key>
static const Type* Look(const Map& map, Key key) {
  auto found = map.find(key);
  return found == map.end() ? nullptr : found->second;
}

// Compares the key, not the member name: campaign_anniversary_id has a key with a full-width ｙ, so
// the plain spelling finds nothing in that record.
const Field* Type::Find(std::string_view key) const {
  auto found = std::ranges::find(fields_, key, &Field::key);
  return found == fields_.end() ? nullptr : &*found;
}

std::span<const Type> AllTypes() {
  return All().types;
}
const Type* FindType(std::string_view name) {
  return Look(All().by_name, name);
}
const Type& GetType(std::string_view name) {
  if (const Type* type = FindType(name)) return *type;
  throw std::logic_error("wire/records.h lacks the header of " + std::string(name));
}
const Type* ReplyType(uint32_t api_id) {
  return Look(All().by_api_id, api_id);
}
// Pages are indexed by path as well, so the result has the role Request or Page.
const Type* RequestType(std::string_view url) {
  return Look(All().by_url, url);
}
// The name index holds types of every role, so a known name that isn't a table's also gives null.
const Type* TableType(std::string_view table) {
  const Type* type = FindType(table);
  return type && type->Role() == Role::Table ? type : nullptr;
}

}  // namespace wire
