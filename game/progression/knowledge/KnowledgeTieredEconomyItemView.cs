namespace Wendlow;

/// How well the player knows the city: what she is called, and how far it is to the next level. Each level has its colour.
public sealed class KnowledgeTieredEconomyItemView : TieredEconomyItemView
{
    readonly Bar _bar = new() { Dark = true, Height = 48, Anchor = Anchor.FillAcross, Margins = new(56, 0, 30, 0) };
    readonly Medal _completed = new() { Anchor = Anchor.Left, Size = new(80) };
    readonly StateChanger<Tiers> _completedTierStateChanger, _currentTierStateChanger, _nextTierStateChanger;

    public KnowledgeTieredEconomyItemView()
    {
        var next = new Medal { Anchor = Anchor.Right, Size = new(60) };
        var letters = Fonts.Small.In(SKColors.White, Hues.Ink);
        Size = new(560, 80);
        AnimateUpdate = true;
        NameText = new() { Style = letters, Anchor = Anchor.Left, Offset = new(96, 0) };
        AmountText = new() { Style = letters, Anchor = Anchor.Right, Offset = new(-72, 0) };
        CurrentTierImage = _completed.Icon;
        NextTierImage = next.Icon;
        SetProgress = new ImageFillSetProgress(share => _bar.Value = share);
        MoveTargetScript = _completed.Add(new MoveTargetScript());
        CurrentTierCanvasGroup = Add(new Node2D { Children = [_bar, NameText, AmountText, _completed, next] });
        _completedTierStateChanger = new(new SetColorStateSwitcher(() => _completed.Tone, tone => _completed.Tone = tone, KnowledgeBadge.Tones));
        _currentTierStateChanger = new(new SetColorStateSwitcher(() => _bar.Tone, tone => _bar.Tone = tone, [Hues.Go, .. KnowledgeBadge.Tones.Skip(1)]));
        _nextTierStateChanger = new(new SetColorStateSwitcher(() => next.Tone, tone => next.Tone = tone, KnowledgeBadge.Tones));
    }

    /// How many goals have been reached.
    public enum Tiers
    {
        Tier0,
        Tier1,
        Tier2,
        Tier3,
    }

    public Node2D CurrentTierCanvasGroup { get; }

    IItemVisualConfig? Look => VisualConfig ?? (Factory as IItemVisualConfigProvider)?.ItemVisualConfigs.FirstOrDefault();

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        base.Init(economy, itemFactory);
        MoveTargetScript!.Init(Look?.MoveTargetHandle);
    }

    protected override void SetAmount(float amount)
    {
        base.SetAmount(amount);
        if (TierConfig is not { } tiers)
            return;
        _completedTierStateChanger.SetState(After(tiers.CurrentTierIndex(amount)));
        ShowIcons();
    }

    protected override void SetAmountText(int amount)
    {
        base.SetAmountText(amount);
        if (TierConfig is not { } tiers)
            return;
        _currentTierStateChanger.SetState(After(tiers.CurrentTierIndex(amount)));
        _nextTierStateChanger.SetState(After(tiers.NextTierIndex(amount)));
        ShowIcons();
        // Number and bar count from the beginning, as the stamps of the passport do.
        var (progress, span) = tiers.TierProgress(amount);
        var goal = amount + (int)(span - progress);
        AmountText!.Text = amount.OutOf(goal);
        _bar.Value = ShownShare(amount, goal);
        AmountText.Active = !tiers.MaxTierReached(amount);
        if (!AmountText.Active)
            _bar.Value = 1;
    }

    protected override void SetNameText(int amount) => NameText!.Text = CityKnowledgeConfig.LevelName(TierConfig!.CurrentTierIndex(amount) + 1);

    static Tiers After(int tierIndex) => (Tiers)Math.Clamp(tierIndex + 1, 0, (int)Tiers.Tier3);

    void ShowIcons()
    {
        CurrentTierImage!.Picture = Look?.Icon;
        NextTierImage!.Picture = Look?.Icon;
    }

    sealed class Medal : Node2D
    {
        public Medal() => Add(Icon);

        public Image Icon { get; } = new() { Solid = false, Margins = 12 };
        public SKColor Tone { get; set => Paint(ref field, value); }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.Disc(Area.MidX, Area.MidY, Area.MidX, SKColors.White);
            canvas.Disc(Area.MidX, Area.MidY, Area.MidX - 4, Tone);
        }
    }
}
