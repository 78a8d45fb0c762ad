namespace Wendlow;

/// A landmark as a stamp in the passport.
public sealed class PassportLandmarkItemView : CappedEconomyItemView, IPassportUnlockable, IInspectable
{
    /// The square pictures leave much sky round a landmark.
    static readonly Edges CloseUp = new(-20, -36, -20, -4);

    readonly Label _title = PassportStamp.Title();
    readonly Image _icon = new() { Solid = false, Margins = CloseUp };
    readonly Image _background = new() { Solid = false, Fit = Fit.Cover, Alpha = 0.35f };
    readonly Image _iconOutline = new() { Solid = false, Tint = Hues.Night.Fade(0.16f), Margins = CloseUp };
    readonly ItemVisualsHandle _iconVisuals, _backgroundVisuals;
    readonly BoolStateChanger _claimable;

    public PassportLandmarkItemView(ItemVisualsHandle iconVisuals, ItemVisualsHandle backgroundVisuals)
    {
        var frame = new GoldenFrame { Active = false };
        _iconVisuals = iconVisuals;
        _backgroundVisuals = backgroundVisuals;
        _claimable = new(new SetEnabledStateSwitcher(frame, false, true));
        var picture = new RoundedImage { Margins = 20, CornerRadius = Gaps.XS, Children = [_background, _iconOutline, _icon] };
        HasValueStateChanger = new(new SetColorStateSwitcher(_icon, Hues.Night.Fade(0.3f), SKColors.White),
            new SetEnabledStateSwitcher(_background, false, true));
        Button = ScaleOnInput.ButtonFor(this);
        Children = [_title, new StampCard(), picture, frame, Button];
    }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        var look = _iconVisuals.GetVisualConfig(item);
        _icon.Picture = look?.Icon;
        _background.Picture = _backgroundVisuals.GetVisualConfig(item)?.Icon;
        _iconOutline.Picture = _background.Picture;
        _title.Text = look?.GetName(0) ?? "";
        Alpha = 1;
    }

    public void InitIntro(IEconomyItem item)
    {
        Init(item);
        _title.Text = "";
        SetAmount(1);
    }

    public Node2D Copy()
    {
        var copy = new PassportLandmarkItemView(_iconVisuals, _backgroundVisuals);
        copy.Init(Item!);
        copy.SetAmount(Amount);
        return copy;
    }

    public void Unload()
    {
        _icon.Picture = null;
        _iconOutline.Picture = null;
        _background.Picture = null;
        Alpha = 0;
    }

    public void SetClaimable(bool claimable, bool animate) => _claimable.Set(claimable, animate, this);

    public void SetLocked() => PassportStamp.Lock(_icon);

    public Task AnimateUnlock() => PassportStamp.Unlock(_icon);
}
