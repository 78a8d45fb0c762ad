namespace Wendlow;

/// A job as a stamp in the passport.
public sealed class PassportCityJobItemView : CappedEconomyItemView, IPassportUnlockable
{
    readonly Label _title = new() { Style = Fonts.Small, Align = Align.Center, Anchor = Anchor.FillBottom, Pivot = new(0.5f, 1), Free = true };
    readonly Image _icon = new() { Solid = false, Fit = Fit.Cover };
    readonly ItemVisualsHandle _backgroundVisuals;
    readonly BoolStateChanger _claimable;

    public PassportCityJobItemView(ItemVisualsHandle backgroundVisuals)
    {
        var frame = new GoldenFrame { Active = false };
        _backgroundVisuals = backgroundVisuals;
        _claimable = new(new SetEnabledStateSwitcher(frame, false, true));
        var picture = new RoundedImage { Margins = new(8, 8, 8, 16), CornerRadius = Radii.Cell - 8, Children = [_icon] };
        Children = [new Card { Radius = Radii.Cell }, picture, frame, _title];
    }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        _title.Text = _backgroundVisuals.GetVisualConfig(item)?.GetName(0) ?? "";
    }

    /// Shows the job's picture, if the cache has it.
    public void Init(BackgroundImageCache backgroundImageCache) =>
        _icon.Picture = _backgroundVisuals.GetVisualConfig(Item) is JobItemVisuals job ? backgroundImageCache.GetSprite(job.BackgroundURL) : null;

    /// The picture alone.
    public void InitIntro(IEconomyItem item, BackgroundImageCache backgroundImageCache)
    {
        Init(item);
        Init(backgroundImageCache);
        _title.Text = "";
        SetAmount(1);
    }

    public void Unload()
    {
        _icon.Picture = null;
        IsFullStateChanger?.SetState(false);
    }

    public void SetClaimable(bool claimable, bool animate) => _claimable.Set(claimable, animate, this);

    public void SetLocked() => PassportStamp.Lock(_icon);

    public Task AnimateUnlock() => PassportStamp.Unlock(_icon);
}
