namespace QProject;

/// <summary>Parts of a body (all values below <see cref="Shield"/>), and what can be hit in place of one.</summary>
[Flags]
public enum ZombiePart
{
    None = 0,
    Head = 1,
    BodyUpper = 2,
    BodyBelow = 4,
    LeftArmUpper = 8,
    LeftArmBelow = 16,
    RightArmUpper = 32,
    RightArmBelow = 64,
    LeftLegUpper = 128,
    LeftLegBelow = 256,
    RightLegUpper = 512,
    RightLegBelow = 1024,
    Shield = 2048,
    /// <summary>Something that a zombie has thrown.</summary>
    Stone = 4096,
    /// <summary>A breakable object of the scene.</summary>
    Enviroment = 8192,
    Hat = 16384,
    /// <summary>Equipment from live events.</summary>
    Pumpkin = 32768,
}
