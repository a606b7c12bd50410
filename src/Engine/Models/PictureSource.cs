namespace Morvane.Engine;

/// <summary>Pictures of a surface: a path beside the model, or the bytes inside it.</summary>
public sealed record PictureSource(string Key, byte[]? Content);
