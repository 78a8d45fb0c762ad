/*
 * Checks the developer menu tab that lists balances and changes them. The injector is given
 * transactors and item configs and then resolved, which creates the economy; the tab gets the
 * injector through Init and fills its content only when it is opened. One test compares the
 * sections, the other types numbers into a row and reads the balance back.
 */
using Tallymar;

namespace Tests.Economies;

public sealed class EconomyTabTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly CurrencyItemConfig _cash = new() { TypeName = "Cash" };
    readonly TallymarDevMenuTabController _tab = new();
    readonly ConfigEconomyInjector _injector = new(null, null)
    {
        ItemTransactors =
        [
            new CurrencyUserDataItemTransactor(),
            new CappedItemTransactor { DevMenuCategory = "Limited" },
            new RechargingUserDataItemTransactor { DevMenuCategory = "Limited" },
        ],
        EconomyVisuals = new(),
    };

    public EconomyTabTests()
    {
        // A category can come from the item, as with Rolls, or from its transactor, as with
        // Shield. Cash has neither and stands directly under the heading, while the free item must
        // not be listed.
        _injector.AddItemConfigs(
        [
            new CurrencyItemConfig { TypeName = "Rolls", DevMenuCategory = "Counters" },
            new CappedItemConfig { TypeName = "Shield", Cap = 3 },
            new FreeItemConfig { TypeName = "Free" },
            _cash,
        ]);
        _injector.ResolveDependenciesAsync(default).Forget();
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Balances_are_sorted_into_sections_when_the_tab_is_first_opened()
    {
        static string Name(DevMenuItem item) => item switch
        {
            DevMenuLayoutItem section => $"{section.Title}: {string.Join(' ', section.Items.Select(Name))}",
            DevMenuCurrencyItem row => row.ItemFactory.TypeName,
            _ => ((DevMenuHeaderItem)item).Title,
        };

        var data = _tab.GetTabData();
        _tab.Init(_injector);
        Assert.Empty(data.Content);
        DevTab.Open(data, new(_loop));
        Assert.Equal(["Currencies", "Cash", "Limited: Shield", "Counters: Rolls"], data.Content.Select(Name));
    }

    [Fact]
    public void The_last_number_typed_is_added_taken_or_set()
    {
        var player = new Player(_loop);
        _tab.Init(_injector);
        // Single works because only the Cash row is visible at first; the other rows lie inside
        // sections.
        var row = DevTab.Open(_tab.GetTabData(), player).FindAll<DevMenuCurrencyItemView>(hidden: false).Single();

        int After(string typed, string button)
        {
            var field = row.Find<Field>()!;
            field.Text = "";
            player.Tap(field);
            player.Type(typed);
            player.Tap(button);
            Assert.True(player.Sees($"\n{_injector.Economy.AmountOf(_cash)}"));
            return _injector.Economy.AmountOf(_cash);
        }

        // The calls run from left to right on one balance: 120, then "many" is no number and the
        // last 120 is added again to make 240, then 50 less is 190, and Set replaces it with 7.
        Assert.Equal([120, 240, 190, 7], [After("120", "Add"), After("many", "Add"), After("-50", "Add"), After("7", "Set")]);
    }
}
