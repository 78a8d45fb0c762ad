namespace Wendlow;

/// A pack is torn open: its cards fan out and fly into the album.
public sealed class CollectCardPackItemView : LootRevealView
{
    const string Reason = "Card Drop";

    /// Seconds in which a card rises to its place.
    const float Rising = 0.35f;

    readonly ItemViewPool<CollectibleEconomyItemView> _collectibles;
    readonly Node2D _rewardCanvasGroup = new() { Alpha = 0, Touchable = false };
    readonly PrizeCards _economyItems;
    CardPackItemConfig _type = null!;
    FoilPack _pack = null!;

    /// `rows` has the names and pictures of what a pack holds in place of cards.
    public CollectCardPackItemView(ItemVisualsHandle rows) : base("Pack/Help")
    {
        _collectibles = new(_rewardCanvasGroup, () => new(CardLook.Won) { Anchor = Anchor.Center });
        _economyItems = _rewardCanvasGroup.Add(new PrizeCards(rows));
        Contents.Add(_rewardCanvasGroup);
    }

    public MoveTargetHandle? MoveTargetHandle { get; init; }

    public float AppearDuration { get; init; } = 0.3f;
    public float CollectRewardsDelay { get; init; } = 0.3f;

    /// Seconds from one card to the next.
    public float RewardShowcaseInterval { get; init; } = 0.05f;

    protected override IItemFactory Opened => _type;

    public override void Init(IEconomyItem item)
    {
        _type = (CardPackItemConfig)item.TypeName.GetItemFactory()!;
        base.Init(item);
        _pack = Contents.Add(new FoilPack(_type.Material) { Anchor = Anchor.Center, Shift = new(0, 1500) });
        Title.Text = Terms.Get(_type.I2String);
        // Dark enough to stand out against rays of the same colour.
        Title.Tone = _type.Color.Deep(0.85f);
        Ground.TintTo(_type.Color);
    }

    protected override void FitWindow()
    {
        var cards = _collectibles.GetItemViews();
        foreach (var (i, card) in cards.Index())
            Place(card, i, cards.Count);
    }

    protected override async Task Open(CancellationToken token)
    {
        PlaySound("GiftAppear");
        Ground.Shine();
        _pack.ShiftTo(default, 0.5f, Ease.OutBack);
        Appear();
        await Flow.SkippableDelay(AppearDuration, token);
        Switch(ClaimText, on: true);
        await ClickScreenButton.OnClickAsync(token);
        Switch(CountText, on: false);
        Switch(ClaimText, on: false);
        if (!SpendOne(Reason))
        {
            await Withdraw(token);
            return;
        }
        var drop = _type.LootTable.GetRandomDrop();
        LayOut(drop);
        using (new PaidRewards(drop.Select(it => it.Item), Reason))
            await ShowPrizes(token);

        FadeOut();
        if (Held > 0)
            Uncover();
        await OpenNext(token);
        await End(DestroyDelay, token);
    }

    /// The fewer cards, the larger they are. In a wide window they lie in one row; else up to three do, and four lie two by two.
    static void Place(Node2D card, int index, int count)
    {
        const float Gap = 26, Heads = 130;
        var columns = Canvas.Wide ? count : count == 4 ? 2 : Math.Min(count, 3);
        var row = index / columns;
        var rows = (count + columns - 1) / columns;
        var inRow = Math.Min(columns, count - row * columns);
        var width = Canvas.Wide ? Math.Min(480, (Canvas.WindowWidth - Gap) / count - Gap) : count switch { 1 => 480, 2 => 420, _ => 320 };
        var size = new Vector2(width, width * CollectibleEconomyItemView.Shape);
        card.Size = size;
        card.Offset = new((index % columns - (inRow - 1) / 2f) * (size.X + Gap), ((rows - 1) / 2f - row) * (size.Y + Heads) + 10);
    }

    /// Called before the cards are given, since afterwards nobody could tell which of them are new.
    void LayOut(List<LootDrop> drop)
    {
        var cards = drop.FindAll(it => it.ItemType is ICollectibleItemConfig);
        if (cards.Count == 0)
            _economyItems.Show(drop.Select(it => it.Item), _type.Color);
        foreach (var (i, view) in _collectibles.GetItemViews(cards.Count).Index())
        {
            view.Init(cards[i].Item);
            view.Setup((ICollectibleItemConfig)cards[i].ItemType);
            view.SetPercentOwnedVisible(false, animated: false);
            Place(view, i, cards.Count);
        }
    }

    async Task ShowPrizes(CancellationToken token)
    {
        PlaySound("PackTear");
        _pack.Tear(0.8f);
        Spark();
        await Flow.SkippableDelay(CollectRewardsDelay, token);
        var cards = _collectibles.GetItemViews();
        _rewardCanvasGroup.FadeTo(1, 0.05f);
        PlaySound("CollectableAppear");
        foreach (var (i, card) in cards.Index())
            Rise(card, (i + 1) * RewardShowcaseInterval);
        await WaitForCollect(cards.Count * RewardShowcaseInterval + Rising, token);

        HideCollectButton();
        Ground.FadeTo(0, 0.05f);
        Title.FadeTo(0, Fade);
        // After the last pack she sees where the cards go.
        if (Held < 1)
            Uncover();
        foreach (var (i, card) in cards.Index())
            FlyAway(card, (i + 1) * RewardShowcaseInterval);
        var flight = 0.76f + (cards.Count + 1) * RewardShowcaseInterval;
        _rewardCanvasGroup.FadeTo(0, 0.05f, delay: flight);
        await Flow.SkippableDelay(flight, token);
    }

    static void Rise(CollectibleEconomyItemView card, float delay)
    {
        var content = card.ContentTransform;
        content.Alpha = 0;
        content.Angle = -10 * Math.Clamp(card.Offset.X / Canvas.PerWorldUnit, -4, 4);
        content.Shift = new(-card.Offset.X, -300);
        content.FadeTo(1, 0.02f, delay: delay);
        content.TurnTo(0, 0.3f, Ease.OutBack, delay);
        content.ShiftTo(default, Rising, Ease.OutBack, delay);
        card.SetPercentOwnedVisible(true, animated: true);
    }

    /// Into the album, or down out of the window when the album is nowhere to be seen.
    void FlyAway(CollectibleEconomyItemView card, float delay)
    {
        var target = MoveTargetHandle?.TargetScript?.WorldPosition ?? new(0, -Canvas.Size.Y / Canvas.PerWorldUnit, 0);
        var content = card.ContentTransform;
        content.StopMoves(finish: true);
        card.UnlockHeaderText?.SetText("");
        card.SetPercentOwnedVisible(false, animated: true);
        content.ScaleTo(0.4f, 0.724f, Ease.InBack, delay);
        content.ScaleTo(0.15f, 0.025f, delay: delay + 0.725f);
        content.TurnTo((target.X - content.WorldPosition.X) * 10, 0.7f, Ease.InBack, delay);
        new Timeline(this).At(delay, () => PlaySound("CollectableAppear2"));
        content.MoveTo(target, 0.75f, Ease.InBack, delay).Then(() =>
        {
            content.Active = false;
            if (MoveTargetHandle != null)
                new PunchScaleTargetEffect(MoveTargetHandle, 1.3f).Trigger();
        });
    }
}
