/*
 * Plays the opening of a box once the base class has settled its tier. The base calls OpenAt with
 * that tier; OpenAt spends one box, draws from the tier's table and fills the prize cards, and
 * ShowPrizes animates them up to the collecting click. Packs among the prizes get their reveals
 * next, and only then does the next box follow.
 */
namespace Wendlow;

/// A surprise box: clicked up through its colours, it bursts open and gives cash, dice or packs of cards.
public sealed class CollectLootBoxItemView : UpgradeRevealView<TrailmoorLootBox>
{
    const string Reason = "Bag Drop";
    const float Arrival = 0.3f;

    readonly Particles _confetti = new(Bursts.Confetti) { Anchor = Anchor.Center, Offset = new(0, -200) };
    readonly PrizeCards _content;

    /// `rows` has the names and pictures of what comes out.
    public CollectLootBoxItemView(ItemVisualsHandle rows) : base("Box/Help")
    {
        Contents.Add(_confetti);
        _content = Contents.Add(new PrizeCards(rows) { Offset = new(0, 290), Shift = new(500, 0), Alpha = 0, Active = false });
    }

    /// The type that is counted and spent, whatever item the view is given.
    public required ScriptableObjectItemConfig LootBoxRewardsConfig { get; init; }

    public required IReadOnlyList<TrailmoorLootBox> LootBoxes { get; init; }

    protected override IItemFactory Opened => LootBoxRewardsConfig;
    protected override IEnumerable<TrailmoorLootBox> Tiers => LootBoxes;

    protected override async Task OpenAt(TrailmoorLootBox? tier, CancellationToken token)
    {
        // The tier is checked first, so that without one no box is spent.
        if (tier == null || !SpendOne(Reason))
        {
            await Withdraw(token);
            return;
        }
        var drop = tier.TrailmoorLootTable.GetRandomDrop();
        _content.Show(drop.Select(it => it.Item), tier.Color);
        using (new PaidRewards(drop.Select(it => it.Item), Reason))
            await ShowPrizes(token);

        // Awaited one by one, so that a pack's reveal has ended before another pack or the next
        // box begins.
        foreach (var pack in drop.Select(it => it.ItemType).OfType<CardPackItemConfig>())
            await EconomyManager.Instance.AnimateCollection(pack.Create(1), RewardView, default, token);
        await OpenNext(token);
        await End(DestroyDelay, token);
    }

    async Task ShowPrizes(CancellationToken token)
    {
        PlaySound("LootBoxOpen");
        LootBox.Play(LootBox.OpenLootClip);
        await Flow.SkippableDelay(1, token);
        // The wait above can be skipped while the clip still runs, so the box is put into the
        // clip's last pose.
        LootBox.Sample(LootBox.OpenLootClip, LootBox.OpenLootClip.Length);
        Switch(_content, on: true, 0.1f);
        _content.ShiftTo(default, Arrival, Ease.OutBack);
        Ground.Shine();
        _confetti.Play();
        // With the 0.5 seconds the base adds, a click counts after 0.3 + 0.5 = 0.8 seconds at the
        // earliest.
        await WaitForCollect(Arrival, token);

        HideCollectButton();
        // Nothing here is awaited, only timed: the cards are gone at 0.25 + 0.05 = 0.3 seconds,
        // just as the cover starts to lift.
        _content.FadeTo(0, 0.05f, delay: 0.25f);
        _content.ShiftTo(new(0, -300), 0.3f, Ease.InBack);
        FadeOut(delay: 0.4f);
        Uncover(delay: 0.3f);
    }
}
