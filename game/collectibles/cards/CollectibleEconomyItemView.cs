namespace Wendlow;

/// How much a card tells of itself.
public enum CardLook
{
    /// Picture, name and stars.
    Album,

    /// As in the album, with its set, whether it is new, and below it how many others have it.
    Won,

    /// As in the album, with its set, and below it its story and how many others have it.
    Details,
}

/// A card of a city: its picture, its name, and as many stars as it is rare. While the player is missing it, the picture is only a shadow.
public sealed class CollectibleEconomyItemView : EconomyItemView
{
    /// The card is drawn for this width, and all that is on it grows with it.
    const float UsualWidth = 235;

    public const float Shape = 340 / UsualWidth;

    /// How far the texts of `CardLook.Details` reach below the card.
    public const float DetailsHeight = 210;

    readonly LoadingBackgroundImage _loadingBackgroundImage = new() { Solid = false, Anchor = Anchor.Top };
    readonly CardFace _face = new();
    readonly Row _marks = MarkRow(), _inactiveMarks = MarkRow();
    readonly BoolStateChanger _percentOwnedStateChanger;

    public CollectibleEconomyItemView() : this(CardLook.Album)
    {
    }

    public CollectibleEconomyItemView(CardLook look)
    {
        AmountFormat = "×{0}";
        AmountText = new();
        var copies = new Chip(AmountText) { Tone = Hues.Night, Height = 46, Anchor = Anchor.TopLeft, Offset = new(14, -14) };
        OverOneStateChanger = new(new SetEnabledStateSwitcher(copies, false, true));
        Button = ScaleOnInput.ButtonFor(this);
        CollectableLevelPool = new(_marks, () => new(SKColors.White));
        InactiveCollectableLevelPool = new(_inactiveMarks, () => new(SKColors.White.Fade(0.35f)));
        var below = new Column(Gaps.XS) { Anchor = Anchor.Bottom, Pivot = new(0.5f, 1), Offset = new(0, -Gaps.XS), Width = 860 };
        ContentTransform = new() { Children = [_face, _loadingBackgroundImage, CollectableText, _inactiveMarks, _marks, copies, below, NotificationItem] };
        Children = [Button, ContentTransform];
        var texts = Fonts.Small;
        switch (look)
        {
            case CardLook.Won:
                CollectableCategoryText = ContentTransform.Add(SetName());
                UnlockText = ContentTransform.Add(new BigHeaderText(size: 54) { Anchor = Anchor.Top, Pivot = new(0.5f, 0), Offset = new(0, 4) });
                texts = texts.In(SKColors.White, Hues.Ink);
                break;
            case CardLook.Details:
                CollectableCategoryText = ContentTransform.Add(SetName());
                CollectableDescriptionText = below.Add(new Label { Style = Fonts.Body, Wrap = true, Align = Align.Center });
                break;
        }
        CollectablePercentOwnedText = new() { Style = texts };
        var owners = below.Add(new Row(Gaps.XS)
        {
            Justify = Align.Center,
            Alpha = 0,
            Children = [CollectablePercentOwnedText, new Label { Text = Terms.Get("Card/HaveIt"), Style = texts }],
        });
        _percentOwnedStateChanger = new(new SetCanvasGroupAlphaStateSwitcher(owners, 0, 1));
    }

    /// All that is seen of the card. It may fly while the view keeps its place in a list.
    public Node2D ContentTransform { get; }
    public Node2D ContentCanvasGroup => ContentTransform;

    public Label? CollectableCategoryText { get; }
    public Label CollectableText { get; } = new() { Anchor = Anchor.FillBottom, Align = Align.Center, AlignDown = Align.Center, Wrap = true };
    public Label? CollectableDescriptionText { get; }
    public Label CollectablePercentOwnedText { get; }
    public BigHeaderText? UnlockText { get; }
    public BigHeaderText? UnlockHeaderText => UnlockText;
    public Paintable CollectableBarImage => new(_face, () => _face.Tone, tone => _face.Tone = tone);
    public NotificationItem NotificationItem { get; } = new() { Anchor = Anchor.At(0.84f, 1), Pivot = new(0.5f, 0.4f) };
    public ItemViewPool<StarMark> CollectableLevelPool { get; }

