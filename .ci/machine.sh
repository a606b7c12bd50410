# Checks and installs what play, test and .ci/run require.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_CLI_WORKLOAD_UPDATE_NOTIFY_DISABLE=true
# Minimal systems have no home folder, but the tools require one.
[ -n "${HOME:-}" ] || export HOME=/tmp

# Version 10 or newer
has_sdk() { dotnet --list-sdks 2>/dev/null | grep -q '^[1-9][0-9]'; }
has_library() { ldconfig -p 2>/dev/null | grep -q "$1" || PATH=$PATH:/sbin:/usr/sbin ldconfig -p 2>/dev/null | grep -q "$1"; }

# Prints the missing Debian packages for "play" or "test". Tests require more.
missing_packages() {
    has_sdk || echo dotnet-sdk-10.0
    # The SDK needs both to download packages. Some systems only have the library.
    has_library libssl.so && [ -n "$(ls /etc/ssl/certs 2>/dev/null)" ] || echo ca-certificates
    has_library libGL.so.1 || echo libgl1
    has_library libX11.so.6 || echo libx11-6
    has_library libXrandr.so.2 || echo libxrandr2
    has_library libXinerama.so.1 || echo libxinerama1
    has_library libXcursor.so.1 || echo libxcursor1
    has_library libXi.so.6 || echo libxi6
    has_library libfontconfig.so.1 || echo libfontconfig1
    ls /usr/lib/*/dri/*.so >/dev/null 2>&1 || echo libgl1-mesa-dri
    [ "$1" = play ] && [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || command -v Xvfb >/dev/null || echo xvfb
    ls /usr/share/fonts/opentype/noto/NotoSansCJK* >/dev/null 2>&1 || echo fonts-noto-cjk
    ls -d /usr/share/fonts/truetype/tlwg >/dev/null 2>&1 || echo fonts-thai-tlwg
    [ "$1" = play ] || has_library libicuuc || apt-cache pkgnames libicu 2>/dev/null | grep -E '^libicu[0-9]+$' | sort -V | tail -1
}

# Stops with a message if the SDK is missing and the system does not offer it as a package, as Ubuntu does.
name_sdk() {
    has_sdk || apt-cache show dotnet-sdk-10.0 >/dev/null 2>&1 ||
        { echo "Morvane needs the .NET 10 SDK: https://dotnet.microsoft.com/download" >&2; exit 1; }
}

# Installs missing packages if it is allowed to. Otherwise prints their names, and continues if only fonts are missing.
need_packages() {
    [ "$(uname)" = Linux ] || { name_sdk; return 0; }
    local missing
    missing=$(missing_packages "$1" | xargs)
    [ -n "$missing" ] || return 0
    if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; then
        echo "Installing $missing"
        apt-get update -q </dev/null >/tmp/morvane-packages.log 2>&1
        name_sdk
        missing=$(missing_packages "$1" | xargs)
        DEBIAN_FRONTEND=noninteractive apt-get install -q -y --no-install-recommends $missing </dev/null >>/tmp/morvane-packages.log 2>&1 && return 0
        tail -5 /tmp/morvane-packages.log >&2
    fi
    name_sdk
    echo "Missing packages. On Debian or Ubuntu: sudo apt-get install --no-install-recommends $missing" >&2
    [ -z "$(echo "$missing" | tr ' ' '\n' | grep -v '^fonts-')" ] || exit 1
}
