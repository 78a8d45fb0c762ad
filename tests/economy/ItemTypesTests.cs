/*
 * Builds the economy from the shipped content and checks that its item types have names, can be
 * held, and start with the right balances. The test resolves the injector first, then walks the
 * staged types, and last hands out the start bundle and some experience, all on the same economy.
 */
using Wendlow;
using Wendlow.Content;

namespace Tests.Economies;

/// The item types of the game itself.
public sealed class ItemTypesTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public async Task Each_type_can_be_shown_and_owned_and_levels_open_what_they_promise()
    {
        var assets = new Assets { Content = GameContent.Shipped };
        assets.MakeAll();
        // The pages begin empty and saving does nothing, so no earlier game can change the
        // balances checked below.
        var injector = assets.Items.MakeEconomy(new SavePages(() => new(), () => { }), () => new(2030, 5, 1));
        await injector.ResolveDependenciesAsync(default);
        var economy = injector.Economy;
        // Meant for types that exist and have a balance: a missing item throws here instead of
        // counting as 0.
        int Amount(string type) => economy.GetItem(economy.GetFactory(type))!.Amount;

        foreach (var type in injector.StagedItems.Values)
        {
            Assert.False(string.IsNullOrEmpty(assets.Items.RowVisuals.GetVisualConfig(type)?.GetName(1)), $"{type.TypeName} has no name.");
            // What has no transactor is only a price, and never owned; single pieces have no balance before the first.
            if (type.ItemTransactorType == null)
                continue;
            if (economy.GetTransactor(type) is TileDropTransactor)
                economy.AddItem(type.Create(1));
            Assert.True(economy.GetItem(type) != null, type.TypeName);
        }
        economy.UpdateItems(assets.Items.StartBundle.ChildItems());
        Assert.Equal((60, 100, 1), (Amount("Dice"), Amount("Cash"), Amount("ShieldItemConfig")));
        Assert.Equal(0, Amount("ChanceTileUnlock"));
        // 30 experience open the chance tile but not yet the spinner tile.
        economy.AddItem(assets.Items.Experience.Create(30));
        Assert.Equal((1, 0), (Amount("ChanceTileUnlock"), Amount("SpinnerTileUnlock")));
    }
}
