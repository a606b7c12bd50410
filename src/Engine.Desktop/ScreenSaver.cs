using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop;

/// <summary>
/// Keeps the monitor on while the game is in front, because players can watch a dialogue or a long
/// animation without touching mouse or keyboard.
/// </summary>
sealed unsafe partial class ScreenSaver
{
    const string DBus = "libdbus-1.so.3";

    /// <summary>Flags of SetThreadExecutionState.</summary>
    const uint Continuous = 0x80000000, NeedsDisplay = 2;

    /// <summary>The session bus, the type code of a string, and enough bytes for a message iterator.</summary>
    const int SessionBus = 0, StringType = 's', IteratorSize = 128;

    bool isInhibited;
    nint bus;

    public void SetInhibited(bool inhibit)
    {
        if (isInhibited == inhibit)
            return;
        isInhibited = inhibit;
        // Without a session bus, the D-Bus library would start one.
        bool hasSessionBus = Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS") is { Length: > 0 };
        try
        {
            if (OperatingSystem.IsWindows())
                SetThreadExecutionState(inhibit ? Continuous | NeedsDisplay : Continuous);
            else if (inhibit && hasSessionBus)
                InhibitViaDBus();
            else
                CloseDBusConnection();
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            Log.Warning($"The monitor may go dark while the game runs: {error.Message}");
        }
    }

    /// <summary>
    /// Asks the desktop to keep the monitor on. This lasts only as long as the connection,
    /// so that it also ends if the game crashes.
    /// </summary>
    void InhibitViaDBus()
    {
        bus = dbus_bus_get_private(SessionBus, 0);
        if (bus == 0)
            return;
        dbus_connection_set_exit_on_disconnect(bus, 0);
        nint call = dbus_message_new_method_call("org.freedesktop.ScreenSaver", "/org/freedesktop/ScreenSaver", "org.freedesktop.ScreenSaver", "Inhibit");
        byte* iterator = stackalloc byte[IteratorSize];
        dbus_message_iter_init_append(call, iterator);
        Append(iterator, "Morvane"u8);
        Append(iterator, "A game is being played"u8);
        dbus_connection_send(bus, call, 0);
        dbus_connection_flush(bus);
        dbus_message_unref(call);
    }

    static void Append(byte* iterator, ReadOnlySpan<byte> text)
    {
        fixed (byte* start = text)                  // UTF-8 literals end with a zero
            dbus_message_iter_append_basic(iterator, StringType, &start);
    }

    void CloseDBusConnection()
    {
        if (bus == 0)
            return;
        dbus_connection_close(bus);
        dbus_connection_unref(bus);
        bus = 0;
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint state);

    [LibraryImport(DBus)]
    private static partial nint dbus_bus_get_private(int bus, nint error);

    [LibraryImport(DBus)]
    private static partial void dbus_connection_set_exit_on_disconnect(nint connection, int exits);

    [LibraryImport(DBus, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint dbus_message_new_method_call(string to, string path, string type, string method);

    [LibraryImport(DBus)]
    private static partial void dbus_message_iter_init_append(nint message, byte* iterator);

    [LibraryImport(DBus)]
    private static partial int dbus_message_iter_append_basic(byte* iterator, int type, void* value);

    [LibraryImport(DBus)]
    private static partial int dbus_connection_send(nint connection, nint message, nint number);

    [LibraryImport(DBus)]
    private static partial void dbus_connection_flush(nint connection);

    [LibraryImport(DBus)]
    private static partial void dbus_message_unref(nint message);

    [LibraryImport(DBus)]
    private static partial void dbus_connection_close(nint connection);

    [LibraryImport(DBus)]
    private static partial void dbus_connection_unref(nint connection);
}
