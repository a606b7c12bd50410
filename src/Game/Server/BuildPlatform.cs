namespace QProject;

/// <summary>For what the content server's bundles are built.</summary>
public enum BuildPlatform { WebPlayer, Standalones, IOS, Android, WP8, WebGL, WinStoreApp }
