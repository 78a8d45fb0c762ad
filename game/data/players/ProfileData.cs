namespace Wendlow;

/// How a player shows herself to others.
public sealed class ProfileData
{
    public int ProfileAvatarIndex { get; set; }
    public int ProfileColorIndex { get; set; }

    /// Item types of the souvenirs on show: five places, an empty text where none stands.
    public List<string>? EquippedSouvenirs { get; set; }
    public string? FavouriteSouvenir { get; set; }

    [JsonIgnore] public string AvatarString => FormattableString.Invariant($"{ProfileAvatarIndex};{ProfileColorIndex}");
}
