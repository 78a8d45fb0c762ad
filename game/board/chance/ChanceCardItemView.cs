/*
 * Builds the readable face of a chance card and moves it through its turn. Init fills in texts,
 * amounts and sky from one card, Show puts it on its edge, TurnUp opens it, and Hide shrinks it
 * away. ChanceCardViewController calls them in that order and times TurnUp to follow the half turn
 * of the board's card. The amounts come from ChanceRewards, so FallbackReward has to be set before
 * Init.
 */
namespace Wendlow;

/// A chance card with its face up: what happens, and what it brings or costs. Bad luck has a grey sky.
public sealed class ChanceCardItemView : CardCameraView
{
    /// <summary>
    /// ChanceCardView places its button by this height: 90 - 960 / 2 - 140 puts it at -530.
    /// </summary>
    public static readonly Vector2 CardSize = new(740, 960);

    const float Border = 28, Radius = 48, Lip = 16, PictureHeight = 380, Turning = 0.25f, Leaving = 0.15f;

    readonly Label _cardTitle = new() { Style = Fonts.Title, Align = Align.Center };
    readonly Label _cardDescription = new() { Style = Fonts.Heading.At(48), Wrap = true, Align = Align.Center };
    readonly Sky _sky = new();
    readonly Image _omen = new() { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(290) };
    readonly EconomyItemQuantityViewPool _quantityViewPool;

    public ChanceCardItemView(ItemVisualsHandle visuals)
    {
        var effects = new Row(Gaps.L) { Anchor = Anchor.Bottom, Offset = new(0, Border + Lip + Gaps.M), Height = 110 };
        _quantityViewPool = new(effects, () => Effect(visuals));
        Size = CardSize;
        Children =
        [
            new RoundedImage
            {
                Anchor = Anchor.FillTop, Margins = new(Border, 0), Offset = new(0, -Border), Height = PictureHeight, CornerRadius = Radius - 12,
                Children = [_sky, _omen],
            },
            new Column { Justify = Align.Center, Padding = new(60, Border + PictureHeight + Gaps.M, 60, 190), Children = [_cardTitle, _cardDescription] },
            effects,
        ];
    }

    /// For a card that shows how time passes. The game's own does not.
    public Image? TimeFill { get; init; }

    public EconomyItemQuantity? FallbackReward { get; set; }

    public void Init(IChanceActionCard actionConfig, Economy economy, float cashScale)
    {
        // The dice multiplier is counted in: 50 Cash at a city scale of 1.5 and a multiplier of 2
        // shows as 150.
        var effects = ChanceRewards.InCity(actionConfig, economy, cashScale, FallbackReward, WendlowUserDataManager.GetDiceMultiplier());
        _cardTitle.Text = actionConfig.CardTitle ?? "";
        _cardTitle.Active = _cardTitle.Text != "";
        _cardDescription.Text = actionConfig.CardDescription is { Length: > 0 } text ? text : Terms.Get("Chance/Die");
        TimeFill?.Fill = 0;
        _quantityViewPool.Init(effects, initDirectly: true);

        // One loss among several effects is enough for the grey sky; a card without effects counts
        // as good luck.
        var isBad = effects.Any(item => item.Amount < 0);
        _sky.Tone = isBad ? Hues.Quiet : Hues.Event;
        _omen.Picture = Picture.Shipped(isBad ? "cloud-with-rain" : "four-leaf-clover");
    }

    public Routine FillProgress(float duration) => Run(async token =>
    {
        // Without a TimeFill, or with a duration of 0, the loop is not entered, so nothing is
        // divided by zero.
        for (var elapsed = 0f; TimeFill != null && elapsed < duration; elapsed += Game.Delta)
        {
            TimeFill.Fill = elapsed / duration;
            await Game.NextFrame(token);
        }
        // The last value set in the loop is below 1, so the end is set here.
        TimeFill?.Fill = 1;
    });

    /// It waits on its edge, unseen, until it is turned up.
    public override Task Show(CancellationToken token)
    {
        // TurnUp brings both axes to 1, so the height settles from 1.1 while the width opens from
        // 0.
        Scale = new(0, 1.1f);
        return base.Show(token);
    }

    public void TurnUp() => this.ScaleTo(1, Turning, Ease.OutBack);

    public override async Task Hide(CancellationToken token)
    {
        // A turn that is still running would pull the scale against the shrinking.
        this.StopMoves();
        await this.ScaleTo(0, Leaving, Ease.InSine).Ended;
        await base.Hide(token);
    }

    protected override void Draw(SKCanvas canvas) => Surface.Sheet(Hues.Paper, Radius, Lip).Draw(canvas, Area);

    static EconomyItemQuantityView Effect(ItemVisualsHandle visuals)
    {
        var icon = new Image { DieCut = true, Solid = false, Size = new(96) };
        var amount = new Label { Style = Fonts.Title.At(72) };
        return new()
        {
            VisualsHandle = visuals,
            IconImage = icon,
            AmountText = amount,
            AmountFormat = "{1}{0}",
            UseColors = true,
            PositiveTextColor = Hues.Go,
            NegativeTextColor = Hues.Alert,
            Children = [new Row(Gaps.S) { Children = [icon, amount] }],
        };
    }

    /// Printed rays. They stand still, so that nothing behind the card is drawn anew.
    sealed class Sky : Node2D
    {
        public SKColor Tone { get; set => Paint(ref field, value); }

        protected override void Draw(SKCanvas canvas)
        {
            // Each ray fills half of its step: 360 / 14 is about 25.7 degrees, of which some 12.9
            // are pale.
            const int Count = 14;
            canvas.DrawRect(Area, Brush.Fill(Tone));
            // The radius is the full width, which passes the corners of an area wider than it is
            // high, so the rays' round ends fall outside.
            var all = SKRect.Create(Area.MidX - Area.Width, Area.MidY - Area.Width, 2 * Area.Width, 2 * Area.Width);
            for (var i = 0; i < Count; i++)
                canvas.DrawArc(all, i * 360f / Count, 180f / Count, true, Brush.Fill(Tone.Pale()));
        }
    }
}
