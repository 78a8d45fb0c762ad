namespace Wendlow;

/// Time without films, whose amount is minutes, as its views write it.
public static class AdFreeTime
{
    public const string TypeName = nameof(AdAssets.AdFreeSubscription);

    public static string Short(int minutes) => TimeSpan.FromMinutes(minutes).ToASimplerAndShortReadableString();

    /// A text with tags, since the plus is smaller.
    public static string Gain(int minutes) => $"<size=80%>+</size>{Short(minutes)}";
}
