namespace Wendlow;

/// A player as everybody sees her: face, colour and flag. The player's own icons change the moment another look of hers is stored.
public sealed class ProfileIconItemView : Node2D
{
    const float FlagShare = 0.32f;

    static readonly PerRun<Action<Cosmetic?, SKColor>?> Listeners = new(() => null);

    readonly Avatar _avatar = new() { Anchor = Anchor.Center };

    public ProfileIconItemView()
    {
        Size = _avatar.Size;
        BackgroundImage = new(_avatar, () => _avatar.Tone, color => _avatar.Tone = color);
        Children = [_avatar, FlagTransform];
    }

    public static event Action<Cosmetic?, SKColor>? UpdateLocalUserProfileIcons
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    /// Covers the icon. Only one that opens something needs it.
    public Button? Button { get; init => field = value == null ? null : Add(value); }

    public Image IconImage => _avatar.FaceImage;
    public Paintable BackgroundImage { get; }
    public Node2D FlagTransform { get; } = new() { Anchor = Anchor.BottomRight, Size = new(FlagIconUtils.UsualSize) };

    /// Follows the player's own look. Off where it shows what it is given, even if that is hers.
    public bool IsLocalUser { get; set; } = true;

    public string Level { get => _avatar.Level; set => _avatar.Level = value; }

    public static CosmeticItemConfigs ProfileIconsCosmetics => WendlowManager.ProfileCosmeticConfig.ProfileIconsCosmetics;
    public static IReadOnlyList<SKColor> ProfileColors => WendlowManager.ProfileCosmeticConfig.ProfileColors;
    public static Cosmetic? GetLocalUserAvatar => AvatarOf(WendlowUserDataManager.Data.UserProfileData);
    public static SKColor GetLocalUserColor => ColorOf(WendlowUserDataManager.Data.UserProfileData);

    /// Only tells the player's icons: whoever calls it stores the look.
    public static void SaveProfile(Cosmetic cosmetic, SKColor color) => Guard.CallAll(Listeners.Value, cosmetic, color);

    /// The player's own look always comes from her document. Without a country the flag stays as it is.
    public void Setup(ProfileData? profileData, bool isLocalUser, string? countryCode = null)
    {
        if (profileData == null)
        {
            Log.Error("ProfileData is null");
            return;
        }
        if (countryCode != null)
        {
            FlagTransform.Active = true;
            FlagIconUtils.CreateOrUpdateFlagIcon(FlagTransform, countryCode.ToLowerInvariant());
        }
        IsLocalUser = isLocalUser;
        if (isLocalUser)
            Setup(GetLocalUserAvatar, GetLocalUserColor);
        else
            Setup(AvatarOf(profileData), ColorOf(profileData));
    }

    public void Setup(Cosmetic? cosmetic, SKColor color)
    {
        if (cosmetic != null)
            IconImage.Picture = cosmetic.IconSprite;
        BackgroundImage.Color = color;
    }

    /// Takes up the player's look as soon as it is known.
    public async Task Init(CancellationToken token = default)
    {
        while (!EconomyManager.IsCreated || !WendlowUserDataManager.HasData)
            await Game.NextFrame(token);
        if (IsLocalUser)
            Setup(GetLocalUserAvatar, GetLocalUserColor);
    }

    /// A row of a list may show somebody else by now.
    public void OnUpdateLocalUserProfileIcons(Cosmetic? cosmetic, SKColor color)
    {
        if (IsLocalUser)
            Setup(cosmetic, color);
    }

    protected override void Awake() => UpdateLocalUserProfileIcons += OnUpdateLocalUserProfileIcons;

    protected override void Appeared() => Run(Init);

    protected override void Destroyed() => UpdateLocalUserProfileIcons -= OnUpdateLocalUserProfileIcons;

    protected override void Resized()
    {
        _avatar.Size = new(Area.Width);
        FlagTransform.Scale = new(Area.Width * FlagShare / FlagIconUtils.UsualSize);
    }

    static Cosmetic? AvatarOf(ProfileData profile) => ProfileIconsCosmetics.GetCosmetic(profile.ProfileAvatarIndex);

    static SKColor ColorOf(ProfileData profile) => WendlowManager.ProfileCosmeticConfig.GetColor(profile.ProfileColorIndex);
}
