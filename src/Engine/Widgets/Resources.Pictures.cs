namespace Morvane.Engine;

public static partial class Resources
{
    static readonly ResourceCache<Picture> pictures = new((_, file) => Engine.Picture.FromFile(file, isPremultiplied: false), ".png", ".jpg", ".webp");

    static readonly ResourceCache<Picture> sheets = new((_, file) => Engine.Picture.FromFile(file, isPremultiplied: true), ".png");

    public static Picture? Picture(string path) => pictures.Get(path);

    internal static Picture? AtlasSheet(string path) => sheets.Get(path);
}
