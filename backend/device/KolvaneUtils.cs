using System.Globalization;

namespace Olvix;

/// What the services are told about the machine and its language.
public static class KolvaneUtils
{
    public const string Platform = "desktop";

    const string DeviceIdKey = "Kolvane_Device_Id";
    const string English = "en_US";

    /// The locale that stands for each language. Afrikaans, Basque and Hebrew are spelt as the services know them.
    static readonly Dictionary<string, string> Locales = new(new[]
    {
        "ar_EG", "be_BY", "bg_BG", "ca_ES", "zh_CN", "cs_CZ", "da_DK", "nl_NL", "en_US", "et_EE", "fo_FO", "fi_FI", "fr_FR", "de_DE", "el_GR", "he_EG",
        "hu_HU", "is_IS", "id_ID", "it_IT", "ja_JP", "ko_KR", "lv_LV", "lt_LT", "no_NO", "pl_PL", "pt_PT", "ro_RO", "ru_RU", "sh_HR", "sk_SK", "sl_SI",
        "es_ES", "sv_SE", "th_TH", "tr_TR", "uk_UA", "vi_VN",
    }.ToDictionary(locale => locale[..2]))
    {
        ["af"] = "en_ZA",
        ["eu"] = "en_EU",
        ["nb"] = "no_NO",
        ["nn"] = "no_NO",
        ["bs"] = "sh_HR",
        ["hr"] = "sh_HR",
        ["sr"] = "sh_HR",
    };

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
    public static string PhoneLocale { get; } = CultureInfo.InstalledUICulture is { IsNeutralCulture: false, Name: not "" } culture
        ? $"{culture.TwoLetterISOLanguageName}_{new RegionInfo(culture.Name).TwoLetterISORegionName}"
        : English;

    /// By the system's language alone, wherever it is spoken. The services are told `PhoneLocale` instead.
    public static string DeviceSystemLocale { get; } = Locales.GetValueOrDefault(CultureInfo.InstalledUICulture.TwoLetterISOLanguageName, English);

    /// Nobody is asked whether she may be followed into other programs, so nobody has agreed.
    public static string GetIdfaConsentStatus() => "0";

    public static Dictionary<string, string?> GetDefaultParameters() => new()
    {
        ["device_id"] = DeviceId,
        ["advertising_id"] = AdvertisingIdentifier,
        ["platform"] = Platform,
        ["version"] = App.Version,
    };

    public static Dictionary<string, string?> GetDefaultEventParameters() => new() { ["platform"] = Platform, ["version"] = App.Version };
}
