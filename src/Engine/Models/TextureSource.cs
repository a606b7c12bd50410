namespace Morvane.Engine;

/// <summary>Texture of a surface: either the path of a file beside the model, or the bytes inside the model.</summary>
public sealed record TextureSource(string Key, byte[]? Content);
