using Tallymar;
using Wendlow;

namespace Tests.Economies;

public sealed class CollectibleTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly WendlowUserData _document = new();
    readonly BackendCollectibleItemConfig[] _cards = [new(7), new(9), new(11)];
    readonly BackendCollectiblePackItemConfig _pack;

    public CollectibleTests() => _pack = new(1) { IncludedItems = _cards };

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Cards_are_kept_by_their_numbers_and_their_set_knows_how_full_it_is()
    {
        var economy = Begin(allowDuplicates: true);
        var heard = new List<int>();
        economy.RegisterTypedItemUpdatedCallback(_pack, (pack, _) => heard.Add(pack.Amount));
        foreach (var card in new[] { _cards[0], _cards[0], _cards[1], _cards[0] })
            economy.AddItem(card.Create(3));
        Assert.Equal([1, 2, 3, 4], heard);
        Assert.Equal((3, 1, 0), (economy.GetItem(_cards[0])!.Amount, economy.GetItem(_cards[1])!.Amount, economy.GetItem(_cards[2])!.Amount));
        Assert.Equal(2, _pack.GetTrackedItemAmount(economy));
        economy.RemoveItem(_cards[0].Create(5));
        Assert.Equal("[7,9,7]", _document.Currencies!["collectables"]!.ToString(Newtonsoft.Json.Formatting.None));

        economy = Begin(allowDuplicates: false);
        economy.AddItem(_cards[1].Create(1));
        Assert.False(_pack.AllItemsCollected(economy));
        economy.AddItem(_cards[2].Create(1));
        Assert.True(_pack.AllItemsCollected(economy));
        Assert.Equal("[7,9,7,11]", _document.Currencies!["collectables"]!.ToString(Newtonsoft.Json.Formatting.None));
    }

    /// Stores after each change, and begins with what is stored.
    Economy Begin(bool allowDuplicates)
    {
        var pages = new SavePages(() => _document, () => { });
        var injector = new ConfigEconomyInjector(pages, () => default)
        {
            ItemTransactors =
            [
                new CollectibleItemTransactor { SaveDataPageName = "collectables", AllowDuplicates = allowDuplicates },
                new TrackItemCollectionTransactor { SaveDataPageName = "collections" },
            ],
            EconomyVisuals = new(),
        };
        injector.AddItemConfigs([.. _cards, _pack]);
        injector.ResolveDependenciesAsync(default).GetAwaiter().GetResult();
        injector.Economy.RegisterItemUpdatedCallback((_, _, _) => pages.CopyToDocument());
        return injector.Economy;
    }
}
