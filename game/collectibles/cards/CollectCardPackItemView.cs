/*
 * Plays the opening of a pack in two taps. `Open` brings the pack in, waits for the first tap,
 * draws the cards, spends the pack and passes the cards to `ShowCards`, which tears the foil, fans
 * them out and after the second tap sends them to `Target`. Nothing is spent before the first wait
 * has ended.
 */
namespace Wendlow;

/// A pack is torn open: its cards fan out and fly into the album.
public sealed class CollectCardPackItemView : RevealView
{
    const float BetweenCards = 0.05f, Fall = 0.5f, Flight = 0.75f;

    FoilPack? _pack;

    protected override async Task Open(CancellationToken token)
    {
        var type = (CardPackItemConfig)Type;
        Light(Terms.OrText(type.Name), type.Color);
        _pack?.Destroy();
        _pack = Table.Add(new FoilPack(type.Icon!) { Anchor = Anchor.Center, Shift = new(0, 1500) });
        _pack.ShiftTo(default, Fall, Ease.OutBack);
        AudioManager.Instance.PlayAudioClip("GiftAppear");
        await Flow.SkippableDelay(Fall, token);
        await WaitForTap("TapToOpen", token);

        // Whether a card is new shows only before the player has it.
        var loot = type.LootTable.GetRandomDrop();
        // The list is filled here, not lazily, so the amounts are read before `PaidRewards` is
        // made.
        IReadOnlyList<WonCard> cards =
            [.. loot.Select(line => new WonCard((BackendCollectibleItemConfig)line.ItemType, Wallet.Economy.AmountOf(line.ItemType) < 1))];
        Wallet.Spend(type.Create(1), "Card Drop");
        // Disposed once `ShowCards` has ended, even by an exception.
        using var won = new PaidRewards(loot.Select(line => line.EconomyItem()), "Card Drop");
        await ShowCards(cards, token);
    }

    async Task ShowCards(IReadOnlyList<WonCard> cards, CancellationToken token)
    {
        AudioManager.Instance.PlayAudioClip("PackTear");
        _pack!.Tear(0.8f);
        Spark();
        await Flow.SkippableDelay(0.3f, token);
        AudioManager.Instance.PlayAudioClip("CollectableAppear");
        foreach (var (i, card) in cards.Index())
        {
            Table.Add(card).TakePlace(i, cards.Count);
            card.Rise((i + 1) * BetweenCards);
        }
        // They come out from behind its front.
        _pack.MoveToIndex(Table.Children.Count - 1);
        await WaitForTap("TapToCollect", token);

        foreach (var (i, card) in cards.Index())
            card.FlyTo(Target, Flight, (i + 1) * BetweenCards);
        // With five cards the last sets off at 0.25 and lands at 1.0, and the wait is 1.05.
        await Flow.SkippableDelay(Flight + (cards.Count + 1) * BetweenCards, token);
    }
}
