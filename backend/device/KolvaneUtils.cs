using System.Globalization;

namespace Olvix;

/// What the services are told about the machine and its language.
public static class KolvaneUtils
{
    const string DeviceIdKey = "Kolvane_Device_Id";

    public const string Platform = "desktop";

    /// Made up at the first start: it says nothing about the machine.
    public static string DeviceId
    {
        get
        {
            if (string.IsNullOrEmpty(Preferences.Device.Text(DeviceIdKey)))
                Preferences.Device.Set(DeviceIdKey, Guid.NewGuid().ToString("N"));
            return Preferences.Device.Text(DeviceIdKey)!;
        }
    }

    /// Desktops have none.
    public static string AdvertisingIdentifier => "";

    /// The system's language and country, such as "fr_FR".
    public static string PhoneLocale => CultureInfo.InstalledUICulture is { IsNeutralCulture: false, Name: not "" } culture
        ? $"{culture.TwoLetterISOLanguageName}_{new RegionInfo(culture.Name).TwoLetterISORegionName}"
        : "en_US";

    /// Sent with every request to the statistics.
    public static Dictionary<string, string> GetDefaultParameters() => new()
    {
        ["device_id"] = DeviceId,
        ["advertising_id"] = AdvertisingIdentifier,
        ["platform"] = Platform,
        ["version"] = App.Version,
    };

    /// Sent with every event.
    public static Dictionary<string, string> GetDefaultEventParameters() => new() { ["platform"] = Platform, ["version"] = App.Version };
}
