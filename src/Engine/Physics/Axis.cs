namespace Morvane.Engine;

public enum Axis { X, Y, Z }
