/*
 * Draws one job row and the light that runs over it. `Init(IEconomyItem)` sets name and stars and
 * has to precede `Init(BackgroundImageCache)`, which finds the picture through the item.
 * `Highlight` and `RemoveHighlight` both go through `SetCalling`, which recolours the card, while
 * the flash and the sparkles end on their own timers.
 */
namespace Wendlow;

/// A job in a list: its picture, its name, and a star for each checkpoint that she has passed.
public sealed class JobSearchItemView : CappedEconomyItemView
{
    public const float RowHeight = 144;

    readonly Card _card = new() { Radius = Radii.Cell, Tone = Hues.Sand };
    readonly Card _fadingHighlight = new() { Radius = Radii.Cell, Tone = Hues.Gold.Pale(0.3f), Alpha = 0 };
    readonly Image _icon = new() { Solid = false, Fit = Fit.Cover };
    readonly Label _title = new() { Wrap = true, MaxLines = 2, Margins = new(0, 0, 0, 42) };
    readonly Stars _stars = new();
    readonly Particles _sparkles = new(Bursts.Sparkles with { Rate = 40, Life = (0.3f, 0.6f) }) { Anchor = Anchor.Center, Radius = 120 };
    readonly Label _debugIndex = new() { Style = Fonts.Small, Anchor = Anchor.TopRight, Active = false };
    readonly ItemVisualsHandle _backgroundVisuals;
    Tween? _changing;

    public JobSearchItemView(ItemVisualsHandle backgroundVisuals, bool large = false)
    {
        _backgroundVisuals = backgroundVisuals;
        Height = large ? 150 : RowHeight;
        _title.Style = large ? Fonts.Heading : Fonts.Label;
        var picture = new RoundedImage { Size = new(Height - 32), CornerRadius = Radii.Cell - 8, Children = [_icon] };
        var words = new Node2D { Grow = 1, Height = Height - 20, Children = [_title, _stars] };
        Children = [_card, _fadingHighlight, new Row(Gaps.S) { Margins = new(12, 4, 12, 12), Children = [picture, words] }, _sparkles, _debugIndex];
    }

    public enum Checkpoints
    {
        ZERO,
        ONE,
        TWO,
        THREE,
    }

    /// <summary>
    /// Casts the number of lit stars, so the enum's members have to keep their order from 0 to 3.
    /// </summary>
    public Checkpoints Passed => (Checkpoints)_stars.Lit;
    public bool IsCalling { get; private set; }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        _title.Text = _backgroundVisuals.GetVisualConfig(item)?.GetName(0) ?? "";
        // The last star waits for `MaxAmount`; the slice `[..^1]` counts only the checkpoints
        // before it. With checkpoints at 5, 10 and 15 and a `MaxAmount` of 15, an amount of 12
        // lights two.
        _stars.Lit = Amount >= MaxAmount ? (int)Checkpoints.THREE : JobItemView.Checkpoints[..^1].Count(checkpoint => Amount >= checkpoint);
    }

    /// <summary>
    /// A job without a background URL clears the picture, so a reused row does not keep that of its
    /// last job.
    /// </summary>
    public void Init(BackgroundImageCache cache) =>
        _icon.Picture = _backgroundVisuals.GetVisualConfig(Item) is JobItemVisuals { BackgroundURL.Length: > 0 } job
            ? cache.GetSprite(job.BackgroundURL)
            : null;

    /// Seen only while the label is switched on in the code.
    public void SetDebugIndex(int index) => _debugIndex.Text = index.ToString();

    /// `withBorder` adds a flash and sparkles.
    public void Highlight(bool withBorder)
    {
        if (withBorder)
        {
            _sparkles.Play();
            FadeHighlight();
        }
        SetCalling(true);
    }

    public void FadeHighlight()
    {
        _fadingHighlight.Alpha = 1;
        // Stays at full strength for 0.3 seconds and is gone after 0.5, even if the row has
        // stopped calling by then.
        _fadingHighlight.FadeTo(0, 0.2f, delay: 0.3f);
        StopSparkles().Forget();
    }

    public async Task StopSparkles()
    {
        // Leaves the sparkles a moment before their source is stopped. `FadeHighlight` does not
        // await this, so the wait hangs on the run's token.
        await Game.Seconds(0.05f, Game.RunToken);
        _sparkles.Stop();
    }

    public void RemoveHighlight() => SetCalling(false);

    public void Unload()
    {
        _icon.Picture = null;
        IsFullStateChanger?.SetState(false);
    }

    /// In a wide window the list stands at the left edge of its card. There a row swells to the right.
    protected override void FitWindow() => Pivot = new(Canvas.Wide ? 0.3f : 0.5f, 0.5f);

    void SetCalling(bool calling)
    {
        IsCalling = calling;
        // Only one tween may write `Tone`. The new one sets out from the tone reached so far, so a
        // quick change does not jump.
        _changing?.Stop();
        _changing = _card.ColorTo(_card.Tone, calling ? Hues.Gold : Hues.Sand, 0.1f, tone => _card.Tone = tone);

        // The flash lasts longer than the light rests on a row; at full strength it would light the whole list.
        _fadingHighlight.Tone = calling ? Hues.Gold.Pale(0.3f) : Hues.Gold.Pale(0.75f);
    }

    sealed class Stars : Node2D
    {
        int _lit;

        public Stars()
        {
            Anchor = Anchor.FillBottom;
            Height = 40;
        }

        public int Lit { get => _lit; set => Paint(ref _lit, value); }

        protected override void Draw(SKCanvas canvas)
        {
            for (var i = 0; i < JobItemView.Checkpoints.Length; i++)
            {
                // Discs of radius 18 stand 42 apart, at 18, 60 and 102, which leaves gaps of 6.
                canvas.Disc(18 + 42 * i, Area.MidY, 18, i < _lit ? Hues.Go : Hues.Night.Fade(0.18f));
                canvas.Star(18 + 42 * i, Area.MidY, 11, SKColors.White);
            }
        }
    }
}
