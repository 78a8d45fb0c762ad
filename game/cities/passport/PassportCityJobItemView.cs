namespace Wendlow;

/// A job as a stamp in the passport.
public sealed class PassportCityJobItemView : CappedEconomyItemView, IPassportUnlockable, IInspectable
{
    readonly Label _title = PassportStamp.Title();
    readonly Image _icon = new() { Solid = false, Fit = Fit.Cover };
    readonly ItemVisualsHandle _backgroundVisuals;
    readonly BoolStateChanger _claimable;

    public PassportCityJobItemView(ItemVisualsHandle backgroundVisuals)
    {
        var frame = new GoldenFrame { Active = false };
        _backgroundVisuals = backgroundVisuals;
        _claimable = new(new SetEnabledStateSwitcher(frame, false, true));
        var picture = new RoundedImage { Margins = 20, CornerRadius = Gaps.XS, Children = [_icon] };
        var count = PassportStamp.Count(AmountText = new());
        IsFullStateChanger = new(new SetColorStateSwitcher(_icon, PassportStamp.Faded, SKColors.White), new SetEnabledStateSwitcher(count, true, false));
        Button = ScaleOnInput.ButtonFor(this);
        Children = [_title, new StampCard(), picture, count, frame, Button];
    }

    public bool Titled { get => _title.Active; init => _title.Active = value; }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        _title.Text = _backgroundVisuals.GetVisualConfig(item)?.GetName(0) ?? "";
    }

    /// Shows the job's picture, if the cache has it.
    public void Init(BackgroundImageCache backgroundImageCache) =>
        _icon.Picture = _backgroundVisuals.GetVisualConfig(Item) is JobItemVisuals job ? backgroundImageCache.GetSprite(job.BackgroundURL) : null;

    public void InitIntro(IEconomyItem item, BackgroundImageCache backgroundImageCache)
    {
        Init(item);
        Init(backgroundImageCache);
        _title.Text = "";
        SetAmount(1);
    }

    public Node2D Copy()
    {
        var copy = new PassportCityJobItemView(_backgroundVisuals);
        copy.Init(Item!);
        copy._icon.Picture = _icon.Picture;
        copy.SetAmount(Amount >= MaxAmount ? copy.MaxAmount : 0);
        return copy;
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
