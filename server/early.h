#pragma once

namespace server {

class Api;

// New players start past the first steps and a little further, so that there is something to try out. Used by
// --early and by tests.
void StartEarly(Api& api);
// The same, but with only the table that every café has, and room for more.
void StartEarlyWithOneTable(Api& api);

}  // namespace server