    /// The pale stars that remain while the card is missing.
    public ItemViewPool<StarMark> InactiveCollectableLevelPool { get; }

    /// Where the card's look is found. Without one it has its usual look.
    public ItemVisualsHandle? VisualHandle { get; init; }

    public IReadOnlyList<SKColor> RarityColors { get; init; } = [.. Enum.GetValues<Rarity>().Select(rarity => rarity.Tone())];
    public BigHeaderTextGraphic NewCard { get; init; } = BigHeaderText.Golden;
    public BigHeaderTextGraphic DuplicateCard { get; init; } = BigHeaderText.White;

    public ICollectibleItemConfig? Card { get; private set; }
    public Economy Economy => EconomyManager.Instance.Economy;

    float Unit => Area.Width / UsualWidth;

    /// Call it after `Init`, which brings the amount. Whether a card is new can only be told before the player has it.
    public void Setup(ICollectibleItemConfig config)
    {
        var found = VisualHandle != null ? VisualHandle.GetVisualConfig(config) : (config as IItemVisualConfigProvider)?.GetItemVisualConfig(null);
        if (found is not CollectibleItemVisualConfig look)
            return;
        Card = config;
        CollectableCategoryText?.Text = look.PackName;
        CollectableDescriptionText?.Text = look.Description;
        var isNew = Economy.AmountOf(config) < 1;
        UnlockText?.SetText(Terms.Get(isNew ? "New card" : "Duplicate"));
        UnlockText?.SetGraphics(isNew ? NewCard : DuplicateCard);
        CollectablePercentOwnedText.Text = config.PercentOwned.ToString("P2", Terms.Culture);
        _loadingBackgroundImage.Show(look);
        CollectableText.Text = look.GetName(0);
        CollectableBarImage.Color = RarityColors[(int)config.Rarity];
        _face.Shines = config.Rarity == Rarity.Legendary;
        CollectableLevelPool.GetItemViews((int)config.Rarity + 1);
        InactiveCollectableLevelPool.GetItemViews((int)config.Rarity + 1);
        Restyle();
    }

    public void SetNotification(bool show) => NotificationItem.SetNotification(Terms.Get("New"), show);

    public void SetPercentOwnedVisible(bool visible, bool animated)
    {
        if (animated)
            _percentOwnedStateChanger.SetStateAnimated(visible, this);
        else
            _percentOwnedStateChanger.SetState(visible, force: true);
    }

    protected override Vector2 MeasureContent(float maxWidth) => new(maxWidth, maxWidth * Shape);

    protected override void Resized()
    {
        _face.Unit = Unit;
        _loadingBackgroundImage.Size = new(150 * Unit);
        _loadingBackgroundImage.Offset = new(0, -(CollectableCategoryText == null ? 40 : 50) * Unit);
        CollectableCategoryText?.Offset = new(0, -16 * Unit);
        CollectableCategoryText?.Width = 200 * Unit;
        CollectableText.Height = 70 * Unit;
        CollectableText.Offset = new(0, 50 * Unit);
        CollectableText.Margins = new(16 * Unit, 0);
        foreach (var row in new[] { _marks, _inactiveMarks })
        {
            row.Scale = new(Unit);
            row.Offset = new(0, 34 * Unit);
        }
        Restyle();
    }

    protected override void SetAmount(float amount)
    {
        base.SetAmount(amount);
        Restyle();
    }

    static Label SetName() => new() { Anchor = Anchor.Top, Align = Align.Center };

    static Row MarkRow() => new(4) { Anchor = Anchor.Bottom, Pivot = new(0.5f), Size = new(UsualWidth, StarMark.Side), Justify = Align.Center };

    void Restyle()
    {
        var isOwned = Amount > 0;
        _face.IsOwned = isOwned;
        _marks.Active = isOwned;
        _loadingBackgroundImage.DieCut = isOwned;
        _loadingBackgroundImage.Tint = isOwned ? SKColors.White : Hues.Night.Fade(0.55f);
        CollectableText.Style = Fonts.Small.At(30 * Math.Max(1, Unit)).In(SKColors.White, isOwned ? _face.Tone.Deep(0.62f) : null);
        CollectableCategoryText?.Style = Fonts.Small.At(Math.Max(28, 19 * Unit)).In(isOwned ? _face.Tone.Deep(0.5f) : SKColors.White);
    }
}
