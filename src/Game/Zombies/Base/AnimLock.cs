namespace QProject;

/// <summary>Locks that keep a zombie from its next action. Howls are a combination of bits.</summary>
[Flags]
public enum AnimLock
{
    None = 0,
    BeHitting = 1,
    BeingDead = 2,
    Attacking = 4,
    ChangingState = 8,
    Disappear = 16,
    Appear = 32,
    Jumping = 64,
    Howl = 96,
    HowlBack = 112,
    All = 127,
}
