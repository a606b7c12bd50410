namespace QProject;

/// <summary>Platforms for which the content server's bundles are built.</summary>
public enum BuildPlatform { WebPlayer, Standalones, IOS, Android, WP8, WebGL, WinStoreApp }
