using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop;

/// <summary>Has a connection of its own: the window's events go to the window library alone.</summary>
sealed unsafe partial class X11Input : SystemInput
{
    const string X = "libX11.so.6", Xi = "libXi.so.6";
    const int GenericEvent = 35, RawPress = 15, RawRelease = 16, AllMasterDevices = 1, LongestMap = 256;

    /// <summary>The keyboard that all windows share, how many layouts it may have, and the room for its state.</summary>
    const int Keyboard = 0x100, MostLayouts = 4, StateSize = 32;

    /// <summary>X counts keys from 8 on; apart from that these are the scan codes.</summary>
    const int FirstKey = 8, LeftAlt = FirstKey + 56, RightAlt = FirstKey + 100;

    /// <summary>An event has room for 24 words; these are the places of what matters in one from the mouse.</summary>
    const int EventSize = 24 * 8, KindAt = 36, DataAt = 48, ButtonAt = 56;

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

    static readonly PerRun<Action?> farewell = new(() => null);

    readonly nint display;

    /// <summary>Which button each one of the mouse stands for, from 1: people with the mouse in the left hand exchange them.</summary>
    readonly byte[] map = new byte[LongestMap];

    readonly int[] presses = new int[4];
    readonly bool[] isDown = new bool[4];

    X11Input(nint display)
    {
        this.display = display;
        fixed (byte* into = map)
            XGetPointerMapping(display, into, LongestMap);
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

    /// <summary>Whoever logs off takes the server away and all windows with it. The library ends the process as soon as this has been called.</summary>
    public static void BeforeServerGoes(Action last)
    {
        farewell.Value = last;
        XSetIOErrorHandler(&Leave);
    }

    [UnmanagedCallersOnly]
    static int Leave(nint display)
    {
        farewell.Value?.Invoke();
        return 0;
    }

    public override (int Presses, bool IsDown) Take(PointerButton button)
    {
        Listen();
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
            string letters = LettersOf(layout: state[0]);
            // Who writes Russian or Greek has the keys' Latin letters in another layout.
            for (int other = 0; other < MostLayouts && string.IsNullOrWhiteSpace(letters); other++)
                letters = LettersOf(other);
            return letters;
        }
    }

    string LettersOf(int layout) => string.Concat(ScanCodes.Select(code =>
        XkbKeycodeToKeysym(display, (uint)(FirstKey + code), layout, 0) is >= 'a' and <= 'z' and var letter ? char.ToUpperInvariant((char)letter) : ' '));

    void Listen()
    {
        byte* message = stackalloc byte[EventSize];
        while (XPending(display) > 0)
        {
            XNextEvent(display, message);
            if (*(int*)message != GenericEvent || XGetEventData(display, message) == 0)
                continue;
            int kind = *(int*)(message + KindAt), button = *(int*)(*(byte**)(message + DataAt) + ButtonAt);
            XFreeEventData(display, message);
            if (button is < 1 or > LongestMap || map[button - 1] is not (>= 1 and <= 3 and var number))
                continue;
            isDown[number] = kind == RawPress;
            presses[number] += kind == RawPress ? 1 : 0;
        }
    }
}
