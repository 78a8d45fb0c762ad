namespace Wendlow;

/// The way to the travel pass: a ring that fills towards the next tier, and a "!" while there is something that she has not seen.
public sealed class PassHUDButtonItemView : GameEventButtonItemView
{
    /// The ring begins and ends under the plate at its foot.
    const float EmptyFill = 0.1f, FullFill = 0.9f;

    const float FillSeconds = 0.3f, RunOutPerSecond = 0.3f;

    readonly ProgressRing _progressImage = new() { Anchor = Anchor.Center, Size = new(100), Offset = new(0, 5), Angle = 180 };
    readonly Image _icon = new() { Anchor = Anchor.Center, Size = new(58), Offset = new(0, 9), Solid = false };
    readonly Chip _tier = new() { Tone = Hues.Gold, Anchor = Anchor.Bottom, Offset = new(0, 4) };
    readonly ItemVisualsHandle _visualsHandle;
    readonly ClickListeners _seen;
    IPassContent? _passEventContent;
    IItemFactory? _passFactory;
    Tween? _filling;

    public PassHUDButtonItemView(ItemVisualsHandle visualsHandle) : base(Icons.TravelPass, Hues.Play)
    {
        _visualsHandle = visualsHandle;
        _seen = new(Button);
        Button.Icon = null;
        foreach (var part in new Node2D[] { _progressImage, _icon, _tier })
            Button.Add(part);
        Button.Add(NotificationItem);
    }

    public float Fill => _progressImage.Value;

    int Owned => Wallet.Economy.AmountOf(_passFactory);

    public static float Map(float s, float a1, float a2, float b1, float b2) => (s - a1) * (b2 - b1) / (a2 - a1) + b1;

    /// Called again after every tile, when the columns are filled anew, so the old listener goes first.
    public override void Init(FeatureContentTuple item)
    {
        base.Init(item);
        StopListening();
        _passEventContent = item.FeatureContent as IPassContent;
        _passFactory = item.FeatureContent as IItemFactory;
        Wallet.Economy.RegisterTypedItemUpdatedCallback(_passFactory, PointsChanged);
        var look = _visualsHandle.GetVisualConfig(_passFactory);
        MoveTargetScript.Init(MoveTargetHandle ?? look?.MoveTargetHandle);
        _icon.Picture = look?.Icon ?? _icon.Picture;
    }

    public override void RegisterCallback(Action<IClickableItemView>? action)
    {
        base.RegisterCallback(action);
        _seen.Add(() =>
        {
            TravelPassEventContent.SeeSeason();
            NotificationItem.SetNotification("!", false);
        });
    }

    public override void UnregisterCallback()
    {
        base.UnregisterCallback();
        _seen.Clear();
    }

    public override void UpdateNotification()
    {
        SetProgress();
        NotificationItem.SetNotification("!", ShouldShowNotification());
    }

    public int GetLastUnlockedTier() => LastUnlockedTier.Of(TypeName ?? "");

    public bool ShouldShowNotification() =>
        !TravelPassEventContent.IsSeasonSeen || GetLastUnlockedTier() != _passEventContent?.GetCurrentTier(Owned);

    public void SetProgress()
    {
        if (_passEventContent is not { } pass)
            return;
        var (current, goal, tier) = pass.ProgressInTier(Owned);
        _tier.Text = $"{tier + 1}";
        // Points that end exactly on a tier leave the ring full until she has seen that. While the pass is still new to her, its "!" says enough.
        var isUnseen = tier > 1 && current == 0 && ShouldShowNotification();
        Animate(isUnseen ? goal : current, goal);
    }

    public void Animate(float current, float goal)
    {
        var target = Map(goal > 0 ? Math.Clamp(current / goal, 0, 1) : 0, 0, 1, EmptyFill, FullFill);
        _filling?.Stop();
        if (target > 0.15f)
            _filling = FillTo(target, target == Fill ? 0 : FillSeconds);
        else if (Fill > 0.4f)
            // A tier has just been completed: the ring fills up before it begins again.
            _filling = FillTo(1, (1 - Fill) / RunOutPerSecond).Then(() => _progressImage.Value = target);
        else
            _progressImage.Value = target;
    }

    /// The column is small in a wide window, and its numbers still want to be read.
    protected override void FitWindow() => _tier.Size = Canvas.Wide ? new(78, 46) : new(68, 36);

    protected override void Destroyed()
    {
        base.Destroyed();
        StopListening();
    }

    Tween FillTo(float fill, float seconds) => new(this, Fill, fill, seconds, value => _progressImage.Value = value);

    void PointsChanged(IEconomyItem item, IItemFactory factory) => SetProgress();

    void StopListening() => EconomyManager.Current?.UnregisterTypedItemUpdatedCallback(_passFactory, PointsChanged);
}
