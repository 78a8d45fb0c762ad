namespace Wendlow;

/// Opens the packs that the player holds, one after the other: the foil tears, the cards fan out and fly into the album.
public sealed class CollectCardPackItemView : BaseEconomyItemView, ICollectableItemView
{
    const float Fade = 0.2f, BetweenCards = 0.05f, Fall = 0.5f, Flight = 0.75f;

    readonly Cover _cover = new();
    readonly Node2D _stage;
    readonly Rays _shine = new() { Anchor = Anchor.Center, Size = new(2400) };
    readonly Ribbon _title = new() { Anchor = Anchor.Top, Offset = new(0, -130) };
    readonly Label _count = new();
    readonly Chip _countChip;
    readonly Particles _sparks = new(Bursts.Firework) { Anchor = Anchor.Center, Offset = new(0, 200) };
    readonly Label _prompt = new() { Style = Fonts.Heading.In(SKColors.White, Hues.Ink), Anchor = Anchor.Bottom, Offset = new(0, 190), Alpha = 0 };
    readonly Node2D _table = new();
    FoilPack? _pack;
    IEconomyItem? _item;
    CardPackItemConfig _type = null!;

    public CollectCardPackItemView()
    {
        _countChip = new(_count) { Tone = Hues.Night, Anchor = Anchor.Top, Offset = new(0, -270) };
        Children = [_cover, _stage = new Node2D { Children = [_shine, _table, _sparks, _title, _countChip, _prompt] }];
    }

    /// Where the cards are kept.
    public MoveTargetHandle? Target { get; init; }

    static Economy Economy => EconomyManager.Instance.Economy;

    public override IEconomyItem? GetItem() => _item;

    public override void Init(IEconomyItem item)
    {
        (_item, _type) = (item, (CardPackItemConfig)item.TypeName.GetItemFactory()!);
        (_title.Text, _title.Tone, _shine.Tone) = (Terms.Get(_type.Name), _type.Color, _type.Color);
        _cover.Alpha = _stage.Alpha = 0;
    }

    public async Task Collect(float targetDuration, CancellationToken token)
    {
        await Run(OpenAll).Ended.WaitAsync(token);
        Destroy();
    }

    async Task OpenAll(CancellationToken token)
    {
        // Somebody else may have opened them meanwhile.
        while (Economy.GetItem(_type) is { Amount: > 0 and var held })
        {
            await ShowPack(held, token);
            var cards = Open();
            try
            {
                await ShowCards(cards, token);
            }
            finally
            {
                foreach (var card in cards)
                    Economy.ResumeItemUpdatedCallbacks(card.Type, withUpdate: true);
            }
        }
        _stage.FadeTo(0, Fade);
        await _cover.FadeTo(0, Fade).Ended.WaitAsync(token);
    }

    async Task ShowPack(int held, CancellationToken token)
    {
        _count.Text = $"×{held}";
        _countChip.Active = held > 1;
        _cover.FadeTo(1, Fade);
        _stage.FadeTo(1, Fade);
        _pack?.Destroy();
        _pack = _table.Add(new FoilPack(_type.Icon!) { Anchor = Anchor.Center, Shift = new(0, 1500) });
        _pack.ShiftTo(default, Fall, Ease.OutBack);
        AudioManager.Instance.PlayAudioClip("GiftAppear");
        await Flow.SkippableDelay(Fall, token);
        await WaitForTap("TapToOpen", token);
    }

    /// The pack is gone and the cards are the player's in the same moment. Their counters wait until they have landed.
    IReadOnlyList<WonCard> Open()
    {
        var loot = _type.LootTable.GetRandomDrop();
        IReadOnlyList<WonCard> cards = [.. loot.Select(line => new WonCard((BackendCollectibleItemConfig)line.ItemType))];
        Economy.RemoveItem(_type.Create(1));
        foreach (var (type, amount) in loot)
        {
            Economy.PauseItemUpdatedCallbacks(type);
            Economy.AddItem(type.Create(amount));
            CurrencyTracker.Instance?.CurrencyGot(type.TypeName, amount, "Card Drop");
        }
        return cards;
    }

    async Task ShowCards(IReadOnlyList<WonCard> cards, CancellationToken token)
    {
        AudioManager.Instance.PlayAudioClip("PackTear");
        _pack!.Tear(0.8f);
        _sparks.Play();
        await Flow.SkippableDelay(0.3f, token);
        AudioManager.Instance.PlayAudioClip("CollectableAppear");
        foreach (var (i, card) in cards.Index())
        {
            _table.Add(card).TakePlace(i, cards.Count);
            card.Rise((i + 1) * BetweenCards);
        }
        // They come out from behind its front.
        _pack.MoveToIndex(_table.Children.Count - 1);
        await WaitForTap("TapToCollect", token);

        foreach (var (i, card) in cards.Index())
            card.FlyTo(Target, Flight, (i + 1) * BetweenCards);
        await Flow.SkippableDelay(Flight + (cards.Count + 1) * BetweenCards, token);
    }

    async Task WaitForTap(string term, CancellationToken token)
    {
        _prompt.Text = Terms.Get(term);
        _prompt.FadeTo(1, Fade, delay: Fade);
        await Flow.OnInputAsync(token);
        _prompt.StopMoves();
        _prompt.FadeTo(0, Fade);
    }
}
