using System.Net.NetworkInformation;

namespace QProject;

public static partial class QUtil
{
    public static partial class UDID
    {
        /// <summary>Nobody is told apart by it.</summary>
        public static string GetPlatform() => "";

        /// <summary>The address of the first network card with a cable; empty without one.</summary>
        public static string GetMacAddress() =>
            NetworkInterface.GetAllNetworkInterfaces().FirstOrDefault(card => card.NetworkInterfaceType is NetworkInterfaceType.Ethernet
                or NetworkInterfaceType.GigabitEthernet or NetworkInterfaceType.FastEthernetFx) is { } card
                ? EncodingExtensions.ToBase62(card.GetPhysicalAddress().GetAddressBytes())
                : "";
    }
}
