using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// What can be collected, and how it comes to the player.
static class CollectibleSamples
{
    public static Node2D CardPack() => Open("CardPackItemConfig", 3);

    public static Node2D GoldenCardPack() => Open("PremiumCardPackItemConfig", 1);

    /// The player has every second one.
    public static Node2D CardsFromAPack() => Cards(0, 4, 6, 9, 11);

    public static Node2D OneCard() => Cards(11);

    static Node2D Open(string type, int packs)
    {
        Journey.Begin(GameContent.Shipped.Cities[0]);
        EconomyManager.Instance.Economy.AddItem(type.GetEconomyItem(packs));
        var stage = new Node2D();
        Begin().Forget();
        return stage;

        async Task Begin()
        {
            // By then it is shown.
            await Game.NextFrame(Game.RunToken);
            await EconomyManager.Instance.AnimateCollection(type.GetEconomyItem(), stage, default, default);
        }
    }

    static Node2D Cards(params int[] places)
    {
        var types = Journey.Begin(GameContent.Shipped.Cities[0]).CityCollectibles.IncludedItems;
        foreach (var type in types.Where((_, i) => i % 2 == 1))
            EconomyManager.Instance.Economy.AddItem(type.Create(1));
        var table = new Node2D();
        foreach (var (i, place) in places.Index())
        {
            var card = table.Add(new WonCard(types[place]));
            card.TakePlace(i, places.Length);
            card.Rise(0.1f);
        }
        return table;
    }
}
