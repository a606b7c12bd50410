namespace QProject;

/// <summary>How the clip of the next state begins.</summary>
public enum AnimPlayMode { CrossFade = 0, Blend = 1, Play = 2 }
