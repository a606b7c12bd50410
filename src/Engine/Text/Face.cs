namespace Morvane.Engine;

/// <summary>The three cuts of the game's typeface, from loud to quiet.</summary>
public enum Face { Head, Label, Body }
