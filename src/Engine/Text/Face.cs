namespace Morvane.Engine;

/// <summary>The three fonts of the game, from the boldest to the lightest.</summary>
public enum Face { Head, Label, Body }
