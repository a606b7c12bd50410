namespace Morvane.Engine;

/// <summary>
/// Keys of the keyboard. Letters stand for what a key types, other keys for their position on an English keyboard. Hosts
/// report these codes.
/// </summary>
public enum Key
{
    None = 0,
    Space = 32, Apostrophe = 39, Comma = 44, Minus = 45, Period = 46, Slash = 47,
    D0 = 48, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    A = 65, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Escape = 256, Enter, Tab, Backspace, Insert, Delete, Right, Left, Down, Up,
    PageUp, PageDown, Home, End,
    F1 = 290, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    LeftShift = 340, LeftControl, LeftAlt,
    RightShift = 344, RightControl, RightAlt,
}

public enum PointerButton { Left, Right, Middle }

public enum TouchPhase { Began, Moved, Stationary, Ended }

/// <summary>A finger on the screen, or the mouse while its left button is down. In pixels from the lower left corner.</summary>
public readonly record struct Touch(int Finger, System.Numerics.Vector2 Position, System.Numerics.Vector2 Delta, TouchPhase Phase);
