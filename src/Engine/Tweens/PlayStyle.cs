namespace Morvane.Engine;

public enum PlayStyle { Once, Loop, PingPong }
