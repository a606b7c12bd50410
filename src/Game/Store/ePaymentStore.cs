namespace QProject;

/// <summary>The stores whose prices the tables contain.</summary>
public enum ePaymentStore { GoogleStore = 0, iOSStore = 1, Winphone8Store = 2, NaverStore = 3, TStore = 4 }
