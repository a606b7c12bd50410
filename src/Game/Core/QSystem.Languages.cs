namespace QProject;

public sealed partial class QSystem
{
    /// <summary>The languages in which the game greets a player before a language has been chosen.</summary>
    public enum PermissionLanguage
    {
        English = 0,
        German = 1,
        Russian = 2,
        French = 3,
        Italian = 4,
        Japan = 5,
        TChinese = 6,
        SChinese = 7,
        Spanish = 8,
        Thai = 9,
        Korean = 10,
        Vietnam = 11,
        Brazil = 12,
        Turkish = 13,
        Indonesia = 14,
    }

    /// <summary>The country that the player's address belongs to, empty until it is known.</summary>
    public string countryAutoDetect = "";

    /// <summary>The device for the push service: no service is attached.</summary>
    public string oneSignalId = "";
}
