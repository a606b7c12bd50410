using System.Globalization;
using Morvane.Engine;

namespace QProject;

public static partial class QUtil
{
    /// <summary>The player's id, generated on the device from the clock and a random number.</summary>
    public static partial class UDID
    {
        static readonly PerRun<string?> id = new(() => null);

        public static string deviceUniqueID => id.Value ??= GenUserID();

        public static string GenUserID()
        {
            long milliseconds = (long)(Clock.LocalNow - new DateTime(2014, 1, 1)).TotalMilliseconds;
            byte[] clock = BitConverter.GetBytes((int)milliseconds ^ (int)(milliseconds >> 32));
            byte[] unique = EncodingExtensions.HexaStringToByteArray(GetUniqueID().Replace("-", "").ToLowerInvariant());
            return EncodingExtensions.ToBase36([.. clock, .. unique.Reverse().Take(unique.Length / 5)], bigEndian: false);
        }

        /// <summary>Returns the current time and a random number, each in hexadecimal after a "-".</summary>
        public static string GetUniqueID()
        {
            int seconds = (int)(long)Math.Round((Clock.UtcNow - new DateTime(1970, 1, 1, 8, 0, 0, DateTimeKind.Utc)).TotalSeconds);
            int random = RandomSource.Engine.Next(0, 1_000_000_000);
            string id = string.Create(CultureInfo.InvariantCulture, $"-{seconds:X}-{random:X}");
            CDebug.Log(id, "Generated Unique ID: ");
            return id;
        }
    }
}
