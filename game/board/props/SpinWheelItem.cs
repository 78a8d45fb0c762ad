namespace Wendlow;

/// The little wheel of fortune on the lawn. It stands there once it is hers, with a badge while a film would still buy a spin.
public sealed class SpinWheelItem : Node3D
{
    /// Only noted; nothing in the game asks for it.
    const string SpinWheelRevealSeen = "SpinWheelRevealSeen";

    static readonly HitShape Reach = new(new(-0.45f, 0, -0.3f), new(0.45f, 1.05f, 0.3f));

    readonly Node3D _body = new() { Active = false };
    readonly Model _stand = new() { Mesh = new(PropBodies.WheelStand) };
    readonly Model _disc = new() { Mesh = new(PropBodies.WheelDisc), Position = new(0, PropBodies.WheelHub, -0.06f), Casts = false };
    readonly Model _adObject = new() { Mesh = new(PropBodies.FilmBadge), Position = new(0.34f, 0.95f, -0.13f), Casts = false, Active = false };
    readonly Clip _reveal, _spin;
    Economy? _economy;

    public SpinWheelItem()
    {
        Add(_body).Add(new Node3D { Angles = new(24, 0, 0), Children = [_stand, _disc, _adObject] });
        Action<float> turn = angle => _disc.Angles = new(0, 0, angle);
        _spin = new Clip("Spin", 1.6f).Track(0, 1.6f, turn, 0, -360, Ease.OutCubic);
        _reveal = new Clip("Reveal", 0.6f).Track(0, 0.6f, size => _body.Scale = new(size), 0, 1, Ease.OutBack);
    }

    public UpgradeItemConfig? SpinWheelUpgrade { get; init; }

    /// Without one there is no badge.
    public RewardedAdPlacement? AdPlacement { get; init; }

    public bool SpinWheelUnlocked => SpinWheelUpgrade != null && _economy?.AmountOf(SpinWheelUpgrade) > 0;
    public bool ShowsAd => _adObject.Shown;

    public void Init(Economy economy)
    {
        _economy?.UnregisterItemUpdatedCallback(ItemUpdated);
        _economy = economy;
        economy.RegisterItemUpdatedCallback(ItemUpdated);
        Refresh();
    }

    public void ItemUpdated(IEconomyItem? item, IItemFactory factory, int amount) => Refresh();

    public void SetActive(bool active)
    {
        if (!Alive)
            return;
        Hit = active ? Reach : null;
        _body.Active = active;

        // Every hop changes a balance; begun anew each time, the wheel would jerk.
        if (_disc.Shown && !Window.Strained && !_disc.Playing(_spin))
            _disc.Play(_spin);
    }

    public void PlayRevealAnim()
    {
        if (Shown)
            this.Play(_reveal);
        Preferences.Player.Set(SpinWheelRevealSeen, 1);
        Preferences.Player.Save();
    }

    protected override void Destroyed()
    {
        _economy?.UnregisterItemUpdatedCallback(ItemUpdated);
        foreach (var model in new[] { _stand, _disc, _adObject })
            model.Mesh?.Dispose();
    }

    void Refresh()
    {
        SetActive(SpinWheelUnlocked);
        _adObject.Active = AdPlacement != null && _economy?.AmountOf(AdPlacement) > 0;
    }
}
