/*
 * Sends records as the service would and checks what they change about item types, and what is
 * logged about those that can't be used. Each test passes its records to Override, which restarts
 * the purse so that they are read, and then looks at the types or buys from the new economy. The
 * constructor sorts log lines into errors and the rest, since a skipped detail and a refused
 * record are reported differently.
 */
using Tallymar;

namespace Tests.Economies;

/// What the service can change about item types.
public sealed class OverrideTests : IDisposable
{
    /// <summary>
    /// The second line names a type that does not exist and is left out, so these goods come to 5
    /// Dice. The spaces at the ends keep the quotes of the text apart from those around it.
    /// </summary>
    const string FiveDice = """ "ReceivedItems":[{"ItemTypeName":"Dice","Amount":5},{"ItemTypeName":"Strange","Amount":1}] """;
    const string For80 = """ "Price":{"ItemTypeName":"Cash","Amount":80} """;
    const string ForStrange = """ "Price":{"ItemTypeName":"Strange","Amount":80} """;

    readonly GameLoop _loop = new();
    readonly List<string> _errors = [], _warnings = [];
    readonly Purse _purse = new();
    readonly ProductBundleItemConfig _offer;

    public OverrideTests()
    {
        _loop.Logged += line => (line.Level == LogLevel.Error ? _errors : _warnings).Add(line.Text);
        _offer = new()
        {
            TypeName = "Offer",
            Price = new(100, _purse.Cash),
            BundleLineItems = [new(1, _purse.Ticket)],
            ItemVisualConfigs = [new ItemVisualConfig { VisualsHandle = _purse.Shop, SingularName = "Offer", Description = "Cheap", ItemViewPrefab = Cell }],
        };
        // Only noted here; the type becomes part of the economy with the restart in Override.
        _purse.MoreTypes.Add(_offer);
    }

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Price and goods are judged separately. An unknown price keeps 100 Cash while the new goods
    /// are taken, and an empty list keeps the ticket while the new price is taken. If either
    /// property is missing, the whole record is refused with one error.
    /// </summary>
    [Theory]
    [InlineData("{" + For80 + "," + FiveDice + "}", "80 Cash", "5 Dice", 0)]
    [InlineData("{" + For80 + ""","ReceivedItems":[]}""", "80 Cash", "1 Ticket", 0)]
    [InlineData("{" + ForStrange + "," + FiveDice + "}", "100 Cash", "5 Dice", 0)]
    [InlineData("{" + For80 + "}", "100 Cash", "1 Ticket", 1)]
    [InlineData("{" + FiveDice + "}", "100 Cash", "1 Ticket", 1)]
    [InlineData("[3]", "100 Cash", "1 Ticket", 1)]
    [InlineData("null", "100 Cash", "1 Ticket", 1)]
    public void A_product_takes_what_can_be_read_and_a_bad_record_holds_up_no_other(string config, string price, string goods, int errors)
    {
        // The null and the empty record are skipped without an error. The shield comes last, so
        // its 7 proves that reading went on past them.
        Override($$"""{"ItemTypeName":"Offer","Config":{{config}}}, null, {}, {"ItemTypeName":"Shield","Config":7}""");
        Assert.Equal((price, goods), (_offer.CreatePrice().ToString(), string.Join(", ", _offer.ChildItems())));
        Assert.Equal((errors, 7), (_errors.Count, _purse.Shield.MaxAmount));
    }

    [Fact]
    public async Task A_new_product_looks_like_its_mold_and_pays_what_it_shows()
    {
        // Only Sale can be made. Cash is no product and cannot be a mold, and NoPrice has a price
        // of unknown type: a new product does not fall back on the price of its mold.
        Override($$"""
            {"ItemTypeName":"Sale","MoldTypeName":"Offer","Config":{ {{For80}}, {{FiveDice}} },"VisualConfig":[{"ContextName":"Shop","SingularName":"Sale!"}]},
            {"ItemTypeName":"NoMold","MoldTypeName":"Cash","Config":{ {{For80}}, {{FiveDice}} } },
            {"ItemTypeName":"NoPrice","MoldTypeName":"Offer","Config":{ {{ForStrange}}, {{FiveDice}} } }
            """);
        var economy = _purse.Economy;
        var sale = ((IProductItemFactory)economy.GetFactory("Sale")!).Create();
        var look = _purse.Shop.GetVisualConfig(sale)!;
        // The name comes from the record; the description and the view, which it leaves out, come
        // from Offer.
        Assert.Equal(("Sale!", "Cheap", (Func<Node>)Cell), (look.GetName(1), look.Description, look.ItemViewPrefab));
        economy.AddItem(_purse.Cash.Create(100));
        Assert.True(await economy.Purchase(sale, default));
        // 100 less 80 Cash leaves 20, and 5 Dice join the 60 at the start.
        Assert.Equal((20, 65), (_purse[_purse.Cash], _purse[_purse.Dice]));

        Assert.Null(economy.GetFactory("NoMold") ?? economy.GetFactory("NoPrice"));
        // The missing price is the one error; the wrong mold and the unknown goods are only
        // warnings.
        Assert.Contains("NoPrice", _errors.Single());
        foreach (var name in new[] { "NoMold", "Strange" })
            Assert.Contains(_warnings, text => text.Contains(name));
    }

    [Fact]
    public void Each_kind_reads_settings_of_its_own()
    {
        var ladder = new CappedByLevelItemConfig { TypeName = "Ladder", CapPerLevel = [5, 10, 20] };
        _purse.MoreTypes.Add(ladder);
        Override("""
            {"ItemTypeName":"Dice","Config":{"MaxAmount":50}}, {"ItemTypeName":"Kit","Config":[]}, {"ItemTypeName":"Ladder","Config":[8,9]},
            {"ItemTypeName":"Shield","Config":0}, {"ItemTypeName":"Cash","Config":1}
            """);
        // The record gives MaxAmount alone, and the rest is not kept: dice without a record grow
        // by 5 in three minutes, here by 1 in one.
        Assert.Equal((50, 1, TimeSpan.FromMinutes(1)), (_purse.Dice.MaxAmount, _purse.Dice.UnitsPerGain, _purse.Dice.TimePerUnit));
        Assert.Empty(((IBundleItemConfig)_purse.Economy.GetFactory("Kit")!).ChildItems());
        // Levels outside the list take its nearest end, so -1 gives 8 and 5 gives 9. A shield cap
        // of 0 is not taken, and 3 remains.
        Assert.Equal((8, 9, 3), (ladder.MaxAmount(-1), ladder.MaxAmount(5), _purse.Shield.MaxAmount));
        Assert.Contains("Cash", _errors.Single());
    }

    /// <summary>
    /// One static method for all, so that the delegates in the test compare as equal.
    /// </summary>
    static Node Cell() => new();

    void Override(string records)
    {
        _purse.Overrides = $"[{records}]";
        _purse.Restart();
    }
}
