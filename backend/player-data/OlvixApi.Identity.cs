namespace Olvix;

partial class OlvixApi
{
    /// Whoever plays. Others know her by the same id, so it tells which of them is "me".
    public static string PlayerID => DataKeys.PlayerOf(ApplicationPlayerClass);

    /// This copy of the game on this machine. The service remembers who plays with it.
    public static string InstallationID => DataKeys.Get(DataKeys.Installation) ?? "";

    /// An account can be deleted only from a device that the service knows by this.
    internal static string DeviceID => $"{KolvaneUtils.DeviceId}_{KolvaneUtils.AdvertisingIdentifier}";

    public static OlvixApiUserInfo? UserInfo => Own.Value.UserInfo;

    /// The code with which the service has turned the start away; 0 when it has not.
    internal static int StartRefusal => Own.Value.StartRefusal;

    /// Introduces the installation and learns its player. False when the service refuses.
    public static async Task<bool> InitUserInfo(UserStartupSocialInfo? socialStartupInfo = null)
    {
        var request = BuildSaveRequest(new OlvixApiUserInfo
        {
            Platform = KolvaneUtils.Platform,
            DeviceId = DeviceID,
            Version = App.Version,
            Locale = KolvaneUtils.PhoneLocale,
            Device = $"{Environment.OSVersion}, {Environment.MachineName}",
            SocialStartupInfo = socialStartupInfo,
        });
        request.Url = UrlOf("startup");
        request.Insist = true;
        var reply = await SendRequest(request);
        Own.Value.StartRefusal = reply.Success ? 0 : reply.Code;
        if (!reply.Success)
            return false;
        var info = Own.Value.UserInfo = reply.Data ?? throw new ServiceException("The service does not say who plays here.");
        if (!string.IsNullOrEmpty(info.PlayerKey))
            DataKeys.Set(DataKeys.OfDocument(ApplicationPlayerClass), info.PlayerKey);
        return true;
    }

    /// What the installation says of itself. The game's own service keeps only the `DeviceId`.
    [Api(DataKeys.Installation)]
    public sealed class OlvixApiUserInfo
    {
        public string? Platform { get; set; }
        public string? DeviceId { get; set; }
        public string? Version { get; set; }
        public string? Locale { get; set; }
        public string? Device { get; set; }

        /// Filled by the service.
        public string? PlayerKey { get; set; }

        public UserStartupSocialInfo? SocialStartupInfo { get; set; }
    }
}
