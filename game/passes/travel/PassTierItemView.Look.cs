namespace Wendlow;

partial class PassTierItemView
{
    const float RowHeight = 168, CardLeft = 168, LineAt = 92, LineWidth = 26, IconSize = 108, TakenAlpha = 0.45f;

    static readonly PerLoop<Picture[]> Dividers = new(() => [DrawDivider(SKColors.White), DrawDivider(Hues.Gold), DrawDivider(Hues.Event.Pale(0.4f))]);

    readonly NumberDisc _numberText = new() { Anchor = Anchor.Left, Pivot = new(0.5f), Offset = new(LineAt, 0) };
    readonly Node2D _cells = new();
    readonly Node2D _bag = new();
    readonly Image _multiItemBagClosed = BagPicture("shopping-bags");
    readonly Image _multiItemBagOpened = BagPicture("party-popper");
    readonly Image _trackIcon = new() { Size = new(36), Solid = false };
    readonly Label _trackText = new() { Style = Fonts.Small };
    readonly Padlock _mainPadlock = new() { Disc = null, Tone = Hues.Quiet.Fade(0.55f), Anchor = Anchor.Right, Offset = new(-102, 4) };
    readonly Outline _tierItemOutline = new() { Active = false };
    readonly ShineEffect _shine = new() { Margins = new(CardLeft, Gaps.S, PassPage.Edge, Gaps.XS) };
    readonly Node2D _divider = new() { Anchor = Anchor.FillTop, Height = 10, Margins = new(PassPage.Edge, 0), Touchable = false };
    readonly Image _dividerImage = new() { Fit = Fit.Stretch, Solid = false };
    readonly Padlock _dividerPadlock =
        new() { Size = new(52), Anchor = Anchor.Left, Pivot = new(0.5f), Offset = new(LineAt - PassPage.Edge, 0) };
    readonly PassTierItemClaimButton _claimPlace;
    readonly EconomyItemQuantityViewPool _bundleItemCells;
    readonly StateChanger<PassTierType> _tierTypeStateChanger;
    readonly StateChanger<PassTierItemState> _tierStateStateChanger;

    public PassTierItemView(ItemVisualsHandle visuals)
    {
        Height = RowHeight;
        EconomyItemToast = new(visuals);
        _bundleItemCells = new(_cells, () => new RewardLine(visuals));
        _claimPlace = new(ClaimButton) { Anchor = Anchor.Right, Offset = new(-Gaps.M, 4) };
        MultiItemRewardButton.AddAll(_multiItemBagClosed, _multiItemBagOpened);
        _bag.AddAll(MultiItemRewardButton, RewardTitle(Terms.Get("Pass/Bag")));
        _divider.AddAll(_dividerImage, _dividerPadlock);

        var line = new Stretch { Anchor = Anchor.FillLeft, Width = LineWidth, Offset = new(LineAt - LineWidth / 2, 0) };
        var paper = new Card();
        var track = new Row(Gaps.XS) { Anchor = Anchor.BottomLeft, Offset = new(IconSize + 2 * Gaps.M, Gaps.M), Children = [_trackIcon, _trackText] };
        var reward = new Node2D { Children = [_cells, _bag, track] };
        var check = new CheckMark { Anchor = Anchor.Right, Offset = _mainPadlock.Offset };
        _shine.AddAll(paper, _tierItemOutline, TierButton, reward, _mainPadlock, check, _claimPlace);
        Children = [line, _numberText, _shine, _divider, EconomyItemToast];

        _tierTypeStateChanger = new(new SetColorStateSwitcher(
            () => paper.Tone, tone => paper.Tone = tone, [.. Enum.GetValues<PassTierType>().Select(it => it.Ground)]));
        _tierStateStateChanger = new(
            new SetEnabledStateSwitcher(_mainPadlock, true, false),
            new SetEnabledStateSwitcher(_claimPlace, false, true, false),
            new SetEnabledStateSwitcher(check, false, false, true, false),
            new SetCanvasGroupAlphaStateSwitcher(reward, 1, 1, TakenAlpha),
            new SetColorStateSwitcher(() => _numberText.Tone, tone => _numberText.Tone = tone, Hues.Quiet, Hues.Gold),
            new SetColorStateSwitcher(() => line.Tone, tone => line.Tone = tone, Hues.Night.Fade(0.45f), Hues.Gold));
        _tierStateStateChanger.SetState(PassTierItemState.Locked);
    }

    public PushButton ClaimButton { get; } = new(Terms.Get("Claim")) { Height = Sizes.SmallButton };
    public Button TierButton { get; } = new();

    public Button MultiItemRewardButton { get; } = new() { Anchor = Anchor.Left, Offset = new(Gaps.M, 4), Size = new(IconSize) };
    public EconomyItemToast EconomyItemToast { get; }

    Clip Unlocking => field ??= new Clip("UnlockPassTier", 0.9f)
        .Track(0, 0.6f, up => _divider.Shift = new(0, up), RowHeight, 0, Ease.OutBack)
        .Track(0, 0.2f, alpha => _divider.Alpha = alpha, 0, 1)
        .Track(0.5f, 0.9f, size => _dividerPadlock.Scale = new(size), 0, 1, Ease.OutBack);

    Clip BagOpening => field ??= new Clip("OpenBag", BagSeconds)
        .Track(0, 0.25f, size => _multiItemBagClosed.Scale = new(size), 1, 0, Ease.InBack)
        .Track(0.25f, BagSeconds, size => _multiItemBagOpened.Scale = new(size), 0, 1, Ease.OutBack);

    static Image BagPicture(string name) => new(Picture.Shipped(name)) { DieCut = true, Solid = false };

    static Label RewardTitle(string text = "") => new()
    {
        Text = text,
        Style = Fonts.Heading.At(44),
        Anchor = Anchor.FillTop,
        Height = 56,
        Offset = new(0, -Gaps.S),
        Margins = new(IconSize + 2 * Gaps.M, 0, 256, 0),
    };

    static Picture DrawDivider(SKColor tone) => Picture.Drawn(1016, 10, canvas =>
    {
        for (var x = 0; x < 1016; x += 54)
            canvas.Box(SKRect.Create(x, 0, 38, 10), 5, tone);
    });

    sealed class RewardLine : EconomyItemQuantityView
    {
        public RewardLine(ItemVisualsHandle visuals)
        {
            VisualsHandle = visuals;
            IconImage = new() { DieCut = true, Solid = false, Anchor = Anchor.Left, Offset = new(Gaps.M, 4), Size = new(IconSize) };
            TitleText = RewardTitle();
            Children = [IconImage, TitleText];
        }

        protected override void SetTitleText(int amount)
        {
            base.SetTitleText(amount);
            if (amount > 1)
                TitleText!.Text = Terms.Format("Pass/Several", AmountString(amount), TitleText.Text);
        }
    }

    /// The tier's piece of the line.
    sealed class Stretch : Node2D
    {
        public SKColor Tone { get; set => Paint(ref field, value); }

        protected override void Draw(SKCanvas canvas)
        {
            // Soft edges would leave a seam between two pieces.
            using var paint = new SKPaint { Color = Tone };
            canvas.DrawRect(Area, paint);
        }
    }

    sealed class Outline : Node2D
    {
        public SKColor Tone { get; set => Paint(ref field, value); }

        protected override void Draw(SKCanvas canvas) => canvas.Rim(Area with { Bottom = Area.Bottom - Gaps.XS }, Radii.Card, Tone, 6);
    }
}
