using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop;

/// <summary>
/// Reads mouse buttons and keys from the X server. It has its own connection, because the window's events only go to the
/// window library.
/// </summary>
sealed unsafe partial class X11Input : SystemInput
{
    const string X = "libX11.so.6", Xi = "libXi.so.6";
    const int GenericEvent = 35, RawPress = 15, RawRelease = 16, AllMasterDevices = 1, MaxMapLength = 256;

    /// <summary>Device id of the keyboard that all windows share.</summary>
    const int Keyboard = 0x100;

    /// <summary>Maximum number of layouts of a keyboard.</summary>
    const int MaxLayouts = 4;

    /// <summary>Bytes reserved for the state of the keyboard. Its first byte is the current layout.</summary>
    const int StateSize = 32;

    /// <summary>The key codes of X are the scan codes plus 8.</summary>
    const int FirstKey = 8, LeftAlt = FirstKey + 56, RightAlt = FirstKey + 100;

    /// <summary>Size of an event in bytes.</summary>
    const int EventSize = 24 * 8;

    /// <summary>Offsets in a mouse event: its kind, and the pointer to its data.</summary>
    const int KindOffset = 36, DataOffset = 48;

    /// <summary>Offset of the button's number in the data of a mouse event.</summary>
    const int ButtonOffset = 56;

    [StructLayout(LayoutKind.Sequential)]
    struct EventMask
    {
        public int Device, Length;
        public byte* Bits;
    }

    [LibraryImport(X, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport(X)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(X)]
    private static partial int XGetPointerMapping(nint display, byte* map, int length);

    [LibraryImport(X)]
    private static partial int XPending(nint display);

    [LibraryImport(X)]
    private static partial int XNextEvent(nint display, byte* into);

    [LibraryImport(X)]
    private static partial int XGetEventData(nint display, byte* of);

    [LibraryImport(X)]
    private static partial void XFreeEventData(nint display, byte* of);

    [LibraryImport(X)]
    private static partial int XQueryKeymap(nint display, byte* keys);

    [LibraryImport(X)]
    private static partial int XkbGetState(nint display, uint keyboard, byte* state);

    [LibraryImport(X)]
    private static partial nuint XkbKeycodeToKeysym(nint display, uint key, int layout, int level);

    [LibraryImport(Xi)]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport(Xi)]
    private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int number);

    [LibraryImport(X)]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged<nint, int> handler);

    static readonly PerRun<Action?> disconnectHandler = new(() => null);

    readonly nint display;

    /// <summary>The logical button of each physical one, both counted from 1. Left-handed players swap them.</summary>
    readonly byte[] buttonMap = new byte[MaxMapLength];

    // By logical button, 1 to 3. Presses are counted until they are read.
    readonly int[] presses = new int[4];
    readonly bool[] isDown = new bool[4];

    X11Input(nint display)
    {
        this.display = display;
        fixed (byte* into = buttonMap)
            XGetPointerMapping(display, into, MaxMapLength);
        byte* bits = stackalloc byte[4];
        bits[RawPress / 8] |= 1 << (RawPress % 8);
        bits[RawRelease / 8] |= 1 << (RawRelease % 8);
        var mask = new EventMask { Device = AllMasterDevices, Length = 4, Bits = bits };
        XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
    }

    public static X11Input? TryOpen()
    {
        int major = 2, minor = 2;
        nint display = XOpenDisplay(null);
        return display == 0 || XIQueryVersion(display, ref major, ref minor) != 0 ? null : new X11Input(display);
    }

    /// <summary>
    /// Registers an action for the end of the X server, which closes all windows when the player logs off. The library
    /// ends the process right after this action.
    /// </summary>
    public static void SetDisconnectHandler(Action handler)
    {
        disconnectHandler.Value = handler;
        XSetIOErrorHandler(&OnDisconnected);
    }

    [UnmanagedCallersOnly]
    static int OnDisconnected(nint display)
    {
        disconnectHandler.Value?.Invoke();
        return 0;
    }

    public override (int Presses, bool IsDown) ReadButton(PointerButton button)
    {
        ReadEvents();
        int number = button switch { PointerButton.Left => 1, PointerButton.Middle => 2, _ => 3 };
        int count = presses[number];
        presses[number] = 0;
        return (count, isDown[number]);
    }

    public override bool IsAltHeld
    {
        get
        {
            byte* keys = stackalloc byte[32];
            XQueryKeymap(display, keys);
            return ((keys[LeftAlt / 8] >> (LeftAlt % 8)) | (keys[RightAlt / 8] >> (RightAlt % 8))) % 2 != 0;
        }
    }

    public override string Letters
    {
        get
        {
            byte* state = stackalloc byte[StateSize];
            XkbGetState(display, Keyboard, state);
            string letters = GetLetters(layout: state[0]);
            // Players who write Russian or Greek have the Latin letters in another layout.
            for (int layout = 0; layout < MaxLayouts && string.IsNullOrWhiteSpace(letters); layout++)
                letters = GetLetters(layout);
            return letters;
        }
    }

    string GetLetters(int layout) => string.Concat(ScanCodes.Select(code =>
        XkbKeycodeToKeysym(display, (uint)(FirstKey + code), layout, 0) is >= 'a' and <= 'z' and var letter ? char.ToUpperInvariant((char)letter) : ' '));

    void ReadEvents()
    {
        byte* message = stackalloc byte[EventSize];
        while (XPending(display) > 0)
        {
            XNextEvent(display, message);
            if (*(int*)message != GenericEvent || XGetEventData(display, message) == 0)
                continue;
            int kind = *(int*)(message + KindOffset), button = *(int*)(*(byte**)(message + DataOffset) + ButtonOffset);
            XFreeEventData(display, message);
            if (button is < 1 or > MaxMapLength || buttonMap[button - 1] is not (>= 1 and <= 3 and var number))
                continue;
            isDown[number] = kind == RawPress;
            presses[number] += kind == RawPress ? 1 : 0;
        }
    }
}
