namespace Wendlow;

/// The flags of countries, by their two letters in lower case.
public static class FlagIconUtils
{
    public const float UsualSize = 50;

    const string FlagIcon = "FlagIcon";

    public static Picture? GetFlagSpriteForCountry(string? countryCode) =>
        CountryData.International.Equals(countryCode, StringComparison.OrdinalIgnoreCase) ? Picture.Shipped("globe-with-meridians")
        : Archive.Has($"flags/{countryCode}.png") ? Picture.Shipped("flag:" + countryCode) : null;

    /// Puts the flag into the lower right corner. One that is there keeps its size and place, and goes when the country has none.
    public static void CreateOrUpdateFlagIcon(Node2D? parent, string? countryCode, float size = UsualSize, float offset = 0)
    {
        if (parent == null)
        {
            Log.Error("Parent Image is not assigned!");
            return;
        }
        var existing = parent.Children.FirstOrDefault(child => child is { Alive: true, Name: FlagIcon });
        if (GetFlagSpriteForCountry(countryCode) is not { } flag)
        {
            existing?.Destroy();
            Log.Info(existing != null
                ? $"FlagIcon for {countryCode} not found. Existing FlagIcon destroyed."
                : $"FlagIcon for {countryCode} not found, and no existing FlagIcon to destroy.");
        }
        else if (existing == null)
            parent.Add(new Image(flag) { Name = FlagIcon, Solid = false, Size = new(size), Anchor = Anchor.BottomRight, Offset = new(offset, -offset) });
        else
            (existing as Image)?.Picture = flag;
    }
}
