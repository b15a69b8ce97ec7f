# The common part of ./play and ./check: installs missing packages and builds. They source it from the top
# folder.

fail() {
  printf '%s\n' "$@" >&2
  exit 1
}

# Runs a command as root; asks for a password if necessary.
as_root() {
  if [ "$(id -u)" = 0 ]; then
    sh -c "$1"
  elif command -v sudo > /dev/null; then
    sudo sh -c "$1"
  else
    su -c "$1"
  fi
}

# Installs missing packages of cmake/packages.txt, and prints them with their purpose.
install_packages() {
  command -v apt-get > /dev/null || fail "Brammelden needs Debian 12: its libraries are installed with apt-get."
  local missing names log
  missing=$(awk 'NR == FNR { if ($1 == "installed") there[$2]; next } !/^#/ && !($1 in there)' \
    <(dpkg-query -W -f '${db:Status-Status} ${Package}\n') cmake/packages.txt)
  [ -n "$missing" ] || return 0
  names=$(sed 's/ .*//' <<< "$missing" | tr '\n' ' ')
  echo "Brammelden needs these packages of Debian, which are not installed yet:"
  sed 's/^/  /' <<< "$missing"
  echo "Installing them ..."
  log=$(mktemp)
  # If another apt is running, install waits for it by itself, but update doesn't.
  as_root "export DEBIAN_FRONTEND=noninteractive LC_ALL=C
    while apt-get update -q 2>&1 | tee '$log' | grep 'Could not get lock'; do sleep 2; done
    apt-get install -q -y -o DPkg::Lock::Timeout=600 --no-install-recommends $names" \
    >> "$log" || fail "$(tail -n 20 "$log")" "That failed. As root: apt-get update && apt-get install $names"
  rm "$log"
}

# build FOLDER "TARGET..." [cmake option...]: builds the targets in FOLDER; prints only progress and errors.
build() {
  local folder=$1 targets=$2 log=$1/build.log line
  shift 2
  mkdir -p "$folder"
  if [ ! -f "$folder/build.ninja" ] || ! grep -qxF "CMAKE_HOME_DIRECTORY:INTERNAL=$PWD" "$folder/CMakeCache.txt"; then
    cmake --fresh -S . -B "$folder" -G Ninja -DCMAKE_CXX_COMPILER=clang++-16 -DBRAMMELDEN_UNITY=ON "$@" > "$log" 2>&1 || fail "$(cat "$log")"
  fi
  NINJA_STATUS='@%p ' ninja -C "$folder" $targets 2>&1 | tee "$log" | while IFS= read -r line; do
    if [ -t 2 ] && [[ $line == @* ]]; then printf '\rBuilding: %s ' "${line:1:4}" >&2; fi
  done
  local built=${PIPESTATUS[0]}
  if [ -t 2 ]; then printf '\r\033[K' >&2; fi
  [ "$built" = 0 ] || fail "$(grep -v '^@' "$log" | head -n 100)" "The build failed; its complete output is in $log."
}
