namespace QProject;

/// <summary>The stores that the game is built for.</summary>
public enum Store { GOOGLE = 0, CHINA_ANYSDK = 1, KOREA_NIA = 2, KOREA_TSTORE = 3, AMAZON = 4, IOS = 5 }
