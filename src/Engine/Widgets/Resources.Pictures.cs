namespace Morvane.Engine;

public static partial class Resources
{
    static readonly ResourceCache<Texture> textures = new((_, file) => Engine.Texture.FromFile(file, isPremultiplied: false), ".png", ".jpg", ".webp");

    static readonly ResourceCache<Texture> atlasTextures = new((_, file) => Engine.Texture.FromFile(file, isPremultiplied: true), ".png");

    public static Texture? Texture(string path) => textures.Get(path);

    internal static Texture? AtlasTexture(string path) => atlasTextures.Get(path);
}
