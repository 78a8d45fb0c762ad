/*
 * Shows the pictures of the active grouped passes in turn on one button, with a badge that adds up
 * the rewards of the passes. Init can be called often: it moves the listeners to the given economy
 * and rebuilds the pictures only if they differ from those on show. The animation stops when the
 * button disappears and starts again when it appears. A change in one of the badge items leads
 * through OnBadgeItemChanged to a new count one frame later.
 */
namespace Wendlow;

/// The way to the list of passes: the pictures of the grouped ones take turns, and the badge counts the rewards that wait in all.
public sealed class PassesHUDButtonItemView : GameEventButtonItemView
{
    /// <summary>
    /// One picture's turn lasts 0.35 + 2.5 + 0.35 = 3.2 seconds.
    /// </summary>
    const float FadeSeconds = 0.35f, StaySeconds = 2.5f, Rise = 10;
    static readonly Vector2 BasePosition = new(0, 5);

    readonly Node2D _slot = new();
    readonly List<Image> _passIcons = [];
    Tween? _passIconsSequence;
    /// <summary>
    /// The economy that holds the listeners now, kept so that they can be taken from it when
    /// another one or none follows.
    /// </summary>
    Economy? _watched;

    /// Its own schedule has no seasons, so it has no countdown.
    public PassesHUDButtonItemView() : base(Icons.TravelPass, Hues.Event, timerText: null)
    {
        Height = Sizes.Tool;
        Button.Add(_slot);
        Button.Add(NotificationItem);
    }

    public EventFeatureController? EventFeatureController { get; init; }
    public ItemVisualsHandle? ListItemViewVisuals { get; init; }

    /// What the badge depends on: the points, which also hold the claims, and the tracks.
    public IReadOnlyList<IItemFactory> BadgeItems { get; init; } = [];

    public static bool IsCellClaimable(PassEventContentConfig? passContent, PassTierCell? cell) => PassEventContentConfig.IsCellClaimable(passContent, cell);

    public static bool HasClaimableRewards(PassTierCell? cell) => PassEventContentConfig.HasClaimableRewards(cell);

    /// Columns are filled anew after every tile; the pictures go on turning unless the passes have changed.
    public override void Init(Economy economy)
    {
        base.Init(economy);
        Watch(economy);
        // Passes without an icon are left out. The visuals are not null inside the Select, because
        // GetActivePasses gives an empty list without them.
        List<Picture> icons = [.. GetActivePasses().Select(pass => ListItemViewVisuals!.GetVisualConfig(pass)?.Icon).OfType<Picture>()];
        // The order counts too: the same pictures in another order are built anew.
        if (icons.SequenceEqual(_passIcons.Select(image => image.Picture)))
            return;
        // The sequence has to stop before its pictures are destroyed, since its tweens write to
        // them.
        KillPassIconsSequence();
        _passIcons.ForEach(image => image.Destroy());
        _passIcons.Clear();
        _passIcons.AddRange(icons.Select(icon => _slot.Add(new Image(icon) { Anchor = Anchor.Center, Size = new(Sizes.Tool * 0.64f), Solid = false })));
        // With no pictures to turn, the button falls back on its own icon.
        Button.Icon = icons.Count == 0 ? Icons.TravelPass : null;
        StartPassIconsSequence();
    }

    public List<PassEventContentConfig> GetActivePasses() => EventFeatureController == null || ListItemViewVisuals == null
        ? []
        : [.. PassBanners.Among(EventFeatureController.GetActiveFeatures(), ListItemViewVisuals).Select(it => it.FeatureContent)
            .OfType<PassEventContentConfig>()];

    public void StartPassIconsSequence()
    {
        KillPassIconsSequence();
        // A single picture stays still. It has to be lit here because the call above has made it
        // transparent.
        if (_passIcons is [var only])
            only.Alpha = 1;
        if (_passIcons.Count < 2)
            return;
        var cycle = new Timeline(this);
        foreach (var (index, icon) in _passIcons.Index())
        {
            // Picture 0 comes at 0 and begins to go at 2.85 seconds. It is gone at 3.2, just when
            // picture 1 comes, so two pictures do not overlap.
            var comes = index * (2 * FadeSeconds + StaySeconds);
            var goes = comes + FadeSeconds + StaySeconds;
            cycle.At(comes, Fade(icon, 0, 1, Ease.OutSine)).At(comes, Move(icon, -Rise, 0, Ease.OutQuad));
            cycle.At(goes, Fade(icon, 1, 0, Ease.InSine)).At(goes, Move(icon, 0, Rise, Ease.InQuad));
        }
        _passIconsSequence = cycle.Loop();
    }

    /// <summary>
    /// Leaves each picture transparent and at its base position, from which both a new sequence and
    /// a single still picture can start.
    /// </summary>
    public void KillPassIconsSequence()
    {
        _passIconsSequence?.Stop();
        _passIconsSequence = null;
        foreach (var icon in _passIcons)
        {
            icon.Alpha = 0;
            icon.Offset = BasePosition;
        }
    }

    public override void UpdateNotification() => NotificationItem.SetNotification((EventFeatureController?.GetActiveFeatures() ?? [])
        .Sum(feature => feature.FeatureContent is IPassContent and INotificationProvider pass ? pass.GetNotificationCount() : 0));

    protected override void Appeared()
    {
        // A single picture has no sequence, so it passes this test each time and is lit again
        // after Disappeared has hidden it.
        if (_passIconsSequence == null)
            StartPassIconsSequence();
    }

    protected override void Disappeared() => KillPassIconsSequence();

    protected override void Destroyed()
    {
        base.Destroyed();
        Watch(null);
    }

    /// <summary>
    /// Each type is removed from the old economy before it is added to the new one, so the same
    /// economy given twice still holds one listener for each. Null only removes them.
    /// </summary>
    void Watch(Economy? economy)
    {
        foreach (var type in BadgeItems)
        {
            _watched?.UnregisterTypedItemUpdatedCallback(type, OnBadgeItemChanged);
            economy?.RegisterTypedItemUpdatedCallback(type, OnBadgeItemChanged);
        }
        _watched = economy;
    }

    void OnBadgeItemChanged(IEconomyItem item, IItemFactory type) => CountSoon().Forget();

    /// A season that turns is cleared bit by bit, so the count waits until that is done.
    async Task CountSoon()
    {
        await Game.NextFrame(Game.RunToken);
        // The button may have been destroyed during the frame of waiting.
        if (Alive)
            UpdateNotification();
    }

    static Tween Fade(Image icon, float from, float to, Ease ease) => new(icon, from, to, FadeSeconds, alpha => icon.Alpha = alpha, ease);

    /// <summary>
    /// The values are offsets from the base position: at a height of 5, a picture comes from -5 to
    /// 5 and goes on to 15.
    /// </summary>
    static Tween Move(Image icon, float from, float to, Ease ease) =>
        new(icon, from, to, FadeSeconds, y => icon.Offset = BasePosition + new Vector2(0, y), ease);
}
