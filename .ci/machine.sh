# For play, test and .ci/run: what they need of the machine.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_CLI_WORKLOAD_UPDATE_NOTIFY_DISABLE=true
# Minimal machines have neither a home folder for the tools nor the texts of other cultures.
[ -n "${HOME:-}" ] || export HOME=/tmp

has_sdk() { command -v dotnet >/dev/null; }
has_library() { ldconfig -p 2>/dev/null | grep -q "$1" || PATH=$PATH:/sbin:/usr/sbin ldconfig -p 2>/dev/null | grep -q "$1"; }

# Prints the Debian packages that are missing. "play" asks for the first part, "test" for all.
missing_packages() {
    has_sdk || echo dotnet-sdk-10.0
    # The SDK fetches its packages with both; some systems come with the library alone.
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

# Ends here without the SDK, unless the system has it among its own packages, as Ubuntu does.
name_sdk() {
    has_sdk || apt-cache show dotnet-sdk-10.0 >/dev/null 2>&1 ||
        { echo "Morvane needs the .NET 10 SDK: https://dotnet.microsoft.com/download" >&2; exit 1; }
}

# Installs what is missing when it may; otherwise names it, and goes on if only fonts are missing.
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
