using System.Net.NetworkInformation;

namespace QProject;

public static partial class QUtil
{
    public static partial class UDID
    {
        /// <summary>Empty, because players are not identified by it.</summary>
        public static string GetPlatform() => "";

        /// <summary>Returns the address of the first wired network card; empty if there is none.</summary>
        public static string GetMacAddress() =>
            NetworkInterface.GetAllNetworkInterfaces().FirstOrDefault(card => card.NetworkInterfaceType is NetworkInterfaceType.Ethernet
                or NetworkInterfaceType.GigabitEthernet or NetworkInterfaceType.FastEthernetFx) is { } card
                ? EncodingExtensions.ToBase62(card.GetPhysicalAddress().GetAddressBytes())
                : "";
    }
}
